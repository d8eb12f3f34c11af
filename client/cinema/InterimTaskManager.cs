namespace Client.Cinema;

/// <summary>Runs callbacks once, the next time that a client event comes.</summary>
[Pending("cinema")]
public sealed partial class InterimTaskManager : SingletonBase<InterimTaskManager>
{
    public void AddInterimTask(int eventID, Action callback) { }
}
