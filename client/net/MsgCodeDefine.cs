/*
 * Gives names to message numbers, so that client code can refer to a message without holding its
 * text. There is no logic here: a number means something only because the scripts know a text for
 * it, so both sides have to change together. The values are constants, which the compiler copies
 * into the code that uses them, so an assembly built against an old value keeps it until it is
 * rebuilt. No two names share a number, and a new one should keep it so.
 */
namespace Client.Net;

/// <summary>Numbered messages of the client. The scripts show their texts.</summary>
public static class MsgCodeDefine
{
    /// <summary>
    /// These two are negative, unlike the rest, so a test for a positive number would miss them.
    /// </summary>
    public const int CASTSKILL_EP_LIMIT = -11608;
    public const int CASTSKILL_MP_LIMIT = -11617;

    public const int SAME_SCENE_LOADING = 50006;
    public const int NOT_CHANGE_TARGET = 50022;
    public const int SkillCanntbeMaskBegin = 50050;
    public const int SkillOutOfRange = 50051;
    public const int SkillMustbeMask = 50099;

    public const int Fly_Cannot_Drop = 50900;
    public const int Fly_Dropping = 50901;
    public const int Fly_Cannot_UpDown = 50902;
    public const int Fly_Already_Flying = 50903;
    public const int Fly_Skill_InCD = 50904;
    /// <summary>
    /// Not interchangeable with Fly_Skill_Fobid2: they are separate numbers, 50905 and 50907.
    /// </summary>
    public const int Fly_Skill_Fobid = 50905;
    public const int Fly_Skill_Use = 50906;
    public const int Fly_Skill_Fobid2 = 50907;
    public const int Fly_DropDown_Fobid = 50908;
    /// <summary>
    /// Continues the run of the Fly numbers, so 50909 is taken although the name has another
    /// prefix.
    /// </summary>
    public const int SkillCanntUse = 50909;

    public const int MOUNT_CANNOT_LAND = 53000;
    public const int CHANGE_LINE_PVPSTATE_FORBID = 53001;
    public const int MSG_CANNOT_ATTACK_NEWBIE = 53002;
    public const int MSG_CUR_STATE_CANNOT_MOVE = 53003;
    public const int MSG_CUR_STATE_CANNOT_SKILL = 53004;
    public const int MSG_Finding_Path_Error = 53005;
    public const int MSG_Fight_Back_Player = 53006;
    /// <summary>
    /// The run skips 53007 here, and later 53012 and 53014, so a number can't be worked out from
    /// its place in the list.
    /// </summary>
    public const int Swim_Cannot_Jump = 53008;
    public const int MSG_FindingPath_Collider = 53009;
    public const int Swim_Cannot_UseSkill = 53010;
    public const int Controlled_Cannot_UseSkill = 53011;
    public const int Swim_Cannot_Roll = 53013;
    public const int FindingPath_ElevatorStop = 53015;
    public const int QingGong_Cannot_Skill = 53016;
    public const int FORBID_XP = 53100;

    public const int Skill_Record_Start = 55111;
    public const int Skill_Record_End = 55112;
    public const int Skill_Record_Save = 55113;
    public const int Vizova_SaveVideoSuccess = 56256;
    /// <summary>
    /// Out of numeric order: 58001 stands before the 57000 block, so look through the whole list
    /// before taking a number.
    /// </summary>
    public const int Save_Photo_Succeed = 58001;

    public const int HOMELAND_PUT_HEAD = 57000;
    public const int HOMELAND_PUT_NEAR_NPC = 57001;
    public const int HOMELAND_TASK_GUIDE_PUT = 57002;
    public const int HOMELAND_TASK_GUIDE_BLOCK_PUT = 57003;
    public const int HOMELAND_PUT_FARMLAND_CANNOT = 57004;
    public const int HOMELAND_PUT_FARMLAND_OVERLAP = 57005;

    public const int Manual_Cannot_Jump = 57321;
    public const int Indoors_Cannot_Mount = 57328;
    public const int Swim_Cannot_Mount = 57329;
    public const int WorldExploreProgress_FlyRightLock = 59054;

    /// <summary>
    /// Numbers run without a gap from 80000 to 80019, then go on with 80021, 80022 and 80029.
    /// </summary>
    public const int LOGIN_CONNECT_TIMEOUT = 80000;
    public const int LOGIN_CONNECT_ERROR = 80001;
    public const int LOGIN_FAILED = 80002;
    public const int LOGIN_ACCOUNT_INVALID = 80003;
    public const int LOGIN_ACCOUNT_NULL = 80004;
    public const int GET_LOGIN_INFO_TIMEOUT = 80005;
    public const int NEW_ROLE_ERROR = 80006;
    public const int NEW_ROLE_TIMEOUT = 80007;
    public const int NEW_ROLE_NAME_INVALID = 80008;
    public const int ROLE_LIST_NULL = 80009;
    public const int JOIN_ROLE_INVALID = 80010;
    public const int JOIN_GAME_TIMEOUT = 80011;
    public const int JOIN_GAME_FAILED = 80012;
    public const int CONNECT_GAME_TIMEOUT = 80013;
    public const int CONNECT_GAME_ERROR = 80014;
    public const int ENTER_GAME_FAILED = 80015;
    public const int ENTER_GAME_NO_USER = 80016;
    public const int ENTER_GAME_TIMEOUT = 80017;
    public const int SCENE_CONFIG_NOT_EXIST = 80018;
    public const int SCENE_NPC_NOT_EXIST = 80019;
    public const int GAME_INFO_NOTICE = 80021;
    public const int ROLE_NAME_LIMIT = 80022;
    public const int FileListError_OpenMiniUpdate = 80029;
}
