-- Shows when other players take off and land, and lets the player take off on the deer. The client leaves these messages to the scripts.
local Messages = require "Logic/Messages"
local Riding = require "Logic/Riding"
local Names = require "Tables/Names"
local Ids = Names.MessageIds

local Flight = {}

local GROUNDED, FLYING = Names.EFlyStateType.EFlyState_Normal, Names.EFlyStateType.EFlyState_Fly

-- The fox can't fly. Without this, the client would put it into the air next to the deer again and again.
local is_aloft = false
local function call_fox(is_called)
  is_aloft = not is_called
  EntityManagerToLua.SetUserPetActive(is_called and 1 or 0, 1)
end

-- A passenger flies together with the rider.
function Flight.IsAloft()
  local user = World.User()
  local flyer = user and (World.entities[user.driver_role_id] or user)
  return flyer ~= nil and flyer.fly_state ~= GROUNDED
end

local function fly_along()
  local flies = Flight.IsAloft()
  if flies ~= is_aloft then call_fox(not flies) end
end

local function tell_server(state) Messages.Send(Ids.MSGID_FLY_CHANGE_STATE_REQUEST, "PBMsgFlyChangeStateRequest", { fly_state = state }) end

function Flight.Init()
  Messages.Listen(Ids.MSGID_FLY_CHANGE_STATE_RESPONSE, "PBMsgFlyChangeStateResponse", function(message)
    World.User().fly_state = message.fly_state
    call_fox(message.fly_state == GROUNDED)
  end)
  Messages.Listen(Ids.MSGID_FLY_CHANGE_STATE_NOTIFY, "PBMsgFlyChangeStateNotify", function(message)
    local flyer = World.entities[message.entity_id]
    if flyer then flyer.fly_state = message.fly_state end
    fly_along()
    if message.entity_id == World.user_id and not Riding.IsMounted() then
      -- The player had already dismounted when the server's message arrived. The server is told, so that other players see the player on foot as
      -- well.
      if message.fly_state ~= GROUNDED and Riding.HasDismounted() then tell_server(GROUNDED) end
      return
    end
    CallHostFromLua.OnEntityFlyStateChange(message.entity_id, message.fly_state, false, true)
  end)

  Events.Listen(World.CHANGED, function(entity)
    if entity == World.User() then fly_along() end
  end)

  -- After a lost connection, the fox is created again.
  Events.Listen(World.ADDED, function(entity)
    if is_aloft and entity.pet_main_data and entity.owner_id == World.user_id then call_fox(false) end
  end)

  -- The server puts players on the ground when they change the scene.
  Events.Listen(Events.SCENE_LOADED, function()
    local user = World.User()
    if not user then return end
    user.fly_state = GROUNDED
    CallHostFromLua.OnEntityFlyStateChange(World.user_id, GROUNDED, false, false)
    call_fox(true)
  end)

  -- The server lets the player continue to fly, but the fox can't follow. Without a mount, for example after falling off the deer, the player must
  -- land.
  Events.Listen(Events.CONNECTED_AGAIN, function(before)
    local user = World.User()
    if user.fly_state ~= GROUNDED and not Riding.IsMounted(before) then
      user.fly_state = GROUNDED
      CallHostFromLua.OnEntityFlyStateChange(World.user_id, GROUNDED, false, false)
      tell_server(GROUNDED)
    end
    call_fox(user.fly_state == GROUNDED)
  end)

  -- Called when the player drags the control for flying up and down. On the ground, a click on it takes off.
  function CallMethodFromCS.UIClientEventTrigger(event)
    if event == "take off" and World.User().fly_state == GROUNDED then
      tell_server(FLYING)
    end
  end
end

return Flight
