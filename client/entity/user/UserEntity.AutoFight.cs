/*
 * Hands queries and commands about the automatic fight on to m_AutoFightModule and keeps no copy
 * of that state here. Changes of fight mode arrive through UpdateFightMode, which compares the
 * mode before and after the base call to refresh the target's head info, check the return to the
 * hangup position and enter the pre-fight animation. TargetChangedNotify and OnEntityRemoved are
 * static and work on the shared UserTargetMgr, the latter dropping targets whose entity has gone.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// What other code asks of the automatic fight. The module does the work.
public sealed partial class UserEntity
{
    public enum AutoState
    {
        None = 0,
        AutoFight = 1,
        ManualFromFight = 2,
    }

    public bool IsAutoFight => m_AutoFightModule.IsAutoFight;
    public bool IsAutoFightOrManual => m_AutoFightModule.mIsAutoFight;
    public bool isGathering { get => m_AutoFightModule.isGathering; set => m_AutoFightModule.m_IsGathering = value; }
    public AutoState m_AutoState => m_AutoFightModule.autoState;
    public AutoState autoState { get => m_AutoFightModule.autoState; set => m_AutoFightModule.autoState = value; }
    public bool mIsAutoAttack { get => m_AutoFightModule.mIsAutoAttack; set => m_AutoFightModule.mIsAutoAttack = value; }
    public bool IsAutoAttack { get => mIsAutoAttack; set => mIsAutoAttack = value; }
    public bool m_EnableAutoTaskTrack { get => m_AutoFightModule.m_EnableAutoTaskTrack; set => m_AutoFightModule.m_EnableAutoTaskTrack = value; }
    public bool enableAutoTaskTrack { get => m_EnableAutoTaskTrack; set => m_EnableAutoTaskTrack = value; }
    public Vector3 mHangupPos => m_AutoFightModule.mHangupPos;
    public Vector3 HangupPos => mHangupPos;
    public int HangupScene => m_AutoFightModule.mHangupScene;

    public void StartAutoFight(bool fromManual) => m_AutoFightModule.StartAutoFight(fromManual);

    public void StopAutoFight() => m_AutoFightModule.StopAutoFight();

    public void SetManualFight() => m_AutoFightModule.SetManualFight();

    public override void ResetHangupPos(bool isforce) => ResetHangupToTarget(m_EntityID, isforce);

    public void ResetHangupToTarget(int entityID, bool isforce) => m_AutoFightModule.ResetHangupToTarget(entityID, isforce);

    public bool CanReturnHangupPos() => m_AutoFightModule.CanReturnHangupPos();

    public void CheckReturnHangupPosByRevive() => m_AutoFightModule.CheckReturnHangupPosByRevive();

    public DropItemEntity? GetValidPickItemEntity() => AutoFightModule.GetValidPickItemEntity();

    public bool CheckNavToDropEntity(DropItemEntity? drop) => m_AutoFightModule.CheckNavToDropEntity(drop);

    public bool IsHealOccu() => false;

    public bool IsHealSpec() => false;

    public bool IsPVPOrPVE() => IsReallyFighting();

    public static void TargetChangedNotify()
    {
        var targets = UserTargetMgr.GetInstance();
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(targets.mTargetId) is { } target && targets.IsCanPickTarget)
            target.ShowHeadInfo();
    }

    public override void UpdateFightMode(int fightMode)
    {
        // The mode is a set of bits, one for each EEntityModeType. Comparing the whole value asks
        // for PvE alone: had a second bit been set, ending the fight would run the return check
        // but not refresh the target.
        const int OnlyPve = 1 << (int)EEntityModeType.EEntityMode_Pve;
        // Both values are read ahead of the base call, since the tests below need the old state to
        // tell a change from a repeat. A second 0 in a row sets off neither of the first two.
        int before = m_PropertyModule.fightMode;
        bool wasPreparing = m_PropertyModule.IsPreFightStatus;
        base.UpdateFightMode(fightMode);
        if (fightMode == 0 && before == OnlyPve)
            TargetChangedNotify();
        if (fightMode == 0 && before != 0)
            m_AutoFightModule.CheckReturnHangupPos();

        // Goes out on every call, even when the mode is the same as before.
        Events.PushEvent(ClientEventID.CE_User_FightMode_Change);
        // Only the step into the pre-fight status sets the state, so further updates within it do
        // not set it again.
        if (m_PropertyModule.IsPreFightStatus && !wasPreparing)
            mStateManager.SetState(EAniStateType.PreFight);
    }

    private static void OnEntityRemoved(ClientEvent clientEvent)
    {
        int removedID = clientEvent.GetParameter<int>(0);
        var targets = UserTargetMgr.GetInstance();
        // One entity may be both targets, so the two ids are tested independently; 0 clears a
        // target.
        if (targets.mTargetId == removedID)
            targets.SetTargetForUserEntity(0);
        if (targets.mFriendTargetId == removedID)
            targets.SetFriendTarget(0);
    }
}
