namespace Client.Presentation;

/// <summary>The progress of a <see cref="CameraShake"/> on one axis.</summary>
public sealed class CameraShakeInfo
{
    private float m_CurCycleTime;
    private float m_CurCycleIndex;
    private bool m_ActiveShake;
    private CameraShakeData? m_CameraShakeData;

    /// <summary>Starts a shake. If one is still running, it continues from its current cycle with the new data.</summary>
    public void SetShakeInfo(CameraShakeData? data) => (m_CameraShakeData, m_ActiveShake) = (data, true);

    public bool IsActiveCameraShake() => m_ActiveShake;

    public void ResetData() => (m_ActiveShake, m_CurCycleTime, m_CurCycleIndex) = (false, 0, 0);

    /// <summary>Advances the shake by one frame and returns the offset. In the last frame the offset is 0.</summary>
    public float GetOffsetVal()
    {
        if (!m_ActiveShake)
            return 0;
        if (m_CameraShakeData is not { cycleCount: not 0, cycleTime: > 0 } data)
            return End();
        if (data.delayTime > 0)
        {
            data.delayTime -= Time.Delta;
            return 0;
        }

        float amplitude = data.range + m_CurCycleIndex * data.cycleDelta;
        if (amplitude < 0)
            return End();
        float offset = amplitude * MathF.Sin(m_CurCycleTime / data.cycleTime * MathF.Tau);
        m_CurCycleTime += Time.Delta;
        if (m_CurCycleTime < data.cycleTime)
            return offset;
        m_CurCycleTime = 0;
        return ++m_CurCycleIndex < data.cycleCount ? offset : End();
    }

    private float End()
    {
        ResetData();
        return 0;
    }
}
