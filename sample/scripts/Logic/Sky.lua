-- Day and night, fog and rain. The server changes them, and tells the current state whenever a player enters a scene.
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"
local Ids = require("Tables/Names").MessageIds

local Sky = {}

local HOMELAND = 1020
local LIGHTINGS = { "day", "day", "day", "dusk", "night", "mist", "day", "rain" }

function Sky.Init()
  Messages.Listen(Ids.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY, "PBMsgSceneSwitchSceneNotify", function(message)
    -- Some scenes have their own lighting, and for building it is always day. The lighting is set in any case, because otherwise the last one would
    -- stay if no scene is loaded.
    local scene = Config.Row("CfgSceneSheet", message.scene_id)
    local lighting = scene and scene.client and scene.client.lighting_name
    if lighting == LIGHTINGS[1] and message.scene_id ~= HOMELAND then lighting = LIGHTINGS[message.cur_weather % #LIGHTINGS + 1] end
    CallHostFromLua.ChangeLightingInfo(lighting)
  end)
end

return Sky
