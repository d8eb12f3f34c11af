using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Masks can't clip some objects, such as effects. This component shows such an object only while its own position is inside the mask above it.
/// </summary>
public sealed class CheckMaskVisible : Component
{
    [Authored] public bool m_Horizontal = true;
    [Authored] public bool m_Vertical = true;

    /// <summary>Seconds between two checks.</summary>
    [Authored] public float m_CheckInterval = 1;

    /// <summary>The area of the mask. Its pivot must be at the upper left.</summary>
    [Authored] public RectTransform? m_MaskTrans;
    [Authored] public SceneObject? m_TargetObj;

    private float m_CheckTime;

    public bool IsInMask(Vector3 position, RectTransform mask)
    {
        var place = mask.InverseTransformPoint(position);
        bool isInWidth = place.X > 0 && place.X < mask.Rect.Width, isInHeight = place.Y < 0 && -place.Y < mask.Rect.Height;
        return (m_Horizontal || m_Vertical) && (isInWidth || !m_Horizontal) && (isInHeight || !m_Vertical);
    }

    protected override void OnStarted() => m_MaskTrans ??= YuloTools.FindInParents<StencilMask>(Owner)?.Transform as RectTransform;

    protected override void OnEnabled()
    {
        m_TargetObj.OrNull()?.SetActive(false);
        m_CheckTime = 0;
    }

    protected override void OnUpdate()
    {
        m_CheckTime -= Time.Delta;
        if (m_CheckTime > 0 || !m_TargetObj.IsAlive() || !m_MaskTrans.IsAlive())
            return;
        m_TargetObj.SetActive(IsInMask(Transform.Position, m_MaskTrans));
        m_CheckTime = m_CheckInterval;
    }
}
