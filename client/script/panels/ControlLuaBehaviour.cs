namespace Client.Script;

/// <summary>A part of a panel with widgets of its own, such as a list cell. It never calls the script by itself.</summary>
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
