using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Hides everything below it except in a soft-edged hole that follows the finger, and reports when a target object is visible in the hole.
/// </summary>
public sealed class DynamicSoftRectClip : RectMask
{
    public delegate void ShowTargetEvent(bool isShown);

    private const float OutOfSight = -1000;

    private static readonly PropertyId s_Origin = "_Origin";

    public ShowTargetEvent? onShowTargetEvent;

    [Authored] public Material? m_MaskMat;

    /// <summary>The area that the finger drags on. The middle of the hole can't leave it.</summary>
    [Authored] public RectTransform? m_ClickObj;
    [Authored] public RectTransform? m_TargetObj;

    /// <summary>When false, there is no hole until the first touch.</summary>
    [Authored] public bool m_InitShowClip = true;
    [Authored] public bool m_CircleClip = true;
    [Authored] public float m_ClipRadius = 100;
    [Authored] public float m_ClipWidth = 100;
    [Authored] public float m_ClipHeight = 100;
    [Authored] public float m_SoftVale = 10;
    [Authored] public float m_CenterOffsetX;
    [Authored] public float m_CenterOffsetY;

    /// <summary>How far inside the edge of the hole the target must be to count as visible.</summary>
    [Authored] public float m_CheckTargetShowRadius;

    private bool m_Inited;
    private bool m_IsShowTarget;

    /// <summary>The screen position of the finger during a drag; null otherwise.</summary>
    private Vector2? m_DragDelta;

    public bool isLock
    {
        get;
        set
        {
            if (field != value)
                m_DragDelta = null;
            field = value;
        }
    }

    /// <summary>A factor on the hole's position and size in the shader.</summary>
    public float scaleRate
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = 1;

    /// <summary>For a circular hole, x is the radius and y is ignored.</summary>
    public void SetClipSize(float x, float y)
    {
        if (m_CircleClip)
            m_ClipRadius = x;
        else
            (m_ClipWidth, m_ClipHeight) = (x, y);
        RefreshClipRectSize();
    }

    public void SetClipCenterOffset(float x, float y)
    {
        var centre = m_ClickObj.IsAlive() ? Vector2.Clamp(new Vector2(x, y), Vector2.Zero, m_ClickObj.SizeDelta) : new Vector2(x, y);
        (m_CenterOffsetX, m_CenterOffsetY) = (centre.X, centre.Y);
        RefreshCenterOffset();
    }

    public void SetShowTargetEvent(ShowTargetEvent? callback) => onShowTargetEvent = callback;

    public void OnInit()
    {
        if (m_Inited)
            return;
        m_Inited = true;
        if (!m_MaskMat.IsAlive() && Shader.Find(ShaderNameConsts.UI_SoftClip) is { } shader)
            m_MaskMat = new Material(shader, shader.Name);
        Refresh();
        foreach (var graphic in Owner.GetComponentsInChildren<MaskableGraphic>(includeInactive: true))
            graphic.Material = m_MaskMat;
    }

    public void Refresh()
    {
        m_MaskMat?.SetFloat("_ENABLE_CIRCLE", m_CircleClip ? 1 : 0);
        m_MaskMat?.SetFloat("_SoftVale", m_SoftVale);
        RefreshCenterOffset();
        RefreshClipRectSize();
    }

    public void RefreshCenterOffset()
    {
        m_MaskMat?.SetFloat("_CenterOffsetX", scaleRate * m_CenterOffsetX);
        m_MaskMat?.SetFloat("_CenterOffsetY", scaleRate * m_CenterOffsetY);
    }

    public void RefreshClipRectSize()
    {
        m_MaskMat?.SetFloat("_ClipRectWidth", scaleRate * (m_CircleClip ? 2 * m_ClipRadius : m_ClipWidth));
        m_MaskMat?.SetFloat("_ClipRectHeight", scaleRate * (m_CircleClip ? 2 * m_ClipRadius : m_ClipHeight));
    }

    /// <summary>Moves the hole to a screen position.</summary>
    public void UpdateClip(float x, float y)
    {
        if (m_MaskMat == null || !UIPointer.TryGetLocalPoint(new Vector2(x, y), Transform, out var place))
            return;
        SetClipCenterOffset(place.X, place.Y);
        CheckShowTarget(place.X, place.Y);
    }

    public void CheckShowTarget(float x, float y)
    {
        if (!m_TargetObj.IsAlive())
            return;
        var away = Vector2.Abs(Transform.InverseTransformPoint(m_TargetObj.Position).XY() - new Vector2(x, y));
        bool isShown = m_CircleClip
            ? away.Length() <= m_ClipRadius - m_CheckTargetShowRadius
            : away.X <= m_ClipWidth / 2 - m_CheckTargetShowRadius && away.Y <= m_ClipHeight / 2 - m_CheckTargetShowRadius;
        if (isShown == m_IsShowTarget)
            return;

        m_IsShowTarget = isShown;
        onShowTargetEvent?.Invoke(isShown);
        if (isShown)
            m_DragDelta = null;
    }

    public void OnPointerDown(SceneObject go, Vector2 position)
    {
        if (Enabled && !isLock)
            UpdateClip(position.X, position.Y);
    }

    public void OnBeginDrag(SceneObject go, Vector2 position)
    {
        if (Enabled && !isLock)
            DragTo(position);
    }

    public void OnDrag(PointerEvent? e)
    {
        if (e != null && m_DragDelta != null)
            DragTo(e.Position);
    }

    public void OnEndDrag(PointerEvent? e) => m_DragDelta = null;

    protected override void OnCreated()
    {
        if (m_ClickObj.IsAlive())
        {
            var listener = EventTriggerListener.Get(m_ClickObj.Owner);
            listener.onDown_Pos += OnPointerDown;
            listener.onBeginDrag_Pos = OnBeginDrag;
            listener.onDrag.Add(OnDrag);
            listener.onEndDrag.Add(OnEndDrag);
        }
        OnInit();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_IsShowTarget = false;
        if (!m_InitShowClip)
            m_MaskMat?.SetFloat("_CenterOffsetX", scaleRate * OutOfSight);
    }

    // The shader gets its vertices in the space of the root canvas, but the hole's middle in this object's space. The origin converts between them.
    protected override void OnLateUpdate()
    {
        if (Owner.GetComponentInParent<Canvas>()?.Root is { } root)
            m_MaskMat?.SetVector(s_Origin, new Vector4(root.Transform.InverseTransformPoint(Transform.Position), 0));
    }

    private void DragTo(Vector2 position)
    {
        m_DragDelta = position;
        UpdateClip(position.X, position.Y);
    }
}
