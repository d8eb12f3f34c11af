using System.Numerics;

namespace Client.Presentation;

/// <summary>Shakes a camera's object round its local rest position, each axis by its own wave.</summary>
public sealed class CameraShake : Component
{
    private const int Axes = 3;

    /// <summary>The player's setting. Shakes that already run go on.</summary>
    public static bool s_DisableCameraShake;

    private Vector3 m_RestLocalPos;
    private CameraShakeInfo?[] m_CameraShakeInfos = [];

    private bool IsShaking => Array.Exists(m_CameraShakeInfos, static shake => shake?.IsActiveCameraShake() == true);

    /// <param name="offset">Where the camera stands when it is at rest. Ignored while a former shake goes on, for then the camera is not at rest.</param>
    public void Play(CameraShakeData?[]? shakeDatas, Vector3 offset = default)
    {
        if (!IsShaking)
            m_RestLocalPos = offset;
        PlayShakeEffect(shakeDatas);
    }

    /// <summary>Tells the shake that the camera has been put elsewhere. It goes on around the new place.</summary>
    public void MoveRest(Vector3 localPosition) => m_RestLocalPos = localPosition;

    /// <summary>Entry i drives axis i; a null entry leaves its axis as it is.</summary>
    public void PlayShakeEffect(CameraShakeData?[]? shakeDatas)
    {
        if (shakeDatas == null || s_DisableCameraShake)
            return;
        for (int axis = 0; axis < Math.Min(shakeDatas.Length, m_CameraShakeInfos.Length); axis++)
            if (shakeDatas[axis] is { } data)
                (m_CameraShakeInfos[axis] ??= new CameraShakeInfo()).SetShakeInfo(data);
    }

    /// <summary>A cutscene that switches the camera off ends the shake. Otherwise the camera would still shake when it is back.</summary>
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
