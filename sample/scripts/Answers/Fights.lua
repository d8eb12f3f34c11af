-- Fights and auto-fight.
local Answers = require "Logic/Answers"

Answers.Always {
  GetAttackSpeed = 1, GetCostManaBySkillId = 0, IsLockFightCamera = false, IsSlotSkillAutoUse = true, GetQiBaoSlotSkill = 0,
  GetDragonSlotSkill = 0, GetAutoFightRecoverSelfRate = 0.5, GetAutoFightRecoverOtherRate = 0.5, IsAutoFightRecoverOther = false,
  GetCanGatherList = {}, GetTeamFollowHangupRange = 0,
}

Answers.Ignore {
  "OnUserDoDamage", "OnUserDoHeal", "EntityHeal", "UserEntityBeHit", "UserBuffEffectChange", "UpdateEntityTargetID",
  "UpdateEntityFriendTargetID", "PlaySkillUISpecial", "RemoveSkillUISpecial", "PlayCutIn", "ClientSkillReport",
  "ClientSkillReportEnd", "OnCompanionShowSkillEnd",
}
