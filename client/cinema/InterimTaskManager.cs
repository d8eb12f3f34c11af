namespace Client.Cinema;

/// <summary>Runs callbacks once, the next time that a client event comes.</summary>
public sealed class InterimTaskManager : SingletonBase<InterimTaskManager>
{
    private readonly List<InterimTask> m_InterimTaskList = [];

    public InterimTask AddInterimTask(int eventID, OnInterimTaskComplete? callback)
    {
        var task = new InterimTask(eventID, callback);
        task.Start();
        m_InterimTaskList.Add(task);
        return task;
    }

    /// <summary>Runs the tasks that wait for an event as if it had come. For cases in which what they wait for happens without that event.</summary>
    public void Complete(int eventID)
    {
        foreach (var task in m_InterimTaskList.FindAll(task => task.m_EventID == eventID))
            Guarded.Run("a task that waited for an event", () => task.OnComplete(null));
    }

    /// <summary>Cancels all waiting tasks.</summary>
    public void Clear()
    {
        m_InterimTaskList.ForEach(static task => task.Cancel());
        m_InterimTaskList.Clear();
    }

    /// <summary>Only forgets the task; to call it off, cancel it too.</summary>
    public bool RemoveInterimTask(InterimTask task) => m_InterimTaskList.Remove(task);
}
