-- Open while the player lies dead.
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local panel = Panels.New "FallenPanel"

local STATE, REVIVE, REVIVED = 0x30120, 0x301a1, 0x301b0
local DEAD = 1
local ways = { Here = 1, Entrance = 2 }

function panel.OnStart(pid)
  panel.pid = pid
  for button, way in pairs(ways) do
    panel.OnPress("Window/" .. button, function()
      Messages.Ask(REVIVE, "PBMsgSceneReviveRequest", { revive_type = way }, "PBMsgSceneReviveResponse", function() end)
    end)
  end
end

Messages.Listen(STATE, "PBMsgSceneActorStateNotify", function(message)
  if message.entity_id == World.user_id and message.state == DEAD then Panels.Open "FallenPanel" end
end)
Messages.Listen(REVIVED, "PBMsgSceneReviveNotify", function(message)
  if message.entity_id == World.user_id then LuaFramework.PanelManager.ShowPanel("FallenPanel", 0) end
end)

return panel
