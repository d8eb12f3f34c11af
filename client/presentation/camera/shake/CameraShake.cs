using System.Numerics;

namespace Client.Presentation;

/// <summary>Shakes a camera's object around its normal local position. Each axis has its own wave.</summary>
public sealed class CameraShake : Component
{
    private const int Axes = 3;

    /// <summary>True when the player has switched camera shakes off in the settings. Running shakes aren't stopped.</summary>
    public static bool s_DisableCameraShake;

    private Vector3 m_RestLocalPos;
    private CameraShakeInfo?[] m_CameraShakeInfos = [];

    private bool IsShaking => Array.Exists(m_CameraShakeInfos, static shake => shake?.IsActiveCameraShake() == true);

    /// <param name="offset">
    /// The camera's local position without a shake. Ignored while another shake is running, because the camera isn't at this position then.
    /// </param>
    public void Play(CameraShakeData?[]? shakeDatas, Vector3 offset = default)
    {
        if (!IsShaking)
            m_RestLocalPos = offset;
        PlayShakeEffect(shakeDatas);
    }

    /// <summary>Called when the camera has been moved. The shake continues around the new position.</summary>
    public void MoveRest(Vector3 localPosition) => m_RestLocalPos = localPosition;

    /// <summary>Starts a shake. Each entry belongs to the axis with the same number; for a null entry, nothing changes.</summary>
    public void PlayShakeEffect(CameraShakeData?[]? shakeDatas)
    {
        if (shakeDatas == null || s_DisableCameraShake)
            return;
        for (int axis = 0; axis < Math.Min(shakeDatas.Length, m_CameraShakeInfos.Length); axis++)
            if (shakeDatas[axis] is { } data)
                (m_CameraShakeInfos[axis] ??= new CameraShakeInfo()).SetShakeInfo(data);
    }

    /// <summary>Ends the shake when the camera is switched off, for example by a cutscene. Otherwise the shake would continue afterwards.</summary>
    protected override void OnDisabled()
    {
        if (!IsShaking)
            return;
        foreach (var shake in m_CameraShakeInfos)
            shake?.ResetData();
        Transform.LocalPosition = m_RestLocalPos;
    }

    protected override void OnStarted() => m_CameraShakeInfos = new CameraShakeInfo?[Axes];

    protected override void OnUpdate()
    {
        var position = m_RestLocalPos;
        bool shakes = false;
        for (int axis = 0; axis < m_CameraShakeInfos.Length; axis++)
        {
            if (m_CameraShakeInfos[axis] is not { } shake || !shake.IsActiveCameraShake())
                continue;
            position[axis] += shake.GetOffsetVal();
            shakes = true;
        }
        if (shakes)
            Transform.LocalPosition = position;
    }
}
