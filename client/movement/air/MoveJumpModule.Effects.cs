namespace Client.Movement;

// The effect sets of jumps, falls and landings. The client settings fill them at start-up; 0 plays nothing.
public sealed partial class MoveJumpModule
{
    // A fall begins, a fall ends, a jump begins, a jump ends.
    public static int s_Jump_AfxId, s_JumpDown_AfxId, s_Jump_UpAfxId, s_Jump_UpEndAfxId;
    public static int s_Tank_Jump_AfxId, s_Tank_JumpDown_AfxId, s_Tank_Jump_UpAfxId, s_Tank_Jump_UpEndAfxId;
    public static int s_FightJump_AfxId, s_FightJumpDown_AfxId, s_FightJump_UpAfxId, s_FightJump_UpEndAfxId;

    // The second jump.
    public static int jump2_start_afx, jump2_end_afx, fall2_last_afx;
    public static int jump2_start_fight_afx, jump2_end_fight_afx, fall2_last_fight_afx;

    // The fall goes on after a skill has held it.
    public static int s_JumpLast_AfxId, s_JumpLast_FightAfxId;

    /// <summary>Hard landings, by height and occupation.</summary>
    public static List<CfgJumpDamageAfx> s_JumpDamageAfxId = [];

    public int FallStartAfx => mTankJump ? s_Tank_Jump_AfxId : ByMood(s_Jump_AfxId, s_FightJump_AfxId);

    public int FallEndAfx => mTankJump ? s_Tank_JumpDown_AfxId : ByMood(s_JumpDown_AfxId, s_FightJumpDown_AfxId);

    public int JumpStartAfx => mTankJump ? s_Tank_Jump_UpAfxId : ByMood(s_Jump_UpAfxId, s_FightJump_UpAfxId);

    public int JumpEndAfx => mTankJump ? s_Tank_Jump_UpEndAfxId : ByMood(s_Jump_UpEndAfxId, s_FightJump_UpEndAfxId);

    private int ByMood(int atPeace, int fighting) => mOwnerEntity.IsFighting() ? fighting : atPeace;

    private int? HardLandingAfx(float height, int occupation)
    {
        foreach (var landing in s_JumpDamageAfxId)
        {
            if (landing.height_min <= height && height < landing.height_max && landing.occu == occupation)
                return ByMood(landing.afx, landing.fight_afx);
        }

        return null;
    }

    private void PlayAfx(int afx)
    {
        if (afx > 0)
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(mOwnerEntity.m_EntityID, afx, fxType: EFxType.EFx_Count);
    }
}
