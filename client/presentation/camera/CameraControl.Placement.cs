using System.Numerics;
using Engine.Physics;

namespace Client.Presentation;

// Where the camera stands in this frame: behind the pivot, and in front of whatever is in the way.
public sealed partial class CameraControl
{
    private const float ProbeRadius = 0.2f;
    private const float PivotReached = 0.01f;
    private const float LongestLag = 2;
    private const float FootClearance = 0.05f;
    private const float LongestHeightLag = 1.5f;
    private const float HeightLagSpeed = 1.5f;
    private const string StairwayTag = "stairway";

    /// <summary>The pivot's place, lagging a little when it moves towards or away from the camera.</summary>
    public Vector3 targetPosition;

    public Vector3 targetPosOffset;
    public bool m_CheckCollider = true;
    public bool smoothTargetPosFollow = true;

    /// <summary>The pivot belongs to the local player.</summary>
    public bool m_FollowUser = true;

    /// <summary>The player rides a carousel, and the camera goes round with it.</summary>
    public bool mumaScript;

    /// <summary>Probes for a free side with the smaller radius.</summary>
    public bool special_state;

    /// <summary>An obstacle keeps the camera closer than it should be.</summary>
    private bool m_IsColliderTmp;

    /// <summary>The view distance and the extra height of a ride for which the pivot was put up.</summary>
    private (float Distance, float RideHeight) m_PivotFitsTo;

    private double m_RecoverStairwayTimer;

    /// <summary>How far the view is still above the pivot's height; negative for below.</summary>
    private float m_HeightLag;

    public bool CheckCollider { get => m_CheckCollider; set => m_CheckCollider = value; }

    /// <summary>Puts the player's pivot at the height that suits the view distance.</summary>
    public void UpdateCameraPivot(bool force)
    {
        if (EntityManager.GetInstance().userEntity is not { m_UserController: { } controller } user || !targetTrans.IsAlive())
            return;
        var wanted = (m_ViewDis, user.trafficCameraPivotOffsetY);
        if (!force && (wanted == m_PivotFitsTo || user.isFlying || user.isRiding || user.IsTransform() || !user.m_CameraFollowUser || user.m_UserInDialog))
            return;

        m_PivotFitsTo = wanted;
        float height = SettingMgr.GetInstance().GetOccuCameraPovitOffsetByView(m_ViewDis) + user.trafficCameraPivotOffsetY;
        controller.SetPivotPosY(height);
        user.m_PivotHeightOffset = height;
        targetPosition = targetTrans.Position;
    }

    /// <summary>The pivot has hopped up or down, as when the player mounts or gets off. The view glides after it.</summary>
    public void GlideOverHop(Vector3 hop)
    {
        if (hop.WithY(0).Length() < PivotReached && MathF.Abs(hop.Y) < LongestHeightLag)
            m_HeightLag -= hop.Y;
    }

    /// <summary>Also while the pivot stands still, for something may come between or go away.</summary>
    public void UpdateCameraPos(float time)
    {
        tran = tran.OrNull() ?? Transform;
        if (targetTrans.OrNull() is not { } pivot || camera_parameters is not { } tuning)
            return;

        UpdateMuMaFollow();
        UpdateTargetPos(time);
        var rotation = Rotations.FromEuler(m_CurrentAngleX, m_CurrentAngleY, 0);
        var backward = CameraStateExtensions.Backward(m_CurrentAngleX, m_CurrentAngleY);
        m_HeightLag = Math.Clamp(0, m_HeightLag - HeightLagSpeed * time, m_HeightLag + HeightLagSpeed * time);
        var lookPoint = targetPosition + LookOffset(pivot) + Vector3.UnitY * m_HeightLag;
        current_distance = FreeDistance(lookPoint, backward, tuning);
        if (m_IsColliderTmp)
            TurnAsideFromObstacle(pivot, lookPoint, tuning);

        ShowThroughWalls(lookPoint);
        var place = lookPoint + backward * current_distance;
        LiftOverStairway(pivot, place, tuning);

        // The rotation is made from the angles. Looking at the point would fail from straight below it and at a distance of 0.
        tran.SetWorldPlace(place, rotation);
        UpdateTargetAlphaAction?.Invoke(tran, pivot, tuning, m_CurrentAngleX);
    }

    private void ShowThroughWalls(Vector3 lookPoint)
    {
        if (mainCamera.OrNull() is not { } view)
            return;
        var user = EntityManager.GetInstance().userEntity;

        // On a mount or in another shape the pivot isn't the player's own. The player is watched all the same, except while building.
        bool showsPlayer = m_FollowUser
            || (user is { m_UserInDialog: false } && (user.isRiding || user.IsTransform()) && !HomelandBuildModeManager.GetInstance().m_IsCameraMode);
        view.Watched = showsPlayer ? lookPoint : null;
    }

    /// <summary>Follows the pivot: sideways at once, towards and away from the camera with a lag.</summary>
    public void UpdateTargetPos(float time)
    {
        if (targetTrans.OrNull() is not { HasChanged: true } pivot || camera_parameters is not { } tuning)
            return;
        var behind = pivot.Position - targetPosition;
        float gap = behind.Length();
        if (!smoothTargetPosFollow || m_IsColliderTmp || gap < PivotReached || gap > tuning.targetpos_lerp_max)
        {
            targetPosition = pivot.Position;
            pivot.HasChanged = false;
            return;
        }

        var backward = CameraStateExtensions.Backward(0, m_CurrentAngleY);
        var along = backward * Vector3.Dot(behind, backward);
        float lag = MathF.Min(along.Length(), LongestLag);
        float step = tuning.targetpos_lerp_speed * time;
        targetPosition = pivot.Position - along.Normalized() * (lag >= 1 ? Math.Clamp(lag - step, 0, 1) : lag * (1 - step));
    }

    public void UpdateMuMaFollow()
    {
        if (mumaScript && targetTrans.IsAlive() && camera_parameters is { } tuning)
            currentAngleY = (m_CurrentAngleY + Angles.Delta(m_CurrentAngleY, targetTrans.EulerAngles.Y - tuning.muma_follow_delta)) % 360;
    }

    /// <summary>Mounts tell the camera when they come and go; it needs no change for them.</summary>
    public void ChangeRideState() { }

    private Vector3 LookOffset(Transform pivot)
        => curCameraStateInfo is { local: true } && pivot.Parent is { } parent ? parent.TransformPoint(targetPosOffset) - pivot.Position : targetPosOffset;

    /// <summary>
    /// How far the camera stands from the point: in front of an obstacle at once, and without one growing back to the wanted distance.
    /// </summary>
    private float FreeDistance(Vector3 lookPoint, Vector3 backward, CameraParameters tuning)
    {
        float? blocked = m_CheckCollider ? DistanceToObstacle(lookPoint, backward, m_ViewDis) : null;
        m_IsColliderTmp = blocked != null;
        return blocked ?? MathF.Min(m_ViewDis, current_distance + tuning.distance_recover_speed * Time.Delta);
    }

    /// <summary>How far back from a point a camera gets before the ground or a house; null if nothing holds it.</summary>
    public float? DistanceToObstacle(Vector3 lookPoint, Vector3 backward, float length)
    {
        int layers = camera_parameters?.collider_layer ?? 0;
        float? distance = Cast.Sphere(lookPoint, ProbeRadius, backward, out var hit, length, layers, TriggerRule.Ignore) ? hit.Distance : null;

        // The sphere misses what it touches from the start, such as a wall at the player's back. The ray finds that.
        return Cast.Ray(lookPoint, backward, out hit, distance ?? length, layers, TriggerRule.Ignore)
            ? MathF.Max(hit.Distance - ProbeRadius, 0)
            : distance;
    }

    /// <summary>While the player walks a path, a blocked camera swings to one side, or behind the player if that is blocked too.</summary>
    private void TurnAsideFromObstacle(Transform pivot, Vector3 lookPoint, CameraParameters tuning)
    {
        if (!MayTurn || !findingPathCameraFollow || !m_FindingPath || curCameraStateInfo is not { } state || m_Tweener is not { IsPlaying: false })
            return;
        float aside = state.angle_x + tuning.camera_follow_angle_x_max_offset;
        float facing = pivot.EulerAngles.Y;
        float yaw = (facing + 360) % 360 > (m_CurrentAngleY + 360) % 360 ? facing + aside : facing - aside;
        float radius = special_state ? tuning.special_collider_radius : tuning.collider_radius;
        if (Cast.Sphere(lookPoint, radius, CameraStateExtensions.Backward(m_CurrentAngleX, yaw), out _, m_ViewDis, tuning.collider_layer, TriggerRule.Ignore))
            yaw = facing;
        Lerp2Target(yaw, m_CurrentAngleX, ViewDisGoal, tuning.camera_follow_speed, tuning.distance_speed, EModifyCameraPriorityType.EModifyCameraPriority_None);
    }

    /// <summary>Raises the view a little in each frame in which a stairway hides the player's feet.</summary>
    private void LiftOverStairway(Transform pivot, Vector3 place, CameraParameters tuning)
    {
        if (!m_FollowUser || !m_CheckCollider || !MayMoveSmoothly || Time.Now <= m_RecoverStairwayTimer || IsTweening || m_CurrentAngleX >= tuning.limit_x_max)
            return;
        var toFeet = pivot.Position - Vector3.UnitY * pivot.LocalPosition.Y - place;

        // The step on which the feet stand doesn't hide them.
        float length = MathF.Max(toFeet.Length() - FootClearance, 0);
        if (Cast.Ray(place, toFeet.Normalized(), out var hit, length, tuning.collider_layer, TriggerRule.Ignore) && hit.Tag == StairwayTag)
            currentAngleX = MathF.Min(m_CurrentAngleX + tuning.collision_stairway_add_angle, tuning.limit_x_max);
    }
}
