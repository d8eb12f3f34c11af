using System.Numerics;

namespace Client.Presentation;

// Takes over from another camera: the main camera starts with the other camera's view and glides back to its own, through walls if necessary.
public sealed partial class CameraControl
{
    /// <summary>The pivot that the running glide moves, and the values that pivot and field of view get back at its end.</summary>
    private (Transform Pivot, Vector3 LocalPosition, float FieldOfView)? m_GlideHome;

    /// <summary>Lets pivot, field of view and pitch glide from the given values to the camera's own. The yaw doesn't change.</summary>
    public void SmoothFrom(Vector3 targetPivotPos, float fieldView, float angle_x, float duration)
    {
        if (lockByScript || !targetTrans.IsAlive())
            return;
        FinishMove();
        m_IsStartCameraFollow = false;
        float pitch = m_CurrentAngleX;
        Glide(targetTrans, targetPivotPos, fieldView, duration, EaseOrDefault(Ease.Unset), turn: part => currentAngleX = float.Lerp(angle_x, pitch, part));
    }

    /// <summary>
    /// Lets pivot, field of view and both angles glide from the given values to the camera's own. Nothing else can move the camera meanwhile.
    /// </summary>
    public void SmoothConnectFrom(Vector3 targetPivotPos, float fieldView, float angle_x, float angle_y, float duration, int ease_smooth)
        => GlideLocked(targetPivotPos, fieldView, new Vector2(angle_x, NearYaw(angle_y)), new Vector2(m_CurrentAngleX, m_CurrentAngleY), duration, ease_smooth);

    /// <summary>Does the same with pivot and field of view only. The camera keeps the given angles.</summary>
    public void SmoothModifyFrom(Vector3 targetPivotPos, float fieldView, float angle_x, float angle_y, float duration, int ease_smooth)
    {
        var angles = new Vector2(angle_x, NearYaw(angle_y));
        GlideLocked(targetPivotPos, fieldView, angles, angles, duration, ease_smooth);
    }

    private float NearYaw(float yaw) => yaw switch
    {
        < -180 when m_CurrentAngleY > yaw + 180 => yaw + 360,
        > 180 when m_CurrentAngleY < yaw - 180 => yaw - 360,
        _ => yaw,
    };

    private void GlideLocked(Vector3 fromPivot, float fromFieldView, Vector2 fromAngles, Vector2 toAngles, float seconds, int ease)
    {
        if (lockByScript || !targetTrans.IsAlive())
            return;
        FinishMove();
        EndTurning();
        Glide(targetTrans, fromPivot, fromFieldView, seconds, ease, turn: part =>
        {
            currentAngleX = float.Lerp(fromAngles.X, toAngles.X, part);
            currentAngleY = float.Lerp(fromAngles.Y, toAngles.Y, part);
        });
        DelayUnlock();
    }

    private void Glide(Transform pivot, Vector3 fromPivot, float fromFieldView, float seconds, int ease, Action<float> turn)
    {
        var start = pivot.Parent?.InverseTransformPoint(fromPivot) ?? fromPivot;
        var (home, homeFieldView) = (pivot.LocalPosition, fieldOfView);
        m_GlideHome = (pivot, home, homeFieldView);
        m_CheckCollider = false;
        Step(0);
        UpdateCameraPos(0);
        StartTween(seconds, ease, Step).OnComplete(EndGlide);

        void Step(float part)
        {
            turn(part);
            fieldOfView = float.Lerp(fromFieldView, homeFieldView, part);
            if (!pivot.IsAlive())
                return;
            pivot.LocalPosition = Vector3.Lerp(start, home, part);
            targetPosition = pivot.Position;
        }
    }

    private void EndGlide()
    {
        if (m_GlideHome is not var (pivot, home, homeFieldView))
            return;
        m_GlideHome = null;
        m_CheckCollider = true;
        fieldOfView = homeFieldView;
        if (pivot.IsAlive())
            pivot.LocalPosition = home;

        // This causes the pivot's height to be set again, because the player may have zoomed meanwhile.
        m_PivotFitsTo = default;
    }
}
