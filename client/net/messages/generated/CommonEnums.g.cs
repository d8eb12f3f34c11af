// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public enum EClientType
{
    EClientType_None = 0,
    EClientType_IOS = 1,
    EClientType_Android = 2,
    EClientType_WP = 3,
    EClientType_Other = 4,
    EClientType_OpenHarmony = 5,
    EClientType_PC = 6,
    EClientType_Xiaoyouxi = 7,
}

public enum EOfflinePKPlayerType
{
    EOfflinePKPlayer_Null = 0,
    EOfflinePKPlayer_Role = 1,
    EOfflinePKPlayer_Robot = 2,
}

public enum EChariotType
{
    EChariot_None = 0,
    EChariot_Atk = 1,
    EChariot_Def = 2,
}

public enum EPetRarityType
{
    EPetRarity_None = 0,
    EPetRarity_N = 1,
    EPetRarity_R = 2,
    EPetRarity_SR = 3,
    EPetRarity_SSR = 4,
    EPetRarity_UR = 5,
}

public enum EStyleType
{
    EStyle_Normal = 0,
    EStyle_Other1 = 1,
}

public enum EGenderType
{
    EGender_Unknown = 0,
    EGender_Male = 1,
    EGender_Female = 2,
}

public enum EMarryType
{
    EMarry_Single = 0,
    EMarry_Husband = 1,
    EMarry_Wife = 2,
}

public enum EMarryMarchType
{
    EMarryMarch_Normal = 1,
    EMarryMarch_HighClass = 2,
}

public enum EMarrySeekCondType
{
    EMarrySeekCond_NoneLimit = 0,
    EMarrySeekCond_LimitMarried = 1,
}

public enum EOccupationType
{
    EOccupation_Unknown = 0,
    EOccupation_1 = 1,
    EOccupation_2 = 2,
    EOccupation_3 = 3,
    EOccupation_4 = 4,
    EOccupation_5 = 5,
    EOccupation_6 = 6,
    EOccupation_7 = 7,
    EOccupation_8 = 8,
    EOccupation_9 = 9,
    EOccupation_10 = 10,
    EOccupation_Count = 11,
}

public enum EOccuCategoryType
{
    EOccuCategory_None = 0,
    EOccuCategory_Physics = 1,
    EOccuCategory_Magic = 2,
}

public enum ECampType
{
    ECampType_None = 0,
    ECampType_Good = 1,
    ECampType_Evil = 2,
    ECampType_Count = 3,
}

public enum ECreatureAttackType
{
    ECreatureAttack_Unknown = 0,
    ECreatureAttack_Passive = 1,
    ECreatureAttack_Initiative = 2,
    ECreatureAttack_Never = 3,
}

public enum EFightModeType
{
    EFightMode_Kill = 1,
    EFightMode_BangPai = 2,
    EFightMode_Peace = 4,
    EFightMode_Server = 8,
    EFightMode_Camp = 16,
    EFightMode_Team = 32,
    EFightMode_GoodEvil = 64,
}

public enum ESelectTargetModeType
{
    ESelectMode_None = 0,
    ESelectMode_MonsterFirst = 1,
    ESelectMode_PlayerFirst = 2,
    ESelectMode_PlayerOnly = 3,
}

public enum ERelationType
{
    ERelation_Friend = 0,
    ERelation_Netural = 1,
    ERelation_Enemy = 2,
    ERelation_None = 3,
}

public enum EDrawCardType
{
    EDrawCardType_Default = 0,
    EDrawCardType_Equip = 1,
    EDrawCardType_CompanionCard = 2,
    EDrawCardType_Pet = 3,
}

public enum EBadgeType
{
    EBadgeType_Null = 0,
    EBadgeType_Equip = 1,
    EBadgeType_CompanionCard = 2,
    EBadgeType_Pet = 3,
}

public enum ETempPropertyType
{
    ETempProperty_Atk = 0,
    ETempProperty_Def = 1,
    ETempProperty_FinalDamInc = 2,
    ETempProperty_FinalDamRed = 3,
    ETempProperty_PveDamInc = 4,
    ETempProperty_PveDamRed = 5,
    ETempProperty_PvpDamInc = 6,
    ETempProperty_PvpDamRed = 7,
    ETempProperty_IgnBlockRates = 8,
    ETempProperty_BlockRates = 9,
    ETempProperty_FocusRates = 10,
    ETempProperty_IgnFocusRates = 11,
    ETempProperty_HitRates = 12,
    ETempProperty_MissRates = 13,
    ETempProperty_CritRates = 14,
    ETempProperty_IgnCritRates = 15,
    ETempProperty_CritDam = 16,
    ETempProperty_FocusDam = 17,
    ETempProperty_CritRed = 18,
    ETempProperty_FocusRed = 19,
    ETempProperty_CritDamAb = 20,
    ETempProperty_FocusDamAb = 21,
    ETempProperty_BlockAb = 22,
    ETempProperty_CounterRate = 23,
    ETempProperty_ParryRate = 24,
    ETempProperty_Count = 25,
}

public enum ESuibianSkillType
{
    ESuibianSkill_CastNow = 0,
    ESuibianSkill_SingSkill = 1,
    ESuibianSkill_CircleSkill = 2,
    ESuibianSkill_Unknown = 3,
}

public enum ESkillType
{
    ESkill_None = 0,
    ESkill_PlayerProactive = 1,
    ESkill_PlayerPassive = 2,
    ESkill_PetProactive = 3,
    ESkill_PetPassive = 4,
    ESkill_PetFuzhu = 5,
    ESkill_Npc = 6,
    ESkill_XP = 7,
    ESkill_Wing = 8,
    ESkill_Dragon = 9,
}

public enum ETitleType
{
    ETitleType_None = 0,
    ETitleType_Achievement = 1,
    ETitleType_Activity = 2,
    ETitleType_Honor = 3,
    ETitleType_Special = 4,
    ETitleType_Dazzle = 5,
}

public enum EReviveType
{
    ERevive_Yuandi = 1,
    ERevive_Chushengdian = 2,
    ERevive_YuandiExp = 3,
    ERevive_Huicheng = 4,
    ERevive_YuanBaoChushengdian = 5,
    ERevive_Count = 6,
}

public enum EBuffEffectType
{
    EBuffEffect_None = 0,
    EBuffEffect_Xuanyun = 1,
    EBuffEffect_Shufu = 2,
    EBuffEffect_Shihua = 3,
    EBuffEffect_Chenmo = 4,
    EBuffEffect_Hunluan = 5,
    EBuffEffect_Jifei = 6,
    EBuffEffect_Jitui = 7,
    EBuffEffect_Bati = 8,
    EBuffEffect_Wudi = 9,
    EBuffEffect_Weak = 10,
    EBuffEffect_Faxiang = 11,
    EBuffEffect_Jidao = 12,
    EBuffEffect_Ice = 13,
    EBuffEffect_PAD1 = 14,
    EBuffEffect_DamageImmunity = 15,
    EBuffEffect_Fear = 16,
    EBuffEffect_Invisible = 17,
    EBuffEffect_Big = 18,
    EBuffEffect_Slow = 19,
    EBuffEffect_PVPShield = 20,
    EBuffEffect_Count = 21,
}

public enum EImmuneBuffEffectType
{
    EImmuneBuffEffect_Xuanyun = 0,
    EImmuneBuffEffect_Shufu = 1,
    EImmuneBuffEffect_Shihua = 2,
    EImmuneBuffEffect_Chenmo = 3,
    EImmuneBuffEffect_Hunluan = 4,
    EImmuneBuffEffect_Jifei = 5,
    EImmuneBuffEffect_Jitui = 6,
    EImmuneBuffEffect_Jidao = 7,
    EImmuneBuffEffect_Slow = 8,
    EImmuneBuffEffect_Ice = 9,
    EImmuneBuffEffect_Quick = 10,
}

public enum EImmuneSkillActionType
{
    EImmuneSkillAction_Pull = 0,
    EImmuneSkillAction_Push = 1,
}

public enum ESkillBreakEffectType
{
    ESkillBreakEffect_Xunyun = 0,
    ESkillBreakEffect_Shufu = 1,
    ESkillBreakEffect_Jifei = 2,
    ESkillBreakEffect_Jitui = 3,
    ESkillBreakEffect_Shihua = 4,
    ESkillBreakEffect_Chenmo = 5,
    ESkillBreakEffect_Hunluan = 6,
    ESkillBreakEffect_Jidao = 7,
    ESkillBreakEffect_Ice = 8,
}

public enum ESkillBreakSkillActionType
{
    ESkillBreakSkillAction_Pull = 0,
    ESkillBreakSkillAction_Push = 1,
    ESkillBreakSkillAction_BeAttack = 2,
}

public enum ESkillBreakPlayerActionType
{
    ESkillBreakPlayerAction_Move = 0,
    ESkillBreakPlayerAction_UseSkill = 1,
    ESkillBreakPlayerAction_Mount = 2,
    ESkillBreakPlayerAction_Teleport = 3,
}

public enum EDynamicBlockType
{
    EDynamicBlock_Invalid = 0,
    EDynamicBlock_Circle = 1,
    EDynamicBlock_Rectangle = 2,
}

public enum ECreatureType
{
    ECreature_None = 0,
    ECreature_Npc = 1,
    ECreature_Monster = 2,
    ECreature_Teleport = 3,
    ECreature_ClientNpc = 4,
    ECreature_Operation = 5,
    ECreature_Totem = 6,
    ECreature_ForceField = 7,
    ECreature_FakePet = 8,
}

public enum EMonsterType
{
    EMonster_Unknown = 0,
    EMonster_XiaoGuai = 1,
    EMonster_JingYing = 2,
    EMonster_Boss = 3,
    EMonster_Companion = 4,
    EMonster_TenPkGold = 5,
    EMonster_DeadMan = 6,
    EMonster_BangPaiBossMain = 7,
    EMonster_BangPaiBossVice = 8,
    EMonster_BangPaiBossBorn = 9,
    EMonster_BangPaiBossInvade1 = 10,
    EMonster_BangPaiBossInvade2 = 11,
    EMonster_BangPaiZhanBlue = 12,
    EMonster_BangPaiZhanRed = 13,
    EMonster_WingMan = 14,
}

public enum EItemColorType
{
    EItemColor_White = 0,
    EItemColor_Green = 1,
    EItemColor_Blue = 2,
    EItemColor_Purple = 3,
    EItemColor_Orange = 4,
    EItemColor_Red = 5,
    EItemColor_Pink = 6,
    EItemColor_Gold = 7,
    EItemColor_Platinum = 8,
    EItemColor_Diamond = 9,
    EItemColor_Count = 10,
    EItemColor_Rarity = 11,
}

public enum EEquipType
{
    EEquip_None = 0,
    EEquip_Weapon = 1,
    EEquip_Dress = 2,
    EEquip_Glove = 3,
    EEquip_Shoes = 4,
    EEquip_Ring = 5,
    EEquip_Necklace = 6,
    EEquip_Earring = 7,
    EEquip_InnerArmor = 8,
    EEquip_Helmet = 9,
    EEquip_Bracelet = 10,
    EEquip_Decoration = 11,
    EEquip_BangPaiArmor = 12,
    EEquip_BangPaiMedal = 13,
    EEquip_WuxunWeapon = 14,
    EEquip_WuxunDress = 15,
    EEquip_WuxunArmor = 16,
    EEquip_WuxunRing = 17,
    EEquip_WuHunDragon = 18,
    EEquip_WuHunSword = 19,
    EEquip_PiFeng = 20,
    EEquip_UpgrowWeapon = 21,
    EEquip_UpgrowDress = 22,
    EEquip_UpgrowGlove = 23,
    EEquip_UpgrowShoes = 24,
    EEquip_UpgrowHelmet = 25,
    EEquip_UpgrowRing = 26,
    EEquip_UpgrowNecklace = 27,
    EEquip_UpgrowBracelet = 28,
    EEquip_PosCount = 29,
}

public enum EEquipSlotType
{
    EEquipSlot_None = 0,
    EEquipSlot_Weapon = 1,
    EEquipSlot_Dress = 2,
    EEquipSlot_Glove = 3,
    EEquipSlot_Shoes = 4,
    EEquipSlot_Ring = 5,
    EEquipSlot_Necklace = 6,
    EEquipSlot_Earring = 7,
    EEquipSlot_InnerArmor = 8,
    EEquipSlot_Helmet = 9,
    EEquipSlot_Bracelet = 10,
    EEquipSlot_Decoration = 11,
    EEquipSlot_BangPaiArmor = 12,
    EEquipSlot_BangPaiMedal = 13,
    EEquipSlot_WuxunWeapon = 14,
    EEquipSlot_WuxunDress = 15,
    EEquipSlot_WuxunArmor = 16,
    EEquipSlot_WuxunRing = 17,
    EEquipSlot_WuHunDragon = 18,
    EEquipSlot_WuHunSword = 19,
    EEquipSlot_PiFeng = 20,
    EEquipSlot_UpgrowWeapon = 21,
    EEquipSlot_UpgrowDress = 22,
    EEquipSlot_UpgrowGlove = 23,
    EEquipSlot_UpgrowShoes = 24,
    EEquipSlot_UpgrowHelmet = 25,
    EEquipSlot_UpgrowRing = 26,
    EEquipSlot_UpgrowNecklace = 27,
    EEquipSlot_UpgrowBracelet = 28,
    EEquipSlot_PosCount = 29,
}

public enum EPetEquipType
{
    EPetEquip_None = 0,
    EPetEquip_Head = 1,
    EPetEquip_HandLeft = 2,
    EPetEquip_HandRight = 3,
    EPetEquip_Body = 4,
    EPetEquip_LegLeft = 5,
    EPetEquip_LegRight = 6,
    EPetEquip_Count = 7,
}

public enum EZhanhunEquipType
{
    EZhanhunEquip_None = 0,
    EZhanhunEquip_Weapon = 1,
    EZhanhunEquip_Dress = 2,
    EZhanhunEquip_Belt = 3,
    EZhanhunEquip_Helmet = 4,
    EZhanhunEquip_Shoes = 5,
    EZhanhunEquip_Wrist = 6,
    EZhanhunEquip_Extra1 = 7,
    EZhanhunEquip_Extra2 = 8,
    EZhanhunEquip_Extra3 = 9,
    EZhanhunEquip_Extra4 = 10,
    EZhanhunEquip_Count = 11,
}

public enum EFaShenEquipType
{
    EFaShenEquip_None = 0,
    EFaShenEquip_Weapon = 1,
    EFaShenEquip_Dress = 2,
    EFaShenEquip_Belt = 3,
    EFaShenEquip_Helmet = 4,
    EFaShenEquip_Shoes = 5,
    EFaShenEquip_Wrist = 6,
    EFaShenEquip_Extra1 = 7,
    EFaShenEquip_Extra2 = 8,
    EFaShenEquip_Extra3 = 9,
    EFaShenEquip_Extra4 = 10,
    EFaShenEquip_Count = 11,
}

public enum ELingshiType
{
    ELingshi_None = 0,
    ELingshi_Sixiang = 1,
    ELingshi_Wuxing = 2,
    ELingshi_Liude = 3,
    ELingshi_Sancai = 4,
    ELingshi_Count = 5,
}

public enum ELingshiSancaiType
{
    ELingshiSancai_None = 0,
    ELingshiSancai_Tian = 1,
    ELingshiSancai_Di = 2,
    ELingshiSancai_Ren = 3,
    ELingshiSancai_Count = 4,
}

public enum ELingshiSixiangType
{
    ELingshiSixiang_None = 0,
    ELingshiSixiang_Taiyin = 1,
    ELingshiSixiang_Taiyang = 2,
    ELingshiSixiang_Shaoyin = 3,
    ELingshiSixiang_shaoyang = 4,
    ELingshiSixiang_Count = 5,
}

public enum ELingshiWuxingType
{
    ELingshiWuxing_None = 0,
    ELingshiWuxing_Jin = 1,
    ELingshiWuxing_Mu = 2,
    ELingshiWuxing_Shui = 3,
    ELingshiWuxing_Huo = 4,
    ELingshiWuxing_Tu = 5,
    ELingshiWuxing_Count = 6,
}

public enum ELingshiLiudeType
{
    ELingshiLiude_None = 0,
    ELingshiLiude_Zhi = 1,
    ELingshiLiude_Xin = 2,
    ELingshiLiude_Sheng = 3,
    ELingshiLiude_Ren = 4,
    ELingshiLiude_Yi = 5,
    ELingshiLiude_Zhong = 6,
    ELingshiLiude_Count = 7,
}

public enum EExpAdditionType
{
    EExpAddition_TeamFull = 1,
    EExpAddition_Friend = 2,
    EExpAddition_BangPai = 3,
    EExpAddition_Marry = 4,
    EExpAddition_LBS = 5,
    EExpAddition_World = 6,
}

public enum EEquipGemType
{
    EEquipGem_Null = 0,
    EEquipGem_Diamond = 1,
    EEquipGem_Freezing = 2,
    EEquipGem_exquisite = 3,
    EEquipGem_Hot = 4,
    EEquipGem_Red = 5,
    EEquipGem_Blue = 6,
    EEquipGem_Green = 7,
    EEquipGem_Col1 = 8,
    EEquipGem_Col2 = 9,
    EEquipGem_Col3 = 10,
    EEquipGem_Col4 = 11,
    EEquipGem_MartialDiamond = 12,
    EEquipGem_MartialFreezing = 13,
    EEquipGem_XianFa = 14,
    EEquipGem_UpgrowDiamond = 15,
    EEquipGem_UpgrowFreezing = 16,
}

public enum EEquipGemChildType
{
    EEquipGemChild_Null = 0,
    EEquipGemChild_Normal = 1,
    EEquipGemChild_Middle = 2,
    EEquipGemChild_High = 3,
}

public enum EShuXingGemType
{
    EShuXingGem_None = 0,
    EShuXingGem_Wind = 1,
    EShuXingGem_Water = 2,
    EShuXingGem_Fire = 3,
    EShuXingGem_Toxic = 4,
    EShuXingGem_NeiGong = 5,
    EShuXingGem_WaiGong = 6,
}

public enum EEquipGemExType
{
    EEquipGemExType_None = 0,
    EEquipGemExType_Weapon = 1,
    EEquipGemExType_Armor = 2,
    EEquipGemExType_Accessory = 3,
}

public enum EZhanhunEquipGemType
{
    EZhanhunEquipGem_Null = 0,
    EZhanhunEquipGem_Red = 1,
    EZhanhunEquipGem_Blue = 2,
    EZhanhunEquipGem_Col1 = 3,
    EZhanhunEquipGem_Col2 = 4,
    EZhanhunEquipGem_Col3 = 5,
    EZhanhunEquipGem_Col4 = 6,
}

public enum EShenshouEquipGemType
{
    EShenshouEquipGem_Null = 0,
    EShenshouEquipGem_Red = 1,
    EShenshouEquipGem_Blue = 2,
    EShenshouEquipGem_Col1 = 3,
    EShenshouEquipGem_Col2 = 4,
    EShenshouEquipGem_Col3 = 5,
    EShenshouEquipGem_Col4 = 6,
}

public enum EWingLingyuType
{
    EWingLingyu_Null = 0,
    EWingLingyu_Red = 1,
    EWingLingyu_Blue = 2,
    EWingLingyu_Color1 = 3,
    EWingLingyu_Color2 = 4,
}

public enum EBianQiangType
{
    EBianQiangType_None = 0,
    EBianQiangType_EquipBase = 1,
    EBianQiangType_EquipSelf = 2,
    EBianQiangType_EquipStrength = 3,
    EBianQiangType_EquipGem = 4,
    EBianQiangType_PetBase = 5,
    EBianQiangType_PetFight = 6,
    EBianQiangType_SkillBase = 10,
    EBianQiangType_TouxianBase = 11,
    EBianQiangType_TankAll = 12,
    EBianQiangType_SheTuanSkill = 13,
    EBianQiangType_PetEquip = 14,
    EBianQiangType_Other = 15,
    EBianQiangType_Count = 16,
}

public enum ESocialIconType
{
    ESocialIcon_PlayerHead = 1,
    ESocialIcon_BangPaiFlag = 2,
}

public enum ESeatType
{
    ESeat_First = 1,
    ESeat_Two = 2,
}

public enum EXiTangType
{
    EXiTang_SanZhunag = 1,
    EXiTang_JingZhuang = 2,
    EXiTang_HaoHua = 3,
}

public enum EShieldType
{
    EShield_PlayerPk = 1,
    EShield_Team = 2,
    EShield_Jiaohu = 3,
    EShield_MuiltMount = 4,
}

public enum EFormulaParamType
{
    EFormulaParam_ParamNone = 0,
    EFormulaParam_SkillLevel = 1,
    EFormulaParam_MonsterShield = 2,
    EFormulaParam_Damage = 4,
    EFormulaParam_BuffCnt = 5,
    EFormulaParam_RoleLv = 7,
    EFormulaParam_TalentLevel = 11,
    EFormulaParam_PropertyATK = 12,
    EFormulaPraam_PropertyHP = 13,
    EFormulaParam_PropertyDef = 14,
    EFormulaParam_PetTalentLevel = 15,
    EFormulaParam_ParamMax = 24,
}

public enum EResourceComputeType
{
    EResourceCompute_TypeNone = 0,
    EResourceCompute_CompletionTimes = 1,
    EResourceCompute_FufilQuantity = 2,
    EResourceCompute_LoopShimenTask = 3,
    EResourceCompute_LoopBangpaiTask = 4,
    EResourceCompute_TypeMax = 5,
}

public enum EShenbingStatusType
{
    EShenbingStatus_Locked = 0,
    EShenbingStatus_Limited = 1,
    EShenbingStatus_Available = 2,
    EShenbingStatus_Active = 3,
}

public enum ERankUnitType
{
    RANK_UNIT_TYPE_ROLE = 0,
    RANK_UNIT_TYPE_GUILD = 1,
}

public enum EViewType
{
    EVIEW_NONE = 0,
    EVIEW_TOUXIANGKUANG = 1,
    EVIEW_CHATKUANG = 2,
    EVIEW_UIBACKGROUND = 3,
    EVIEW_FOOTPRINT = 4,
    EVIEW_BACKGROUND = 5,
    EVIEW_KUANG = 6,
    EVIEW_BAITAN = 7,
}

public enum EKingdomTitleType
{
    EKingdomTitle_Normal = 0,
    EKingdomTitle_Shengzhu = 1,
    EKingdomTitle_Shenghou = 2,
    EKingdomTitle_Fengzhu = 3,
}

public enum EUnitedKingdomType
{
    EUnitedKingdomType_Unknown = 0,
    EUnitedKingdomType_Red = 1,
    EUnitedKingdomType_Blue = 2,
}

public enum EUnitedKingdomTitleType
{
    EUnitedKingdomTitle_Normal = 0,
    EUnitedKingdomTitle_ShengMengzhu = 1,
}

public enum EEscortStateType
{
    EEscortState_No = 0,
    EEscortState_LocalOne = 1,
    EEscortState_LocalOneFinish = 2,
    EEscortState_LocalTwo = 3,
    EEscortState_Kuafu = 4,
}

public enum ECallUpType
{
    ECallUp_Unknown = 0,
    ECallUp_Bangpai = 1,
    ECallUp_Kingdom = 2,
    ECallUp_UnitedKingdom = 3,
}

public enum ENoticeScope
{
    ENotice_Person = 1,
    ENoitce_Instance = 2,
    ENotice_Gate = 3,
    ENotice_Bangpai = 4,
    ENotice_Zone = 5,
}

public enum ECardType
{
    ECard_Normal = 0,
    ECard_Exp = 1,
}

public enum EXilianUnlockType
{
    EXilianUnlock_Free = 1,
    EXilianUnlock_Consume = 2,
    EXilianUnlock_CondConsume = 3,
    EXilianUnlock_Probability = 4,
}

public enum EPetZiZhi
{
    EPET_ZIZHI_NONE = 0,
    EPET_ZIZHI_STR = 1,
    EPET_ZIZHI_INT = 2,
    EPET_ZIZHI_CON = 3,
    EPET_ZIZHI_STA = 4,
}

public enum EWardrobeType
{
    EWardrobeType_None = 0,
    EWardrobeType_Mount = 1,
    EWardrobeType_Fabao = 2,
    EWardrobeType_Shenshou = 3,
    EWardrobeType_Wing = 4,
    EWardrobeType_Pet = 5,
    EWardrobeType_Baby = 6,
    EWardrobeType_Fashion = 7,
    EWardrobeType_Touxiangkuang = 8,
    EWardrobeType_Huoyuedu = 9,
    EWardrobeType_Jianpo = 10,
    EWardrobeType_Shenbing = 11,
    EWardrobeType_Title = 12,
    EWardrobeType_ChatKuang = 13,
    EWardrobeType_UIBackGround = 14,
    EWardrobeType_Footprint = 15,
    EWardrobeType_Headdress = 17,
    EWardrobeType_Hair = 18,
    EWardrobeType_BgKuang = 20,
    EWardrobeType_Dingzhi = 21,
    EWardrobeType_Baitan = 22,
    EwardrobeType_Face = 23,
    EwardrobeType_Tail = 24,
    EwardrobeType_NameBoard = 26,
    EWardrobeType_HeadPortrait = 27,
    EWardrobeType_CompanionCardSkin = 28,
    EWardrobeType_MechaWingRevampNodeLevel = 29,
}

public enum EHeadPortraitType
{
    EHeadPortrait_None = 0,
    EHeadPortrait_Normal = 1,
    EHeadPortrait_Dynamic = 2,
    EHeadPortrait_SuperDynamic = 3,
}

public enum EJudianzhanStateType
{
    EJudianzhanState_Idle = 0,
    EJudianzhanState_Grouping = 1,
    EJudianzhanState_Chuji = 2,
    EJudianzhanState_Zhongji = 3,
    EJudianzhanState_Gaoji = 4,
}

public enum EKuafuType
{
    EKuafuType_Unknown = 0,
    EKuafuType_Small = 1,
    EKuafuType_Big = 2,
}

public enum EChuangongType
{
    EChuangongType_None = 0,
    EChuangongType_Shitu = 1,
    EChuangongType_Bangpai = 2,
}

public enum EMultiDropType
{
    EMultiDrop_Unknown = 0,
    EMultiDrop_Wuyuanxiange = 1,
    EMultiDrop_ClimbTower = 2,
    EMultiDrop_Activity = 3,
    EMultiDrop_ExpDungeon = 4,
}

public enum EServerZoneType
{
    EServerZone_Prepare = 0,
    EServerZone_Small = 1,
    EServerZone_Big = 2,
}

public enum EDongZuoType
{
    EDongZuo_Single = 0,
    EDongZuo_Target = 1,
    EDongZuo_Double = 2,
    EDongZuo_Speical = 3,
}

public enum EDongZuoRelationType
{
    EDongZuoRelation_None = 0,
    EDongZuoRelation_Couple = 1,
    EDongZuoRelation_Friend = 2,
    EDongZuoRelation_Teacher = 3,
}

public enum EShengYinType
{
    EShengYin_None = 0,
    EShengYin_Ren = 1,
    EShengYin_Kui = 2,
    EShengYin_Bi = 3,
    EShengYin_Xue = 4,
    EShengYin_Pao = 5,
    EShengYin_Jia = 6,
    EShengYin_Xin = 7,
    EShengYin_Tong = 8,
    EShengYin_Ling = 9,
    EShengYin_Hun = 10,
    EShengYin_Sui = 11,
    EShengYin_Gu = 12,
    EShengYin_Count = 13,
}

public enum EMarryPresentType
{
    EMarryPresent_None = 0,
    EMarryPresent_MonthCard = 1,
    EMarryPresent_ForeverCard = 2,
    EMarryPresent_VIPCard = 3,
    EMarryPresent_Fund = 4,
    EMarryPresent_BossFund = 5,
    EMarryPresent_JingLing = 6,
    EMarryPresent_Goods = 7,
}

public enum EButianshiype
{
    EButianshi_None = 0,
    EButianshi_Normal = 1,
    EButianshi_Special = 2,
}

public enum ELingdiType
{
    ELingdi_None = 0,
    ELingdi_Normal = 1,
    ELingdi_Born = 2,
    ELingdi_Forest = 3,
    ELingdi_Mountain = 4,
    ELingdi_Lake = 5,
    ELingdi_Yaodi = 6,
}

public enum EYanwuFightRecordType
{
    EYanwuFightRecord_None = 0,
    EYanwuFightRecord_Be_Attack = 1,
    EYanwuFightRecord_Attack = 2,
    EYanwuFightRecord_Zhanchang = 3,
    EYanwuFightRecord_Giveup = 4,
    EYanwuFightRecord_Yaodi = 5,
}

public enum EYanwuItemType
{
    EYanwuItem_None = 0,
    EYanwuItem_IronWall = 1,
    EYanwuItem_DeathDefend = 2,
    EYanwuItem_March = 3,
}

public enum EDirectionType
{
    EDirection_PositiveX = 0,
    EDirection_PositiveZ = 1,
    EDirection_NegativeX = 2,
    EDirection_NegativeZ = 3,
}

public enum EHomelandObjectType
{
    EHomelandObject_Normal = 0,
    EHomelandObject_Scarecrow = 1,
    EHomelandObject_Seed = 2,
    EHomelandObject_Door = 3,
    EHomelandObject_Tree = 4,
    EHomelandObject_Workbench = 5,
    EHomelandObject_Crop = 6,
    EHomelandObject_HalfMatureCrop = 7,
    EHomelandObject_Wallpaper = 8,
}

public enum EHomelandVisitorPermissionType
{
    EHomelandVisitorPermission_None = 0,
    EHomelandVisitorPermission_All = 1,
    EHomelandVisitorPermission_FriendOnly = 2,
    EHomelandVisitorPermission_FriendOrGuild = 3,
    EHomelandVisitorPermission_Nobody = 4,
}

public enum EForceFieldType
{
    EForceField_None = 0,
    EForceField_Circle = 1,
    EForceField_Sector = 2,
    EForceField_Rect = 3,
}

public enum ECangBaoTuStateType
{
    ECangBaoTuState_Null = 0,
    ECangBaoTuState_1 = 1,
    ECangBaoTuState_2 = 2,
    ECangBaoTuState_CaiQuan = 3,
    ECangBaoTuState_NPCTalk = 4,
}

public enum EPetEntityType
{
    EPetEntity_Null = 0,
    EPetEntity_Mount = 1,
}

public enum EAttackKeyType
{
    EAttackKey_Null = 0,
    EAttackKey_0 = 1,
    EAttackKey_1 = 2,
    EAttackKey_Jump = 3,
}

public enum EHomelandNPCType
{
    EHomelandNPC_Normal = 0,
    EHomelandNPC_Companion = 1,
}

public enum EHomelandSkillType
{
    EHomelandSkill_Null = 0,
    EHomelandSkill_Housekeeper = 1,
    EHomelandSkill_Plant = 2,
}

public enum EHomelandSkillEffectType
{
    EHomelandSkillEffect_Null = 0,
    EHomelandSkillEffect_DaZhao = 1,
    EHomelandSkillEffect_Mature = 2,
    EHomelandSkillEffect_Produce = 3,
}

public enum EAdventureType
{
    EAdventure_Null = 0,
    EAdventure_BaoXiang = 1,
    EAdventure_MuLing = 2,
    EAdventure_ShuiJing = 3,
    EAdventure_YuanHe = 4,
    EAdventure_Count = 5,
}

public enum EHomelandWorkType
{
    EHomelandWork_Null = 0,
    EHomelandWork_Housekeeper = 1,
    EHomelandWork_Plant = 2,
    EHomelandWork_3 = 3,
    EHomelandWork_4 = 4,
}

public enum EElementType
{
    EElement_Null = 0,
    EElement_Water = 1,
    EElement_Fire = 2,
    EElement_Wood = 3,
    EElement_Light = 4,
    EElement_Count = 5,
}

public enum EPetElementType
{
    EPetElementType_Null = 0,
    EPetElementType_Wisdom = 1,
    EPetElementType_Lovely = 2,
    EPetElementType_Strong = 3,
    EPetElementType_Limit = 4,
}

public enum EPetSkillType
{
    EPetSkillType_Null = 0,
    EPetSkillType_Common = 1,
    EPetSkillType_Wisdom = 2,
    EPetSkillType_Lovely = 3,
    EPetSkillType_Strong = 4,
}

public enum EPetAtkType
{
    EPetAtkType_Null = 0,
    EPetAtkType_Mag = 1,
    EPetAtkType_Phy = 2,
}

public enum EOccuFuncType
{
    EOccuFunc_Null = 0,
    EOccuFunc_Tank = 1,
    EOccuFunc_Heal = 2,
    EOccuFunc_DPS = 3,
    EOccuFunc_Count = 4,
}

public enum ETeamType
{
    ETeamType_Team = 0,
    ETeamType_Group = 1,
}

public enum EFishingStateType
{
    EFishingState_None = 0,
    EFishingState_Ready = 1,
    EFishingState_Start = 2,
    EFishingState_Hook = 3,
    EFishingState_Success = 4,
}

public enum EJumpStateType
{
    EJumpState_Normal = 0,
    EJumpState_One = 1,
    EJumpState_Two = 2,
}

public enum EDaZaoType
{
    EDaZao_Null = 0,
    EDaZao_Weapon = 1,
    EDaZao_Armor = 2,
}
