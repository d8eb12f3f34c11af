-- Guides new players through the tutorial (see Tables/Road). A step ends when the player has done what it asks for; then the next one begins. The
-- progress is stored with the character.
local Deeds = require "Logic/Deeds"
local Keeping = require "Logic/Keeping"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Riding = require "Logic/Riding"
local pb = require "pb"
local steps = require "Tables/Road"
local Names = require "Tables/Names"
local Ids = Names.MessageIds
local Tasks = EntityManagerToLua

local Road = { MOVED_ON = "road moved on" }

local ROAD = 1
local HOMELAND = 1020
local WALK_ONLY = false

-- People who lend something to players who talk to them, also outside the tutorial.
local LENDERS = { [1005] = "kart" }

-- The number of the current step. If it is negative, the player has left the tutorial at that step.
local place = 0

-- Another scene to which the player must travel before the tutorial can continue from there.
local stopover

local go_to

local ways = {
  talk = function(scene, creature) Tasks.ExecuteTaskTalkAction(scene, creature, 0, WALK_ONLY) end,
  story = function(scene, creature, cutscene) Tasks.ExecuteTaskStoryAction(scene, creature, cutscene, WALK_ONLY) end,
  go = function(scene, x, y, z) Tasks.ExecuteTaskMoveAction(scene, x, y, z, WALK_ONLY) end,
  fight = function(scene, creature) Tasks.ExecuteAttack2NPC(scene, creature, WALK_ONLY, false) end,
  open = Panels.Open,
  finish = function() go_to(place + 1) end,
  borrow = function(what)
    Messages.Ask(Ids.MSGID_SCENE_SET_VAR_REQUEST, "PBMsgSceneSetVarRequest", { key = "borrow", value = what }, "PBMsgSceneSetVarResponse", function(answer)
      -- A fox that is already there doesn't appear again.
      if answer and what == "fox" and CallMethodFromCS.GetFightingPetID() > 0 then Deeds.Tell "called the fox" end
    end)
  end,
}

function Road.Step() return steps[place] end

function Road.Count() return place, #steps end

function Road.Lead()
  local lead = Road.Step().lead
  if not lead then return end
  if type(lead[2]) == "number" then
    -- No gate leads out of the homeland.
    if World.scene_id == HOMELAND and lead[2] ~= HOMELAND then
      stopover = { scene = lead[2], step = place }
      return TravelPanel.To(lead[2])
    end
    if Riding.MustStay() then return end
  end
  ways[lead[1]](unpack(lead, 2))

  -- On the way to a gate, the client doesn't turn the camera. The player would run towards it.
  if CallHostFromLua.IsFindingPath() then CallHostFromLua.ForceFindingPathCameraFollowUser(1) end
end

-- Called when the story for which the player came couldn't be shown before.
function Road.TellAgain()
  local step = Road.Step()
  if step and step.lead and step.lead[1] == "story" then Road.Lead() end
end

-- The last enemy that was introduced by a cutscene. Afterwards the player continues to walk to it, unless other players have defeated it in the
-- meantime.
local met

-- The purpose of the last automatic walk, by the client's number. After a click on the ground, the player walks past the enemy and doesn't start to
-- fight.
local INTO_FIGHT = { [1] = true, [3] = true }
local walk

local function meet(id, creature)
  local step = Road.Step()
  if id == met or not step or not step.entry or step.ends[2] ~= creature then return end
  local is_led = CallHostFromLua.IsFindingPath() and INTO_FIGHT[walk]
  local function go_on()
    if is_led and Road.Step() == step then Road.Lead() end
  end
  if CallHostFromLua.PlayBossShowCinema(step.entry, id, go_on) == 1 then met = id end
end

-- Checks whether the player has already done what a step asks for.
local is_reached = {
  arrived = function(scene) return World.scene_id == scene end,
  mounted = Riding.IsMounted,
  flew = function() return World.User().fly_state ~= Names.EFlyStateType.EFlyState_Normal end,
  ["took up"] = function(tool) return HomelandPanel.Holds(tool) end,
  ["left the wardrobe"] = function() return not LuaFramework.PanelManager.IsPanelVisible("WardrobePanel", 1) end,
}

local function begin()
  local step = Road.Step()
  if not step then return end
  local reached = is_reached[step.ends[1]]
  if reached and reached(step.ends[2]) then return go_to(place + 1) end
  if step.at_once then Road.Lead() end
end

function go_to(number)
  local before = Road.Step()
  if before and before.lead and before.lead[1] == "fight" then Tasks.StopAutoFight() end
  place = number
  Keeping.data.guide_data = { guideInfo = { { guide_index = ROAD, step_index = place } } }
  Keeping.Send()
  Events.Tell(Road.MOVED_ON)
  begin()
end

function Road.Leave()
  go_to(-place)
  MsgCodePanel.Say "The menu leads back to the road: press Escape"
end

-- Returns to the step at which the player left the tutorial, or to the beginning if it was finished.
function Road.Return()
  if not Road.Step() then go_to(place < 0 and -place or 1) end
end

function Road.Init()
  function CallMethodFromCS.SetPathTrack(track) walk = pb.decode("PBToLuaSceneTrack", track).action_type end
  Events.Listen(World.CLOSE, meet)

  -- The client also sends this request itself, without waiting for the answer.
  Messages.Listen(Ids.MSGID_SCENE_SET_VAR_RESPONSE, "PBMsgSceneSetVarResponse", function() end)
  Messages.Listen(Ids.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, "PBMsgEnterGameSceneResponse", function(message)
    if not message.user_entity then return end
    local kept = Keeping.data.guide_data
    local guide = kept and kept.guideInfo[1]
    place = guide and guide.step_index or 1
  end)
  Events.Listen(Events.SCENE_LOADED, function()
    if not World.User() then return end
    Events.Tell(Road.MOVED_ON)
    begin()
    if stopover and stopover.scene == World.scene_id and stopover.step == place then Road.Lead() end
    stopover = nil

    -- Players who have freed the fox keep it.
    if Keeping.Flag "fox" then ways.borrow "fox" end
  end)

  -- When the connection is lost, the client puts an automatic walk aside and leaves it to the scripts to continue it.
  Events.Listen(Events.CONNECTED_AGAIN, function() Tasks.ContinueUserPreAI(1) end)
  Events.Listen(Deeds.DONE, function(deed, what)
    if deed == "called the fox" and not Keeping.Flag "fox" then Keeping.SetFlag("fox", "free") end
    if deed == "talked" and LENDERS[what] then ways.borrow(LENDERS[what]) end
    local step = Road.Step()
    if not step then return end
    if step.ends[1] == deed and step.ends[2] == what then return go_to(place + 1) end

    -- If the player has walked to the storyteller without the guide, the story starts after the conversation.
    local way, scene, teller = unpack(step.lead or {})
    if deed == "talked" and way == "story" and scene == World.scene_id and teller == what then Road.Lead() end
  end)
end

return Road
