namespace Client.Script;

/// <summary>A part of a panel that has its own widgets, such as an item of a list. Unlike a panel, it doesn't call a script of its own.</summary>
public sealed class ControlLuaBehaviour : LuaBehaviour
{
    public string m_Name = "";
    public int m_ParentIndex = -1;

    public void Init(int pid, int t_pid)
    {
        m_ParentIndex = pid;
        m_PanelIndex = t_pid;
    }

    public void Init(int t_pid) => m_PanelIndex = t_pid;

    protected override void OnCreated() { }

    protected override void OnStarted() { }

    protected override void OnEnabled() { }

    protected override void OnDisabled() { }

    protected override void OnDestroyed()
    {
        ClearClick();
        PanelClear();
        ClearGameObjs();
    }
}
