-- Entities.
local Answers = require "Logic/Answers"

Answers.Always {
  GetUserRelationType = 0, GetEntityMaxHp = 1, GetEntityCurAp = 0, GetEntityMaxAp = 0, GetEntityCurKp = 0, GetEntityMaxKp = 0,
  GetEntityCurMp = 0, GetEntityMaxMp = 0, IsInBossRange = false, IsGatherEntityShow = true, IsCurSceneHidePlayerPet = 0,
  IsAutoPickValid = true, IsItemBanPick = false, GetPetSpeed = 5, IsMechaShowHead = 0, GetMechaBaisnehenAniStateType = 0,
  GetPartDressDefGenderOffset = {0, 0, 0}, GetPartDressDefOccOffset = {0, 0, 0}, GetWuxunEffectId = 0, GetOccuEffectId = 0,
}

Answers.Ignore {
  "UpdateEntityState", "SetEntityCurHp", "SetEntityMaxHp", "SetUserEP", "OnChangeClientShowState", "CloseToUser", "AwayFromUser",
  "OnEntityTriggerEnter", "OnEntityTriggerExit", "OnClickTarget", "HitEntityNoSelect", "HandleTouchEntity", "ItemFlyBag",
  "RemoveEntity", "CreateBubbleTalk", "ShowTalkAlone", "ShowAside", "OnEntityPlayEmoji", "OnTrafficTriggerGuide",
  "EntityTrafficStateChange", "CreateScenePlayerInstanceComplete", "WardrobeEntityBuildEnd", "PlayLevelUpEffect",
}
