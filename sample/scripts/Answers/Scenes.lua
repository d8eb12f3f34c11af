-- Loading screen and scenes.
local Answers = require "Logic/Answers"

Answers.Always {
  GetLoadingBgTexPath = {"", "1"}, GetPreLoadingBgTexPath = "", GetLoadingBgTexPathByLevel = "", GetRandomLoadingTip = "",
  IsAutoFightTriggerOpen = 1, GetXinShouCinema = 0, IsCinemaPlayed = 1, GetSceneSpawnId = 0, GetSameSceneChangeTransitionTime = 0,
}

Answers.Ignore {
  "UILoadingStateChange", "LoadSceneFailed", "OnSceneTriggerMax", "UserClientAreaChange", "OnEnterDungeon", "StartDungeonGame",
}
