-- Handles clicks on plants that can be picked: the player walks there, picks the plant for a while and then gets it.
local Deeds = require "Logic/Deeds"
local Messages = require "Logic/Messages"
local Riding = require "Logic/Riding"
local Names = require "Tables/Names"
local Ids = Names.MessageIds
local Gathering = {}

local host = CallHostFromLua
local ARM = 0.7 -- metres
local TAKEN = 59101 -- somebody else was faster
local LATEST_WORD = 1 -- second
local wanted

-- The plant that the player is picking, as { plant = record, kneels = true when the server has allowed it }, or nil.
local errand

-- Returns a place at arm's length from the plant, on the player's side.
local function place_beside(id)
  local x, y, z = host.GetEntityPosition(id)
  local from_x, _, from_z = host.GetEntityPosition(World.user_id)
  local away_x, away_z = from_x - x, from_z - z
  local share = ARM / math.max(ARM, math.sqrt(away_x ^ 2 + away_z ^ 2))
  return x + away_x * share, y, z + away_z * share
end

function Gathering.Begin(id)
  wanted = World.entities[id]
  EntityManagerToLua.ExecuteGatherActionByPos(World.scene_id, tonumber(wanted.sheet_id), false, place_beside(id))
end

local function kneel(id, plant)
  local gathering = plant.row and plant.row.gather_data
  if gathering then host.SetEntityState(id, gathering.gather_state, true, Names.EAllowMoveType.Allow_All, 0, false, 1, 0) end
end

-- During an errand the player can't leap, and the client tells when the player walks.
local function set_errand(new)
  errand = new
  host.SetUserGatherState(new ~= nil)
  local listen = new and host.RegisterCallLuaMethod or host.UnRegisterCallLuaMethod
  listen(Names.ECallLuaMethodType.ECLM_OnJoystickMoveSta)
end

local function stand_up()
  if errand and errand.kneels and World.User() then host.ResetEntityState(World.user_id) end
  set_errand(nil)
end

-- The player does something else. The server may not have answered yet, but it handles this message after the request.
local function leave_it()
  if not errand then return end
  Messages.Send(Ids.MSGID_SCENE_ENTITY_INTERACT_END_REQUEST, "PBMsgSceneEntityInteractEndRequest")
  stand_up()
end

-- While the plant still stands there, nobody was faster: the player was taken away from it.
local function tell_of_loss(plant)
  if not World.entities[plant.entity_id] then CallMethodFromCS.ParseMsgCode(TAKEN) end
end

local function pick()
  local plant = wanted
  if errand and errand.plant == plant then return end
  leave_it()
  local own = { plant = plant }

  -- The player can't reach the ground while riding.
  if Riding.IsMounted() then Riding.Dismount() end
  set_errand(own)
  local request = { target_id = plant.entity_id }
  local id, answers = Ids.MSGID_SCENE_ENTITY_INTERACT_BEGIN_REQUEST, "PBMsgSceneEntityInteractBeginResponse"
  Messages.Ask(id, "PBMsgSceneEntityInteractBeginRequest", request, answers, function(answer)
    if errand ~= own then return end
    if not answer or answer.return_code ~= 0 then
      stand_up()
      return tell_of_loss(plant)
    end
    own.kneels = true
    kneel(World.user_id, plant)
    NetManagerToLua.ScheduleIn(plant.row.gather_data.gather_time / 1000 + LATEST_WORD, function()
      if errand ~= own then return end
      stand_up()
      tell_of_loss(plant)
    end)
  end)
end

function Gathering.Init()
  function CallMethodFromCS.SetAutoGatherStatus()
    if not wanted then return end
    if World.entities[wanted.entity_id] then pick() else CallMethodFromCS.ParseMsgCode(TAKEN) end
  end

  -- Walking away, manually or automatically, riding and skills end the picking.
  CallMethodFromCS.OnJoystickMoveSta, CallMethodFromCS.FindingPathSuccess = leave_it, leave_it
  Events.Listen(Deeds.DONE, function(deed)
    if deed == "mounted" or deed == "got on" or deed == "used a skill" then leave_it() end
  end)

  -- The server tells the one who gets the plant before the plant disappears. So this player didn't get it, and doesn't go on kneeling beside nothing.
  Events.Listen(World.LEFT, function(id)
    if not errand or errand.plant.entity_id ~= id then return end
    leave_it()
    CallMethodFromCS.ParseMsgCode(TAKEN)
  end)

  -- In these cases the player knows why there was no plant, so no message is shown.
  for _, parted in ipairs { Events.SCENE_LEFT, Events.CONNECTION_BROKE, Events.LOGGED_OUT } do Events.Listen(parted, stand_up) end

  Messages.Listen(Ids.MSGID_SCENE_ENTITY_INTERACT_BEGIN_NOTIFY, "PBMsgSceneEntityInteractBeginNotify", function(message)
    local plant = World.entities[message.target_id]
    if plant and World.entities[message.enity_id] then kneel(message.enity_id, plant) end
  end)
  Messages.Listen(Ids.MSGID_SCENE_ENTITY_INTERACT_END_NOTIFY, "PBMsgSceneEntityInteractEndNotify", function(message)
    if message.enity_id ~= World.user_id then return host.ResetEntityState(message.enity_id) end
    if errand and errand.plant.entity_id == message.target_id then stand_up() end
    local plant = World.entities[message.target_id] or wanted
    if not plant then return end
    BagPanel.Add "moonbells"
    MsgCodePanel.Say("You have picked a " .. plant.name:lower())
  end)
end

return Gathering
