using System.Numerics;

namespace Client.Movement;

/// <summary>A forced move over a fixed time: a knock-back, a pull or a throw. A tween drives it, ahead of the entities' update.</summary>
public sealed class PassiveMove(CharacterEntity owner) : BaseMove(owner, EMoveModeType.EMoveMode_Passive)
{
    /// <summary>The move type that flies in an arc.</summary>
    public const int Thrown = 1;

    /// <summary>The top of the arc.</summary>
    public static float s_Height = 0.5f;

    /// <summary>A character that is knocked up higher than this comes down from there instead.</summary>
    public static float s_JiFeiHeight = 0.4f;

    private Vector3 m_StartPos;
    private Vector3 m_TargetPos;
    private double m_StartTime;
    private float m_Duration;

    /// <summary>0 for an arc that begins on the ground.</summary>
    private float m_DescendsFrom;

    private Tween? m_Tweener;

    private StateCommand KnockUp => m_OwnerEntity.mStateManager.stateCommand;

    public override void ExecuteMove()
    {
        base.ExecuteMove();
        m_StartPos = m_OwnerEntity.FixHeight() ? Position : Position.WithY(Module.m_Footing.Feet);
        m_TargetPos = Module.forceMoveTarPos;
        m_StartTime = Time.Now;
        m_Duration = KnockUp.m_JifeiState ? (float)(KnockUp.jifei_up_time - m_StartTime) : Module.forceMoveTime;
        if (m_Duration <= 0)
        {
            EndAt(m_TargetPos);
            return;
        }

        m_DescendsFrom = 0;
        if (m_MoveType == Thrown && KnockUp.GetJiFeiHeight() is var height && height > s_JiFeiHeight)
        {
            m_DescendsFrom = height;
            KnockUp.m_JifeiState = false;
        }

        StopTween();
        m_Tweener = Tweens.Float(0, 1, m_Duration, Step).Ease(Ease.Linear).OnComplete(MoveAbort);
    }

    public override void MoveAbort()
    {
        base.MoveAbort();
        StopTween();
    }

    public override void Forget()
    {
        base.Forget();
        StopTween();
    }

    private void Step(float ratio)
    {
        if (isMoveEnd)
        {
            StopTween();
            return;
        }

        Module.m_SpecialHeight = ArcHeight(ratio);
        Module.m_JifeiHeight = KnockUp.GetJiFeiHeight(m_StartTime + m_Duration * ratio);
        float height = Module.m_Footing.Throw(Ground(), Module.m_JifeiHeight + Module.m_SpecialHeight);
        if (FallsByItself(height) && !m_OwnerEntity.isControlled)
            height = MathF.Max(height, Position.Y);
        m_OwnerEntity.SetPosition(Vector3.Lerp(m_StartPos, m_TargetPos, ratio).WithY(height));
        if (m_OwnerEntity.IsWardrobeEntity())
            m_OwnerEntity.ActionMoveTo();
    }

    /// <summary>It is in the air already, or is pushed over an edge. Then it falls at its own pace, and the push only leads it on.</summary>
    private bool FallsByItself(float height)
        => Module.isJumping || Module.mQingGongModule.IsBrokenOff || Position.Y - height >= MoveJumpModule.s_Jump_Threshold;

    private float ArcHeight(float ratio)
    {
        if (m_MoveType != Thrown)
            return 0;

        return m_DescendsFrom > 0 ? m_DescendsFrom * (1 - ratio) : 4 * s_Height * ratio * (1 - ratio);
    }

    private float Ground()
    {
        if (m_OwnerEntity.isFlying || !m_OwnerEntity.FixHeight())
            return m_StartPos.Y;

        bool ignoresWater = m_OwnerEntity.IsUser() && !m_OwnerEntity.m_IsSwim && !SettingMgr.GetInstance().IspPassiveMoveCheckWater();
        return ignoresWater
            ? m_OwnerEntity.GetPositionHeight(getTag: false, out _, out _)
            : m_OwnerEntity.m_GroundModule.FindGround(Zk_Utils.ComputeUserPosHeightMask);
    }

    private void StopTween()
    {
        m_Tweener?.Kill();
        m_Tweener = null;
    }
}
