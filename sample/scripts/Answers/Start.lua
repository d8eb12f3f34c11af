-- Start, quit and client events.
local Answers = require "Logic/Answers"

Answers.Always {
  GetGameModuleOptimize = {false, true, true, 0, 90, true}, GetGameModuleOptimize1 = {false, true, true, true, 20000, true},
}

Answers.Ignore {
  "SetServerLimit", "SystemSettingInitGraphic2", "SystemSettingInitGraphic",
  "SystemSettingInitBloomLimitByLevel", "SystemSettingInitFixed", "OnMiniClientInit", "OnQuitGame",
  "PushClientEvent", "ExecuteClientEvent", "AnimationEventToLua",
}
