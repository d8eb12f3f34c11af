namespace Sample;

/// <summary>Finds out whose server listens on a port of this computer. That of another user could send the game any text, script or file.</summary>
public static class PortOwner
{
    private const string Connections = "/proc/net/tcp", ConnectionsOfVersion6 = "/proc/net/tcp6";
    private const string Listening = "0A";
    private const string Administrator = "0";

    /// <summary>
    /// Returns whether a server of this user, or of the administrator, listens on the port. Null if nobody listens there. True where the system doesn't tell.
    /// </summary>
    public static bool? IsTrusted(int port)
    {
        if (!File.Exists(Connections))
            return true;

        // "Uid:" is followed by the real user and the effective one, who owns the program's connections.
        string user = File.ReadLines("/proc/self/status").First(line => line.StartsWith("Uid:", StringComparison.Ordinal)).Split('\t')[2];
        bool? isTrusted = null;
        foreach (string line in new[] { Connections, ConnectionsOfVersion6 }.Where(File.Exists).SelectMany(File.ReadLines))
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [_, var address, _, Listening, _, _, _, var owner, ..]
                && address.EndsWith($":{port:X4}", StringComparison.Ordinal))
                isTrusted = isTrusted == true || (address == $"0100007F:{port:X4}" && (owner == user || owner == Administrator));
        return isTrusted;
    }
}
