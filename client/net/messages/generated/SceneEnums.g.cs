// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public enum EWeatherType
{
    EWeather_None = 0,
    EWeather_Normal = 1,
    EWeather_Rain = 2,
    EWeather_Snow = 3,
    EWeather_Wind = 4,
}

public enum EQingGongStateType
{
    EQingGongState_None = 0,
    EQingGongState_Up = 1,
    EQingGongState_Fall = 2,
    EQingGongState_ForceFall = 3,
    EQingGongState_Gilding = 4,
}

public enum EOccopationType
{
    EOccopation_Unknow = 0,
    EOccopation_Physics = 1,
    EOccopation_Law = 2,
}

public enum EEntityHeadType
{
    EEntityHead_None = 0,
    EEntityHead_ShengdianBossBlessCount = 1,
    EEntityHead_ShengdianBossBlessEntity = 2,
    EEntityHead_SummonBossRoleName = 3,
}

public enum ESceneType
{
    EScene_Null = 0,
    EScene_MainCity = 1,
    EScene_SkillExperience = 2,
    EScene_Newbie = 3,
    EScene_KuafuYewai = 4,
    EScene_Solo = 11,
    EScene_SoloActivity = 12,
    EScene_Team = 13,
    EScene_TeamLoopTask = 14,
    EScene_TeamRacing = 15,
    EScene_K1Team = 16,
    EScene_RoleLoopTask = 17,
    EScene_AutoFB = 21,
    EScene_Wuyuange = 22,
    EScene_WuyuangeAFK = 23,
    EScene_BossSolo = 24,
    EScene_OfflinePK = 25,
    EScene_MaterialDungeon = 26,
    EScene_Answer = 31,
    EScene_Wedding = 32,
    EScene_PK = 33,
    EScene_PKMatch = 34,
    EScene_PKRobot = 37,
    EScene_BangpaiBoss = 41,
    EScene_BangPaiLingdi = 42,
    EScene_ChallengeNpc = 43,
    EScene_TeamTower = 44,
    EScene_GroupDungeon = 45,
    EScene_BangPaiBossPreheat = 90,
    EScene_BangPaiZhanExercise = 91,
    EScene_BangPaiZhanFlag = 95,
    EScene_BangPaiZhan1 = 96,
    EScene_BangPaiZhan2 = 97,
    EScene_Kart = 98,
    EScene_KartTeam = 99,
    EScene_JingJi_3V3_Wait = 100,
    EScene_JingJi_3V3_Fight = 101,
    EScene_JuhuiR5 = 102,
    EScene_PKZhengbaMatch = 107,
    EScene_PKZhengbaTournament = 108,
    EScene_PKZhengbaRepechage = 109,
    EScene_PKZhengba = 110,
    EScene_TenPK = 111,
    EScene_WorldBoss = 112,
    EScene_SoloPK = 113,
    EScene_ExpDungeon = 114,
    EScene_NewbieExpDungeon = 115,
    EScene_WudaoPVPRelay = 116,
    EScene_WudaoPVPGroup = 117,
    EScene_TigerHallWait = 118,
    EScene_TigerHallFight1 = 119,
    EScene_TigerHallFight2 = 120,
    EScene_SkillTraining = 121,
    EScene_GuildDragonBoss = 122,
    EScene_GuildDragonVersus = 123,
    EScene_YanwuYaodi = 124,
    EScene_TicketBoss = 125,
    EScene_Border = 126,
    EScene_TeamChallenge = 127,
    EScene_FestivalBoss = 128,
    EScene_GangEscort = 129,
    EScene_EncounterDungeon = 130,
    EScene_WorldBossFirst = 131,
    EScene_MartialPVPRelay = 132,
    EScene_MartialPVPGroup = 133,
    EScene_MartialPVPTower = 134,
    EScene_MartialPVPWait = 135,
    EScene_TigerHallFight3 = 136,
    EScene_CrossServer = 137,
    EScene_SeasonElite = 138,
    EScene_UniverseClimbTower = 139,
    EScene_UniverseBoss = 140,
    EScene_Universe = 141,
    EScene_UniverseYeWaiBoss = 142,
    EScene_TarkovWait = 143,
    EScene_TarkovFight = 144,
    EScene_ChallengeMonster = 145,
    EScene_FestivalFirework = 146,
    EScene_GlobalMartialPVPMatch = 147,
    EScene_GlobalMartialPVPRelay = 148,
    EScene_GlobalMartialPVPGroup = 149,
    EScene_GlobalMartialPVPTower = 150,
    EScene_GlobalMartialPVPMirror = 151,
    EScene_Homeland = 152,
    EScene_FortWarFight1 = 153,
    EScene_FortWarFight2 = 154,
    EScene_CompanionClimb = 155,
    EScene_OfflineMatchRelay = 156,
    EScene_OfflineMatchGroup = 157,
    EScene_OfflineMatchTower = 158,
    EScene_WildBoss = 996,
    EScene_BossMiJing = 997,
    EScene_BossSiWangHai = 998,
    EScene_BossShenShouDao = 999,
    EScene_MiZang = 9911,
    EScene_ShenbingActive = 9915,
    EScene_Zhanhun = 9921,
    EScene_FeiXingPVP = 9922,
    EScene_DuJie = 9923,
    EScene_ClimbTower = 9924,
    EScene_ShouWei = 9928,
    EScene_CangBaoTu = 9929,
    EScene_RandomTower = 9930,
    EScene_BossGuide = 9933,
    EScene_FeiXingPVPGuide = 9935,
    EScene_BossMijingSolo = 9936,
    EScene_WeekFuben = 9937,
    EScene_JuhuiGuide = 9938,
    EScene_DuorenDujieWait = 9939,
    EScene_DuorenDujie = 9940,
    EScene_DuorenDujieGuide = 9941,
    EScene_KuafuBoss = 9942,
    EScene_Judianzhan = 9943,
    EScene_KuafuWorldBoss = 9944,
    EScene_BianshenPVP = 9945,
    EScene_BianshenPVPWait = 9946,
    EScene_OneBoss = 9947,
    EScene_FlyPVP = 9948,
    EScene_BangpaiChuangong = 9949,
    EScene_HolidayBoss = 9950,
    EScene_BossSiWangHaiSolo = 9951,
    EScene_BossSiWangBingjian = 9952,
    EScene_BossShengdian = 9953,
    EScene_XingXia = 9954,
    EScene_FlyPVPGuide = 9955,
    EScene_JingJi_Couple_Wait = 9958,
    EScene_JingJi_Couple_Fight = 9959,
    EScene_PKZhandou = 9960,
    EScene_WildBossSolo = 9961,
    EScene_FashenBoss = 9962,
    EScene_FashenClimbTower = 9963,
    EScene_LeaderTeam = 9964,
    EScene_WingAdvance = 9965,
    EScene_Yanwu = 9966,
    EScene_FashenRoguelikeBoss = 9967,
    EScene_FashenRoguelikeMonster = 9968,
    EScene_FashenRoguelikeJingying = 9969,
    EScene_FashenRoguelikeFinalBoss = 9970,
    EScene_WorldBangpaizhan = 9971,
    EScene_SpaceTower = 9973,
    EScene_PetCatch = 9975,
    EScene_CompanionInvite = 9977,
    EScene_PetCatchSolo = 9978,
    EScene_Adventure = 9980,
}

public enum EEntityStateType
{
    EEntityState_Normal = 0,
    EEntityState_Death = 1,
    EEntityState_Challenge = 2,
}

public enum EEntityModeType
{
    EEntityMode_Pve = 0,
    EEntityMode_Pvp = 1,
    EEntityMode_PreFight = 2,
    EEntityMode_Count = 3,
}

public enum ESkillStateType
{
    ESkillState_Idle = 0,
    ESkillState_Sing = 1,
    ESkillState_Cast = 2,
}

public enum EViewPropType
{
    EViewProp_CurHp = 1,
    EViewProp_MaxHp = 2,
    EViewProp_CurLevel = 4,
    EViewProp_ZhuanShengLv = 8,
    EViewProp_CurKp = 16,
    EViewProp_MaxKp = 32,
    EViewProp_RestoreKp = 64,
    EViewProp_CurMp = 128,
    EViewProp_MaxMp = 129,
}
