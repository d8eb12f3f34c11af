-- Lets other players take off and land, and the player take off on the deer. The client leaves that notice to the scripts.
local Messages = require "Logic/Messages"
local Riding = require "Logic/Riding"

local Flight = {}

local STATE_CHANGED = 0xf0010
local SCENE_LOADED, GROUNDED = 37, 0

function Flight.Init()
  Messages.Listen(STATE_CHANGED, "PBMsgFlyChangeStateNotify", function(message)
    if message.entity_id == World.user_id and not Riding.IsMounted() then return end
    CallHostFromLua.OnEntityFlyStateChange(message.entity_id, message.fly_state, false, true)
  end)

  -- The server sets travellers down on the ground.
  Events.Listen(SCENE_LOADED, function()
    if World.User() then CallHostFromLua.OnEntityFlyStateChange(World.user_id, GROUNDED, false, false) end
  end)
end

return Flight
