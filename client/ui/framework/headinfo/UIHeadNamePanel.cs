using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Creates, updates and pools all battle texts. The name plates over heads are made by scripts, and a
/// <see cref="HeadInfoUpdater"/> keeps each at its place.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed partial class UIHeadNamePanel : UIPanelBase
{
    /// <summary>While this many texts are running, no new one is made.</summary>
    public const int MAX_CREATE_COUNT = 20;
    public const int MAX_CACHE_COUNT = 20;

    private const int SortingOrder = 20;

    /// <summary>The parent of the texts on the screen's canvas.</summary>
    public static Transform? s_ui_Root;

    /// <summary>The colour of texts without a style.</summary>
    [Authored] public Color m_Color = Color.White;

    private readonly Dictionary<int, SceneObject?> m_HeadTemplateObjs = [];
    private readonly List<UIHeadDynamicInfo> m_ActiveUIHeadDynamicList = [];
    private readonly Dictionary<int, Queue<UIHeadDynamicInfo>> m_UIHeadDynamicInfoCache = [];
    private YuloFontsController? m_FontsController;
    private Transform? m_SceneRoot;

    public Transform sceneRoot => m_SceneRoot = m_SceneRoot.OrNull() ?? HeadCanvas.New("DynamicInfo_Root", SortingOrder);

    /// <summary>The parent of all texts. Which one it is depends on a setting that may change in play.</summary>
    private SceneObject? m_RootObj => (UIHeadDynamicInfo.use_scene_info ? sceneRoot : s_ui_Root.OrNull())?.Owner;

    public IReadOnlyList<UIHeadDynamicInfo> RunningItems => m_ActiveUIHeadDynamicList;

    [GeneratedRegex(@"\d|\D+")]
    private static partial Regex Piece { get; }

    public static string GetShowText(HeadBarInfo? headBarInfo, string damageName, long hurt, long absorb)
    {
        string? format = absorb < 1 ? headBarInfo?.m_DamageFormat : hurt < 1 ? headBarInfo?.m_AbsorbFormat : headBarInfo?.m_DamageAbsorbFormat;
        return string.Format(CultureInfo.InvariantCulture, format ?? "", damageName, hurt, absorb);
    }

    /// <summary>Splits a text into pieces: each digit is one, and so is each run of other characters.</summary>
    public static List<string> GetShowTextList(HeadBarInfo? headBarInfo, string damageName, long hurt, long absorb)
    {
        string text = GetShowText(headBarInfo, damageName, hurt, absorb);
        List<string> pieces = [];
        foreach (var piece in Piece.EnumerateMatches(text))
            pieces.Add(text.Substring(piece.Index, piece.Length));
        return pieces;
    }

    public void AddHeadDynamicInfo(int entityID, int damage_type, int src_type, int target_type, int elementCounterType, long damage, string? screenFx,
        long absorb, int srcId, int buffEffect, int specialId, int headInfoType)
    {
        var rule = HeadInfoManager.GetInstance().GetHeadInfo(damage_type, src_type, target_type, elementCounterType, buffEffect, specialId, headInfoType);
        if (m_RootObj is not { IsActive: true } || rule == null || GetHeadDynamicInfoObj(rule.m_ShowType) is not { } obj)
            return;
        obj.Name = $"HeadDynamic_{entityID}";
        obj.Transform.SetParent(m_RootObj.Transform, keepWorldPlace: false);
        obj.Transform.SetAsLastSibling();
        obj.Transform.LocalScale = Vector3.One;

        var item = obj.GetOrAddComponent<UIHeadDynamicInfo>();
        (item.entityID, item.m_SrcID, item.m_ScreenFx) = (entityID, srcId, screenFx);
        item.m_IsUserHeadInfo = target_type == HeadInfoManager.KindUser;
        item.m_ShowType = rule.m_ShowType;
        if (rule.m_ShowType < HeadBarInfo.FirstWholeTextType)
            item.showTextList = GetShowTextList(rule, rule.m_DamagerName, damage, absorb);
        else
            item.showText = GetShowText(rule, rule.m_DamagerName, damage, absorb);
        item.onAnimEndDelegate = RemoveHeadDynamicInfo;
        item.headBarInfo = rule;

        var style = rule.m_StyleInfo;
        item.InitTextStyle(style == null ? null : m_FontsController?.GetUIFontByName(style.fontName), style?.color ?? m_Color, style);
        m_ActiveUIHeadDynamicList.Add(item);
    }

    public void RemoveHeadDynamicInfo(UIHeadDynamicInfo item)
    {
        if (!m_ActiveUIHeadDynamicList.Remove(item))
            return;
        if (!m_UIHeadDynamicInfoCache.TryGetValue(item.m_ShowType, out var pool))
            m_UIHeadDynamicInfoCache[item.m_ShowType] = pool = [];
        if (pool.Count > MAX_CACHE_COUNT)
        {
            item.Owner.DestroyNow();
            return;
        }
        item.Clear();
        pool.Enqueue(item);
    }

    /// <summary>Takes a text from the pool, or makes one if not too many are running.</summary>
    public SceneObject? GetHeadDynamicInfoObj(int show_type)
    {
        if (m_UIHeadDynamicInfoCache.TryGetValue(show_type, out var pool) && pool.TryDequeue(out var pooled))
            return pooled.Owner;
        return m_ActiveUIHeadDynamicList.Count < MAX_CREATE_COUNT ? TemplateOf(show_type)?.Copy(m_RootObj?.Transform) : null;
    }

    protected override void OnStart()
    {
        var window = this.Part("Window");
        s_ui_Root = window?.Transform;

        m_HeadTemplateObjs[0] = this.Part("Window/DynamicTemplate");
        m_HeadTemplateObjs[0]?.SetActive(true);
        this.Part<Label>("Window/DynamicTemplate/Mid")?.Text = "";
        this.Part<Label>("Window/DynamicTemplate/Mid/Text")?.Text = "";
        this.Part("Window/DynamicTemplate/Mid/head")?.Transform.LocalScale = Vector3.Zero;
        m_FontsController = this.PartWith<YuloFontsController>("Window/fonts");
        this.HiddenPart("template");
    }

    protected override void OnRegisterUIEvent()
    {
        RegisterUIEvent(EUIEventType.UIEvent_Always, ClientEventID.CE_BeforeLoadSceneRes, ClearCacheList);
        RegisterUIEvent(EUIEventType.UIEvent_Always, ClientEventID.CE_AddHeadDynamicInfo, OnAddHeadDynamicInfo);
    }

    protected override void OnShow() => m_SceneRoot.OrNull()?.Owner.SetActive(true);

    // Hidden too, because the running texts are in the world and aren't updated while the panel is hidden.
    protected override void OnClose() => m_SceneRoot.OrNull()?.Owner.SetActive(false);

    protected override void OnRemove()
    {
        m_ActiveUIHeadDynamicList.ForEach(item => item.Owner.DestroyNow());
        m_ActiveUIHeadDynamicList.Clear();
        ClearCacheList(null);
        m_HeadTemplateObjs.Clear();
        m_SceneRoot.OrNull()?.Owner.Destroy();
    }

    protected override void OnLateUpdate()
    {
        // The loop runs backwards, because a text that ends is removed from the list.
        for (int i = m_ActiveUIHeadDynamicList.Count - 1; i >= 0; i--)
            m_ActiveUIHeadDynamicList[i].Advance();
    }

    private void OnAddHeadDynamicInfo(ClientEvent request)
    {
        // While the panel is hidden, texts aren't updated and would stay in the world until it is shown again.
        if (!IsActiveAndEnabled)
            return;
        int Number(int index) => request.GetParameter<int>(index);
        AddHeadDynamicInfo(entityID: Number(0), damage_type: Number(1), src_type: Number(2), target_type: Number(3), elementCounterType: Number(4),
            damage: request.GetParameter<long>(5), screenFx: request.GetParameter<string>(6), absorb: request.GetParameter<long>(7),
            srcId: Number(8), buffEffect: Number(9), specialId: Number(10), headInfoType: Number(11));
    }

    private void ClearCacheList(ClientEvent? loading)
    {
        foreach (var item in m_UIHeadDynamicInfoCache.Values.SelectMany(pool => pool))
            item.Owner.DestroyNow();
        m_UIHeadDynamicInfoCache.Clear();
    }

    private SceneObject? TemplateOf(int showType)
    {
        if (m_HeadTemplateObjs.TryGetValue(showType, out var known))
            return known;
        if (this.Part($"Window/template/template{showType}") is not { } template)
        {
            Log.Error($"GetHeadDynamicInfoObj cannot find template show_type :{showType}");
            return null;
        }
        template.SetActive(true);
        return m_HeadTemplateObjs[showType] = template;
    }
}
