using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// One battle text over an entity. It shows an icon, then its pieces one after the other, then plays a clip of the whole text, and reports its end.
/// The head name panel starts, updates and pools it.
/// </summary>
public sealed partial class UIHeadDynamicInfo : Component
{
    private const int NoEntity = 255;

    public delegate void AnimEndDelegate(UIHeadDynamicInfo item);

    /// <summary>If true, the texts are in the world; otherwise they are on the canvas of the screen.</summary>
    public static bool use_scene_info = true;

    /// <summary>The place of an unused text in the pool.</summary>
    public static readonly Vector3 s_InvalidPos = new(1000);

    public AnimEndDelegate? onAnimEndDelegate;
    public int m_SrcID;
    public int m_ShowType;
    public bool m_IsUserHeadInfo;

    /// <summary>An effect of the interface that starts together with the text.</summary>
    public string? m_ScreenFx;

    private SceneObject? m_MidGameObj;
    private Vector3 m_MidPlace;
    private CanvasGroup? m_MidObjCanvasGroup;
    private float m_MidObjCanvasGroupAlpha = 1;
    private TextLook? m_Text;
    private ShowTextAnimController? m_ShowTextAnimController;

    public int entityID { get; set; } = NoEntity;

    /// <summary>The text of an item that is shown whole.</summary>
    public string showText { get; set; } = "";

    /// <summary>The text of an item that is shown piece by piece.</summary>
    public List<string>? showTextList { get; set; }

    /// <summary>Setting the rule starts the text.</summary>
    public HeadBarInfo? headBarInfo
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Init();
        }
    }

    private bool IsShownWhole => m_ShowType >= HeadBarInfo.FirstWholeTextType;

    public void Init()
    {
        if (headBarInfo is not { } rule)
            return;

        // This comes first, because a copy of a hidden template only finds its parts when it is activated.
        Owner.SetActive(true);
        m_MidGameObj?.Transform.LocalScale = Vector3.One;
        m_MidGameObj?.Transform.AnchoredPlace = m_MidPlace;
        m_MidObjCanvasGroup?.Alpha = m_MidObjCanvasGroupAlpha;
        m_PropertyText?.Text = "";
        if (IsShownWhole)
        {
            m_Text?.Label.Text = showText;
            InitFloatTextAnimController(rule);
        }
        else
        {
            InitShowTextList(rule);
        }
        (m_Scatter, m_RuleScatter) = (Draw(), Draw());
        UpdatePosition(rule);
        if (!string.IsNullOrEmpty(m_ScreenFx))
            PlayScreenFx();
    }

    /// <summary>Sets the font, colour and style of the whole text or of each piece. Called after the start.</summary>
    public void InitTextStyle(Font? font, Color color, StyleInfo? styleInfo)
    {
        if (IsShownWhole)
            m_Text?.Apply(font, color, styleInfo);
        for (int i = 0; i < m_PieceCount; i++)
            m_CacheSingleShowTextList[i].Apply(font, color, styleInfo);
    }

    /// <summary>Updates the text. The panel calls this each frame, after the camera has moved.</summary>
    public void Advance()
    {
        if (headBarInfo is not { } rule || CheckEnd(rule))
            return;
        if (rule.m_IsFollowUser)
            UpdatePosition(rule);
        UpdateByCamera();
    }

    public void Clear()
    {
        headBarInfo = null;
        entityID = NoEntity;
        m_SrcID = 0;
        m_ScreenFx = showText = "";
        showTextList = null;
        onAnimEndDelegate = null;
        m_ShowTextAnimController?.Clear();
        m_Text?.Label.Text = "";
        ClearActiveSingleShowText();
        Transform.LocalPosition = s_InvalidPos;
    }

    protected override void OnCreated()
    {
        m_MidGameObj = this.Part("Mid");
        m_MidPlace = m_MidGameObj?.Transform.AnchoredPlace ?? default;
        m_MidObjCanvasGroup = m_MidGameObj?.GetComponent<CanvasGroup>();
        m_MidObjCanvasGroupAlpha = m_MidObjCanvasGroup?.Alpha ?? 1;
        m_Text = m_MidGameObj?.GetComponent<Label>() is { } label ? new TextLook(label) : null;
        m_SpriteObj = this.Part("Mid/icon");
        m_Sprite = this.Part<YuloSprite>("head");
        m_PropertyText = this.Part<Label>("Text");
    }

    private void PlayScreenFx()
    {
        const bool IsQueued = false, ChecksSetting = false, IsAbsolute = true;
        const float Angle = 0;

        // The effect is shown on the canvas of the screen. If the text is behind the camera, only its sound is played.
        var place = Transform.Position;
        if (mUpdateRotation && !UIPointer.TryGetWorldPoint(place, HeadCanvas.WorldCamera, Transform, out place))
            place = PanelCoreManager.m_TemPos;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenUIEffect, isImmediately: true, 0,
            m_ScreenFx, IsQueued, ChecksSetting, place.X, place.Y, Angle, IsAbsolute);
    }

    private void InitFloatTextAnimController(HeadBarInfo rule)
    {
        if (m_MidGameObj == null || rule.m_AnimClipName == "")
            return;
        m_MidGameObj.Transform.LocalScale = Vector3.One;
        m_ShowTextAnimController = ShowTextAnimController.PlayOn(m_MidGameObj, rule.m_AnimClipName);
    }

    private bool CheckEnd(HeadBarInfo rule)
    {
        if (AdvancePieces(rule) || m_ShowTextAnimController?.IsAnimEnd() == false)
            return false;
        onAnimEndDelegate?.Invoke(this);
        return true;
    }
}
