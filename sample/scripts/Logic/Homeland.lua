-- The buildings in the homeland, which all players share. The client moves them, and the server decides whether they may stay there.
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Ids = require("Tables/Names").MessageIds

-- An event that tells whether any building is selected.
local Homeland = { CHOSEN = "buildings chosen", items = { Cottage = 4811, Shed = 4812, Well = 4813 } }

local YARD = 1
local MOST_BLOCKS = 255
local NEAREST, FARTHEST = 12, 37

-- The slots of the bag in which the server expects the items.
local SLOTS = { [4811] = 5, [4812] = 6, [4813] = 7 }

-- What the server has sent about each building, by the building's number. "entity" is the id of the entity that shows it.
local buildings = {}

-- By entity id: all buildings, and the selected ones.
local by_entity, chosen = {}, {}
local config, is_furnished
local distance, angle
local player_pitch, player_yaw, player_distance

local function kind_with(member, value)
  for _, kind in ipairs(config.building_config) do
    if kind[member] == value then return kind end
  end
end

-- Tells the client which cells are occupied. Those of selected buildings are free, because these buildings are being moved.
local function tell_taken_cells()
  local cells = {}
  for _, building in pairs(buildings) do
    for _, cell in ipairs(chosen[building.entity] and {} or building.use_indexids) do cells[#cells + 1] = cell end
  end
  EntityManagerToLua.RefreshGridData(table.concat(cells, ","))
end

local function put_up(building)
  local kind = kind_with("item_id", building.item_id)
  local x, y, z = building.position:match "%[(%S+),(%S+),(%S+)%]"
  if not kind or not x then return end
  building.entity = EntityManagerToLua.CreateHomelandBuildingClientEntity(kind.creature_id, config.scene_id, tonumber(x), tonumber(y), tonumber(z),
    building.angle, building.item_id)
  by_entity[building.entity], building.is_astray = building, false
end

local function take_down(building)
  if not building.entity then return end
  EntityManagerToLua.DestorySpecialClientEntity(building.entity)
  by_entity[building.entity], building.entity = nil, nil
end

-- Updates a building with data from the server. A selected building stays where the player has it until it is no longer selected.
local function settle(building, entity)
  if not building then return end
  local number = tonumber(building.building_id)
  local before = buildings[number]
  buildings[number] = building
  entity = entity or before and before.entity
  if chosen[entity] then
    by_entity[entity], building.entity, building.is_astray = building, entity, before ~= nil
  elseif is_furnished then
    if before then take_down(before) end
    put_up(building)
  end
  tell_taken_cells()
end

local function on_enter(id)
  local is_new, is_alone = not by_entity[id], next(chosen) == nil
  if is_new then
    local kind = kind_with("creature_id", CallHostFromLua.GetSheetIdBuyEntityId(id))
    by_entity[id] = { entity = id, item_id = kind.item_id, is_new = true }
  end
  chosen[id] = true
  -- Turns the building so that its door faces the camera. This is only possible in the next frame.
  if is_new and is_alone then NetManagerToLua.ScheduleIn(0, Homeland.Turn) end
  Events.Tell(Homeland.CHOSEN, true)
end

-- Called when the selection ends. New buildings that weren't saved are removed, and moved ones return to their place on the server.
local function on_exit()
  for id in pairs(chosen) do
    local building = by_entity[id]
    if building.is_new or building.is_astray then take_down(building) end
    if building.is_new then
      -- If the server has already been asked, it may still accept the building, which then appears again.
      if not Homeland.IsKeeping() then MsgCodePanel.Say "The new building was not kept, and is gone" end
    elseif building.is_astray then
      put_up(building)
    end
  end
  chosen = {}
  tell_taken_cells()
  Events.Tell(Homeland.CHOSEN, false)
end

-- Removes all buildings and shows those that the server has sent. Returns false in other scenes.
local function furnish()
  config = Config.Document "homeland_config"
  for _, building in pairs(by_entity) do take_down(building) end
  chosen = {}
  is_furnished = World.scene_id == config.scene_id
  if not is_furnished then return false end
  for _, building in pairs(buildings) do put_up(building) end
  tell_taken_cells()
  return true
end

local function on_scene_loaded()
  if LuaFramework.PanelManager.IsPanelVisible("HomelandPanel", 1) then HomelandPanel.PutToolsAway() end

  -- Also closes a panel that is still being loaded. Otherwise it would open here.
  LuaFramework.PanelManager.ShowPanel("HomelandPanel", 0)
  if not furnish() then return end
  EntityManagerToLua.RefreshAreaData(tostring(YARD))
  EntityManagerToLua.SetGhostMoveCallback(on_enter, nil, nil, on_exit)
  EntityManagerToLua.SetGhostCanPickUpFunc(function(id) return by_entity[id] ~= nil end)
  Panels.Open "HomelandPanel"
end

-- Changes the camera's distance from the ground and its direction in building mode.
function Homeland.Look(farther, around)
  distance, angle = math.max(NEAREST, math.min(FARTHEST, distance + farther)), (angle + around) % 360
  EntityManagerToLua.ChangeCameraDistance(distance)
  EntityManagerToLua.ChangeCameraRotate(50, angle)
end

-- Leaving the building mode undoes all changes that weren't saved and restores the player's view.
function Homeland.SetBuilding(is_on)
  if is_on then
    player_pitch, player_yaw, player_distance = CallHostFromLua.GetCurCameraParams()
  else
    EntityManagerToLua.ChangeCameraDistance(player_distance)
    EntityManagerToLua.ChangeCameraRotate(player_pitch, player_yaw)
  end
  EntityManagerToLua.ChangeHomelandBuildMode(is_on, true)
  distance, angle = 22, 0
  Homeland.Look(0, 0)
end

-- Creates a new building under the pointer. It is selected as soon as its model has been loaded.
function Homeland.Add(item) EntityManagerToLua.CreateClientGhostBuilding(item) end

function Homeland.Turn() EntityManagerToLua.RotateHomelandBuilding() end

-- Returns the current position and angle of a building in the form that the server expects.
local function place_of(id)
  return { position = ("[%.1f,%.1f,%.1f]"):format(CallHostFromLua.GetClientEntityPosition(id)), angle = CallHostFromLua.GetEntityAngle(id) }
end

-- Called when the server has accepted the position that was sent. In the meantime the player may have moved the building further.
local function check(id, sent)
  if not chosen[id] then return end
  local place = place_of(id)
  by_entity[id].is_astray = place.position ~= sent.position or place.angle ~= sent.angle
end

-- Sends a request and calls "go_on" if the server accepts it.
local function ask(id, name, request, go_on)
  Messages.Ask(id, ("PBMsgHomeland%sRequest"):format(name), request, ("PBMsgHomeland%sResponse"):format(name), function(answer)
    if not answer then return end
    if answer.return_code ~= 0 then return CallMethodFromCS.ParseMsgCode(answer.return_code) end
    go_on(answer)
  end)
end

-- Returns whether the server still has to decide about the places of buildings.
function Homeland.IsKeeping() return Messages.IsAsking(Ids.MSGID_HOMELAND_SAVE_BUILDINGS_REQUEST, Ids.MSGID_HOMELAND_PLACE_BUILDING_REQUEST) end

-- Existing buildings are saved first, because they make room for the new ones. The selection ends when the server has accepted everything.
function Homeland.Keep()
  local places, moved, unanswered = {}, {}, 0
  local function save(id, name, request, accept)
    unanswered = unanswered + 1
    ask(id, name, request, function(answer)
      accept(answer)
      unanswered = unanswered - 1
      if unanswered == 0 and chosen[next(places)] then EntityManagerToLua.ClearCurHomelandGhostBuilding() end
    end)
  end

  for id in pairs(chosen) do
    places[id] = place_of(id)
    places[id].building_id = by_entity[id].building_id
    if not by_entity[id].is_new then moved[#moved + 1] = places[id] end
  end
  if #moved > 0 then
    save(Ids.MSGID_HOMELAND_SAVE_BUILDINGS_REQUEST, "SaveBuildings", { buildings = moved }, function()
      for id, place in pairs(places) do
        if place.building_id then check(id, place) end
      end
    end)
  end
  for id, place in pairs(places) do
    if not place.building_id then
      place.pos = SLOTS[by_entity[id].item_id]
      save(Ids.MSGID_HOMELAND_PLACE_BUILDING_REQUEST, "PlaceBuilding", place, function(answer)
        settle(answer.info, id)
        check(id, place)
      end)
    end
  end
end

-- Puts the selected buildings back to their old places.
function Homeland.Return()
  for id in pairs(chosen) do by_entity[id].is_astray = true end
  EntityManagerToLua.ClearCurHomelandGhostBuilding()
end

-- Removes the selected buildings.
function Homeland.Store()
  local numbers = {}
  for id in pairs(chosen) do numbers[#numbers + 1] = by_entity[id].building_id end
  EntityManagerToLua.ClearCurHomelandGhostBuilding()
  if #numbers > 0 then ask(Ids.MSGID_HOMELAND_COLLECT_BUILDING_REQUEST, "CollectBuilding", { building_id = numbers }, function() end) end
end

local function on_removed(message)
  for _, number in ipairs(message.building_id) do
    local building = buildings[tonumber(number)]
    if building then
      if chosen[building.entity] then Homeland.Return() end
      take_down(building)
      buildings[tonumber(number)] = nil
    end
  end
  tell_taken_cells()
end

-- Puts a block or tool into the hands of a player and removes what was there. 0 means nothing.
local function give(id, thing)
  EntityManagerToLua.LayDown(id)
  if thing == 0 then return end
  local take = thing <= MOST_BLOCKS and EntityManagerToLua.PickupCube or EntityManagerToLua.PickupObject
  take(id, thing)
end

function Homeland.Carry(thing)
  give(World.user_id, thing)
  Messages.Send(Ids.MSGID_SCENE_SET_VAR_REQUEST, "PBMsgSceneSetVarRequest", { key = "carry", value = tostring(thing) })
end

function Homeland.Init()
  Messages.Listen(Ids.MSGID_CHUNK_PICKUP_OBJECT_NOTIFY, "PBMsgChunkPickupObjectNotify", function(message) give(message.entity_id, message.item_id) end)
  Events.Listen(World.ADDED, function(entity)
    if entity.pick_item_id ~= 0 and entity ~= World.User() then give(entity.entity_id, entity.pick_item_id) end
  end)
  Events.Listen(Events.SCENE_LOADED, on_scene_loaded)
  Messages.Listen(Ids.MSGID_HOMELAND_INFO_NOTIFY, "PBMsgHomelandInfoNotify", function(message)
    buildings = {}
    for _, building in ipairs(message.placed_buildings) do buildings[tonumber(building.building_id)] = building end

    -- The player was already in the homeland, so no scene is loaded.
    if is_furnished then furnish() end
  end)
  Messages.Listen(Ids.MSGID_HOMELAND_BUILDING_CHANGE_NOTIFY, "PBMsgHomelandBuildingChangeNotify", function(message) settle(message.info) end)
  Messages.Listen(Ids.MSGID_HOMELAND_COLLECT_BUILDING_NOTIFY, "PBMsgHomelandCollectBuildingNotify", on_removed)
end

return Homeland
