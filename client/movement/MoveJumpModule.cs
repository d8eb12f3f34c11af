/*
 * Holds the settings of jumping and falling in public static fields, so one set of values serves
 * every character. The numbers are 0 until other code assigns them, and whoever reads them earlier
 * gets zero heights, speeds and effect IDs.
 */
namespace Client.Movement;

/// <summary>Lets a character jump and fall.</summary>
[Pending("movement")]
public partial class MoveJumpModule
{
    public static float s_JumpAccelerated;
    public static float s_FallAccelerated;
    public static float s_Jump_Threshold;
    public static int s_Jump_AfxId;
    public static int s_JumpDown_AfxId;
    public static int s_Jump_UpAfxId;
    public static int s_Jump_UpEndAfxId;
    public static int s_Tank_Jump_AfxId;
    public static int s_Tank_JumpDown_AfxId;
    public static int s_Tank_Jump_UpAfxId;
    public static int s_Tank_Jump_UpEndAfxId;
    public static int s_FightJump_AfxId;
    public static int s_FightJumpDown_AfxId;
    public static int s_FightJump_UpAfxId;
    public static int s_FightJump_UpEndAfxId;
    public static float s_Jump_Height;
    public static float s_Jump_Height2;
    public static float s_JumpDamageHeight;
    /// <summary>
    /// Starts empty rather than null, so it can be walked before it is filled. The field can be
    /// reassigned, so read it afresh instead of keeping the list.
    /// </summary>
    public static List<CfgJumpDamageAfx> s_JumpDamageAfxId = [];
    public static int s_JumpLast_AfxId;
    public static int s_JumpLast_FightAfxId;
    public static int jump2_start_afx;
    public static int jump2_end_afx;
    public static int jump2_start_fight_afx;
    public static int jump2_end_fight_afx;
    public static int fall2_last_fight_afx;
    public static int fall2_last_afx;
    public static float s_JumpSpeedRate;
}
