/*
 * Lets an animation clip's root motion carry the entity, and moves, blocks and senses through the
 * view's colliders. ApplyMotion switches the mode and sets a distance budget; UpdateRootMotion
 * then turns the way the model has walked from its root into a new entity position, or pins the
 * model while a lock runs out. ControllerMoveTo moves the root itself, through the character
 * controller if one is active. Trigger contacts pass through m_PlayerVisit before the enter and
 * exit callbacks run.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Navigation;
using Engine.Physics;

namespace Client.Actor;

// Root motion, colliders and moving through the world.
public sealed partial class CharacterInstance
{
    // Keeps a walking controller on sloping ground, together with the length of its step: the step of a slow frame may lead further down.
    private const float GroundStep = -0.32f;
    private const float MotionLockMargin = 0.1f;

    private Animator? m_Animator;
    private bool m_ApplyMotion;
    private bool m_TmpLockMotion;
    /// <summary>
    /// In seconds on the clock of Time.Now; counts only while m_TmpLockMotion is set.
    /// </summary>
    private double m_TmpLockMotionTime;
    /// <summary>
    /// What is left of the distance the clip may carry the entity; CarryEntityAlong uses it up.
    /// </summary>
    private float mApplyMotionMaxDistance;
    private readonly PlayerVisit m_PlayerVisit = new();

    public static int triggerColliderLayer => LayerUtils.UserLayer;

    /// <summary>
    /// lockTime is in milliseconds and matters only when switching off. A call that repeats the
    /// current state still renews the distance budget.
    /// </summary>
    public override void ApplyMotion(bool apply, float maxDistance = 0, int lockTime = 0)
    {
        mApplyMotionMaxDistance = maxDistance;
        if (apply == m_ApplyMotion)
            return;
        m_ApplyMotion = apply;
        if (!m_Animator.IsAlive())
            return;
        if (apply || lockTime < 1)
        {
            m_Animator.ApplyRootMotion = apply;
            return;
        }
        // The animator keeps root motion on for now, and UpdateRootMotion holds its root at zero
        // until the deadline. A lockTime of 200 ends 0.2 + 0.1 = 0.3 seconds from now.
        m_TmpLockMotion = true;
        m_TmpLockMotionTime = Time.Now + lockTime * 0.001 + MotionLockMargin;
    }

    public override void SetBoxCollider(Vector3 center, Vector3 size, bool trigger)
    {
        var box = boxCollider;
        box.Enabled = true;
        (box.Centre, box.Size, box.IsTrigger) = (center, size, trigger);
    }

    public override void SetControllerBound(Vector3 center, float radius, float height, float skinWidth) => ShapeController(center, radius, height, skinWidth);

    public override float GetControllerRadius() => m_CharacterController.OrNull()?.Radius ?? DefaultControllerRadius;

    public override void DisableControllerBound() => EnableColliders(enable: false);

    public override void EnableControllerBound() => EnableColliders(enable: true);

    /// <summary>
    /// Size counts only for a box, radius and height only for a capsule.
    /// </summary>
    public override void SetNavMeshObs(bool isBox, Vector3 center, Vector3 size, float radius, float height)
    {
        var obstacle = navMeshObs;
        obstacle.Centre = center;
        if (isBox)
            (obstacle.Shape, obstacle.Size) = (ObstacleShape.Box, size);
        else
            (obstacle.Shape, obstacle.Radius, obstacle.Height) = (ObstacleShape.Capsule, radius, height);
        obstacle.Carving = true;
        obstacle.Enabled = true;
    }

    public override void DisableNavMeshObs() => m_NavMeshObstacle.OrNull()?.Enabled = false;

    public override Vector3 MoveTo(Vector3 pos) => trans.Position = pos;

    public override int ControllerMoveTo(Vector3 pos, out Vector3 targetPos, bool vertical)
    {
        if (m_CharacterController.OrNull() is not { IsActiveAndEnabled: true } controller)
        {
            trans.Position = targetPos = pos;
            return 0;
        }
        var step = pos - trans.Position;
        // Unless vertical, the height of pos is ignored: a level step of 0.1 goes down by 0.32,
        // one of 0.5 by 0.5.
        var flags = controller.Move(vertical ? step : step.WithY(MathF.Min(GroundStep, -step.WithY(0).Length())));
        targetPos = trans.Position;
        return (int)flags;
    }

    public override void StartTaskTrackEffect(CharacterEntity? entity, Vector3 target, string? fxName, float hideTime, float showDistance, float stepDistance)
        => taskTrackEffect.StartPathFx(entity, target, fxName, hideTime, showDistance, stepDistance);

    public override void StopTaskTrackEffect() => m_TaskTrackEffect.OrNull()?.StopPathFx();

    protected override void OnEnabled() => m_PlayerVisit.Forget();

    protected override void OnTriggerEnter(Collider other)
    {
        // Enter comes last, so a contact on another layer or without a subscriber is not recorded
        // as a visit.
        if (other.Owner.Layer == triggerColliderLayer && onTriggerEnter is { } entered && m_PlayerVisit.Enter(other))
            entered();
    }

    protected override void OnTriggerExit(Collider other) => m_PlayerVisit.Exit(other, this, () => onTriggerExit?.Invoke());

    protected override void EndRootMotion()
    {
        m_ApplyMotion = m_TmpLockMotion = false;
        m_Animator.OrNull()?.ApplyRootMotion = false;
    }

    private void UpdateRootMotion(Transform model)
    {
        if (m_ApplyMotion)
        {
            if (m_CharacterEntity is { } entity)
                CarryEntityAlong(entity, model.Position);
            // The entity has taken over this offset, or was refused it; left in place, it would
            // count again next frame.
            model.LocalPosition = Vector3.Zero;
            return;
        }
        if (!m_TmpLockMotion || !m_Animator.IsAlive())
            return;
        m_Animator.RootPosition = Vector3.Zero;
        if (Time.Now <= m_TmpLockMotionTime)
            return;
        (m_TmpLockMotion, m_TmpLockMotionTime) = (false, 0);
        m_Animator.ApplyRootMotion = false;
    }

    private void CarryEntityAlong(CharacterEntity entity, Vector3 walkedTo)
    {
        // The root's height offset is not a part of the way that the clip has walked.
        walkedTo.Y -= m_RootHeightOff;
        // Charged before the checks below, so a blocked step costs distance too. With 1.0 left and
        // steps of 0.4, two are taken and the third is refused at -0.2; a budget of 0 refuses the
        // first.
        mApplyMotionMaxDistance -= Vector3.Distance(walkedTo, trans.Position);
        if (mApplyMotionMaxDistance <= 0)
            return;
        var mesh = NavMeshManager.GetInstance();
        if (GameSceneManager.GetInstance().user_enable_nav_block
            && (mesh.IsBlock(walkedTo, entity.pathLayer) || mesh.LeadsOverGap(trans.Position, walkedTo, entity.pathLayer, out _)))
            return;
        if (!entity.UseAnimantionPosition())
            return;
        entity.SetPosition(walkedTo);
        (entity as UserEntity)?.SendStopMoveReport();
    }

    /// <summary>
    /// Resets only this view's own fields; EndRootMotion also switches the animator's root motion
    /// off.
    /// </summary>
    private void ClearMotion()
    {
        m_PlayerVisit.Forget();
        m_ApplyMotion = false;
        m_TmpLockMotion = false;
        m_TmpLockMotionTime = 0;
        mApplyMotionMaxDistance = 0;
    }
}
