-- Leads a newcomer along the opening road (Tables/Road): a step ends when the player has done what it asks for, and the next one begins.
-- How far a character has come is kept with it.
local Deeds = require "Logic/Deeds"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local steps = require "Tables/Road"
local Tasks = EntityManagerToLua

local Road = { MOVED_ON = "road moved on" }

local ENTERED, FRONT_DATA, ROAD = 65650, 65747, 1
local SCENE_LOADED, SET_VARIABLE = 37, 198673
local WALK_ONLY = false

-- What the client keeps with the character, and the number of the step; a number below 0 is where the player left the road.
local kept, place = {}, 0

local go_to

local ways = {
  talk = function(scene, creature) Tasks.ExecuteTaskTalkAction(scene, creature, 0, WALK_ONLY) end,
  story = function(scene, creature, cutscene) Tasks.ExecuteTaskStoryAction(scene, creature, cutscene, WALK_ONLY) end,
  go = function(scene, x, y, z) Tasks.ExecuteTaskMoveAction(scene, x, y, z, WALK_ONLY) end,
  fight = function(scene, creature) Tasks.ExecuteAttack2NPC(scene, creature, WALK_ONLY, false) end,
  open = Panels.Open,
  finish = function() go_to(place + 1) end,
  borrow = function(what) Messages.Send(SET_VARIABLE, "PBMsgSceneSetVarRequest", { key = "borrow", value = what }) end,
}

function Road.Step() return steps[place] end

function Road.Count() return place, #steps end

function Road.Lead()
  local lead = Road.Step().lead
  if lead then ways[lead[1]](unpack(lead, 2)) end
end

function go_to(number)
  local before = Road.Step()
  if before and before.lead and before.lead[1] == "fight" then Tasks.StopAutoFight() end
  place = number
  kept.guide_data = { guideInfo = { { guide_index = ROAD, step_index = place } } }
  Messages.Send(FRONT_DATA, "PBMsgFrontDataReport", { front_data = kept })
  Events.Tell(Road.MOVED_ON)
  local step = Road.Step()
  if step and step.at_once then Road.Lead() end
end

function Road.Leave() go_to(-place) end

-- To where the player left it, or to the beginning for one who has seen all of it.
function Road.Return()
  if not Road.Step() then go_to(place < 0 and -place or 1) end
end

function Road.Init()
  Messages.Listen(ENTERED, "PBMsgEnterGameSceneResponse", function(message)
    if not message.user_entity then return end
    kept = message.front_data or {}
    local guide = kept.guide_data and kept.guide_data.guideInfo[1]
    place = guide and guide.step_index or 1
  end)
  Events.Listen(SCENE_LOADED, function()
    if World.User() then Events.Tell(Road.MOVED_ON) end
  end)
  Events.Listen(Deeds.DONE, function(deed, what)
    local step = Road.Step()
    if step and step.ends[1] == deed and step.ends[2] == what then go_to(place + 1) end
  end)
end

return Road
