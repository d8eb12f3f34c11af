-- Background download and updates.
local Answers = require "Logic/Answers"

Answers.Always {
  GetMiniDownloadAllTip = "Fetching the rest: {0} of {1}", GetMiniDownloadSceneTip = "Fetching this place: {2} of {3}",
}

Answers.Ignore {
  "ShowMiniClientSceneResTips", "ShowMiniClientUIResTips", "OnMiniSceneResDownloadFail", "OnMiniClientNetStateChange",
  "MiniClientLocalSpaceNotEnough", "OnMiniClientUpdateEnd", "CheckOperConfUpdateEnd", "OperConfStartUpdate", "OperConfUpdateEnd",
}
