using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace Client.Presentation;

// The two cameras of the scenes in which the player chooses or creates a character. They are found by their names.
public sealed partial class CameraControl
{
    private SceneObject? m_DummyCameraObj;
    private SceneObject? m_CreateRoleCameraObj;
    private ClipPlayer? m_CreateRoleCameraAni;
    private PostVolume? m_CreateRoleCameraVolume;
    private (Vector3 Position, Quaternion Rotation) m_CreateRoleCameraHome;

    /// <summary>False when the scene has no such camera.</summary>
    public bool SetDunmmyCameraActive(bool active)
    {
        m_DummyCameraObj = m_DummyCameraObj.OrNull() ?? SceneObject.Find("DummyCamera");
        m_DummyCameraObj?.SetActive(active);
        return m_DummyCameraObj != null;
    }

    public SceneObject? GetCreateRoleCamera()
    {
        if (m_CreateRoleCameraObj.IsAlive())
            return m_CreateRoleCameraObj;
        if (SceneObject.Find("CreateRoleCamera") is not { } found)
            return null;
        m_CreateRoleCameraHome = (found.Transform.LocalPosition, found.Transform.LocalRotation);
        m_CreateRoleCameraAni = found.GetComponent<ClipPlayer>();
        m_CreateRoleCameraVolume = found.GetComponentInChildren<PostVolume>();
        return m_CreateRoleCameraObj = found;
    }

    /// <summary>False when the scene has no such camera.</summary>
    public bool SetCreateRoleCameraActive(bool active)
    {
        var camera = GetCreateRoleCamera();
        camera?.SetActive(active);
        return camera != null;
    }

    /// <summary>Puts the camera back to the position that it had at first.</summary>
    public void RecoverCreateRoleCamera()
    {
        if (m_CreateRoleCameraObj.OrNull()?.Transform is { } camera)
            (camera.LocalPosition, camera.LocalRotation) = m_CreateRoleCameraHome;
    }

    public void SetCreateRoleCameraVolumeWeight(float weight) => m_CreateRoleCameraVolume.OrNull()?.Weight = weight;

    public void PlayCreateRoleCameraAni(string clipName)
    {
        m_CreateRoleCameraAni = m_CreateRoleCameraAni.OrNull() ?? GetCreateRoleCamera()?.GetComponent<ClipPlayer>();
        m_CreateRoleCameraAni?.Play(clipName);
    }

    /// <summary>Forgets the cameras of the last scene.</summary>
    public void Clear()
    {
        m_DummyCameraObj = m_CreateRoleCameraObj = null;
        m_CreateRoleCameraAni = null;
    }
}
