-- Cutscenes and dialogs.
local Answers = require "Logic/Answers"

Answers.Always {
  IsShowDialogBtnTip = 0, GetCinemaReplayRoleIDList = {}, GetCinemraReplaceInfo = {},
}

Answers.Ignore {
  "OnLoadSceneFinishedPlayCinema", "OnPlayCinemaFinished", "PlayCutsceneAside", "PlayCutsceneDialoge",
  "PlayCutsceneActorBubble", "RemoveCutsceneActorBubble", "PlayCutsceneActorEmoji", "RemoveCutsceneActorEmoji",
  "TriggerUICustomEvent",
}

-- Puts the player's name and the like into a line of a dialog.
function CallMethodFromCS.EnrichString(text) return text end
