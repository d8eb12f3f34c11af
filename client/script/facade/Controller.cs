namespace Client.Script;

/// <summary>
/// Handles messages: it runs the command registered for a message, or passes the message to the views that listen to it. Can be used from any thread.
/// </summary>
public sealed class Controller
{
    private static readonly Lock m_staticSyncRoot = new();
    private static Controller? m_instance;

    private readonly Lock m_syncRoot = new();
    private readonly Dictionary<string, Type> m_commandMap = [];
    private readonly Dictionary<View, List<string>> m_viewCmdMap = [];

    public static Controller Instance
    {
        get
        {
            lock (m_staticSyncRoot)
                return m_instance ??= new Controller();
        }
    }

    public void ExecuteCommand(Message message)
    {
        Type? commandType;
        View[] views = [];
        lock (m_syncRoot)
        {
            if (!m_commandMap.TryGetValue(message.Name, out commandType))
                views = [.. m_viewCmdMap.Where(entry => entry.Value.Contains(message.Name)).Select(entry => entry.Key)];
        }

        // Called outside the lock, because a command may register or remove commands itself.
        if (commandType != null && Activator.CreateInstance(commandType) is ControllerCommand command)
            command.Execute(message);
        foreach (var view in views)
            view.OnMessage(message);
    }

    public void RegisterCommand(string name, Type commandType)
    {
        lock (m_syncRoot)
            m_commandMap[name] = commandType;
    }

    public void RegisterViewCommand(View view, params string[] names)
    {
        lock (m_syncRoot)
        {
            if (!m_viewCmdMap.TryGetValue(view, out var known))
                m_viewCmdMap[view] = known = [];
            known.AddRange(names.Except(known));
        }
    }

    public bool HasCommand(string name)
    {
        lock (m_syncRoot)
            return m_commandMap.ContainsKey(name);
    }

    public void RemoveCommand(string name)
    {
        lock (m_syncRoot)
            m_commandMap.Remove(name);
    }

    public void RemoveViewCommand(View view, params string[] names)
    {
        lock (m_syncRoot)
        {
            if (!m_viewCmdMap.TryGetValue(view, out var known))
                return;
            known.RemoveAll(names.Contains);
            // An empty entry would keep a destroyed view in memory for ever.
            if (known.Count == 0)
                m_viewCmdMap.Remove(view);
        }
    }
}
