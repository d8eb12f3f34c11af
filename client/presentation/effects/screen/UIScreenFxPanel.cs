using System.Numerics;

namespace Client.Presentation;

/// <summary>
/// Shows effects on the screen: effects that are played once, at once or one after the other; permanent effects, which have names; and the effect of a
/// touch.
/// </summary>
public sealed class UIScreenFxPanel : UIPanelBase
{
    public readonly record struct ScreenFxInfo(string m_FxStr, float m_OffsetX, float m_OffsetY, float m_Angle, bool m_EnableSetting, bool m_UseAbsPos);

    /// <summary>True when the player has switched screen effects off. Requests that depend on this setting are then ignored.</summary>
    public static bool s_DisableScreenFx;

    private readonly List<UIScreenFxInfo> m_ActiveUIScreenFxInfoList = [];
    private readonly List<UIScreenFxInfo> m_UIScreenFxInfoCache = [];
    private readonly Queue<ScreenFxInfo> m_ScreenFxInfoQueue = new();
    private readonly Dictionary<string, UIScreenFxInfo> m_PermanentList = [];
    private Transform? m_Parent;
    private UIFxController? mClickEffect;

    protected override void OnStart()
    {
        m_Parent = ObjectCommonUtils.GetChild(Owner, "ui_effect", includeSelf: false)?.Transform;
        mClickEffect = ObjectCommonUtils.GetChildComponent<UIFxController>(Owner, "click_effect");
    }

    protected override void OnRegisterUIEvent()
    {
        RegisterUIEvent(EUIEventType.UIEvent_Show, ClientEventID.CE_ScreenUIEffect, OnAddUIScreenFx);
        RegisterUIEvent(EUIEventType.UIEvent_Show, ClientEventID.CE_ScreenAddPermanent, OnAddPermanentUIEffect);
        RegisterUIEvent(EUIEventType.UIEvent_Show, ClientEventID.CE_ScreenRemovePermanent, OnRemovePermanentUIEffect);
        RegisterUIEvent(EUIEventType.UIEvent_Show, ClientEventID.CE_ShowClickEffect, OnShowClickEvent);
        RegisterUIEvent(EUIEventType.UIEvent_Show, ClientEventID.CE_Change_Scene, OnSceneChange);
    }

    protected override void OnShow() { }

    protected override void OnClose() => Clear();

    protected override void OnRemove()
    {
        Clear();
        ComponentPoolManager.GetInstance().ClearComponentPool<UIScreenFxInfo>();
    }

    private void OnAddUIScreenFx(ClientEvent e) => AddUIScreenFxInfo(e.GetParameter<string>(0),
        offsetX: e.GetParameter<float>(3), offsetY: e.GetParameter<float>(4), angle: e.GetParameter<float>(5),
        use_abs_pos: e.GetParameter<bool>(6), needQueue: e.GetParameter<bool>(1), enableSetting: e.GetParameter<bool>(2));

    private void OnAddPermanentUIEffect(ClientEvent e) => PlayPermanentScreenFx(e.GetParameter<string>(0), enable_setting: e.GetParameter<bool>(1));

    private void OnRemovePermanentUIEffect(ClientEvent e)
    {
        if (e.GetParameter<string>(0) is { } name && m_PermanentList.Remove(name, out var holder))
            AddToCache(holder);
    }

    private void OnShowClickEvent(ClientEvent e)
    {
        var touch = new Vector2(e.GetParameter<float>(0), e.GetParameter<float>(1));
        if (!mClickEffect.IsAlive() || !UIPointer.TryGetWorldPoint(touch, mClickEffect.Transform, out var place))
            return;
        mClickEffect.Transform.Position = place;
        mClickEffect.Play(isClear: true, restart: true, lasts: false);
    }

    private void OnSceneChange(ClientEvent e)
    {
        int limit = Math.Max(SettingMgr.GetInstance().max_screen_fx_cache_num, 0);
        for (int i = m_UIScreenFxInfoCache.Count - 1; i >= limit; i--)
        {
            m_UIScreenFxInfoCache[i].OrNull()?.Owner.Destroy();
            m_UIScreenFxInfoCache.RemoveAt(i);
        }
    }

    /// <param name="fxStr">See <see cref="FxString"/>.</param>
    /// <param name="needQueue">Whether the effect waits until the screen shows no other one.</param>
    /// <param name="enableSetting">Whether the effect is skipped when the player has switched screen effects off.</param>
    public void AddUIScreenFxInfo(string? fxStr, float offsetX, float offsetY, float angle, bool use_abs_pos, bool needQueue, bool enableSetting)
    {
        if (string.IsNullOrEmpty(fxStr) || IsSwitchedOff(enableSetting))
            return;
        if (needQueue && m_ActiveUIScreenFxInfoList.Count > 0)
            m_ScreenFxInfoQueue.Enqueue(new ScreenFxInfo(fxStr, offsetX, offsetY, angle, enableSetting, use_abs_pos));
        else
            PlayScreenFxImmediately(fxStr, offsetX, offsetY, angle, use_abs_pos, enableSetting);
    }

    public void PlayScreenFxImmediately(string? fxStr, float offsetX, float offsetY, float angle, bool use_abs_pos, bool enableSetting)
    {
        if (string.IsNullOrEmpty(fxStr) || IsSwitchedOff(enableSetting))
            return;
        var (name, audioID, depth) = FxString.Parse(fxStr);
        SoundManager.GetInstance().PlaySound(audioID, isUser: true);

        var holder = Activate(CreateUIScreenFxInfo());
        holder.SetParent(m_Parent, offsetX, offsetY, angle, use_abs_pos);
        holder.Play(name, depth, is_permanent: false);
    }

    public void PlayQueneScreenFx()
    {
        while (m_ScreenFxInfoQueue.TryDequeue(out var next))
        {
            // The player may have switched the effect off since the request. The next one must still be played then.
            if (IsSwitchedOff(next.m_EnableSetting))
                continue;
            PlayScreenFxImmediately(next.m_FxStr, next.m_OffsetX, next.m_OffsetY, next.m_Angle, next.m_UseAbsPos, next.m_EnableSetting);
            return;
        }
    }

    public void PlayPermanentScreenFx(string? fxName, bool enable_setting)
    {
        if (string.IsNullOrEmpty(fxName) || IsSwitchedOff(enable_setting) || m_PermanentList.ContainsKey(fxName))
            return;
        var holder = m_PermanentList[fxName] = Activate(ComponentPoolManager.GetInstance().GetPooled<UIScreenFxInfo>());
        holder.SetParent(m_Parent, 0, 0, 0, use_abs_pos: false);
        holder.Play(fxName, 0, is_permanent: true);
    }

    private static bool IsSwitchedOff(bool followsSetting) => followsSetting && s_DisableScreenFx;

    public UIScreenFxInfo CreateUIScreenFxInfo()
    {
        while (m_UIScreenFxInfoCache is [.., var last])
        {
            m_UIScreenFxInfoCache.RemoveAt(m_UIScreenFxInfoCache.Count - 1);
            if (last.IsAlive())
                return last;
        }
        return ComponentPoolManager.GetInstance().GetPooled<UIScreenFxInfo>();
    }

    private UIScreenFxInfo Activate(UIScreenFxInfo holder)
    {
        holder.Owner.SetActive(true);
        holder.m_UIScreenFxPanel = this;
        m_ActiveUIScreenFxInfoList.Add(holder);
        return holder;
    }

    /// <summary>Takes an object back whose effect has ended. If no other effect is shown, the next one in the queue starts.</summary>
    public void AddToCache(UIScreenFxInfo? uiScreenFxInfo)
    {
        if (!uiScreenFxInfo.IsAlive())
            return;
        uiScreenFxInfo.Clear();
        uiScreenFxInfo.Owner.SetActive(false);
        m_ActiveUIScreenFxInfoList.Remove(uiScreenFxInfo);
        if (!m_UIScreenFxInfoCache.Contains(uiScreenFxInfo))
            m_UIScreenFxInfoCache.Add(uiScreenFxInfo);
        if (m_ActiveUIScreenFxInfoList.Count == 0)
            PlayQueneScreenFx();
    }

    public void Clear()
    {
        // The queue must be emptied first. Otherwise the next effect and its sound would start when the last object is returned.
        m_ScreenFxInfoQueue.Clear();
        for (int i = m_ActiveUIScreenFxInfoList.Count - 1; i >= 0; i--)
            AddToCache(m_ActiveUIScreenFxInfoList[i]);
        m_ActiveUIScreenFxInfoList.Clear();
        m_PermanentList.Clear();
    }
}
