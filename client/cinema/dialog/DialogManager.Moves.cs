using System.Numerics;

namespace Client.Cinema;

// Glides of the main camera during a talk, one at a time.
public sealed partial class DialogManager
{
    private const int CamerasOwnEase = -1;
    private const float ShortestPhotoGlide = 0.001f;

    /// <summary>How far the last glide to a pivot has turned the view by now, in degrees. The glide back undoes it.</summary>
    private float m_DialogCameraRotate;
    private Tween? m_Tweener;

    // Where the camera was before it was pushed, and where the push has put it. The player may have moved it since.
    private (float Home, float Pushed)? m_Push;

    // The running move is the one that ends the talk.
    private bool m_IsRecovering;

    private static CameraControl? Rig => CameraControl.instance is { } control && control.targetTrans.IsAlive() ? control : null;

    public Tween? GetTweener() => m_Tweener;

    /// <summary>Stops the running move where it is. One that was to end the talk still gives the camera back to the player.</summary>
    public void KillPivotTween()
    {
        m_Tweener?.Kill();
        m_Tweener = null;
        FinishRecovery();
    }

    /// <summary>Ends the moves for good, as at the end of a scene.</summary>
    public void EndMoves()
    {
        KillPivotTween();
        if (Rig is { } rig && PushedFrom(rig) is { } home)
            rig.viewDis = home;
        (m_Push, m_DialogCameraRotate) = (null, 0);
    }

    /// <summary>Glides the pivot to a place in the world and turns the view by an angle. It then follows the entity, if one is named.</summary>
    public void SmoothCameraToTargetPivot(Vector3 targetPivotPos, float duration, bool changePivotTrans = false, float angle = 0, int toEntityID = 0,
        int ease = CamerasOwnEase)
    {
        if (Rig is not { targetTrans: { } pivot } rig)
            return;

        // The next talk has begun and keeps the camera; its own glide back will return it.
        m_IsRecovering = false;
        if (changePivotTrans)
            User?.SetPivotTran(ActorManager.GetInstance().rootTransform, isUser: false, offset: 0, reset: false);
        var start = pivot.Position;
        var turn = Turn(rig, from: 0, to: angle);
        StartMove(rig, duration, ease, share =>
        {
            rig.targetPosition = pivot.Position = Vector3.Lerp(start, targetPivotPos, share);
            turn?.Invoke(share);
        }).OnComplete(() =>
        {
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_CameraTweenComplete);
            if (toEntityID <= 0)
                return;
            if (EntityManager.GetInstance().GetEntity<CharacterEntity>(toEntityID)?.m_EntityDisplay.ActorInstance is { } followed)
                User?.SetPivotTran(followed.trans, isUser: false, offset: 0, reset: false);
            else
                User?.PutPivotOnModel();
        });
    }

    /// <summary>Glides the pivot, within its parent, to a place given in the world, and takes the talk's turn and push back.</summary>
    /// <param name="recover">At the end the talk is over and the camera follows the player again.</param>
    public void SmoothCameraToTargetLocalPivot(Vector3 targetPivotPos, float duration, bool recover = false)
    {
        if (Rig is not { targetTrans: { } pivot } rig)
            return;

        bool isPhoto = User?.IsPhoto() == true;
        var (start, photoOffset) = (pivot.LocalPosition, UserController.photoPivotOff);
        var target = pivot.Parent?.InverseTransformPoint(targetPivotPos) ?? targetPivotPos;
        var turn = Turn(rig, from: m_DialogCameraRotate, to: 0);
        float pushed = rig.viewDis;
        m_IsRecovering &= !recover;
        StartMove(rig, isPhoto && duration < ShortestPhotoGlide ? 1 : duration, CamerasOwnEase, share =>
        {
            pivot.LocalPosition = Vector3.Lerp(start, target, share);
            rig.targetPosition = pivot.Position;
            turn?.Invoke(share);

            // Unless somebody else moves the camera meanwhile.
            if (PushedFrom(rig) is { } home)
            {
                rig.viewDis = float.Lerp(pushed, home, share);
                m_Push = (home, rig.viewDis);
            }
            if (isPhoto)
                UserController.photoPivotOff = photoOffset * (1 - share);
        }).OnComplete(() =>
        {
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_CameraTweenComplete);

            // Unless the scripts have answered with another move.
            if (m_Tweener is { IsComplete: true })
                FinishRecovery();
        });
        m_IsRecovering = recover;
    }

    /// <summary>Moves the camera closer or farther, and back in the same time.</summary>
    public void CameraPushDistanceTween(float duration, float deltaDis, bool close)
    {
        if (Rig is not { } rig)
            return;
        float start = rig.viewDis, home = PushedFrom(rig) ?? start;
        m_Push = (home, start);
        MoveToDistance(rig, duration, close ? start - deltaDis : start + deltaDis).OnComplete(() => RecverCameraPushDistanceTween(duration, home));
    }

    public void RecverCameraPushDistanceTween(float duration, float endDis)
    {
        if (Rig is { } rig)
            MoveToDistance(rig, duration, endDis);
    }

    /// <summary>Degrees, positive clockwise.</summary>
    public static float VectorAngle(Vector2 from, Vector2 to)
    {
        float angle = Vectors.Angle(new Vector3(from, 0), new Vector3(to, 0));
        return from.X * to.Y - from.Y * to.X > 0 ? -angle : angle;
    }

    private Tween MoveToDistance(CameraControl rig, float duration, float end)
    {
        float start = rig.viewDis;
        return StartMove(rig, duration, CamerasOwnEase, share =>
        {
            rig.viewDis = float.Lerp(start, end, share);
            if (m_Push is { } push)
                m_Push = push with { Pushed = rig.viewDis };
        });
    }

    /// <summary>Null when no push has put the camera where it is.</summary>
    private float? PushedFrom(CameraControl rig) => m_Push is { } push && push.Pushed == rig.viewDis ? push.Home : null;

    private Tween StartMove(CameraControl rig, float duration, int ease, Action<float> step)
    {
        KillPivotTween();
        return m_Tweener = Tweens.Float(0, 1, duration, share => step(Math.Clamp(share, 0, 1)))
            .Ease(ease == CamerasOwnEase ? rig.camera_parameters?.ease_smooth ?? Ease.InOutQuad : ease)
            .For(rig.targetTrans!);
    }

    /// <summary>The step that turns the view between two values of <see cref="m_DialogCameraRotate"/> and holds pitch and field of view; null for no turn.</summary>
    private Action<float>? Turn(CameraControl rig, float from, float to)
    {
        m_DialogCameraRotate = from;
        var (yaw, pitch, fieldOfView) = (rig.currentAngleY, rig.currentAngleX, rig.fieldOfView);
        return from == to ? null : share =>
        {
            m_DialogCameraRotate = float.Lerp(from, to, share);
            (rig.currentAngleY, rig.currentAngleX, rig.fieldOfView) = (yaw + m_DialogCameraRotate - from, pitch, fieldOfView);
        };
    }

    private void FinishRecovery()
    {
        if (m_IsRecovering && User is { } user)
            (user.userInDialog, user.m_CameraFollowUser) = (false, true);
        m_IsRecovering = false;
    }
}
