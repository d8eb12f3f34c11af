using System.Numerics;

namespace Client.Presentation;

/// <summary>Sets the sizes of the inner and the outer edge of a round area.</summary>
public sealed class FxDynamicRadius : FxDynamicParam
{
    [Authored] public Transform? m_InRadiusTrans;
    [Authored] public Transform? m_OutRadiusTrans;
    [Authored] public float m_InRadius = 1;
    [Authored] public float m_OutRadius = 1;

    private (Vector3 Inner, Vector3 Outer)? m_AuthoredScales;

    public override EFxDynamicType type => EFxDynamicType.EFxDynamic_Radius;

    protected override void OnCreated() => m_AuthoredScales = (m_InRadiusTrans?.LocalScale ?? Vector3.One, m_OutRadiusTrans?.LocalScale ?? Vector3.One);

    public override void Reset() => SetScaleVal(1, 1);

    /// <summary>Sets the inner and the outer radius. They are factors by which the scales that the artist has set are multiplied.</summary>
    public override void SetScaleVal(float param1, float param2)
    {
        m_InRadius = param1;
        m_OutRadius = param2;
        if (m_AuthoredScales is not var (inner, outer))
            return;
        m_InRadiusTrans.OrNull()?.LocalScale = inner * param1;
        m_OutRadiusTrans.OrNull()?.LocalScale = outer * param2;
    }
}
