using Engine.Animation;
using Engine.UI;

namespace Solen.Common;

/// <summary>
/// The base class of panels that are controlled by the client, such as the skill bar. The component is on the panel's object. All other panels are controlled
/// by scripts.
/// </summary>
public abstract class UIPanelBase : Component, IPage
{
    public enum EUIEventType
    {
        /// <summary>The handler is called until the panel is destroyed.</summary>
        UIEvent_Always = 1,

        /// <summary>The handler is only called while the panel is shown.</summary>
        UIEvent_Show = 2,
    }

    /// <summary>True when <see cref="OnStart"/> has been called.</summary>
    protected bool m_IsInited;

    protected bool mIsOpenAnimDone;

    /// <summary>The id of the panel's own background music; 0 if it has none.</summary>
    public int m_BgMusicID;

    protected Animator? m_OpenAnim;

    private readonly Dictionary<int, ClientEventManager.EventDelegate> m_AlwaysUIEventList = [];
    private readonly Dictionary<int, ClientEventManager.EventDelegate> m_ShowUIEventList = [];

    /// <summary>Called once, before the panel's first frame.</summary>
    protected abstract void OnStart();

    /// <summary>Called when the panel is destroyed.</summary>
    protected abstract void OnRemove();

    /// <summary>Called each time the panel is shown, but never before <see cref="OnStart"/>.</summary>
    protected abstract void OnShow();

    /// <summary>Called each time the panel is hidden.</summary>
    protected abstract void OnClose();

    /// <summary>Called directly after <see cref="OnStart"/>. Panels call <see cref="RegisterUIEvent"/> here.</summary>
    protected abstract void OnRegisterUIEvent();

    /// <summary>Whether the panel has started and its opening animation has played to its end.</summary>
    public virtual bool IsInited()
    {
        mIsOpenAnimDone = !m_OpenAnim.IsAlive() || m_OpenAnim.Controller == null || m_OpenAnim.GetState(0).NormalizedTime >= 1;
        return mIsOpenAnimDone && m_IsInited;
    }

    /// <summary>Returns data that the panel needs when it is opened again by going back.</summary>
    public virtual void GetBackspaceData(out object[]? rollbackParams) => rollbackParams = null;

    /// <summary>
    /// Registers a handler, which is called from now on, even if the panel is hidden. For each event only the first handler is used.
    /// </summary>
    public void RegisterUIEvent(EUIEventType eventType, int eventID, ClientEventManager.EventDelegate? fun)
    {
        if (fun != null && GetUIEventList(eventType) is { } handlers && handlers.TryAdd(eventID, fun))
            ClientEventManager.GetInstance().RegisterEvent(eventID, fun);
    }

    public Dictionary<int, ClientEventManager.EventDelegate>? GetUIEventList(EUIEventType eventType) => eventType switch
    {
        EUIEventType.UIEvent_Always => m_AlwaysUIEventList,
        EUIEventType.UIEvent_Show => m_ShowUIEventList,
        _ => null,
    };

    public void RegisterAllUIEvents(EUIEventType eventType)
    {
        foreach (var (eventID, fun) in GetUIEventList(eventType) ?? [])
            ClientEventManager.GetInstance().RegisterEvent(eventID, fun);
    }

    public void UnRegisterAllUIEvents(EUIEventType eventType, bool delete)
    {
        if (GetUIEventList(eventType) is not { } handlers)
            return;
        foreach (var (eventID, fun) in handlers)
            ClientEventManager.GetInstance().UnRegisterEvent(eventID, fun);
        if (delete)
            handlers.Clear();
    }

    protected sealed override void OnCreated() => m_OpenAnim = Owner.GetComponentInChildren<Animator>(includeInactive: true);

    protected sealed override void OnStarted()
    {
        OnStart();
        OnRegisterUIEvent();
        m_IsInited = true;
        if (Enabled)
            OnEnabled();
    }

    protected sealed override void OnEnabled()
    {
        if (!m_IsInited)
            return;

        // The parts of the panel are activated first, because OnShow uses them.
        Owner.WakeTree();
        if (!IsActiveAndEnabled)
            return;
        RegisterAllUIEvents(EUIEventType.UIEvent_Show);
        OnShow();
        if (m_BgMusicID != 0)
            GameSceneManager.GetInstance().ChangeSceneBgMusic(m_BgMusicID, reset: false);
    }

    protected sealed override void OnDisabled()
    {
        if (!ApplicationSetting.is_playing)
            return;
        UnRegisterAllUIEvents(EUIEventType.UIEvent_Show, delete: false);
        OnClose();
        if (m_BgMusicID != 0)
            GameSceneManager.GetInstance().PlayCurSceneBgMusic(reset: false, smooth: true);
    }

    protected sealed override void OnDestroyed()
    {
        if (!ApplicationSetting.is_playing)
            return;
        StopAllRoutines();
        UnRegisterAllUIEvents(EUIEventType.UIEvent_Always, delete: true);
        UnRegisterAllUIEvents(EUIEventType.UIEvent_Show, delete: true);
        OnRemove();
    }
}
