-- Skill bar and HUD.
local Answers = require "Logic/Answers"

Answers.Always {
  IsSkillSlotOpen = 1, GetSkillSlotOpenLevel = "", GetTalentLevel = 0, GetUserActiveOccu = 1,
}

Answers.Ignore {
  "SwitchOccu", "SetHudFightState", "SetHudFightPressState", "UserClickChangeTarget", "OnLongPressSkill", "OnLongPressSkillEnd",
  "TryUseMarrySkill", "QuitChangeGodWeapon", "SetMainUIActive", "SetUIPanelActive", "SetUIPanelParams", "AddUIPanelToBackspace",
}
