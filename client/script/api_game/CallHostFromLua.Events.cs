/*
 * Hands a script's event to ClientEventManager unchanged, including an argument array that may be
 * null.
 */
namespace Client.Script;

/// <summary>Client events that scripts raise.</summary>
public static partial class CallHostFromLua
{
    public static void PushEvent(int eventId, bool isImmediately, float timeLock, object?[]? arms)
        => ClientEventManager.GetInstance().PushEvent(eventId, isImmediately, timeLock, arms);
}
