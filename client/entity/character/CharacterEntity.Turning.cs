/*
 * Turns the displayed model toward the entity's rotation over several frames, and sorts a move
 * into one of four sides relative to the facing. UpdateAngle works only while m_RotationModify is
 * set and counts m_AngleStaTime down to zero. LookAtPoint skips that countdown and sets the
 * model's rotation at once, while CheckTurn stores moveDir without turning anything.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// Turning the model after the entity, and the side to which a fighter moves.
public abstract partial class CharacterEntity
{
    // Degrees between the move and the facing.
    private const float ForwardBelow = 45;
    private const float BackAbove = 135;

    public static bool sEnableAttackTurn = true;

    public EntityMoveDir moveDir;

    public override float GetRotationTime() => isFlyingSkill ? FlyManager.GetInstance().FlySkillRotation : base.GetRotationTime();

    public bool AllowUpdateAngle() => m_RotationModify && !m_IsUseFake && GetAttachedEntityId() == 0 && !IsDongZuoControl();

    public virtual void UpdateAngle(float deltaTime)
    {
        // Returning here leaves the timer and the flag untouched, so an interrupted turn goes on
        // later from where it stood.
        if (!AllowUpdateAngle() || LedInstance is not { } model)
            return;

        float before = m_AngleStaTime;
        // A fresh initial angle forces the time to 0, so the model takes the rotation in this
        // frame.
        m_AngleStaTime = m_HasInitAngle ? 0 : MathF.Max(before - Time.SmoothDelta, 0);
        // This is the share left of the previous frame's time, not of the whole turn: 0.2 s less a
        // 0.05 s frame gives 0.15 / 0.2 = 0.75. A positive result implies before was positive, so
        // nothing divides by zero.
        float remaining = m_AngleStaTime > 0 ? m_AngleStaTime / before : 0;
        model.AngleRotation(rotation, remaining, IsShieldRotate());
        m_RotationModify = remaining > 0;
        m_HasInitAngle = false;
    }

    public virtual void LookAtTarget(int entityID)
    {
        if (EntityManager.GetInstance().GetEntity(entityID) is { } target)
            LookAtPoint(target.position);
    }

    /// <summary>Turns the entity and its model at once.</summary>
    public void LookAtPoint(Vector3 targetPos)
    {
        LookAt(targetPos);
        LedInstance?.SetRotation(rotation, shield_rotate: false);
    }

    /// <summary>The axis that it faces most.</summary>
    public EDirectionType GetDirectionType() => Zk_Utils.Vector3ToAngle(forward) switch
    {
        < 0.7853982f or >= 5.4977875f => EDirectionType.EDirection_PositiveX,
        < 2.3561945f => EDirectionType.EDirection_PositiveZ,
        < 3.926991f => EDirectionType.EDirection_NegativeX,
        _ => EDirectionType.EDirection_NegativeZ,
    };

    /// <summary>In a fight it keeps facing its target while it moves aside or back.</summary>
    public virtual bool EnableAttackTurn() => false;

    public virtual void CheckTurn(Vector3 movDir, Vector3 forwardDir)
    {
        bool mayFaceElsewhere = m_MoveModule.m_CurBaseMove is ManualMove { keepsFacing: true } || (EnableAttackTurn() && IsFighting());
        bool keepsFacing = mayFaceElsewhere && !isFlying && !movDir.IsCloseTo(Vector3.Zero);
        // Without a kept facing the angle counts as 0, hence Forward. Exactly 45 or 135 degrees
        // falls to the sides. Facing (0,0,1) and moving (-1,0,0) gives 0 - (-1 * 1) = 1, so Left.
        moveDir = (keepsFacing ? Vectors.Angle(movDir, forwardDir) : 0) switch
        {
            > BackAbove => EntityMoveDir.Back,
            < ForwardBelow => EntityMoveDir.Forward,
            _ => movDir.Z * forwardDir.X - movDir.X * forwardDir.Z > 0 ? EntityMoveDir.Left : EntityMoveDir.Right,
        };
    }
}
