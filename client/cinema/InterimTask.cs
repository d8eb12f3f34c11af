namespace Client.Cinema;

public delegate void OnInterimTaskComplete();

/// <summary>Work that waits for the next occurrence of a client event. Kept by <see cref="InterimTaskManager"/>.</summary>
public class InterimTask(int eventID, OnInterimTaskComplete? callback)
{
    public readonly OnInterimTaskComplete? onInterimTaskComplete = callback;
    public readonly int m_EventID = eventID;

    public virtual void Start() => ClientEventManager.GetInstance().RegisterEvent(m_EventID, OnComplete);

    public virtual void Cancel() => ClientEventManager.GetInstance().UnRegisterEvent(m_EventID, OnComplete);

    internal void OnComplete(ClientEvent? clientEvent)
    {
        Cancel();
        InterimTaskManager.GetInstance().RemoveInterimTask(this);
        onInterimTaskComplete?.Invoke();
    }
}
