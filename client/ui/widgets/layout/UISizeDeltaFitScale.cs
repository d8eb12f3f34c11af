using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Sets its scale to the size of a rectangle, so that an effect of one unit covers the rectangle.</summary>
public sealed class UISizeDeltaFitScale : Component
{
    [Authored] public RectTransform? m_TargetTrans;
    [Authored] public bool m_FitWidth = true;
    [Authored] public bool m_FitHeight = true;

    private Vector3 m_TempVec = Vector3.One;

    protected override void OnStarted() => m_TempVec = Transform.LocalScale;

    protected override void OnUpdate()
    {
        if (!m_TargetTrans.IsAlive())
            return;
        var size = m_TargetTrans.SizeDelta;
        Transform.LocalScale = new Vector3(m_FitWidth ? size.X : m_TempVec.X, m_FitHeight ? size.Y : m_TempVec.Y, m_TempVec.Z);
    }
}
