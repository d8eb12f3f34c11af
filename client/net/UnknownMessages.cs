namespace Client.Net;

/// <summary>Logs each message id that nobody handles once. A server that invents ids without end does not fill the log.</summary>
internal static class UnknownMessages
{
    private const int MostIds = 1000;

    private static readonly HashSet<int> s_Seen = [];

    public static void Note(int messageId)
    {
        lock (s_Seen)
            if (s_Seen.Count >= MostIds || !s_Seen.Add(messageId))
                return;
        Log.Warning($"ignore unknown message,cmdType={messageId}");
    }
}
