using Engine.Animation;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>
/// Connects a panel to its script, which is the table with the same name as the panel's object. It tells the script when the panel starts, opens,
/// closes and is destroyed, and stores the panel's widgets and their script functions. The panel framework adds it to each panel.
/// </summary>
[ScriptClass("LuaBehaviour", OnlyMarked = true)]
public partial class LuaBehaviour : View, IPage
{
    /// <summary>The newest panel for each object name.</summary>
    public static readonly Dictionary<string, LuaBehaviour> s_ActiveLuaBehaviours = [];

    /// <summary>The number of the panel in the list of all script panels; -1 when it isn't registered.</summary>
    public int m_PanelIndex = -1;

    /// <summary>True when the script's OnStart has run without an exception.</summary>
    protected bool m_Inited;

    /// <summary>True when the script's OnStart has run, even with an exception. From then on, the back key calls the script.</summary>
    private bool m_HasStarted;

    protected bool m_Cleared;
    protected bool m_HasActive;

    /// <summary>True when the panel framework itself opens or closes the panel next, and not some other code.</summary>
    protected bool m_NormalActive = true;

    private TweenAnimation[] openAni = [];
    private bool m_ClosesAtStart;

    public int PanelId => m_PanelIndex;

    public bool hasActive => m_HasActive;

    public bool normalActive { get => m_NormalActive; set => m_NormalActive = value; }

    /// <summary>Registers the panel and starts its script before the panel is shown for the first time.</summary>
    public void OnInit()
    {
        if (m_Inited)
            return;
        Register();
        StartScript();
    }

    /// <summary>Called for the back key. If the script hasn't started yet, this is repeated as soon as the panel is shown.</summary>
    public void OnClickCloseBtn()
    {
        if (m_HasStarted)
            CallScript(".OnClickCloseBtn");
        else
            m_ClosesAtStart = true;
    }

    /// <summary>Lets the script remember the current state for the back key, before other panels are closed.</summary>
    public void AddBackspaceParams() => CallScript(".AddBackspaceParams");

    /// <summary>For clicks that are set up in the panel's template.</summary>
    [Callable]
    public void OnClick() => CallScript(".OnClick");

    /// <summary>Called from the template with the path of the clicked object below the panel.</summary>
    [Callable]
    public void OnClickEvent(string child)
    {
        if (Transform.Find(child) is { } clicked)
            OnClickEvent(clicked.Owner);
    }

    public void OnClickEvent(SceneObject go) => Util.Call(Owner.Name + ".OnClick", go);

    /// <summary>Tells the script that the panel is removed, and releases widgets and script functions. Only the first call has an effect.</summary>
    public void OnClear()
    {
        if (m_Cleared)
            return;
        m_Cleared = true;
        // The entry may already belong to a newer panel with the same name.
        if (s_ActiveLuaBehaviours.GetValueOrDefault(Owner.Name) == this)
            s_ActiveLuaBehaviours.Remove(Owner.Name);
        Guarded.Run("ending a panel's script", this, static panel => panel.CallScript(".OnRemove"));
        ClearClick();
        PanelClear();
        ClearGameObjs();
    }

    protected override void OnCreated()
    {
        m_HasActive = true;
        if (m_Inited)
            return;
        string name = Owner.Name;
        if (s_ActiveLuaBehaviours.TryGetValue(name, out var older) && older.IsAlive() && older != this)
            older.OnClear();
        s_ActiveLuaBehaviours[name] = this;
        Register();
    }

    protected override void OnStarted()
    {
        if (m_Inited)
            return;
        StartScript();
        if (Enabled)
            Show();
        if (m_ClosesAtStart)
            OnClickCloseBtn();
    }

    protected override void OnEnabled()
    {
        if (!m_Inited)
            return;

        // The script's OnShow works with the widgets, so they are enabled first.
        Owner.WakeTree();
        if (IsActiveAndEnabled)
            Show();
    }

    protected override void OnDisabled()
    {
        m_ClosesAtStart = false;
        if (!ApplicationSetting.is_playing)
            return;
        Util.Call(Owner.Name + ".OnClose", m_NormalActive);
        m_NormalActive = false;
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            OnClear();
        PanelCoreManager.DestroyLuaBehaviour(this);
    }

    private void Register()
    {
        m_PanelIndex = PanelCoreManager.AddLuaBehaviour(this);
        if (m_PanelIndex == -1)
            Log.Error($"!!!!!!!!!CreatePanel {Owner.Name} t_luaBeh.PanelId == -1");
        openAni = [.. Owner.GetComponentsInChildren<TweenAnimation>()];
    }

    private void StartScript()
    {
        try
        {
            Util.Call(Owner.Name + ".OnStart", m_PanelIndex);
            m_Inited = true;
        }
        finally
        {
            m_HasStarted = true;
        }
    }

    private void Show()
    {
        Util.Call(Owner.Name + ".OnShow", m_NormalActive);
        if (m_NormalActive)
        {
            foreach (var tween in openAni)
            {
                if (tween.IsAlive() && tween.Id == "open")
                    tween.Restart();
            }
        }
        m_NormalActive = false;
    }

    private void CallScript(string suffix) => Util.Call(Owner.Name + suffix);
}
