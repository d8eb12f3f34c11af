-- Interface, guide, texts and photo.
local Answers = require "Logic/Answers"

Answers.Ignore {
  "OnClickTextEvent", "OpenRule", "OpenFunctionById", "CurContextPlayEnd", "OnClickGuide", "OnHideGuide", "ResetEffectPosition",
  "OnUISceneTweenComplete", "TouchNpcInteractArea",
}
