namespace Solen.Common.ClientEvent;

/// <summary>
/// The bus by which modules of the client tell each other what happened. An event runs at once or waits in the queue. The queue runs twice
/// a frame: in this component's own update and in that of <see cref="SolenGame"/>.
/// </summary>
[UpdateOrder(-90)]
public sealed class ClientEventManager : ComponentSingleton<ClientEventManager>
{
    public delegate void EventDelegate(ClientEvent clientEvent);

    private readonly Dictionary<int, List<EventDelegate>> m_EventDelegateLists = [];
    private readonly List<ClientEvent> m_ProcessEventList = [];
    private readonly List<int> m_CurFrameCacheIDs = [];
    private readonly Queue<ClientEvent> m_ClientEventCache = new();

    /// <summary>Handlers removed during a dispatch keep their place until it ends, so that the next one does not miss the event.</summary>
    private readonly List<(int EventID, EventDelegate Handler)> m_Leaving = [];
    private int m_Dispatching;
    private long m_CountedFrame = -1;

    public void RegisterEvent(int eventID, EventDelegate? fun)
    {
        if (fun == null)
            return;

        // A handler that removes and adds itself while it handles an event keeps its place. At the end of the list it would get the same event again, for ever.
        m_Leaving.Remove((eventID, fun));
        var handlers = HandlersOf(eventID);
        if (!handlers.Contains(fun))
            handlers.Add(fun);
    }

    public void UnRegisterEvent(int eventId, EventDelegate? fun)
    {
        if (fun == null || m_Leaving.Contains((eventId, fun)))
            return;
        m_Leaving.Add((eventId, fun));
        RemoveLeaving();
    }

    /// <summary>
    /// Sends an event without parameters. If it is not sent immediately, it is queued, unless the same event was already queued since the
    /// queue last ran.
    /// </summary>
    public void PushEvent(int eventID, bool isImmediately = true, float timeLock = 0)
    {
        if (!isImmediately)
        {
            if (m_CurFrameCacheIDs.Contains(eventID))
                return;
            m_CurFrameCacheIDs.Add(eventID);
        }
        PushEvent(eventID, isImmediately, timeLock, null);
    }

    public void PushEvent(int eventID, bool isImmediately, float timeLock, params object?[]? args)
    {
        var clientEvent = m_ClientEventCache.TryDequeue(out var reused) ? reused : new ClientEvent();
        clientEvent.SetEvent(eventID, timeLock, args);
        if (isImmediately)
            Dispatch(clientEvent);
        else
            m_ProcessEventList.Add(clientEvent);
    }

    /// <summary>Sends an event to the scripts, which have an event bus of their own. Their errors are logged, like those of other handlers.</summary>
    public void PushEventToLua(int eventID, bool isImmediately = false, float timeLock = 0, params object?[] args)
    {
        try
        {
            CallLuaMethodManager.PushClientEvent(eventID, isImmediately, timeLock, args);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"telling the scripts of event {eventID}");
        }
    }

    /// <summary>Hands the scripts an event that content describes as text.</summary>
    public void PushEventToLua(string? eventConf)
    {
        if (!string.IsNullOrEmpty(eventConf))
            Guarded.Run("telling the scripts of an event", eventConf, CallLuaMethodManager.ExecuteEvent);
    }

    public override void OnUpdate(float deltaTime) => Update();

    /// <summary>Runs the queued events whose time has come, also those that handlers queue meanwhile.</summary>
    public void Update()
    {
        // The queue runs twice in a frame, and the frame's time passes once.
        float passed = m_CountedFrame == Time.Frame ? 0 : Time.Delta;
        m_CountedFrame = Time.Frame;
        m_CurFrameCacheIDs.Clear();
        for (int i = 0; i < m_ProcessEventList.Count;)
        {
            var clientEvent = m_ProcessEventList[i];
            clientEvent.timelock -= passed;
            if (clientEvent.timelock > 0)
            {
                i++;
                continue;
            }
            m_ProcessEventList.RemoveAt(i);
            Dispatch(clientEvent);
        }
    }

    private void Dispatch(ClientEvent clientEvent)
    {
        int eventID = clientEvent.eventID;
        var handlers = HandlersOf(eventID);
        m_Dispatching++;
        for (int i = 0; i < handlers.Count; i++)
            if (!m_Leaving.Contains((eventID, handlers[i])))
                Call(handlers[i], clientEvent);
        m_Dispatching--;

        RemoveLeaving();
        clientEvent.Reset();
        m_ClientEventCache.Enqueue(clientEvent);
    }

    private void RemoveLeaving()
    {
        if (m_Dispatching > 0)
            return;
        foreach (var (eventID, handler) in m_Leaving)
            HandlersOf(eventID).Remove(handler);
        m_Leaving.Clear();
    }

    private static void Call(EventDelegate handler, ClientEvent clientEvent)
    {
        try
        {
            handler(clientEvent);
        }
        catch (Exception exception)
        {
            Log.Error($"{clientEvent.eventID} ---- {handler.Target} ---- {handler.Method.Name} ---- {exception}");
        }
    }

    private List<EventDelegate> HandlersOf(int eventID)
    {
        if (!m_EventDelegateLists.TryGetValue(eventID, out var handlers))
            m_EventDelegateLists[eventID] = handlers = [];
        return handlers;
    }
}
