-- The homeland's buildings. The client only moves them about; where they may stay is decided here. The stand-in server knows nothing of them.
local Config = require "Logic/Config"
local Panels = require "Logic/Panels"

local Homeland = {}

local SCENE_LOADED, YARD, NO_ROOM = 37, 1, 57100

-- "x" and "z" are the middle of the footprint; "turns" counts quarters, clockwise from looking along x.
local buildings = {
  { item = 4811, x = 58, z = 72, turns = 1 },
  { item = 4812, x = 63, z = 72, turns = 1 },
  { item = 4813, x = 67, z = 77, turns = 0 },
}

-- By entity id: its building, and where a selected one would go.
local by_entity, drafts = {}, {}
local config

local function kind_of(building)
  for _, kind in ipairs(config.building_config) do
    if kind.item_id == building.item then return kind end
  end
end

-- Calls "visit" with the number of each cell of a footprint, or with nil for one outside the yard.
local function each_cell(building, visit)
  local kind, grid, yard = kind_of(building), config.grid, config.area_config[YARD]
  local columns, rows = kind.width, kind.length
  if building.turns % 2 == 1 then columns, rows = rows, columns end
  local left, near = math.floor(building.x - grid.start_pos_x - columns / 2), math.floor(building.z - grid.start_pos_z - rows / 2)
  for x = left, left + columns - 1 do
    for z = near, near + rows - 1 do
      visit(x >= 0 and z >= 0 and x < yard.width and z < yard.length and x + 1 + z * grid.grid_count_x or nil)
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

local function drafts_fit()
  local taken, fits = {}, true
  for id, building in pairs(by_entity) do
    each_cell(drafts[id] or building, function(cell)
      if cell and not taken[cell] then taken[cell] = true else fits = false end
    end)
  end
  return fits
end

local function on_enter(id)
  local building = by_entity[id]
  drafts[id] = drafts[id] or { item = building.item, x = building.x, z = building.z, turns = building.turns }
end

local function on_stop(ids, offsets)
  local next_offset = offsets:gmatch "%((.-), .-, (.-)%)"
  for text in ids:gmatch "[^,]+" do
    local id, x, z = tonumber(text), next_offset()
    drafts[id].x, drafts[id].z = by_entity[id].x + tonumber(x), by_entity[id].z + tonumber(z)
  end
end

local function on_exit()
  drafts = {}
  tell_taken_cells()
end

local function put_up_buildings()
  for _, building in ipairs(buildings) do
    local id = EntityManagerToLua.CreateHomelandBuildingClientEntity(kind_of(building).creature_id, config.scene_id,
      building.x, config.grid.start_pos_y, building.z, -building.turns * math.pi / 2, building.item)
    by_entity[id] = building
  end
end

local function take_down_buildings()
  for id in pairs(by_entity) do EntityManagerToLua.DestorySpecialClientEntity(id) end
  by_entity = {}
end

local function on_scene_loaded()
  config = Config.Document "homeland_config"
  local is_home = World.scene_id == config.scene_id
  if next(by_entity) then
    take_down_buildings()
    HomelandPanel.PutToolsAway()
    LuaFramework.PanelManager.ShowPanel("HomelandPanel", 0)
  end
  if not is_home then return end

  put_up_buildings()
  tell_taken_cells()
  EntityManagerToLua.RefreshAreaData(tostring(YARD))
  EntityManagerToLua.SetGhostMoveCallback(on_enter, nil, on_stop, on_exit)
  EntityManagerToLua.SetGhostCanPickUpFunc(function(id) return by_entity[id] ~= nil end)
  Panels.Open "HomelandPanel"
end

-- Leaving puts back what has not been kept.
function Homeland.SetBuilding(is_on)
  if not is_on then
    EntityManagerToLua.ChangeCameraDistance(8)
    EntityManagerToLua.ChangeCameraRotate(20, 0)
  end
  EntityManagerToLua.ChangeHomelandBuildMode(is_on, true)
  EntityManagerToLua.ChangeCameraDistance(22)
  EntityManagerToLua.ChangeCameraRotate(50, 0)
end

function Homeland.Turn()
  for _, draft in pairs(drafts) do draft.turns = draft.turns + 1 end
  EntityManagerToLua.RotateHomelandBuilding()
end

function Homeland.Keep()
  if not drafts_fit() then return CallMethodFromCS.ParseMsgCode(NO_ROOM) end
  for id, draft in pairs(drafts) do
    local building = by_entity[id]
    building.x, building.z, building.turns = draft.x, draft.z, draft.turns
  end
  EntityManagerToLua.ClearCurHomelandGhostBuilding()
end

function Homeland.Init() Events.Listen(SCENE_LOADED, on_scene_loaded) end

return Homeland
