/*
 * Swaps the player's view for one on a movable pivot. Entering notes the current view, hides the
 * player, locks camera operation and hangs the player's pivot on the camera pivot; leaving puts
 * that pivot back on the model and lifts the rest. Dragging and edge scrolling both move the pivot
 * through RefreshCameraPivotPosition, which applies the configured limits.
 */
using System.Numerics;
using Engine.Window;

namespace Client.Homeland;

// While building, the camera follows a free pivot in place of the player.
public sealed partial class HomelandBuildModeManager
{
    /// <summary>
    /// Compared with a squared length, so slips shorter than about 0.032 units are ignored.
    /// </summary>
    private const float LeastMoveSquared = 0.001f;

    private Transform? m_CameraPivot;
    private IDisposable? m_CameraLock;

    /// <summary>The distance and the angles of the view on the player.</summary>
    private (float, float, float) m_ViewBefore;
    private Vector3 m_CameraPivotStartHitPos, m_CameraPivotStartPos;

    public bool m_IsCameraMode { get; private set; }

    /// <summary>It outlives its scene, for the player's own pivot hangs below it until the mode ends.</summary>
    public Transform CameraPivot => m_CameraPivot = m_CameraPivot.OrNull() ?? ChunkManager.NewLastingRoot("Camera Pivot").Transform;

    public void EnterCameraMode()
    {
        // A second entry would overwrite the noted view with that of the camera mode itself.
        if (m_IsCameraMode)
            return;

        if (CameraControl.instance is { } camera)
        {
            camera.FinishMove();
            camera.StopCameraFollow();
            m_ViewBefore = (camera.viewDis, camera.currentAngleX, camera.currentAngleY);
        }

        SetCameraMode(on: true);
        if (EntityManager.GetInstance().userEntity is { } user)
        {
            RefreshCameraPivotPosition(user.position);
            user.SetPivotTran(CameraPivot, isUser: false, offset: 0, reset: true);
        }
    }

    public void ExitCameraMode()
    {
        if (!m_IsCameraMode)
            return;

        // Cleared before PutPivotOnModel, so whatever that call reaches already sees the mode as
        // ended.
        m_IsCameraMode = false;
        EntityManager.GetInstance().userEntity?.PutPivotOnModel();
        SetCameraMode(on: false);
    }

    public void ChangeCameraDistance(float distance)
    {
        if (m_IsCameraMode)
            CameraControl.instance?.viewDis = distance;
    }

    public void ChangeCameraAngle(float angleX, float angleY)
    {
        if (m_IsCameraMode && CameraControl.instance is { } camera)
            (camera.currentAngleX, camera.currentAngleY) = (angleX, angleY);
    }

    public void RefreshCameraPivotPosition(Vector3 pos)
    {
        // Only X and Z are limited: with limits of -10 and 10, an X of 14 becomes 10. Unlike
        // Math.Clamp, this does not throw when a minimum exceeds its maximum.
        if (Config.GetCameraPivotLimitPos(out float minX, out float maxX, out float minZ, out float maxZ))
            pos = new Vector3(pos.X < minX ? minX : Math.Min(pos.X, maxX), pos.Y, pos.Z < minZ ? minZ : Math.Min(pos.Z, maxZ));
        CameraPivot.Position = pos;
    }

    /// <summary>Moves the camera so that the grabbed point of the ground stays under the pointer.</summary>
    public void TryDragCamera(Vector3 hitPos)
    {
        var slip = (hitPos - m_CameraPivotStartHitPos).WithY(0);
        if (!m_IsCameraMode || slip.LengthSquared() < LeastMoveSquared)
            return;

        // The pivot moves against the slip: grabbed at X 5 with the pointer now at 7, a pivot at
        // 20 goes to 18. The limited position becomes the next start, so pushing against a limit
        // stores up no travel.
        RefreshCameraPivotPosition(m_CameraPivotStartPos - slip);
        m_CameraPivotStartPos = CameraPivot.Position;
    }

    public void UpdateEdgeScrolling(float deltaTime)
    {
        if (!m_IsCameraMode || !m_IsBuildMode || m_PlaceState != PlacementState.Dragging
            || !Config.GetCameraScreenEdgeRange(out float left, out float right, out float bottom, out float top))
            return;

        var pointer = Input.MousePosition;
        // In a corner both axes push, and normalizing (1, 0, 1) keeps diagonal scrolling no faster
        // than straight. A zero push leaves before that, since it has no direction.
        var push = new Vector3(pointer.X < left ? -1 : pointer.X > right ? 1 : 0, 0, pointer.Y < bottom ? -1 : pointer.Y > top ? 1 : 0);
        if (push == Vector3.Zero)
            return;

        // The edges are those of the screen, whichever way the camera looks.
        var direction = Vector3.Transform(push.Normalized(), Rotations.FromEuler(0, CameraControl.instance?.currentAngleY ?? 0, 0));
        RefreshCameraPivotPosition(CameraPivot.Position + direction * (Config.GetCameraScreenEdgeMoveSpeed() * deltaTime));
    }

    private void SetCameraMode(bool on)
    {
        m_IsCameraMode = on;
        if (EntityManager.GetInstance().userEntity is { } user)
        {
            user.SetHidden(EHideReason.Building, on);
            user.m_IsDongzuoConterol = on;
        }
        // The earlier lock is released before another is taken, so this field holds at most one.
        m_CameraLock?.Dispose();
        m_CameraLock = on ? CameraControl.instance?.LockOperation() : null;
        if (CameraControl.instance is { } camera)
            (camera.m_CheckCollider, camera.smoothTargetPosFollow) = (!on, !on);
    }
}
