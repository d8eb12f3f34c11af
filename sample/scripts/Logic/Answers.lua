-- What the client asks and tells the game rules, with the plainest answers: a game without pets, mounts, tasks and teams.
-- Other scripts put their own functions over these.
local answers = {
  -- Start, servers and quit, in the order of the start
  GetGameModuleOptimize = {false, true, false, 0, 90, true}, GetGameModuleOptimize1 = {false, true, true, true, 20000, true},
  -- Messages to the player, connection and server
  GetAutoConnectSocketErrors = {}, IsSongshenServerEx = false, GetCrossServerIndex = -1,
  -- Loading screen and scenes
  GetLoadingBgTexPath = {"", "1"}, GetPreLoadingBgTexPath = "", GetLoadingBgTexPathByLevel = "", GetRandomLoadingTip = "",
  IsAutoFightTriggerOpen = 1, GetXinShouCinema = 0, IsCinemaPlayed = 1, GetSceneSpawnId = 0, GetSameSceneChangeTransitionTime = 0,
  -- Background download and updates
  GetMiniDownloadAllTip = "", GetMiniDownloadSceneTip = "",
  -- Graphics and frame rate
  GetColorGrading = "", GetDefaultBloom = "",
  -- Entities: answers
  GetUserRelationType = 0, GetEntityMaxHp = 1, GetEntityCurAp = 0, GetEntityMaxAp = 0, GetEntityCurKp = 0, GetEntityMaxKp = 0,
  GetEntityCurMp = 0, GetEntityMaxMp = 0, IsInBossRange = false, IsGatherEntityShow = true, IsCurSceneHidePlayerPet = 0,
  IsAutoPickValid = true, IsItemBanPick = false, GetPetSpeed = 5, IsMechaShowHead = 0, GetMechaBaisnehenAniStateType = 0,
  GetPartDressDefGenderOffset = {0, 0, 0}, GetPartDressDefOccOffset = {0, 0, 0}, GetWuxunEffectId = 0, GetOccuEffectId = 0,
  -- Moving, mounts and flight
  IsPlayerLimitSpeed = false, UserFollowUseCaptainSpeed = false, GetTeamCaptainId = 0, CanUseQingGong = true, IsTriggered = true,
  IsQingGongMove1Triggered = false, IsQingGongMove2Triggered = false, CanAutoFly = false, CheckCanFly = false,
  CanAutoRide = false, IsMountOpen = false,
  -- Fight and auto-fight: answers
  GetAttackSpeed = 1, GetCostManaBySkillId = 0, IsLockFightCamera = false, IsSlotSkillAutoUse = true, GetQiBaoSlotSkill = 0,
  GetDragonSlotSkill = 0, GetAutoFightRecoverSelfRate = 0.5, GetAutoFightRecoverOtherRate = 0.5, IsAutoFightRecoverOther = false,
  GetCanGatherList = {}, GetTeamFollowHangupRange = 0,
  -- Skill bar and HUD
  IsSkillSlotOpen = 1, GetSkillSlotOpenLevel = "", GetTalentLevel = 0, GetUserActiveOccu = 1,
  -- Pets
  IsPetSkillOpen = false, GetFightPetID = 0, GetFightPetSkinByPetID = 0, GetPreparePetID = {}, GetPetPrepareCD = 0,
  CanPetPrepare2Fight = false, IsPetAutoUseSkill = false, GetEquipPetIDList = {}, GetFightingPetID = 0, GetPetShowIcon = "",
  GetPetSkillSlotType = 0, GetPetSkillSlotLockStr = "", GetStackPetIsDead = false, GetStackPetRespawnRemainTime = 0,
  OnClickHudPetSlot = false, GetFightPetIdBySlot = 0, GetFightPetSkin = 0,
  -- Cutscenes and dialogs
  IsShowDialogBtnTip = 0, GetCinemaReplayRoleIDList = {}, GetCinemraReplaceInfo = {},
  -- Voice chat
  GetUserBangPaiID = 0, GetUserBangPaiTitle = 0, GetTeamID = 0,
  -- Offered to the client's code, which doesn't call them yet
  GetUserLevel = 0, GetUserVipLevel = 0, GetUserAttackSpeed = 1, GetUserSkillSpeed = 1, GetYuanBao = 0, IsUserGather = false,
  IsFunctionNPC = 0, HasNpcFunction = 0, IsInUnrealPetSlotCD = false, GetVizovaSimpleAniFsm = {}, GetMemoryCount = 0,
  GMConsoleIsActive = false,
}

local notices = {
  -- Start, servers and quit, in the order of the start
  "SetServerLimit", "PreLoadCreatePlayerRes", "SystemSettingInitGraphic2", "SystemSettingInitGraphic",
  "SystemSettingInitBloomLimitByLevel", "SystemSettingInitFixed", "OnMiniClientInit", "OnQuitGame",
  -- Client events
  "PushClientEvent", "ExecuteEvent", "ExecuteClientEvent", "AnimationEventToLua", "UIClientEventTrigger",
  -- Messages to the player, connection and server
  "ParseMsgCode", "LostConnectionPrompt", "OnTryConnectGameService", "SetServerTime",
  -- Loading screen and scenes
  "UILoadingStateChange", "LoadSceneFailed", "OnSceneTriggerMax", "UserClientAreaChange", "OnEnterDungeon", "StartDungeonGame",
  -- Background download and updates
  "ShowMiniClientSceneResTips", "ShowMiniClientUIResTips", "OnMiniSceneResDownloadFail", "OnMiniClientNetStateChange",
  "MiniClientLocalSpaceNotEnough", "OnMiniClientUpdateEnd", "CheckOperConfUpdateEnd", "OperConfStartUpdate", "OperConfUpdateEnd",
  -- Graphics and frame rate
  "SilentlyLower", "RecoverSetting",
  -- Name plates
  "InitEntityHeadInfo", "AddEntityHeadInfo", "RemoveEntityHeadInfo", "AddHeadInfo", "RemoveHeadInfo", "TransformHideHead",
  "SetMaxAlpha", "InitClientHeadInfo", "AddClientHeadInfo", "ShieldClientEntityHeadInfo", "DestoryClientHeadInfo",
  -- Entities: notices
  "UpdateEntityState", "SetEntityCurHp", "SetEntityMaxHp", "SetUserEP", "OnChangeClientShowState", "CloseToUser", "AwayFromUser",
  "OnEntityTriggerEnter", "OnEntityTriggerExit", "OnClickTarget", "HitEntityNoSelect", "HandleTouchEntity", "ItemFlyBag",
  "RemoveEntity", "CreateBubbleTalk", "ShowTalkAlone", "ShowAside", "OnEntityPlayEmoji", "OnTrafficTriggerGuide",
  "EntityTrafficStateChange", "CreateScenePlayerInstanceComplete", "WardrobeEntityBuildEnd", "PlayLevelUpEffect",
  -- Moving, mounts and flight
  "StopUserFollow", "EntityJumpStateChange", "OnUserRideMount", "OnUserRestMount", "OnMountJoystickClick", "ShowHudSkill",
  "StartTraffic", "OnClickArrowKey",
  -- Automatic walks and tasks
  "SetExecuteAction", "ClearExecuteAction", "FindingPathSuccess", "FindingPathError", "SetPathTrack", "ClearPathTrack",
  "OpenNPCFunc", "OpenClientNPC", "StopDialogAction", "SetAutoGatherStatus", "SetAutoGatherStatusByNickName", "StopTaskAutoTrack",
  "RecoverTaskAutoTrack", "CloseUICheckTaskAutoTrack",
  -- Fight: notices
  "OnUserDoDamage", "OnUserDoHeal", "EntityHeal", "UserEntityBeHit", "UserBuffEffectChange", "UpdateEntityTargetID",
  "UpdateEntityFriendTargetID", "PlaySkillUISpecial", "RemoveSkillUISpecial", "PlayCutIn", "ClientSkillReport",
  "ClientSkillReportEnd", "OnCompanionShowSkillEnd",
  -- Skill bar and HUD
  "SwitchOccu", "SetHudFightState", "SetHudFightPressState", "UserClickChangeTarget", "OnLongPressSkill", "OnLongPressSkillEnd",
  "TryUseMarrySkill", "QuitChangeGodWeapon", "SetMainUIActive", "SetUIPanelActive", "SetUIPanelParams", "AddUIPanelToBackspace",
  -- Pets
  "PetPrepare2Fight", "OpenPartnerFightPanel", "ShowPetSkillSlotLockMsg", "UserPetSkillStar", "UserPetSkillEnd",
  -- UI, guide, texts and photo
  "OnClickTextEvent", "OpenRule", "OpenFunctionById", "CurContextPlayEnd", "OnClickGuide", "OnHideGuide", "ResetEffectPosition",
  "OnUISceneTweenComplete", "TakePhotoSuc", "TouchNpcInteractArea",
  -- Role creation and selection
  "OnClickObjectEvent", "InitSelectRole",
  -- Cutscenes and dialogs
  "OnLoadSceneFinishedPlayCinema", "OnPlayCinemaFinished", "PlayCutsceneAside", "PlayCutsceneDialoge", "PlayCutsceneCaption",
  "PlayCutsceneActorBubble", "RemoveCutsceneActorBubble", "PlayCutsceneActorEmoji", "RemoveCutsceneActorEmoji",
  "TriggerUICustomEvent",
  -- Optional calls, made only after CallHostFromLua.RegisterCallLuaMethod with the type
  "OnJoystickMoveSta", "OnJoystickMoveEnd", "DoJoystickMoveEnd", "OnStopFindingPath", "UseSkillBySlot", "MoveCallBack",
  "CameraAngleChange", "OnCameraTweenComplete", "UseSkillByHand",
  -- Voice chat
  "OnJoinRoomComplete", "OnRoomMemberVoiceChange", "OnMicState", "BeginRecording", "OnSpeechToText", "OnPlayRecordFilComplete",
  "AnchorDataCallBack", "AllSpeakAnchorListCallBack",
  -- Platform SDK
  "SetSDKLoginState", "OnCloseSDKWindows", "OnAppConfig", "ShowAppropriateIconUrl", "ProductDetail", "OnSdkPayPC",
  "OnCustomHeadUploaded", "OnPraiseStatus", "OnUpImage", "OnGetAward", "OnVivoGameCenter", "OnInitTradeSuc", "OnInitTradeFail",
  "OnTradeSucInfo", "OnTradeFailInfo", "OnHandleReceiverData", "ConfirmItemSuc", "ConfirmItemFail", "RefuseItemSuc",
  "RefuseItemFail", "TakeBackRoleSuc", "TakeBackRoleFail", "TakeBackCommoditySuc", "TakeBackCommodityFail",
  -- Offered to the client's code, which doesn't call them yet
  "KeyControllerGM", "RecoverCurColorGrading", "RecoverCurMotionBlur", "PauseTaskAutoTrack", "OpenClickSelectPanel",
  "WardrobeMountBuildEnd", "OpenNPC", "HideHead",
}

CallMethodFromCS = {}
for name, answer in pairs(answers) do CallMethodFromCS[name] = function() return answer end end
for _, name in ipairs(notices) do CallMethodFromCS[name] = function() end end

-- Puts the player's name and the like into a line of a dialog.
function CallMethodFromCS.EnrichString(text) return text end
