namespace Client.Script;

/// <summary>The base of the components in this framework. It gives them access to the facade and the script host.</summary>
public abstract class Base : Component
{
    private AppFacade? m_Facade;
    private LuaManager? m_LuaMgr;

    protected AppFacade facade => m_Facade ??= AppFacade.Instance;

    protected LuaManager? LuaManager
    {
        get
        {
            if (!m_LuaMgr.IsAlive())
                m_LuaMgr = facade.LuaManager;
            return m_LuaMgr;
        }
    }

    protected static void RegisterMessage(View view, params string[] names) => Controller.Instance.RegisterViewCommand(view, names);

    protected static void RemoveMessage(View view, params string[] names) => Controller.Instance.RemoveViewCommand(view, names);
}
