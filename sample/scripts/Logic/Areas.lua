-- Areas of a scene that have their own music. An event in the area's row names it.
local Config = require "Logic/Config"
local Names = require "Tables/Names"
local Areas = {}

local TO_COME_BACK_TO = 1

local function music_of(area_id)
  local list = Config.Row("CfgSceneSheet", World.scene_id).client_area_list
  for _, area in ipairs(list and list.client_area_info or {}) do
    for _, event in ipairs(area.area_id == area_id and area.client_area_event or {}) do
      if event.trigger_event == Names.ClientEventID.CE_ChangeBgMusic then return tonumber(event.param) end
    end
  end
end

function Areas.Init()
  function CallMethodFromCS.UserClientAreaChange(_, entered)
    local music = music_of(entered)
    if music then CallHostFromLua.ChangeSceneBgMusic(music, TO_COME_BACK_TO) else CallHostFromLua.PlayCurSceneBgMusic(TO_COME_BACK_TO) end
  end
end

return Areas
