using Engine.Device;
using Engine.Web;

namespace Client.Script;

/// <summary>
/// Decides which addresses and files scripts may use, for every operation that takes one: web servers, the files of the package and
/// of the client's own folders, and what the player has chosen for them. In place of anything else the operation gets a path where
/// there is never a file, so that it fails in its own way and tells the script as usual.
/// </summary>
public static class ScriptReach
{
    private const string Nowhere = "/dev/null/refused";

    private static readonly HashSet<string> s_Chosen = [];

    /// <summary>To be called with each file that the player picks for the scripts.</summary>
    public static void Allow(string path) => s_Chosen.Add(Path.GetFullPath(path));

    public static string Web(string? address)
        => string.IsNullOrEmpty(address) || WebAddress.IsOnTheWeb(address) ? address ?? "" : Refuse(address);

    /// <summary>A file to read or send, by its path with or without "file://".</summary>
    public static string File(string? path) => string.IsNullOrEmpty(path) ? "" : FindFile(path) ?? Refuse(path);

    /// <summary>For what shows a page or film from either place.</summary>
    public static string WebOrFile(string? address) => WebAddress.IsOnTheWeb(address) ? address : File(address);

    /// <summary>A file that the operation will write.</summary>
    public static string OwnData(string? path)
        => string.IsNullOrEmpty(path) ? "" : Folders.PathInside(Folders.Persistent, Path.GetFullPath(path)) ?? Refuse(path);

    private static string? FindFile(string address)
    {
        if (WebAddress.LocalPath(address) is not { } path || path.Contains('\0'))
            return null;
        path = Path.GetFullPath(path);
        return Folders.IsOwn(path) || s_Chosen.Contains(path) ? path : null;
    }

    private static string Refuse(string address)
    {
        Log.Warning($"Scripts may not use {Zk_WebRequest.WithoutQuery(address)}");
        return Nowhere;
    }
}
