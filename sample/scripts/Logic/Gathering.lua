-- Handles clicks on plants that can be picked: the player walks there, picks the plant for a while and then gets it.
local Messages = require "Logic/Messages"
local Riding = require "Logic/Riding"
local Gathering = {}

local host = CallHostFromLua
local BEGIN, BEGUN, BREAK_OFF, ENDED = 198993, 199008, 199025, 199040
local ANY_MOVE, MOVE_BEGINS = 3, 1
local ARM = 0.7 -- metres
local TAKEN = 59101 -- somebody else was faster
local wanted

-- The plant next to which the player kneels, and the plant that the server hasn't given yet.
local picked, awaited
local LATEST_WORD = 1 -- second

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
  if gathering then host.SetEntityState(id, gathering.gather_state, true, ANY_MOVE, 0, false, 1, 0) end
end

local function rise()
  if not picked then return end
  if World.User() then host.ResetEntityState(World.user_id) end
  picked = nil
  host.UnRegisterCallLuaMethod(MOVE_BEGINS)
end

local function tell_of_loss() CallMethodFromCS.ParseMsgCode(TAKEN) end

local function walk_off()
  awaited = nil
  if picked then Messages.Send(BREAK_OFF, "PBMsgSceneEntityInteractEndRequest") end
  rise()
end

local function pick()
  local plant = wanted

  -- The player can't reach the ground while riding.
  if Riding.IsMounted() then Riding.Dismount() end
  Messages.Ask(BEGIN, "PBMsgSceneEntityInteractBeginRequest", { target_id = plant.entity_id }, "PBMsgSceneEntityInteractBeginResponse", function(answer)
    if not answer then return end
    if answer.return_code ~= 0 then return tell_of_loss() end
    picked, awaited = plant, plant
    host.RegisterCallLuaMethod(MOVE_BEGINS)
    kneel(World.user_id, plant)
    local seconds = plant.row.gather_data.gather_time / 1000
    NetManagerToLua.ScheduleIn(seconds, function()
      if picked == plant then rise() end
    end)
    NetManagerToLua.ScheduleIn(seconds + LATEST_WORD, function()
      local user = World.User()
      if awaited == plant and user and user.hp > 0 then tell_of_loss() end
    end)
  end)
end

function Gathering.Init()
  function CallMethodFromCS.SetAutoGatherStatus()
    if wanted and World.entities[wanted.entity_id] then pick() end
  end

  -- If the player walks away, manually or automatically, the picking is cancelled.
  CallMethodFromCS.OnJoystickMoveSta, CallMethodFromCS.FindingPathSuccess = walk_off, walk_off

  -- In these cases the player knows why there was no plant, so no message is shown.
  for _, parted in ipairs { Events.SCENE_LEFT, Events.CONNECTION_BROKE } do
    Events.Listen(parted, function() awaited = nil end)
  end

  Messages.Listen(BEGUN, "PBMsgSceneEntityInteractBeginNotify", function(message)
    local plant = World.entities[message.target_id]
    if plant and World.entities[message.enity_id] then kneel(message.enity_id, plant) end
  end)
  Messages.Listen(ENDED, "PBMsgSceneEntityInteractEndNotify", function(message)
    if message.enity_id ~= World.user_id then return host.ResetEntityState(message.enity_id) end
    awaited = nil
    local plant = World.entities[message.target_id] or wanted
    if not plant then return end
    BagPanel.Add "moonbells"
    MsgCodePanel.Say("You have picked a " .. plant.name:lower())
  end)
end

return Gathering
