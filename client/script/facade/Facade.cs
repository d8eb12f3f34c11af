namespace Client.Script;

/// <summary>
/// The centre of the framework. It finds the manager components by name and runs commands. <see cref="AppFacade"/> derives from it.
/// </summary>
public class Facade
{
    private static readonly Dictionary<string, Component> m_Managers = [];
    private static SceneObject? m_GameManager;

    protected Controller m_controller = null!;
    private LuaManager? m_LuaMgr;

    public Facade() => InitFramework();

    /// <summary>The scene object on which all managers are components.</summary>
    public static SceneObject? AppGameManager
    {
        get
        {
            if (!m_GameManager.IsAlive())
                m_GameManager = SceneObject.Find("GameManager");
            return m_GameManager;
        }
    }

    /// <summary>The script host; null until start-up has added it.</summary>
    public LuaManager? LuaManager
    {
        get
        {
            if (!m_LuaMgr.IsAlive())
                m_LuaMgr = GetManager<LuaManager>("LuaManager");
            return m_LuaMgr;
        }
    }

    protected virtual void InitFramework() => m_controller = Controller.Instance;

    public virtual void RegisterCommand(string name, Type commandType) => m_controller.RegisterCommand(name, commandType);

    public virtual void RemoveCommand(string name) => m_controller.RemoveCommand(name);

    public void RemoveMultiCommand(params string[] names)
    {
        foreach (string name in names)
            RemoveCommand(name);
    }

    public void SendMessageCommand(string name, object? body = null) => m_controller.ExecuteCommand(new Message(name, body));

    /// <summary>Returns the manager with this name. If there is none yet, it is added.</summary>
    public T AddManager<T>(string typeName) where T : Component, new()
    {
        if (GetManager<T>(typeName) is { } present)
            return present;
        var home = AppGameManager ?? throw new InvalidOperationException("There is no scene object named GameManager to carry the managers.");
        var added = home.AddComponent<T>();
        m_Managers[typeName] = added;
        return added;
    }

    public T? GetManager<T>(string typeName) where T : Component =>
        m_Managers.GetValueOrDefault(typeName) is T found && found.IsAlive() ? found : null;
}
