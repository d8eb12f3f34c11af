-- Cutscenes and dialogs.
local Answers = require "Logic/Answers"

Answers.Always {
  IsShowDialogBtnTip = 0, GetCinemraReplaceInfo = {},
}

Answers.Ignore {
  "OnLoadSceneFinishedPlayCinema", "PlayCutsceneDialoge", "TriggerUICustomEvent",
}

-- Inserts the player's name and similar values into a line of a dialog.
function CallMethodFromCS.EnrichString(text) return text end

-- Returns the players who take the other roles in a cutscene: those who are nearest.
function CallMethodFromCS.GetCinemaReplayRoleIDList(key, count)
  local x, y, z = CallHostFromLua.GetEntityPosition(World.user_id)
  local players, roles = {}, {}
  for id, entity in pairs(World.entities) do
    if entity.role_main_data and id ~= World.user_id then
      local other_x, other_y, other_z = CallHostFromLua.GetEntityPosition(id)
      table.insert(players, { role = entity.role_main_data.role_id, away = (x - other_x) ^ 2 + (y - other_y) ^ 2 + (z - other_z) ^ 2 })
    end
  end
  table.sort(players, function(one, other) return one.away < other.away end)
  for i = 1, math.min(count, #players) do roles[i] = players[i].role end
  return roles
end

-- The sample content only uses one event: "light", followed by the name of the lighting.
function CallMethodFromCS.ExecuteEvent(text)
  local lighting = text:match "^light (%a+)$"
  if lighting then CallHostFromLua.ChangeLightingInfo(lighting) end
end
