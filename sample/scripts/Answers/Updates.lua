-- Background download and updates.
local Answers = require "Logic/Answers"

Answers.Always {
  GetMiniDownloadAllTip = "", GetMiniDownloadSceneTip = "",
}

Answers.Ignore {
  "ShowMiniClientSceneResTips", "ShowMiniClientUIResTips", "OnMiniSceneResDownloadFail", "OnMiniClientNetStateChange",
  "MiniClientLocalSpaceNotEnough", "OnMiniClientUpdateEnd", "CheckOperConfUpdateEnd", "OperConfStartUpdate", "OperConfUpdateEnd",
}
