-- Name plates.
local Answers = require "Logic/Answers"

Answers.Ignore {
  "InitEntityHeadInfo", "AddEntityHeadInfo", "RemoveEntityHeadInfo", "AddHeadInfo", "RemoveHeadInfo", "TransformHideHead",
  "SetMaxAlpha", "InitClientHeadInfo", "AddClientHeadInfo", "ShieldClientEntityHeadInfo", "DestoryClientHeadInfo",
}
