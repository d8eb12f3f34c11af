using System.Diagnostics;
using Engine.Device;
using Engine.Web;

namespace Engine.Video;

/// <summary>Runs an external program that decodes films. Its output is read through a pipe, and it ends when the pipe is closed.</summary>
internal sealed class VideoProgram : HelperProgram
{
    /// <summary>In seconds. The decoder waits 0, 1, 3 and then 7 before it asks again for the rest of a film whose server has hung up.</summary>
    private const string LongestWait = "7";

    private readonly FilmProxy? _proxy;

    /// <summary>Starts the program for a film, with arguments before and after the film's address.</summary>
    public VideoProgram(string program, string[] before, string address, string[] after)
        : this(program, before, address, after, WebAddress.LocalPath(address) is null ? new FilmProxy(address) : null)
    {
    }

    private VideoProgram(string program, string[] before, string address, string[] after, FilmProxy? proxy)
        : base(NewStart(program, [.. before, .. InputOf(address), .. after], proxy), proxy)
    {
        _proxy = proxy;
        Input.Close();
    }

    public override string? Failure() => base.Failure() is { } failure ? _proxy?.Failure ?? failure : null;

    private static string[] InputOf(string address) => WebAddress.LocalPath(address) is { } path
        ? ["-protocol_whitelist", "file", "-i", "file:" + path]
        : ["-protocol_whitelist", "http,tcp", "-reconnect", "1", "-reconnect_delay_max", LongestWait, "-i", FilmProxy.FilmAddress];

    private static ProcessStartInfo NewStart(string program, string[] arguments, FilmProxy? proxy)
    {
        var start = new ProcessStartInfo(program, ["-v", "error", .. arguments]);
        if (proxy is null)
            return start;

        // Other users can read a program's arguments, but not its environment.
        start.Environment["http_proxy"] = proxy.Address;
        start.Environment.Remove("no_proxy");
        return start;
    }
}
