// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public enum ECarnivalJieDuanType
{
    ECarnivalJieDuanType_Null = 0,
    ECarnivalJieDuanType_LightCity = 1,
    ECarnivalJieDuanType_BenPao = 2,
    ECarnivalJieDuanType_Boss = 3,
}

public enum ECarnivalBenPaoStageType
{
    ECarnivalBenPaoStageType_Null = 0,
    ECarnivalBenPaoStageType_YingYuan = 1,
    ECarnivalBenPaoStageType_JingSu = 2,
}

public enum ECarnivalSkillType
{
    ECarnivalSkillType_Null = 0,
    ECarnivalSkillType_YingYuan = 1,
    ECarnivalSkillType_ZhangAi = 2,
}

public enum ETimesLimitType
{
    ETimesLimitType_Null = 0,
    ETimesLimitType_Role = 1,
    ETimesLimitType_Server = 2,
    ETimesLimitType_NoLimit = 3,
}

public enum EBangPaiZhanFightType
{
    EBangPaiZhanFight_ChuSai = 0,
    EBangPaiZhanFight_Loser = 1,
    EBangPaiZhanFight_Winner = 2,
}

public enum ETankPartType
{
    ETankPartType_None = 0,
    ETankPartType_Body = 1,
    ETankPartType_Main = 3,
    ETankPartType_Secondary = 4,
}

public enum EBangPaiJuHuiStageType
{
    EBangPaiJuHuiStage_One = 1,
    EBangPaiJuHuiStage_Two = 2,
    EBangPaiJuHuiStage_Three = 3,
    EBangPaiJuHuiStage_End = 4,
}

public enum EPetSlotType
{
    EPetSlot_Fight = 1,
    EPetSlot_Support = 2,
    EPetSlot_Passive = 3,
}

public enum EMonthCardType
{
    MonthCard_None = 0,
    MonthCard_Week = 1,
    MonthCard_Normal = 2,
    MonthCard_Super = 3,
    MonthCard_Null = 4,
}

public enum EChallengeNpcHard
{
    EChallengeNpcHard_None = 0,
    EChallengeNpcHard_Simple = 1,
    EChallengeNpcHard_Medium = 2,
    EChallengeNpcHard_Difficult = 3,
}

public enum EBangPaiZhanExerciseStateType
{
    EBangPaiZhanExerciseState_NotOpen = 0,
    EBangPaiZhanExerciseState_DelayOpen = 1,
    EBangPaiZhanExerciseState_Open = 2,
    EBangPaiZhanExerciseState_End = 3,
}

public enum ECenterEventType
{
    ECenterEvent_Null = 0,
    ECenterEvent_ConsumeYb = 1,
    ECenterEvent_ConsumeBindYb = 2,
    ECenterEvent_OpenTrigger = 3,
}

public enum EDailyChargeType
{
    DailyChargeType_Null = 0,
    DailyChargeType_Free = 1,
    DailyChargeType_1 = 2,
    DailyChargeType_2 = 3,
    DailyChargeType_3 = 4,
}

public enum ENpcActionType
{
    ENpcAction_None = 0,
    ENpcAction_Active = 1,
    ENpcAction_Bubble = 2,
    ENpcAction_PlayAnim = 3,
    ENpcAction_Create = 4,
    ENpcAction_Follow = 5,
    ENpcAction_UnFollow = 6,
    ENpcAction_Destroy = 7,
    ENpcAction_Reset = 8,
    ENpcAction_UserFollow = 9,
    ENpcAction_Move = 10,
    ENpcAction_PlayAnimForever = 11,
    ENpcAction_Unmoved = 12,
    ENpcAction_RelativeRole = 13,
}

public enum EQingGongType
{
    EQingGong_None = 0,
    EQingGong_FindPath1 = 1,
    EQingGong_FindPath2 = 2,
    EQingGong_Normal = 3,
}

public enum EPrivilegeType
{
    EPrivilege_None = 0,
    EPrivilege_AutoSale = 1,
    EPrivilege_AutoPick = 2,
    EPrivilege_AutoBuy = 3,
    EPrivilege_ExpAdd = 4,
    EPrivilege_Warehouse = 5,
    EPrivilege_SaleTongQianAdd = 6,
    EPrivilege_PickTongQianAdd = 7,
    EPrivilege_CreateBaitan = 8,
    EPrivilege_ExpDanAdd = 9,
    EPrivilege_SkillExpAdd = 10,
    EPrivilege_SuperTequan = 11,
    EPrivilege_AutoResolve = 12,
    EPrivilege_AutoRevive = 13,
    EPrivilege_HangupFightBack = 14,
    EPrivilege_BaitanQiugou = 15,
    EPrivilege_MonthCard = 16,
    EPrivilege_YearCard = 17,
    EPrivilege_AutoFight = 18,
    EPrivilege_SpecAutoFight = 19,
    EPrivilege_FreeRevive = 20,
    EPrivilege_Reinforce = 21,
    EPrivilege_GemInsert = 22,
    EPrivilege_PickYinliangAdd = 23,
    EPrivilege_TrusteeMode = 24,
    EPrivilege_WeekCard = 25,
    EPrivilege_HightYieldMap = 26,
    EPrivilege_AdvancedTrusteeMode = 27,
    EPrivilege_ExpDungeon = 28,
    EPrivilege_FakePlayer = 29,
    EPrivilage_BuffEffect = 30,
    EPrivilege_CrossServerLine = 31,
    EPrivilege_TarkovLoad = 32,
    EPrivilege_TarkovGrid = 33,
    EPrivilege_BaitanTanwei = 34,
    EPrivilege_GroupPaimaiDividend = 35,
    EPrivilege_FortWarTop = 36,
}

public enum EWuxunKillType
{
    EWuxun_None = 0,
    EWuxun_Kill = 1,
    EWuxun_Dead = 2,
}

public enum ESkillDamageActionType
{
    ESkillDamageAction_None = 0,
    ESkillDamageAction_NormalAttack = 1,
    ESkillDamageAction_MartialArt = 2,
    ESkillDamageAction_Heal = 3,
    ESkillDamageAction_TargetMaxHPPercentDamage = 4,
    ESkillDamageAction_TargetCurHPPercentDamage = 5,
    ESkillDamageAction_SelfMaxHPPercentDamage = 6,
    ESKillDamageAction_SelfCurHPPercentDamage = 7,
    ESKillDamageAction_TargetMaxHPPercentHeal = 8,
    ESkillDamageAction_SelfLoseHPPercentHeal = 9,
    ESkillDamageAction_SelfMaxHPPercentHeal = 10,
    ESkillDamageAction_MartialArtTargetMaxHPPercent = 15,
    ESkillDamageAction_MartialArtTargetCurHPPercent = 16,
    ESkillDamageAction_MartialArtSelfMaxHPPercent = 17,
    ESkillDamageAction_MartialArtSelfCurHPPercent = 18,
    ESkillDamageAction_HealTargetMaxHPPercent = 19,
    ESkillDamageAction_HealTargetLoseHPPercent = 20,
    ESKillDamageAction_HealSelfMaxHPPercent = 21,
    ESkillDamageAction_HeathMedicine = 30,
    ESkillDamageAction_ManaMedicine = 31,
    ESkillDamageAction_FixDamage = 32,
    ESkillDamageAction_MechaShieldAbsorb = 33,
    ESkillDamageAction_ElementDamage = 34,
}

public enum EBangpaiJournalType
{
    EBangpaiJournal_Null = 0,
    EBangpaiJournal_Member = 1,
    EBangpaiJournal_System = 2,
    EBangpaiJournal_Activity = 3,
    EBangpaiJournal_RedPacket = 4,
}

public enum EBangpaiJournalRecordType
{
    EBangpaiJournalRecord_Null = 0,
    EBangpaiJournalRecord_MemberJoin = 1,
    EBangpaiJournalRecord_MemberLeave = 2,
    EBangpaiJournalRecord_MemberPromoted = 3,
    EBangpaiJournalRecord_BangpaiLevelUp = 4,
    EBangpaiJournalRecord_BangpaiFundUp = 5,
    EBangpaiJournalRecord_BangpaiAuction = 6,
    EBangpaiJournalRecord_WorldAuction = 7,
    EBangpaiJournalRecord_RedPacket = 8,
    EBangpaiJournalRecord_BangPaiPaiMai = 9,
    EBangpaiJournalRecord_OverCooked = 10,
    EBangpaiJournalRecord_LeaderChanged = 11,
    EBangpaiJournalRecord_BuildingBuild = 12,
    EBangpaiJournalRecord_BuildingLevelUp = 13,
    EBangpaiJournalRecord_SkillLevelUp = 14,
    EBangpaiJournalRecord_SkillRecommend = 15,
}

public enum EBangPaiBuildingType
{
    EBangPaiBuildingType_None = 0,
    EBangPaiBuildingType_Main = 1,
    EBangPaiBuildingType_Vault = 2,
    EBangPaiBuildingType_Shop = 3,
    EBangPaiBuildingType_Skill = 4,
    EBangPaiBuildingType_Armor = 5,
    EBangPaiBuildingType_Lift = 6,
}

public enum EBangPaiDonateType
{
    EBangPaiDonateType_None = 0,
    EBangPaiDonateType_YuanBao = 1,
    EBangPaiDonateType_TongQian = 2,
}

public enum EMakeSkillType
{
    EMakeSkill_None = 0,
    EMakeSkill_Weapon = 1,
    EMakeSkill_Armor = 2,
    EMakeSkill_Firer = 3,
}

public enum EMakeItemType
{
    EMakeItem_None = 0,
    EMakeItem_Weapon = 1,
    EMakeItem_Armor = 2,
    EMakeItem_Firer = 3,
    EMakeItem_Material = 4,
}

public enum EMakeFirerType
{
    EMakeFirer_None = 0,
    EMakeFirer_Enhance = 1,
    EMakeFirer_Toxic = 2,
    EMakeFirer_Soul = 3,
}

public enum EExpAddModuleType
{
    EExpAddModule_Null = 0,
    EExpAddModule_PrivilegeAdd = 1,
    EExpAddModule_PrivilegeDan = 2,
    EExpAddModule_WardrobeTotal = 3,
    EExpAddModule_WardrobeFashion = 4,
    EExpAddModule_WardrobeShenbing = 5,
    EExpAddModule_WardrobeQiHai = 6,
    EExpAddModule_WardrobeView = 7,
    EExpAddModule_WardrobeMount = 8,
    EExpAddModule_WardrobeWeaponSoul = 9,
    EExpAddModule_WardrobeHeaddress = 10,
    EExpAddModule_WorldLevel = 11,
    EExpAddModule_RotatingTheme = 12,
    EExpAddModule_WardrobeWing = 13,
    EExpAddModule_WardrobeJianpo = 14,
    EExpAddModule_WardrobePartDress = 15,
    EExpAddModule_WardrobeNameBoard = 16,
    EExpAddModule_WardrobeHeadPortrait = 17,
}

public enum EDropResourceType
{
    EDropResource_None = 0,
    EDropResource_MonsterDrop = 1,
    EDropResource_Other = 1000,
}

public enum EItemFiltType
{
    EItemFilt_None = 0,
    EItemFilt_Equip = 1,
    EItemFilt_EquipResolve = 2,
    EItemFilt_GemResolve = 3,
    EItemFilt_HotGemResolve = 4,
    EItemFilt_PetResolve = 5,
    EItemFilt_OtherResolve = 6,
    EItemFilt_PetEquipResolve = 7,
    EItemFilt_MechaResolve = 8,
    EItemFilt_MechaChipResolve = 9,
    EItemFilt_UniverseEquip = 10,
    EItemFilt_UniverseWord = 11,
    EItemFilt_MiJi = 12,
    EItemFilt_FeiShengGemResolve = 13,
}

public enum EGroupAimType
{
    EGroupAim_Dungeon = 1,
}

public enum ETeamAimType
{
    ETeamAim_Yewal = 0,
    ETeamAim_Dungeon = 1,
    ETeamAim_WeekFuben = 2,
    ETeamAim_DuJie = 3,
    ETeamAim_XingXia = 4,
    ETeamAim_TenPk = 7,
    ETeamAim_BangPaiZhan = 8,
    ETeamAim_Hangup = 9,
    ETeamAim_MainTaskAssist = 10,
    ETeamAim_Adventure_YH = 11,
    ETeamAim_Adventure_ML = 12,
    ETeamAim_CangBaoTu = 13,
    ETeamAim_CangBaoTuBoss = 14,
    ETeamAim_Adventure_SJ = 16,
    ETeamAim_BangPaiBossPreheat = 17,
    ETeamAim_3V3 = 18,
    ETeamAim_MainCity = 19,
    ETeamAim_WildBoss = 20,
    ETeamAim_WorldBoss = 21,
    ETeamAim_Escort = 22,
    ETeamAim_ZhengBa = 23,
    ETeamAim_WudaoPVP2v2 = 24,
    ETeamAim_WudaoPVP3v3 = 25,
    ETeamAim_Tarkov = 26,
    ETeamAim_TeamLoopTask = 101,
}

public enum ETeleportPointType
{
    ETeleportPoint_Normal = 0,
    ETeleportPoint_Death = 1,
    ETeleportPoint_Charm = 2,
    ETeleportPoint_Travel = 3,
    ETeleportPoint_Count = 4,
}

public enum EDingzhiType
{
    EDingzhi_Online = 0,
    EDingzhi_Kill = 1,
    EDingzhi_Receive = 2,
    EDingzhi_MsgCode = 3,
}

public enum EChuanwenType
{
    EChuanwenType_None = 1,
    EChuanwenType_Xingxia = 2,
    EChuanwenType_Rank = 3,
    EChuanwenType_UnlockDingzhi = 4,
    EChuanwenType_EnterScene = 5,
    EChuanwenType_WorldBoss = 6,
}

public enum EMartialArtType
{
    EMartialArt_None = 0,
    EMartialArt_Normal = 1,
    EMartialArt_Passive = 2,
    EMartialArt_Halo = 3,
    EMartialArt_Lightness = 4,
    EMartialArt_Chord = 5,
    EMartialArt_Curse = 6,
}

public enum EEquipCategoryType
{
    EquipCategoryType_None = 0,
    EEquipCategoryType_Weapon = 1,
    EEquipCategoryType_Cloth = 2,
    EEquipCategoryType_Armor = 3,
    EEquipCategoryType_Accessory = 4,
    EEquipCategoryType_PiFeng = 5,
}

public enum EMarrySkillType
{
    EMarrySkill_None = 0,
    EMarrySkill_Tp = 1,
    EMarrySkill_Revive = 2,
    EMarrySkill_Summon = 3,
}

public enum EQiBaoType
{
    EQiBaoType_None = 0,
    EQiBaoType_Normal = 1,
    EQiBaoType_Occu1 = 2,
    EQiBaoType_Occu2 = 3,
    EQiBaoType_Occu3 = 4,
    EQiBaoType_Occu4 = 5,
    EQiBaoType_Occu5 = 6,
    EQiBaoType_HuoLong = 7,
    EQiBaoType_HuaLing = 8,
    EQiBaoType_WuShen = 9,
    EQiBaoType_PoTian = 10,
    EQiBaoType_HanYu = 11,
    EQiBaoType_GuiMian = 12,
    EQiBaoType_ZhuXian = 13,
    EQiBaoType_RiYue = 14,
    EQiBaoType_HanYuSN = 15,
}

public enum EQiBaoClass
{
    EQiBaoClass_None = 0,
    EQiBaoClass_Normal = 1,
    EQiBaoClass_Advance = 2,
}

public enum EQiBaoSkillClass
{
    EQiBaoSkillClass_None = 0,
    EQiBaoSkillClass_normal = 1,
    EQiBaoSkillClass_advance = 2,
    EQiBaoSkillClass_exclusive = 3,
    EQiBaoSkillClass_middle = 4,
}

public enum EQiBaoSlotType
{
    EQiBaoSlotType_None = 0,
    EQiBaoSlotType_Main = 1,
    EQiBaoSlotType_Support = 2,
    EQiBaoSlotType_Count = 3,
}

public enum EHeadDisplayType
{
    EHeadDisplay_None = 0,
    EHeadDisplay_Gang = 1,
    EHeadDisplay_Partner = 2,
    EHeadDisplay_Sworn = 3,
    EHeadDisplay_FightTeam = 4,
}

public enum EHangupPointType
{
    EHangupPoint_None = 0,
    EHangupPoint_One = 1,
    EHangupPoint_Two = 2,
    EHangupPoint_More = 3,
    EHangupPoint_Best = 4,
}

public enum EContentCheckType
{
    EContentCheck_None = 0,
    EContentCheck_BaitanDelegateCreate = 1,
    EContentCheck_BaitanDelegateRename = 2,
    EContentCheck_SwornRenameNotice = 3,
    EContentCheck_SwornDiyTitle = 4,
    EContentCheck_SwornCreateName = 5,
    EContentCheck_SwornLeaderRename = 6,
    EContentCheck_BaitanName = 7,
    EContentCheck_DingZhiChuanWenText = 8,
    EContentCheck_BulletComment = 9,
    EContentCheck_FightTeamCreateName = 10,
    EContentCheck_HomelandCreateName = 11,
}

public enum EBuffInactiveType
{
    EBuffInactive_None = 0,
    EBuffInactive_Group = 1,
    EBuffInactive_Scene = 2,
    EBuffInactive_BuffEffect = 3,
    EBuffInactive_Couple = 4,
}

public enum EWudaoPVPHonorEventType
{
    EWudaoPVPHonorEvent_None = 0,
    EWudaoPVPHonorEvent_MVP = 1,
    EWudaoPVPHonorEvent_SVP = 2,
    EWudaoPVPHonorEvent_WinStreak = 3,
    EWudaoPVPHonorEvent_KillingSpree = 4,
    EWudaoPVPHonorEvent_WeakWin = 5,
    EWudaoPVPHonorEvent_TouxianScore = 6,
}

public enum EMartialPVPAddScoreType
{
    EMartialPVPAddScoreType_None = 0,
    EMartialPVPAddScoreType_WeakWin = 1,
    EMartialPVPAddScoreType_EvenWin = 2,
    EMartialPVPAddScoreType_Kill2 = 3,
    EMartialPVPAddScoreType_Kill3 = 4,
    EMartialPVPAddScoreType_FirstBlood = 5,
}

public enum ESkillSubType
{
    ESkillSubType_None = 0,
    ESkillSubType_MartialArt = 1,
    ESkillSubType_CommonCraft = 2,
    ESkillSubType_Cultivation = 3,
    ESkillSubType_Pet = 4,
}

public enum ERealmRankRouteType
{
    ERealmRankRoute_None = 0,
    ERealmRankRoute_SendGift = 1,
    ERealmRankRoute_ReceiveGift = 2,
    ERealmRankRoute_ConsumeProp = 3,
    ERealmRankRoute_ConsumeBindYuanbao = 4,
    ERealmRankRoute_ConsumeYuanbao = 5,
}

public enum EFlattererType
{
    EFlatterer_None = 0,
    EFlatterer_ChongBang = 1,
    EFlatterer_GlobalRank = 2,
    EFlatterer_RealmRank = 3,
}

public enum EXunBaoType
{
    EXunBao_Default = 0,
    EXunBao_PiFeng = 1,
    EXunBao_WuHun = 2,
    EXunBao_UniverseWuHun = 3,
}

public enum ETinyTrainType
{
    ETinyTrainType_Null = 0,
    ETinyTrainType_Pet = 1,
    ETinyTrainType_QiBao = 2,
    ETinyTrainType_Mecha = 3,
    ETinyTrainType_Complete = 4,
}

public enum ESkillTrainingType
{
    ESkillTraining_None = 0,
    ESkillTraining_Normal = 1,
    ESkillTraining_OperActPet = 2,
}

public enum ESkillTrainingTaskType
{
    ESKillTrainingTask_None = 0,
    ESkillTrainingTask_Spiling = 1,
    ESkillTrainingTask_SingleWeapon = 2,
    ESKillTrainingTask_MultiSkill = 3,
    ESkillTrainingTask_OccuSpecific = 4,
    ESkillTrainingTask_OperActPet = 5,
}

public enum EHonorBadgeType
{
    EHonorBadge_None = 0,
    EHonorBadge_SuperMonthCard = 1,
    EHonorBadge_RarityDragon = 2,
    EHonorBadge_HegemonyPK = 3,
    EHonorBadge_Marry = 4,
    EHonorBadge_WorldBoss = 5,
    EHonorBadge_WudaoPVP = 6,
    EHonorBadge_YanWu = 7,
    EHonorBadge_ComeBacker = 8,
}

public enum ESkillTrainingSkillType
{
    ESkillTrainingSkill_None = 0,
    ESkillTrainingSkill_Energy = 1,
    ESkillTrainingSkill_Press = 2,
}

public enum ETigerHallStageType
{
    ETigerHallStageType_None = 0,
    ETigerHallStageType_Wait = 1,
    ETigerHallStageType_Fight1 = 2,
    ETigerHallStageType_Fight2 = 3,
    ETigerHallStageType_Fight3 = 4,
    ETigerHallStageType_Fight4 = 5,
    ETigerHallStageType_Fight5 = 6,
}

public enum ERealDropItemType
{
    ERealDropItem_RealItem = 1,
    ERealDropItem_Card = 2,
}

public enum ERealDropTrackType
{
    ERealDropTrack_InForce = 0,
    ERealDropTrack_Fanout = 1,
    ERealDropTrack_Dropped = 2,
    ERealDropTrack_Used = 3,
}

public enum EShakeDiceEventType
{
    EShakeDiceEvent_Drop = 0,
    EShakeDiceEvent_GoodDrop = 1,
    EShakeDiceEvent_Turn = 2,
    EShakeDiceEvent_Jump = 3,
    EShakeDiceEvent_Capsule = 4,
    EShakeDiceEvent_Start = 5,
    EShakeDiceEvent_End = 6,
}

public enum EPartDressType
{
    EPartDress_Face = 0,
    EPartDress_Tail = 1,
    EPartDress_Max = 2,
}

public enum EItemSaleConditionType
{
    EItemSaleType_None = 1,
    EItemSaleType_MainPackNum = 2,
    EItemSaleType_TaskCommit = 3,
    EItemSaleType_OperActSale = 4,
    EItemSaleType_OccuAdvanceStage = 5,
    EItemSaleType_RoleLevel = 6,
}

public enum EDaWanKaType
{
    EDaWanKaType_None = 0,
    EDaWanKaType_QianLi = 1,
    EDaWanKaType_ZhunWan = 2,
    EDaWanKaType_DaWan = 3,
    EDaWanKaType_SuperDaWan = 4,
}

public enum ETreasuryActType
{
    ETreasuryActType_None = 0,
    ETreasuryActType_BangPaiZhan = 1,
    ETreasuryActType_TigerHall = 2,
    ETreasuryActType_GuildDragon = 3,
    ETreasuryActType_CrossServerBangPaiZhan = 4,
    ETreasuryActType_KuafuGuildDragon = 5,
    ETreasuryActType_UniverseBoss = 6,
    ETreasuryActType_GangEscort = 7,
    ETreasuryActType_FortWar = 8,
}

public enum EFeedbackIdType
{
    EFeedbackId_None = 0,
    EFeedbackId_Pet = 1,
    EFeedbackId_QiBao = 2,
    EFeedbackId_Equip = 3,
    EFeedbackId_WuXun = 4,
    EFeedbackId_Mecha = 5,
}

public enum EGuildDragonRecordType
{
    EGuildDragonRecord_None = 0,
    EGuildDragonRecord_BossFight = 1,
    EGuildDragonRecord_RobPlayer = 2,
}

public enum EGuildDragonExceptionType
{
    EGuildDragonException_None = 0,
    EGuildDragonException_PlayerDeleted = 1,
    EGuildDragonException_GuildDissolve = 2,
    EGuildDragonException_PlayerLeaveGuild = 3,
    EGuildDragonException_PlayerJoinGuild = 4,
    EGuildDragonException_GuildRenamed = 5,
}

public enum EBroDisplayType
{
    EBroDisplay_None = 0,
    EBroDisplay_JingJi3V3_1 = 1,
    EBroDisplay_JingJi3V3_2 = 2,
    EBroDisplay_JingJi3V3_3 = 3,
    EBroDisplay_JingJi3V3_4 = 4,
    EBroDisplay_JingJi3V3_5 = 5,
    EBroDisplay_ZhengbaPK = 6,
    EBroDisplay_JingJi3V3_6 = 7,
    EBroDisplay_MartialPVP = 8,
    EBroDisplay_JingJi3V3_7 = 107,
    EBroDisplay_JingJi3V3_8 = 108,
    EBroDisplay_JingJi3V3_9 = 109,
    EBroDisplay_JingJi3V3_10 = 110,
    EBroDisplay_Universe_1 = 201,
    EBroDisplay_Universe_2 = 202,
    EBroDisplay_Universe_3 = 203,
}

public enum EUniverseLimitType
{
    EUniverse_None = 0,
    EUniverse_Open = 1,
    EUniverse_Close = 2,
    EUniverse_All = 3,
}

public enum ECrossServerLimitType
{
    ECrossServer_None = 0,
    ECrossServer_Close = 1,
    ECrossServer_Open = 2,
}

public enum ETransferType
{
    ETransfer_None = 0,
    ETransfer_Lock = 1,
    ETransfer_Lock_SUCCESS = 2,
    ETransfer_UnLock = 3,
    ETransfer_UnLock_SUCCESS = 4,
    ETransfer_Change = 5,
    ETransfer_Change_SUCCESS = 6,
    ETransfer_FAIl = 7,
}

public enum ESpecialEquipXiLianType
{
    ESpecialEquipXiLian_None = 0,
    ESpecialEquipXiLian_Wing = 1,
    ESpecialEquipXiLian_PosCount = 2,
}

public enum EMechaFashionPosType
{
    EMechaFashionPos_None = 0,
    EMechaFashionPos_Weapon = 1,
    EMechaFashionPos_Shoulder = 2,
    EMechaFashionPos_Heart = 3,
    EMechaFashionPos_Leg = 4,
    EMechaFashionPos_Effect = 5,
    EMechaFashionPos_Wing = 6,
    EMechaFashionPos_WingHeart = 7,
    EMechaFashionPos_CutIn = 8,
    EMechaFashionPos_PosCount = 9,
}

public enum EGatherChildType
{
    EGatherChild_None = 0,
    EGatherChild_Festival = 1,
    EGatherChild_HomelandDebris = 2,
}

public enum EGangEscortRateType
{
    EGangEscortRate_None = 0,
    EGangEscortRate_B = 1,
    EGangEscortRate_A = 2,
    EGangEscortRate_S = 3,
    EGangEscortRate_SS = 4,
}

public enum EChangeOccuItemChangeType
{
    EChangeOccuItemChange_None = 0,
    EChangeOccuItemChange_Task = 1,
    EChangeOccuItemChange_MartialArt = 2,
    EChangeOccuItemChange_JueXue = 3,
    EChangeOccuItemChange_HeadPortrait = 4,
    EChangeOccuItemChange_EquipCamp = 5,
}

public enum EMechaType
{
    EMecha_None = 0,
    EMecha_Weapon = 1,
    EMecha_Shoulder = 2,
    EMecha_Heart = 3,
    EMecha_Leg = 4,
    EMecha_PosCount = 5,
}

public enum EMechaSlotType
{
    EMechaSlot_None = 0,
    EMechaSlot_Weapon = 1,
    EMechaSlot_Shoulder = 2,
    EMechaSlot_Heart = 3,
    EMechaSlot_Leg = 4,
    EMechaSlot_PosCount = 5,
}

public enum EMechaChipType
{
    EMechaChip_None = 0,
    EMechaChip_Normal = 1,
    EMechaChip_Heart = 2,
}

public enum EPetTalentSlotType
{
    EPetTalentSlot_None = 1,
    EPetTalentSlot_SkillTalent = 2,
    EPetTalentSlot_SkillBuff = 3,
    EPetTalentSlot_Property = 4,
    EPetTalentSlot_JueXing = 5,
}

public enum ENotificationLoopType
{
    ENotificationLoop_ALL = 0,
    ENotificationLoop_Monday = 1,
    ENotificationLoop_Tuesday = 2,
    ENotificationLoop_Wednesday = 3,
    ENotificationLoop_Thursday = 4,
    ENotificationLoop_Friday = 5,
    ENotificationLoop_Saturday = 6,
    ENotificationLoop_Sunday = 7,
}

public enum EMechaWingType
{
    EMechaWing_None = 0,
    EMechaWing_Wing = 1,
    EMechaWing_WingHeart = 2,
}

public enum EZhanLingTaskRefreshType
{
    EZhanLingTaskRefresh_None = 0,
    EZhanLingTaskRefresh_Day = 1,
    EZhanLingTaskRefresh_Week = 2,
}

public enum EZhanLingTaskDailyRefreshType
{
    EZhanLingTaskDailyRefresh_None = 0,
    EZhanLingTaskDailyRefresh_GameDay = 1,
    EZhanLingTaskDailyRefresh_ZeroDay = 2,
}

public enum EUniverseEquipType
{
    EUniverseEquip_None = 0,
    EUniverseEquip_Weapon = 1,
    EUniverseEquip_Dress = 2,
    EUniverseEquip_Glove = 3,
    EUniverseEquip_Shoes = 4,
    EUniverseEquip_Ring = 5,
    EUniverseEquip_Necklace = 6,
    EUniverseEquip_Earring = 7,
    EUniverseEquip_InnerArmor = 8,
    EUniverseEquip_Helmet = 9,
    EUniverseEquip_Bracelet = 10,
    EUniverseEquip_Dragon = 11,
    EUniverseEquip_Sword = 12,
    EUniverseEquip_PosCount = 13,
}

public enum EUniverseEquipSlotType
{
    EUniverseEquipSlot_None = 0,
    EUniverseEquipSlot_Weapon = 1,
    EUniverseEquipSlot_Dress = 2,
    EUniverseEquipSlot_Glove = 3,
    EUniverseEquipSlot_Shoes = 4,
    EUniverseEquipSlot_Ring = 5,
    EUniverseEquipSlot_Necklace = 6,
    EUniverseEquipSlot_Earring = 7,
    EUniverseEquipSlot_InnerArmor = 8,
    EUniverseEquipSlot_Helmet = 9,
    EUniverseEquipSlot_Bracelet = 10,
    EUniverseEquipSlot_Dragon = 11,
    EUniverseEquipSlot_Sword = 12,
    EUniverseEquipSlot_PosCount = 13,
}

public enum EGlobalRankRouteType
{
    EGlobalRankScore_None = 0,
    EGlobalRankScore_SendGift = 1,
    EGlobalRankScore_ReceiveGift = 2,
    EGlobalRankScore_ConsumeProp = 3,
    EGlobalRankScore_ConsumeYuanbao = 4,
    EGlobalRankScore_ChargeYuanbao = 5,
    EGlobalRankScore_ConsumeLongYu = 6,
}

public enum ERoleFirstGotFrom
{
    ERoleFirstGetFrom_None = 0,
    ERoleFirstGetFrom_MakeSelf = 1,
    ERoleFirstGetFrom_MakeOther = 2,
    ERoleFirstGetFrom_Exchange = 3,
    ERoleFirstGetFrom_Moster = 4,
    ERoleFirstGetFrom_WorldBoss = 5,
}

public enum EAfkMapType
{
    EAfkMapType_Normal = 0,
    EAfkMapType_Mid = 1,
    EAfkMapType_High = 2,
}

public enum EItemUseRecordType
{
    EItemUseRecord_None = 0,
    EItemUseRecord_Day = 1,
    EItemUseRecord_Week = 2,
    EItemUseRecord_Month = 3,
}

public enum EQibaoMingwenCitiaoMainType
{
    EQibaoMingwenCitiaoMain_None = 0,
    EQibaoMingwenCitiaoMain_Base = 1,
    EQibaoMingwenCitiaoMain_Special = 2,
    EQibaoMingwenCitiaoMain_Level = 3,
}

public enum EMartialPVPFightType
{
    EMartialPVPFight_None = 0,
    EMartialPVPFight_Relay = 1,
    EMartialPVPFight_Group = 2,
    EMartialPVPFight_Tower = 3,
}

public enum EGlobalMartialPVPPermissionType
{
    EGlobalMartialPVPPermission_None = 0,
    EGlobalMartialPVPPermission_Spectate = 1,
    EGlobalMartialPVPPermission_Referee = 2,
}

public enum EGlobalMartialPVPBattleStateType
{
    EGlobalMartialPVPBattleState_NotStarted = 0,
    EGlobalMartialPVPBattleState_Fighting = 1,
    EGlobalMartialPVPBattleState_Finished = 2,
}

public enum EServerScoreType
{
    EServerScore_None = 0,
    EServerScore_KuafuTigerHall = 1,
    EServerScore_KuafuPKZhengba = 2,
    EServerScore_BorderBigBoss = 3,
    EServerScore_KuafuBangPaiZhan = 4,
    EServerScore_UniverseBoss = 5,
    EServerScore_KuafuYanwu = 6,
}

public enum EJhwdEquipType
{
    EJhwdEquip_None = 0,
    EJhwdEquip_Weapon = 1,
    EJhwdEquip_Dress = 2,
    EJhwdEquip_Glove = 3,
    EJhwdEquip_Shoes = 4,
    EJhwdEquip_Ring = 5,
    EJhwdEquip_Necklace = 6,
    EJhwdEquip_Earring = 7,
    EJhwdEquip_InnerArmor = 8,
    EJhwdEquip_Helmet = 9,
    EJhwdEquip_Bracelet = 10,
    EJhwdEquip_Baojia = 11,
    EJhwdEquip_PosCount = 12,
}

public enum EJhwdEquipSlotType
{
    EJhwdEquipSlot_None = 0,
    EJhwdEquipSlot_Weapon = 1,
    EJhwdEquipSlot_Dress = 2,
    EJhwdEquipSlot_Glove = 3,
    EJhwdEquipSlot_Shoes = 4,
    EJhwdEquipSlot_Ring = 5,
    EJhwdEquipSlot_Necklace = 6,
    EJhwdEquipSlot_Earring = 7,
    EJhwdEquipSlot_InnerArmor = 8,
    EJhwdEquipSlot_Helmet = 9,
    EJhwdEquipSlot_Bracelet = 10,
    EJhwdEquipSlot_Baojia = 11,
    EJhwdEquipSlot_PosCount = 12,
}

public enum EWuhunAttrType
{
    EWuhunAttr_None = 0,
    EWuhunAttr_Attack = 1,
    EWuhunAttr_Defense = 2,
    EWuhunAttr_Assist = 3,
}

public enum ESkillPropType
{
    ESkillPropType_None = 0,
    ESkillPropType_DamageIncrease = 1,
    ESkillPropType_HealIncrease = 2,
    ESkillPropType_ControlIncrease = 3,
    ESkillPropType_CriticalChance = 4,
    ESkillPropType_CDReduce = 5,
    ESkillPropType_FatalIncrease = 6,
    ESkillPropType_SkillSpeedIncrease = 7,
    ESkillPropType_AttackSpeedIncrease = 8,
}

public enum EMartialMiJiType
{
    EMiJiType_None = 0,
    EMiJiType_XinFa = 1,
    EMiJiType_JueXue = 2,
}

public enum EMartialMiJiSlotType
{
    EMiJiSlotType_None = 0,
    EMiJiSlotType_XinFa = 1,
    EMiJiSlotType_JueXue = 2,
}

public enum EBuildingType
{
    EBuilding_None = 0,
    EBuilding_Farm = 1,
    EBuilding_Breed = 2,
    EBuilding_WorkShop = 3,
    EBuilding_Pond = 4,
    EBuilding_Order_Board = 5,
    EBuilding_Other = 6,
}

public enum ETarkovItemType
{
    ETarkovItemType_None = 0,
    ETarkovItemType_Money = 1,
    ETarkovItemType_Consume = 2,
    ETarkovItemType_Enhance = 3,
}

public enum ECompanionCardFunctionType
{
    ECompanionCardFunction_Normal = 1,
    ECompanionCardFunction_Atk = 2,
    ECompanionCardFunction_Def = 3,
}

public enum ECompanionCardPropertyType
{
    ECompanionCardProperty_None = 1,
    ECompanionCardProperty_Metal = 2,
    ECompanionCardProperty_Wood = 3,
    ECompanionCardProperty_Water = 4,
    ECompanionCardProperty_Fire = 5,
    ECompanionCardProperty_Earth = 6,
}

public enum EPlantStageType
{
    EPlantStage_None = 0,
    EPlantStage_Seedling = 1,
    EPlantStage_Growing = 2,
    EPlantStage_Mature = 3,
}

public enum EOfflineMatchRoleType
{
    EOfflineMatchRoleType_None = 0,
    EOfflineMatchRoleType_Referee = 1,
    EOfflineMatchRoleType_Player = 2,
    EOfflineMatchRoleType_Spectator = 3,
}

public enum EOfflineMatchType
{
    EOfflineMatchType_None = 0,
    EOfflineMatchType_Relay = 1,
    EOfflineMatchType_Group = 2,
    EOfflineMatchType_Tower = 3,
    EOfflineMatchType_Random = 4,
}

public enum EOfflineMatchRoomState
{
    EOfflineMatchRoomState_Waiting = 0,
    EOfflineMatchRoomState_Battle = 1,
}

public enum EDailyrebateType
{
    EDailyrebate_None = 0,
    EDailyrebate_NotReach = 1,
    EDailyrebate_CanReceive = 2,
    EDailyrebate_HaveRceive = 3,
}
