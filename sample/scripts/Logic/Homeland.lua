-- The homeland's buildings. The client only moves them about; where they may stay is decided here, and kept with the character.
local Config = require "Logic/Config"
local Keeping = require "Logic/Keeping"
local Panels = require "Logic/Panels"

-- An event of the scripts' own, with whether any building is chosen.
local Homeland = { CHOSEN = "buildings chosen", items = { Cottage = 4811, Shed = 4812, Well = 4813 } }

local YARD = 1
local NO_ROOM, TOO_CLOSE = 57100, 57000
local NEAREST, FARTHEST, SEARCH_HEIGHT = 12, 37, 8

-- Each building's item, the middle of its footprint in x and z, and its quarter turns, clockwise from looking along x.
local KEPT, ENTRY, FIRST_BUILDINGS = "buildings", "(%d+) (%S+) (%S+) (%d+);", "4811 58.5 72.5 1;4812 64.5 72.5 1;4813 67.5 78.5 0;"
local buildings = {}

-- By entity id: its building; and by how many quarters each chosen one has been turned.
local by_entity, turned = {}, {}
local config
local distance, angle

local function kind_of(building)
  for _, kind in ipairs(config.building_config) do
    if kind.item_id == building.item then return kind end
  end
end

-- The near left corner of a building's footprint, in cells from the grid's own, and its size.
local function footprint(building)
  local kind, grid = kind_of(building), config.grid
  local columns, rows = kind.width, kind.length
  if building.turns % 2 == 1 then columns, rows = rows, columns end
  return math.floor(building.x - grid.start_pos_x - columns / 2), math.floor(building.z - grid.start_pos_z - rows / 2), columns, rows
end

-- Calls "visit" with the number of each cell of a footprint, or with nil for one outside the yard.
local function each_cell(building, visit)
  local left, near, columns, rows = footprint(building)
  local yard = config.area_config[YARD]
  for x = left, left + columns - 1 do
    for z = near, near + rows - 1 do
      visit(x >= 0 and z >= 0 and x < yard.width and z < yard.length and x + 1 + z * config.grid.grid_count_x or nil)
    end
  end
end

local function tell_taken_cells()
  local cells = {}
  for _, building in ipairs(buildings) do
    each_cell(building, function(cell) cells[#cells + 1] = cell end)
  end
  EntityManagerToLua.RefreshGridData(table.concat(cells, ","))
end

local function read_buildings()
  buildings = {}
  for item, x, z, turns in (Keeping.Flag(KEPT) or FIRST_BUILDINGS):gmatch(ENTRY) do
    buildings[#buildings + 1] = { item = tonumber(item), x = tonumber(x), z = tonumber(z), turns = tonumber(turns) }
  end
end

local function keep_buildings()
  local entries = {}
  for i, building in ipairs(buildings) do
    entries[i] = ("%d %.1f %.1f %d;"):format(building.item, building.x, building.z, building.turns % 4)
  end
  Keeping.SetFlag(KEPT, table.concat(entries))
end

local function put_up(building)
  local id = EntityManagerToLua.CreateHomelandBuildingClientEntity(kind_of(building).creature_id, config.scene_id,
    building.x, config.grid.start_pos_y, building.z, -building.turns * math.pi / 2, building.item)
  by_entity[id] = building
end

local function take_down(id)
  EntityManagerToLua.DestorySpecialClientEntity(id)
  by_entity[id] = nil
end

local function covers(building, x, z)
  local left, near, columns, rows = footprint(building)
  x, z = x - config.grid.start_pos_x - left, z - config.grid.start_pos_z - near
  return x >= 0 and x < columns and z >= 0 and z < rows
end

-- Whether blocks stand on the ground of a footprint.
local function is_built_over(building)
  local left, near, columns, rows = footprint(building)
  local ground = config.grid.start_pos_y
  local first_x, first_z = config.grid.start_pos_x + left + 0.5, config.grid.start_pos_z + near + 0.5
  for x = first_x, first_x + columns - 1 do
    for z = first_z, first_z + rows - 1 do
      if EntityManagerToLua.GetTargetPositionY(config.scene_id, x, ground + SEARCH_HEIGHT, z) > ground + 0.5 then return true end
    end
  end
  return false
end

-- Where the chosen buildings stand now, by entity id, and the number of what to tell the player when they can't stay there.
local function new_places()
  local places, taken, refusal = {}, {}, nil
  local user_x, _, user_z = CallHostFromLua.GetEntityPosition(World.user_id)
  for id, building in pairs(by_entity) do
    local place = building
    if turned[id] then
      local x, _, z = CallHostFromLua.GetClientEntityPosition(id)
      place = { item = building.item, x = x, z = z, turns = building.turns + turned[id] }
      places[id] = place
      if covers(place, user_x, user_z) then refusal = TOO_CLOSE end
      if is_built_over(place) then refusal = NO_ROOM end
    end
    each_cell(place, function(cell)
      if cell and not taken[cell] then taken[cell] = true else refusal = NO_ROOM end
    end)
  end
  return places, refusal
end

local function new_building(id)
  local creature = CallHostFromLua.GetSheetIdBuyEntityId(id)
  for _, kind in ipairs(config.building_config) do
    if kind.creature_id == creature then return { item = kind.item_id, turns = 0, is_new = true } end
  end
end

local function on_enter(id)
  local is_new, is_alone = not by_entity[id], next(turned) == nil
  by_entity[id] = by_entity[id] or new_building(id)
  turned[id] = turned[id] or 0
  -- Its door looks at the viewer as soon as it can be turned.
  if is_new and is_alone then NetManagerToLua.ScheduleIn(0, Homeland.Turn) end
  Events.Tell(Homeland.CHOSEN, true)
end

-- A new building that has not been kept goes again.
local function on_exit()
  for id in pairs(turned) do
    if by_entity[id].is_new then
      take_down(id)
      MsgCodePanel.Say "The new building was not kept, and is gone"
    end
  end
  turned = {}
  tell_taken_cells()
  Events.Tell(Homeland.CHOSEN, false)
end

-- Ends the choice, and calls "visit" with each building that was chosen and still stands.
local function release(visit)
  local chosen = turned
  EntityManagerToLua.ClearCurHomelandGhostBuilding()
  for id in pairs(chosen) do
    if by_entity[id] then visit(id, by_entity[id]) end
  end
end

-- Puts up what is kept, in place of all that stands. False in other scenes.
local function furnish()
  config = Config.Document "homeland_config"
  for id in pairs(by_entity) do take_down(id) end
  turned = {}
  if World.scene_id ~= config.scene_id then return false end
  read_buildings()
  for _, building in ipairs(buildings) do put_up(building) end
  tell_taken_cells()
  return true
end

local function on_scene_loaded()
  if LuaFramework.PanelManager.IsPanelVisible("HomelandPanel", 1) then HomelandPanel.PutToolsAway() end

  -- Also one that is still being fetched, or it would open here.
  LuaFramework.PanelManager.ShowPanel("HomelandPanel", 0)
  if not furnish() then return end
  EntityManagerToLua.RefreshAreaData(tostring(YARD))
  EntityManagerToLua.SetGhostMoveCallback(on_enter, nil, nil, on_exit)
  EntityManagerToLua.SetGhostCanPickUpFunc(function(id) return by_entity[id] ~= nil end)
  Panels.Open "HomelandPanel"
end

-- Moves the view of the building mode away from the ground, and around it.
function Homeland.Look(farther, around)
  distance, angle = math.max(NEAREST, math.min(FARTHEST, distance + farther)), (angle + around) % 360
  EntityManagerToLua.ChangeCameraDistance(distance)
  EntityManagerToLua.ChangeCameraRotate(50, angle)
end

-- Leaving puts back what has not been kept.
function Homeland.SetBuilding(is_on)
  if not is_on then
    EntityManagerToLua.ChangeCameraDistance(8)
    EntityManagerToLua.ChangeCameraRotate(20, 0)
  end
  EntityManagerToLua.ChangeHomelandBuildMode(is_on, true)
  distance, angle = 22, 0
  Homeland.Look(0, 0)
end

-- Puts up a new building under the pointer, which joins the chosen ones once its model is there.
function Homeland.Add(item) EntityManagerToLua.CreateClientGhostBuilding(item) end

function Homeland.Turn()
  for id, turns in pairs(turned) do turned[id] = turns + 1 end
  EntityManagerToLua.RotateHomelandBuilding()
end

function Homeland.Keep()
  local places, refusal = new_places()
  if refusal then return CallMethodFromCS.ParseMsgCode(refusal) end
  for id, place in pairs(places) do
    local building = by_entity[id]
    building.turns, building.x, building.z = place.turns, place.x, place.z
    if building.is_new then
      building.is_new = nil
      buildings[#buildings + 1] = building
    end
  end
  keep_buildings()
  EntityManagerToLua.ClearCurHomelandGhostBuilding()
end

-- Puts the chosen buildings back where they stood.
function Homeland.Return()
  release(function(id, building)
    take_down(id)
    put_up(building)
  end)
end

-- Takes the chosen buildings away.
function Homeland.Store()
  release(function(id, building)
    take_down(id)
    for i, standing in ipairs(buildings) do
      if standing == building then return table.remove(buildings, i) end
    end
  end)
  keep_buildings()
  tell_taken_cells()
end

function Homeland.Init()
  Events.Listen(Events.SCENE_LOADED, on_scene_loaded)
  Events.Listen(Events.CONNECTED_AGAIN, furnish)
end

return Homeland
