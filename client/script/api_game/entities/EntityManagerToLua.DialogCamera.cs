/*
 * The public methods work out a goal from pivot bones, offsets or the middle between two speakers,
 * and give it to MovePivot, which starts a smooth movement in DialogManager. Where a zoom goes
 * with it, ZoomTime derives the duration from how far the view distance still has to change, so
 * the callers first find the target distance, often from a named camera state. A missing rig,
 * player or entity ends a call without any movement. The two ForceSetCameraPivotPos methods stop a
 * running movement and write the position directly.
 */
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// Moves the camera's pivot to the speakers of a dialog. A movement takes as long as the zoom that goes with it.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// View distances that differ by no more than this count as equal, so no zoom is assumed for a
    /// rounding difference.
    /// </summary>
    private const float SameDistance = 0.01f;
    /// <summary>
    /// Stands for no ease chosen by the caller. OnDialogSlowAction passes an ease of its own
    /// instead.
    /// </summary>
    private const int CamerasOwnEase = -1;

    private static DialogManager Dialogs => DialogManager.GetInstance();

    /// <summary>Moves the pivot slowly in a direction: 1 forward, 2 back, 3 up, 4 down, 5 left, 6 right.</summary>
    public static void OnDialogSlowAction(int actionDir, float actionDis, float actionDur)
    {
        // The check on the direction also protects the index below: 0 or 7 would fall outside the
        // six entries.
        if (Rig is not { mainCamera.Transform: { } eye, targetTrans: { } pivot } || actionDur <= 0 || actionDis <= 0 || actionDir is < 1 or > 6)
            return;
        // The directions are those of the camera, not of the player or the world, so up tilts
        // along with the camera. Direction 5 reads index 4, which is the camera's left.
        ReadOnlySpan<Vector3> directions = [eye.Forward, -eye.Forward, eye.Up, -eye.Up, -eye.Right, eye.Right];
        MovePivot(pivot.Position + directions[actionDir - 1] * actionDis, actionDur, ease: Ease.InOutQuad);
    }

    /// <summary>
    /// Points the camera between the player and the entity, or between the player and the point (x, z) next to the player. It also turns the camera
    /// so that neither hides the other.
    /// </summary>
    public static void SetDialogCameraPivotTran(string? cur_camera_name, int entity_id, float x, float y, float z)
    {
        if (Rig is not { } rig || User?.WatchedTrans?.Position is not { } player || PivotBoneOf(entity_id) is not { } partner)
            return;
        float? zoom = rig.GetRealStateByName(cur_camera_name) is { viewDistance: > 0 } state && Math.Abs(rig.viewDis - state.m_Distance) > SameDistance
            ? state.viewDistance
            : null;
        // If x or z is set, the point replaces the entity's place but keeps the height of its
        // bone, and y plays no part. With the player at (10, 2, 20), x = 3, z = 0 and a bone at
        // height 3.5, the partner becomes (13, 3.5, 20). The entity must exist even then.
        if (x != 0 || z != 0)
            partner = new Vector3(player.X + x, partner.Y, player.Z + z);
        // Only the ground plane counts here, so a difference in height between the speakers does
        // not change the turn.
        float angle = DialogManager.VectorAngle(rig.Transform.Forward.XZ(), (partner - player).XZ());
        // The player's position is raised to pivot height before the middle is taken, because the
        // partner's point already has the height of a pivot bone.
        MovePivot((player + PivotRise(zoom ?? rig.viewDis) + partner) / 2, ZoomTime(rig, zoom), TurnOutOfLine(angle));
    }

    public static void SetCameraPivotPos(string? cur_camera_name, float x, float y, float z)
    {
        // The time follows from the named state's distance. With a view distance of 10, a state at
        // 4 and a distance speed of 12, the movement takes 6 / 12 = 0.5 seconds, unless
        // smooth_time_max is shorter. Without a usable state it takes smooth_time_max.
        if (Rig is { } rig)
            MovePivot(new(x, y, z), ZoomTime(rig, DistanceOfState(rig, cur_camera_name)));
    }

    /// <summary>With a distance of 0, the distance of the named camera state is used. With a negative distance the camera moves at once.</summary>
    public static void SetCameraPivotPos(string? cur_camera_name, int entity_id, float offsetX, float offsetY, float offsetZ, float dis)
    {
        if (Rig is { } rig && PivotBoneOf(entity_id) is { } bone)
            MovePivot(bone + new Vector3(offsetX, offsetY, offsetZ), dis < 0 ? 0 : ZoomTime(rig, dis > 0 ? dis : DistanceOfState(rig, cur_camera_name)));
    }

    /// <summary>The pivot stays attached to the entity afterwards.</summary>
    public static void SetCameraPivotPos2Target(string? cur_camera_name, int entity_id, float offsetX, float offsetY, float offsetZ, float dis)
    {
        if (Rig is not { } rig || PivotBoneOf(entity_id) is not { } bone)
            return;
        float? ofState = StateNamed(rig, cur_camera_name) is { } state && state.m_Distance != rig.viewDis ? state.m_Distance : null;
        // Here a negative distance does not move the camera at once; like 0, it falls back to the
        // named state.
        MovePivot(bone + new Vector3(offsetX, offsetY, offsetZ), ZoomTime(rig, dis > 0 ? dis : ofState), toEntityId: entity_id);
    }

    public static void SetCameraPivotPosWithUser(string? cur_camera_name, int entity_id, float user_offsetX, float user_offsetY, float user_offsetZ,
        float pos_offsetX, float pos_offsetY, float pos_offsetZ, float pivot_offsetX, float pivot_offsetY, float pivot_offsetZ, float dis)
    {
        if (Rig is not { } rig || User is not { WatchedTrans: { } model } user || PivotBoneOf(entity_id) is not { } bone)
            return;
        // The named state sets only the height of the player's point, not the duration, which
        // comes from dis. Without a usable state the current pivot height is kept.
        float height = DistanceOfState(rig, cur_camera_name) is { } distance ? PivotRise(distance).Y : user.curCameraPovitOffset;
        var player = model.Position + new Vector3(user_offsetX, user_offsetY + height, user_offsetZ);
        var partner = bone + new Vector3(pos_offsetX, pos_offsetY, pos_offsetZ);
        MovePivot((player + partner) / 2 + new Vector3(pivot_offsetX, pivot_offsetY, pivot_offsetZ), dis < 0 ? 0 : ZoomTime(rig, dis));
    }

    public static void SetCameraPivotPosWithEntity(string? cur_camera_name, int entity_id1, int entity_id2, float pos_offsetX1, float pos_offsetY1,
        float pos_offsetZ1, float pos_offsetX2, float pos_offsetY2, float pos_offsetZ2, float pivot_offsetX, float pivot_offsetY,
        float pivot_offsetZ, float dis)
    {
        if (Rig is not { } rig || PivotBoneOf(entity_id1) is not { } first || PivotBoneOf(entity_id2) is not { } second)
            return;
        first += new Vector3(pos_offsetX1, pos_offsetY1, pos_offsetZ1);
        second += new Vector3(pos_offsetX2, pos_offsetY2, pos_offsetZ2);
        MovePivot((first + second) / 2 + new Vector3(pivot_offsetX, pivot_offsetY, pivot_offsetZ), dis < 0 ? 0 : ZoomTime(rig, dis));
    }

    public static void ForceSetCameraPivotPos(float x, float y, float z)
    {
        if (Rig is not { targetTrans: { } pivot } rig)
            return;
        // A movement still running would go on changing the pivot after the position is set.
        Dialogs.KillPivotTween();
        User?.SetPivotTran(ActorManager.GetInstance().rootTransform, isUser: false, offset: 0, reset: false);
        // The rig's target position and the pivot get the same value, so that they do not disagree
        // after the jump.
        rig.targetPosition = pivot.Position = new Vector3(x, y, z);
    }

    public static void ForceSetCameraPivotPos(int entity_id, float offsetX, float offsetY, float offsetZ)
    {
        if (Rig is not { targetTrans: { } pivot } rig || CharacterOf(entity_id) is not { } character)
            return;
        Dialogs.KillPivotTween();
        rig.targetPosition = pivot.Position = character.GetPivotBonePosition() + new Vector3(offsetX, offsetY, offsetZ);
        User?.SetPivotTran(character.WatchedTrans, character.IsUser(), offset: 0, reset: false);
    }

    private static void MovePivot(Vector3 goal, float seconds, float extraYaw = 0, int toEntityId = 0, int ease = CamerasOwnEase)
        => Dialogs.SmoothCameraToTargetPivot(goal, seconds, changePivotTrans: true, extraYaw, toEntityId, ease);

    private static Vector3? PivotBoneOf(int entityId) => CharacterOf(entityId)?.GetPivotBonePosition();

    private static Vector3 PivotRise(float viewDistance) => Vector3.UnitY * Settings.GetOccuCameraPovitOffsetByView(viewDistance);

    private static CameraStateInfo? StateNamed(CameraControl rig, string? name) => string.IsNullOrEmpty(name) ? null : rig.GetRealStateByName(name);

    /// <summary>
    /// A state whose distance is 0 or less counts as no state, and callers then use their own
    /// fallback.
    /// </summary>
    private static float? DistanceOfState(CameraControl rig, string? name) => StateNamed(rig, name) is { m_Distance: > 0 } state ? state.m_Distance : null;

    /// <summary>The duration of a zoom. Without a zoom, the maximum duration of a camera movement.</summary>
    private static float ZoomTime(CameraControl rig, float? distance)
        => distance is { } goal && rig.camera_parameters is { distance_speed: > 0 and var speed }
            ? Math.Min(Math.Abs(rig.viewDis - goal) / speed, rig.smooth_time_max)
            : rig.smooth_time_max;

    /// <summary>The turn that keeps the camera at least the configured angle away from the line through both speakers.</summary>
    private static float TurnOutOfLine(float angle)
    {
        // For a least angle of 30, an angle of 10 gives 10 - 30 = -20 and an angle of -10 gives
        // 20: the missing part, with the sign opposite to the angle. An angle of exactly 0 gives
        // 30.
        float least = Settings.dialog_rotate_camera_angle;
        float fromAhead = Math.Abs(angle);
        float fromBehind = Math.Abs(fromAhead - 180);
        if (least > fromAhead)
            return angle > 0 ? fromAhead - least : least - fromAhead;
        // Near the opposite direction the signs are reversed. With a least angle of 30, an angle
        // of 170 is 10 away from straight behind and gives 30 - 10 = 20, while -170 gives -20.
        if (least > fromBehind)
            return angle < 0 ? fromBehind - least : least - fromBehind;
        return 0;
    }
}
