using Engine.Animation;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>
/// Ties a panel to the script table that has the panel object's name: tells the script when the panel starts, shows, closes
/// and goes, and keeps the panel's widgets and the script functions bound to them. The panel framework adds it to the panel.
/// </summary>
[ScriptClass("LuaBehaviour", OnlyMarked = true)]
public partial class LuaBehaviour : View, IPage
{
    /// <summary>The component that woke last, by the name of its object.</summary>
    public static readonly Dictionary<string, LuaBehaviour> s_ActiveLuaBehaviours = [];

    /// <summary>The place in the list of script-bound panels; -1 while there is none.</summary>
    public int m_PanelIndex = -1;

    /// <summary>The script's ".OnStart" has run without an error.</summary>
    protected bool m_Inited;

    /// <summary>The script's ".OnStart" has run, with or without an error. From then on the back key reaches the script.</summary>
    private bool m_HasStarted;

    protected bool m_Cleared;
    protected bool m_HasActive;

    /// <summary>The next showing or closing is the panel framework's own.</summary>
    protected bool m_NormalActive = true;

    private TweenAnimation[] openAni = [];
    private bool m_ClosesAtStart;

    public int PanelId => m_PanelIndex;

    public bool hasActive => m_HasActive;

    public bool normalActive { get => m_NormalActive; set => m_NormalActive = value; }

    /// <summary>Registers the panel and starts its script without waiting for the first showing.</summary>
    public void OnInit()
    {
        if (m_Inited)
            return;
        Register();
        StartScript();
    }

    /// <summary>The back key. A script that has not started yet hears of it as soon as its panel shows.</summary>
    public void OnClickCloseBtn()
    {
        if (m_HasStarted)
            CallScript(".OnClickCloseBtn");
        else
            m_ClosesAtStart = true;
    }

    /// <summary>Lets the script note where the way back leads, before other panels close.</summary>
    public void AddBackspaceParams() => CallScript(".AddBackspaceParams");

    /// <summary>For clicks that are bound in the panel's template.</summary>
    [Callable]
    public void OnClick() => CallScript(".OnClick");

    /// <summary>The same with the clicked object, which the template names by its path below the panel.</summary>
    [Callable]
    public void OnClickEvent(string child)
    {
        if (Transform.Find(child) is { } clicked)
            OnClickEvent(clicked.Owner);
    }

    public void OnClickEvent(SceneObject go) => Util.Call(Owner.Name + ".OnClick", go);

    /// <summary>Ends the panel's life for its script and lets go of widgets and script functions. Runs once.</summary>
    public void OnClear()
    {
        if (m_Cleared)
            return;
        m_Cleared = true;
        // The entry may belong to a newer panel of the same name by now.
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

        // The widgets wake before the script's function runs, which works with them.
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
