-- Handles clicks on people: the player walks up to them, and they say their lines.
local Deeds = require "Logic/Deeds"
local Gathering = require "Logic/Gathering"
local Riding = require "Logic/Riding"
local lines = require "Tables/Talks"
local Talks = {}

local host = CallHostFromLua
local SAME_SPOT, ROOM = 0.6, 1.2 -- metres
local SETTLED = 0.5 -- seconds
local CROWDED = { arrived = true, ["began to watch"] = true, watched = true, ["got off"] = true }
local THIS_LINE, NO_TRACK, NO_OFFSET, JUST_ARRIVE = 0, false, 0, 0

-- After conversations, stories and riding together, several players often stand at the same place. The same can happen when a player reconnects. If
-- another player is already there, the player steps aside. Two who do this at the same time go to different sides.
local function make_room()
  local user = World.User()
  if not user or user.hp <= 0 or user.driver_role_id ~= 0 or host.IsFindingPath() then return end
  local x, y, z = host.GetEntityPosition(World.user_id)
  for id, other in pairs(World.entities) do
    local other_x, _, other_z = host.GetEntityPosition(id)

    -- The height doesn't count, because a rider who jumps off the deer lands here.
    local is_here = (x - other_x) ^ 2 + (z - other_z) ^ 2 < SAME_SPOT ^ 2
    if is_here and other ~= user and other.role_main_data and other.driver_role_id == 0 then
      local side = math.rad(EntityManagerToLua.GetEntityForwardAngle(World.user_id) + (id < World.user_id and 90 or -90))
      EntityManagerToLua.MoveToGroundPostion(World.scene_id, THIS_LINE, x + ROOM * math.cos(side), y, z + ROOM * math.sin(side),
        NO_TRACK, NO_OFFSET, JUST_ARRIVE)
      return
    end
  end
end

-- A player who has lost their seat in the air must land first.
local function make_room_when_settled()
  local _, height = host.GetEntityPosition(World.user_id)
  NetManagerToLua.ScheduleIn(SETTLED, function()
    if not World.User() then return end
    local _, now = host.GetEntityPosition(World.user_id)
    if now == height then make_room() else make_room_when_settled() end
  end)
end

function Talks.Init()
  function CallMethodFromCS.HandleTouchEntity(id)
    local touched = World.entities[id]
    if not touched or not touched.row then return end
    local creature, is_plant = tonumber(touched.sheet_id), touched.row.gather_data ~= nil
    if not lines[creature] and not is_plant or Riding.MustStay() then return end
    if is_plant then Gathering.Begin(id) else host.DoMove2NpcTalk(World.scene_id, id, creature) end
  end

  -- If several people stand close together, the one that was clicked is used.
  function CallMethodFromCS.OnClickTarget()
    local clicked = host.GetTarget()[1]
    host.LuaSetTarget(clicked)
    CallMethodFromCS.HandleTouchEntity(clicked)
  end

  function CallMethodFromCS.OpenNPCFunc(creature)
    local its_lines = lines[creature]
    if not its_lines then return end
    TalkPanel.Begin(creature, its_lines.at and its_lines.at[World.scene_id] or its_lines)
    make_room()
  end

  Events.Listen(Deeds.DONE, function(deed)
    if CROWDED[deed] then make_room_when_settled() end
  end)
end

return Talks
