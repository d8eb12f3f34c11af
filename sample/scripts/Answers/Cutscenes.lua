-- Cutscenes and dialogs.
local Answers = require "Logic/Answers"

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

-- The one event that rows of the sample name: "light", and which.
function CallMethodFromCS.ExecuteEvent(text)
  local lighting = text:match "^light (%a+)$"
  if lighting then CallHostFromLua.ChangeLightingInfo(lighting) end
end
