-- Cutscenes and dialogs.
local Answers = require "Logic/Answers"

local REUNION = 4

Answers.Always {
  IsShowDialogBtnTip = 0, GetCinemraReplaceInfo = {},
}

Answers.Ignore {
  "OnLoadSceneFinishedPlayCinema", "PlayCutsceneDialoge", "TriggerUICustomEvent",
}

-- Puts the player's name and the like into a line of a dialog.
function CallMethodFromCS.EnrichString(text) return text end

-- The parts of others are taken by players in view.
function CallMethodFromCS.GetCinemaReplayRoleIDList(key, count)
  local roles = {}
  for id, entity in pairs(World.entities) do
    if entity.role_main_data and id ~= World.user_id and #roles < count then table.insert(roles, entity.role_main_data.role_id) end
  end
  return roles
end

-- The light that a cutscene has chosen stays, and the reunion ends in the evening.
function CallMethodFromCS.OnPlayCinemaFinished(id)
  if id == REUNION then CallHostFromLua.ChangeLightingInfo "day" end
end
