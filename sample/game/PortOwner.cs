namespace Sample;

/// <summary>Finds out whose server listens on a port of this computer. That of another user could send the game any text, script or file.</summary>
public static class PortOwner
{
    private const string Connections = "/proc/net/tcp";
    private const string Listening = "0A";
    private const string Administrator = "0";

    /// <summary>Returns whether a server of this user, or of the administrator, listens on the port. True where the system doesn't tell.</summary>
    public static bool IsTrusted(int port)
    {
        if (!File.Exists(Connections))
            return true;

        // "Uid:" is followed by the real user and the effective one, who owns the program's connections.
        string user = File.ReadLines("/proc/self/status").First(line => line.StartsWith("Uid:", StringComparison.Ordinal)).Split('\t')[2];
        return File.ReadLines(Connections).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Any(words => words is [_, var address, _, Listening, _, _, _, var owner, ..]
                && address == $"0100007F:{port:X4}" && (owner == user || owner == Administrator));
    }
}
