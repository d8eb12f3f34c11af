using System.Diagnostics;
using Engine.Device;
using Engine.Web;

namespace Engine.Video;

/// <summary>Runs an external program that decodes films. Its output is read through a pipe, and it ends when the pipe is closed.</summary>
internal sealed class VideoProgram : HelperProgram
{
    /// <summary>Starts the program for a film, with arguments before and after the film's address.</summary>
    public VideoProgram(string program, string[] before, string address, string[] after)
        : base(new ProcessStartInfo(program, ["-v", "error", .. before, .. InputOf(address), .. after])) => Input.Close();

    private static string[] InputOf(string address) => WebAddress.LocalPath(address) is { } path
        ? ["-protocol_whitelist", "file", "-i", "file:" + path]
        : ["-protocol_whitelist", "http,https,tcp,tls,crypto", "-rw_timeout", "10000000", "-i", address];
}
