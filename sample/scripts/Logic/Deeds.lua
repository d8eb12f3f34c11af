-- Events for everything the player does that other scripts wait for: Events.Listen(Deeds.DONE, function(deed, what) end).
local Messages = require "Logic/Messages"

local Deeds = { DONE = "deed done" }

local DIED = 2005
local LEAPT, GLIDING = 199938, 4
local FLIGHT, LANDED = 983042, 0
local PUT_BLOCK = 8519746
local BUFF_ENDED, KART = 9077, 1010
local TELL_OF_SKILLS = 5

function Deeds.Tell(deed, what) Events.Tell(Deeds.DONE, deed, what) end

function Deeds.Init()
  Events.Listen(Events.SCENE_LOADED, function()
    Deeds.Tell("arrived", World.scene_id)
    Deeds.Tell "landed" -- the server puts players on the ground when they change the scene
  end)
  Events.Listen(DIED, function(id)
    local fallen = World.entities[id]
    if fallen and fallen.row then Deeds.Tell("slain", fallen.row.id) end
  end)
  Messages.Listen(LEAPT, "PBMsgSceneQingGongRespnose", function(message)
    if message.return_code == 0 and message.qinggong_type == GLIDING then Deeds.Tell "glided" end
  end)
  Messages.Listen(FLIGHT, "PBMsgFlyChangeStateResponse", function(message)
    if message.return_code == 0 then Deeds.Tell(message.fly_state == LANDED and "landed" or "flew") end
  end)
  Messages.Listen(PUT_BLOCK, "PBMsgChunkPutBlockResponse", function(message)
    if message.return_code == 0 then Deeds.Tell "built" end
  end)
  Events.Listen(World.ADDED, function(entity)
    if entity.pet_main_data and entity.owner_id == World.user_id then Deeds.Tell "called the fox" end
  end)
  Events.Listen(BUFF_ENDED, function(buff)
    if buff == KART then Deeds.Tell "drove" end
  end)
  CallHostFromLua.RegisterCallLuaMethod(TELL_OF_SKILLS)
  function CallMethodFromCS.UseSkillBySlot() Deeds.Tell "used a skill" end
  function CallMethodFromCS.OnPlayCinemaFinished(id) Deeds.Tell("watched", id) end
end

return Deeds
