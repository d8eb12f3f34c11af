using Engine.Rendering;

namespace Client.Actor;

/// <summary>Fades the blend shapes of a head to an expression and back, at an even pace. Owned by the character's view.</summary>
public sealed class FaceExpression(SkinnedRenderer? skinMesh)
{
    private readonly Dictionary<int, FaceExpressionBlender> m_BlenderMap = [];
    private float m_BleedTime = 0.1f;
    private float m_RecoverBleedTime = 0.1f;
    private float m_RecoverTime = -1;
    private bool m_UpdateFlag;

    /// <summary>Shapes that the expression doesn't name keep their weight.</summary>
    /// <param name="ignoreMouth">Leaves the mouth to the lip sync.</param>
    /// <param name="time">Seconds after which the face relaxes; 0 for never.</param>
    public void SetBlender(CfgExpression? cfgExpression, bool ignoreMouth, float time)
    {
        if (cfgExpression == null)
            return;
        foreach (var shape in cfgExpression.blender)
            if (!ignoreMouth || !shape.mouth)
                SetBlender(shape.blender_index, shape.blender_value);
        (m_BleedTime, m_RecoverTime, m_RecoverBleedTime) = (cfgExpression.bleed_time, time, cfgExpression.recover_bleed_time);
    }

    public void SetBlender(int blendIndex, float toValue)
    {
        m_UpdateFlag = true;
        if (!m_BlenderMap.TryGetValue(blendIndex, out var blender))
            m_BlenderMap[blendIndex] = blender = new FaceExpressionBlender();
        (blender.fromValue, blender.toValue) = (blender.curValue, toValue);
    }

    /// <summary>Lets the face relax.</summary>
    public void Clear()
    {
        (m_RecoverTime, m_UpdateFlag, m_BleedTime) = (-1, true, m_RecoverBleedTime);
        foreach (var blender in m_BlenderMap.Values)
            (blender.fromValue, blender.toValue) = (blender.curValue, 0);
    }

    /// <summary>Relaxes the face at once.</summary>
    public void ForceClear()
    {
        m_RecoverTime = -1;
        foreach (int shape in m_BlenderMap.Keys)
            Show(shape, 0);
        m_BlenderMap.Clear();
    }

    public void Update()
    {
        if (m_RecoverTime > 0 && (m_RecoverTime -= Time.Delta) <= 0)
            Clear();
        if (!m_UpdateFlag)
            return;
        m_UpdateFlag = false;
        foreach (var (shape, blender) in m_BlenderMap)
        {
            if (blender.curValue == blender.toValue)
                continue;
            float step = Math.Abs(blender.toValue - blender.fromValue) * (m_BleedTime > 0 ? Time.Delta / m_BleedTime : 1);
            blender.curValue = Math.Clamp(blender.toValue, blender.curValue - step, blender.curValue + step);
            Show(shape, blender.curValue);
            m_UpdateFlag = true;
        }
    }

    private void Show(int shape, float weight)
    {
        if (skinMesh.IsAlive() && (uint)shape < skinMesh.ShapeCount)
            skinMesh.SetShapeWeight(shape, weight);
    }

    private sealed class FaceExpressionBlender
    {
        public float curValue, fromValue, toValue;
    }
}
