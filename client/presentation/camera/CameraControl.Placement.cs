using System.Numerics;
using Engine.Physics;

namespace Client.Presentation;

// Places the camera in each frame: behind the pivot, but in front of any obstacle.
public sealed partial class CameraControl
{
    private const float ProbeRadius = 0.2f;
    private const float PivotReached = 0.01f;
    private const float LongestLag = 2;
    private const float FootClearance = 0.05f;
    private const float LongestHeightLag = 1.5f;
    private const float HeightLagSpeed = 1.5f;
    private const string StairwayTag = "stairway";

    /// <summary>
    /// The position that the camera follows. It is that of the pivot, with a small delay when the pivot moves towards the camera or away from it.
    /// </summary>
    public Vector3 targetPosition;

    public Vector3 targetPosOffset;
    public bool m_CheckCollider = true;
    public bool smoothTargetPosFollow = true;

    /// <summary>True when the pivot belongs to the local player.</summary>
    public bool m_FollowUser = true;

    /// <summary>True while the player is on a carousel. The camera then turns with it.</summary>
    public bool mumaScript;

    /// <summary>When true, a smaller radius is used to look for a side without obstacles.</summary>
    public bool special_state;

    /// <summary>True while the camera is closer than it should be because of an obstacle.</summary>
    private bool m_IsColliderTmp;

    /// <summary>The camera's distance and the additional height of a vehicle for which the pivot's height was last set.</summary>
    private (float Distance, float RideHeight) m_PivotFitsTo;

    private double m_RecoverStairwayTimer;

    /// <summary>How far the point that the camera looks at is still above the pivot after <see cref="GlideOverHop"/>; negative if it is below.</summary>
    private float m_HeightLag;

    public bool CheckCollider { get => m_CheckCollider; set => m_CheckCollider = value; }

    /// <summary>Sets the height of the player's pivot. It depends on the camera's distance.</summary>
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

        // A zoom while the player runs leaves the camera its lag.
        targetPosition = force ? targetTrans.Position : targetPosition.WithY(targetTrans.Position.Y);
    }

    /// <summary>Called when the pivot jumps up or down, for example when the player mounts or dismounts. The camera then follows slowly.</summary>
    public void GlideOverHop(Vector3 hop)
    {
        if (hop.WithY(0).Length() < PivotReached && MathF.Abs(hop.Y) < LongestHeightLag)
            m_HeightLag -= hop.Y;
    }

    /// <summary>Places the camera. This is also necessary while the pivot doesn't move, because obstacles may appear or disappear.</summary>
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

        // On a mount or in another shape, the pivot doesn't belong to the player. Objects in front of the player still become transparent then, but not in the
        // building mode.
        bool showsPlayer = m_FollowUser
            || (user is { m_UserInDialog: false } && (user.isRiding || user.IsTransform()) && !HomelandBuildModeManager.GetInstance().m_IsCameraMode);
        view.Watched = showsPlayer ? lookPoint : null;
    }

    /// <summary>Follows the pivot: sideways at once, but with a small delay when it moves towards the camera or away from it.</summary>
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

    /// <summary>Called when the player mounts or dismounts. The camera doesn't need to do anything then.</summary>
    public void ChangeRideState() { }

    private Vector3 LookOffset(Transform pivot)
        => curCameraStateInfo is { local: true } && pivot.Parent is { } parent ? parent.TransformPoint(targetPosOffset) - pivot.Position : targetPosOffset;

    /// <summary>
    /// The camera's distance from the point. An obstacle shortens it at once. When the obstacle is gone, the distance slowly grows back.
    /// </summary>
    private float FreeDistance(Vector3 lookPoint, Vector3 backward, CameraParameters tuning)
    {
        float? blocked = m_CheckCollider ? DistanceToObstacle(lookPoint, backward, m_ViewDis) : null;
        m_IsColliderTmp = blocked != null;
        return blocked ?? MathF.Min(m_ViewDis, current_distance + tuning.distance_recover_speed * Time.Delta);
    }

    /// <summary>How far a camera can move back from a point until it reaches an obstacle; null if there is none.</summary>
    public float? DistanceToObstacle(Vector3 lookPoint, Vector3 backward, float length)
    {
        int layers = camera_parameters?.collider_layer ?? 0;
        float? distance = Cast.Sphere(lookPoint, ProbeRadius, backward, out var hit, length, layers, TriggerRule.Ignore) ? hit.Distance : null;

        // The sphere doesn't find objects that it touches at its start, such as a wall directly behind the player. The ray finds them.
        return Cast.Ray(lookPoint, backward, out hit, distance ?? length, layers, TriggerRule.Ignore)
            ? MathF.Max(hit.Distance - ProbeRadius, 0)
            : distance;
    }

    /// <summary>
    /// If there is an obstacle while the player walks along a path, the camera turns to one side, or behind the player if there is an obstacle on that
    /// side too.
    /// </summary>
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

    /// <summary>Raises the camera a little in each frame in which stairs hide the player's feet.</summary>
    private void LiftOverStairway(Transform pivot, Vector3 place, CameraParameters tuning)
    {
        if (!m_FollowUser || !m_CheckCollider || !MayMoveSmoothly || Time.Now <= m_RecoverStairwayTimer || IsTweening || m_CurrentAngleX >= tuning.limit_x_max)
            return;
        var toFeet = pivot.Position - Vector3.UnitY * pivot.LocalPosition.Y - place;

        // The ray ends just before the feet, because it would otherwise hit the step on which the player stands.
        float length = MathF.Max(toFeet.Length() - FootClearance, 0);
        if (Cast.Ray(place, toFeet.Normalized(), out var hit, length, tuning.collider_layer, TriggerRule.Ignore) && hit.Tag == StairwayTag)
            currentAngleX = MathF.Min(m_CurrentAngleX + tuning.collision_stairway_add_angle, tuning.limit_x_max);
    }
}
