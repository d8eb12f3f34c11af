using PBProto;

namespace Client.Movement;

// The commands to jump and to leap.
public sealed partial class UserController
{
    private bool MayLeaveTheGround
        => mUserEntity is { m_EnableManualOperation: true, isGathering: false } && !mUserEntity.IsSpecialDongzuo()
            && (!mUserEntity.IsTransformNpc() || mUserEntity.isTransformShowJump);

    /// <summary>The jump is an attack key, for it can be part of a combo.</summary>
    public void OnJump()
    {
        if (mUserEntity.isFlying || mUserEntity.isRiding || mUserEntity.m_InTraffic)
            return;

        if (!MayLeaveTheGround)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Manual_Cannot_Jump);
        else if (mUserEntity.m_MoveModule.jumpStateType != EJumpStateType.EJumpState_Two)
            mUserEntity.m_UseSkillModule?.OnAttackKeyInput(EAttackKeyType.EAttackKey_Jump, autoFight: false);
    }

    /// <summary>The space key leaps where that is allowed, and jumps elsewhere and in a fight.</summary>
    public void OnJumpOrQingGong()
    {
        if (!mUserEntity.IsReallyFighting() && GameSceneManager.GetInstance().useQingGong && CallLuaMethodManager.CanUseQingGong())
            OnQingGong();
        else
            OnJump();
    }

    /// <summary>Answers whether a stage has started.</summary>
    public bool OnQingGong()
    {
        var user = mUserEntity;
        if (user.isFlying || user.m_InTraffic)
            return false;

        if (!MayLeaveTheGround)
        {
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Manual_Cannot_Jump);
            return false;
        }

        if (!user.mStateManager.CanMove(EMoveStateType.Normal, only_user: true) || !user.m_BuffModule.IsCanMove() || user.m_UseSkillModule?.IsCasting == true)
            return false;

        user.AIController?.Stop(EPathStopType.EPathStop_QingGong);
        user.m_UseSkillModule?.ClearCombo();
        return user.m_MoveModule.UseQingGong();
    }

    public void OnStopQingGong() => mUserEntity.m_MoveModule.mQingGongModule.BreakOff();
}
