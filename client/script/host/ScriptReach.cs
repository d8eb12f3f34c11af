using Engine.Device;
using Engine.Web;

namespace Client.Script;

/// <summary>
/// Decides which addresses and files scripts may use: web addresses, files of the installation and of the client's own folders, and files that the
/// player has chosen. For anything else, the methods return the path of a file that never exists. The operation then fails normally, and the script
/// gets its usual error.
/// </summary>
public static class ScriptReach
{
    private const string Nowhere = "/dev/null/refused";

    private static readonly HashSet<string> s_Chosen = [];

    /// <summary>Allows a file that the player has chosen for a script.</summary>
    public static void Allow(string path) => s_Chosen.Add(Path.GetFullPath(path));

    public static string Web(string? address)
        => string.IsNullOrEmpty(address) || WebAddress.IsOnTheWeb(address) ? address ?? "" : Refuse(address);

    /// <summary>A file that scripts want to read or upload. The path may begin with "file://".</summary>
    public static string File(string? path) => string.IsNullOrEmpty(path) ? "" : FindFile(path) ?? Refuse(path);

    /// <summary>An address that may be a web address or a file.</summary>
    public static string WebOrFile(string? address) => WebAddress.IsOnTheWeb(address) ? address : File(address);

    /// <summary>A file that scripts want to write.</summary>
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
        Log.Warning($"Scripts may not use {WebAddress.WithoutQuery(address)}");
        return Nowhere;
    }
}
