-- Day and night, mist and rain. The server counts on, and says with each arrival how far it has come.
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"

local Sky = {}

local SWITCHED, HOMELAND = 0x30010, 1020
local LIGHTINGS = { "day", "day", "day", "dusk", "night", "mist", "day", "rain" }

function Sky.Init()
  Messages.Listen(SWITCHED, "PBMsgSceneSwitchSceneNotify", function(message)
    -- Some places have a light of their own, and whoever builds needs the day. It is named too: on the same ground the last one would stay.
    local scene = Config.Row("CfgSceneSheet", message.scene_id)
    local lighting = scene and scene.client and scene.client.lighting_name
    if lighting == LIGHTINGS[1] and message.scene_id ~= HOMELAND then lighting = LIGHTINGS[message.cur_weather % #LIGHTINGS + 1] end
    CallHostFromLua.ChangeLightingInfo(lighting)
  end)
end

return Sky
