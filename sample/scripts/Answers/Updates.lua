-- Background download and updates.
local Answers = require "Logic/Answers"

Answers.Always {
  GetMiniDownloadAllTip = "Fetching the rest: {0} of {1}", GetMiniDownloadSceneTip = "Fetching this place: {2} of {3}",
}

-- The loading screen itself shows that a scene is being downloaded.
Answers.Ignore {
  "ShowMiniClientSceneResTips",
  "OnMiniClientNetStateChange", "OnMiniClientUpdateEnd", "CheckOperConfUpdateEnd", "OperConfStartUpdate", "OperConfUpdateEnd",
}
