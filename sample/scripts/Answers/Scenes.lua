-- Loading screen and scenes.
local Answers = require "Logic/Answers"
local tips = require "Tables/Tips"

Answers.Always {
  GetLoadingBgTexPath = {"", "1"}, GetPreLoadingBgTexPath = "", GetLoadingBgTexPathByLevel = "",
  IsAutoFightTriggerOpen = 1, GetXinShouCinema = 0, IsCinemaPlayed = 1, GetSceneSpawnId = 0, GetSameSceneChangeTransitionTime = 0,
}

Answers.Ignore {
  "UILoadingStateChange", "LoadSceneFailed", "OnSceneTriggerMax", "UserClientAreaChange", "OnEnterDungeon", "StartDungeonGame",
}

-- Returns the tips in order, starting with a different one each time the game is started.
local last_tip = os.time()
function CallMethodFromCS.GetRandomLoadingTip()
  last_tip = last_tip + 1
  return tips[last_tip % #tips + 1]
end
