-- Events for everything the player does that other scripts wait for: Events.Listen(Deeds.DONE, function(deed, what) end).
local Messages = require "Logic/Messages"
local Names = require "Tables/Names"
local Ids = Names.MessageIds

local Deeds = { DONE = "deed done" }

local KART = 1010

function Deeds.Tell(deed, what) Events.Tell(Deeds.DONE, deed, what) end

function Deeds.Init()
  Events.Listen(Events.SCENE_LOADED, function()
    Deeds.Tell("arrived", World.scene_id)
    Deeds.Tell "landed" -- the server puts players on the ground when they change the scene
  end)
  Events.Listen(Names.ClientEventID.CE_Entity_Death, function(id)
    local fallen = World.entities[id]
    if fallen and fallen.row then Deeds.Tell("slain", fallen.row.id) end
  end)
  Messages.Listen(Ids.MSGID_SCENE_QINGGONG_RESPONSE, "PBMsgSceneQingGongRespnose", function(message)
    if message.return_code == 0 and message.qinggong_type == Names.EQingGongStateType.EQingGongState_Gilding then Deeds.Tell "glided" end
  end)
  Messages.Listen(Ids.MSGID_FLY_CHANGE_STATE_RESPONSE, "PBMsgFlyChangeStateResponse", function(message)
    if message.return_code == 0 then Deeds.Tell(message.fly_state == Names.EFlyStateType.EFlyState_Normal and "landed" or "flew") end
  end)
  Messages.Listen(Ids.MSGID_CHUNK_PUT_BLOCK_RESPONSE, "PBMsgChunkPutBlockResponse", function(message)
    if message.return_code == 0 then Deeds.Tell "built" end
  end)
  Events.Listen(World.ADDED, function(entity)
    if entity.pet_main_data and entity.owner_id == World.user_id then Deeds.Tell "called the fox" end
  end)
  Events.Listen(Names.ClientEventID.CE_Buff_Remove, function(buff)
    if buff == KART then Deeds.Tell "drove" end
  end)
  CallHostFromLua.RegisterCallLuaMethod(Names.ECallLuaMethodType.ECLM_UseSkillBySlot)
  function CallMethodFromCS.UseSkillBySlot() Deeds.Tell "used a skill" end
  function CallMethodFromCS.OnPlayCinemaFinished(id) Deeds.Tell("watched", id) end
end

return Deeds
