namespace Client.Net;

/// <summary>Logs each message id that nobody handles once. A server that invents ids without end does not fill the log.</summary>
internal static class UnknownMessages
{
    private const int MostIds = 1000;

    private static readonly HashSet<int> s_seen = [];

    public static void Note(int messageId)
    {
        lock (s_seen)
            if (s_seen.Count >= MostIds || !s_seen.Add(messageId))
                return;
        Log.Warning($"ignore unknown message,cmdType={messageId}");
    }
}
