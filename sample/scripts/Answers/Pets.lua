-- Pets.
local Answers = require "Logic/Answers"

Answers.Always {
  IsPetSkillOpen = false, GetFightPetID = 0, GetFightPetSkinByPetID = 0, GetPreparePetID = {}, GetPetPrepareCD = 0,
  CanPetPrepare2Fight = false, IsPetAutoUseSkill = false, GetEquipPetIDList = {}, GetFightingPetID = 0, GetPetShowIcon = "",
  GetPetSkillSlotType = 0, GetPetSkillSlotLockStr = "", GetStackPetIsDead = false, GetStackPetRespawnRemainTime = 0,
  OnClickHudPetSlot = false,
}

Answers.Ignore {
  "PetPrepare2Fight", "OpenPartnerFightPanel", "ShowPetSkillSlotLockMsg", "UserPetSkillStar", "UserPetSkillEnd",
}
