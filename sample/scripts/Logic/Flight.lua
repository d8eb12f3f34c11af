-- Lets other players take off and land. The client leaves that notice to the scripts.
local Messages = require "Logic/Messages"

local Flight = {}

local STATE_CHANGED = 0xf0010

function Flight.Init()
  Messages.Listen(STATE_CHANGED, "PBMsgFlyChangeStateNotify", function(message)
    CallHostFromLua.OnEntityFlyStateChange(message.entity_id, message.fly_state, false, true)
  end)
end

return Flight
