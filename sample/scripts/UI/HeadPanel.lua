-- The name plates. Every entity with a name gets one, unless the client hides it. Plates that are no longer needed are reused.
local World = require "Logic/World"
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"
local panel = require("Logic/Panels").New "HeadPanel"
local Names = require "Tables/Names"
local Ids, Kinds = Names.MessageIds, Names.UIControlType
local PanelManager = LuaFramework.PanelManager
local NO_PLATE = 0

-- Two players on the same mount are at the same place on the screen, so their names must have different heights.
local NAME_HEIGHT, PASSENGER_HEIGHT = 16, 50
local OWN, PLAYER, TOWNSFOLK, ENEMY = { 0.72, 1, 0.8 }, { 0.72, 0.88, 1 }, { 1, 0.9, 0.6 }, { 1, 0.66, 0.56 }

local templates
local wanted, plates, spare = {}, {}, {}
local client_only = {} -- by id: companions and stalls, which the server doesn't know
local is_own_wanted, is_fighting = true, false

-- In a fight, the player's own name would cover that of the enemy.
local function is_own_shown() return is_own_wanted and not is_fighting end

local function find_entity(id) return World.entities[id] or client_only[id] end

local function color_of(entity)
  if entity.entity_id == World.user_id then return OWN end
  if World.IsEnemy(entity) then return ENEMY end
  return entity.row and TOWNSFOLK or PLAYER
end

local function show(plate, widget, is_shown) PanelManager.SetActive(panel.pid, plate.part, widget, Kinds.UI_GameObject, is_shown and 1 or 0) end

local function write(entity)
  local plate = plates[entity.entity_id]
  if not plate then return end
  local color = color_of(entity)
  PanelManager.SetTextValue(panel.pid, plate.part, plate.name, entity.name)
  PanelManager.SetTextColor(panel.pid, plate.part, plate.name, color[1], color[2], color[3], 1)
  PanelManager.SetLocalPosY(panel.pid, plate.part, plate.line, (entity.driver_role_id or 0) == 0 and NAME_HEIGHT or PASSENGER_HEIGHT)
  PanelManager.SetImageFillAmount(panel.pid, plate.part, plate.fill, entity.hp / entity.max_hp)
  show(plate, plate.life, World.IsEnemy(entity) and entity.hp > 0)
end

local function kind_of(id) return id == World.user_id and "own_plate" or "plate" end

local function new_plate(id)
  local kind = kind_of(id)
  local part = PanelManager.AddHeadInfo(panel.pid, templates[kind], id)
  local function find(kind, place) return PanelManager.GetPanelComponent(panel.pid, part, kind, place) end
  return {
    kind = kind, part = part, whole = find(Kinds.UI_GameObject, ""),
    name = find(Kinds.UI_Text, "Name"), line = find(Kinds.UI_RectTransform, "Name"),
    life = find(Kinds.UI_GameObject, "Life"), fill = find(Kinds.UI_Image, "Life/Fill"),
  }
end

local function may_have_plate(row)
  local info = row and row.client_info
  return not info or info.head_type ~= NO_PLATE
end

-- The client may ask for a plate before the scripts know the entity, or before this panel has been loaded.
local function give_plate(id)
  local entity = find_entity(id)
  if not (templates and entity and wanted[id] and may_have_plate(entity.row)) then return end
  if id == World.user_id and not is_own_shown() then return end
  if not plates[id] then
    local plate = table.remove(spare[kind_of(id)]) or new_plate(id)
    plates[id] = plate
    PanelManager.FreshHeadInfo(panel.pid, plate.part, id)
    show(plate, plate.whole, true)
  end
  write(entity)
end

local function add(id)
  wanted[id] = true
  give_plate(id)
end

local function take_plate(id)
  local plate = plates[id]
  if not plate then return end
  plates[id] = nil
  show(plate, plate.whole, false)
  PanelManager.AddHeadInfo2Cache(panel.pid, plate.part)
  table.insert(spare[plate.kind], plate)
end

local function remove(id)
  wanted[id] = nil
  take_plate(id)
end

function panel.OnStart(pid)
  panel.pid, templates = pid, {}
  for _, kind in ipairs { "plate", "own_plate" } do
    templates[kind], spare[kind] = PanelManager.GetPanelComponent(pid, Kinds.UI_GameObject, kind), {}
  end
  for id in pairs(wanted) do give_plate(id) end
end

function panel.OnRemove()
  panel.pid, templates, plates, spare = nil, nil, {}, {}
  require("Logic/Bubbles").Forget()
  PanelManager.RemoveAllHeadInfo()
end

local function refresh_own()
  if is_own_shown() then give_plate(World.user_id) else take_plate(World.user_id) end
end

-- Hides the player's own plate, which would cover the middle of the screen. It stays hidden even if the client asks for it.
function panel.ShowOwn(is_shown)
  is_own_wanted = is_shown
  refresh_own()
end

CallMethodFromCS.AddEntityHeadInfo, CallMethodFromCS.RemoveEntityHeadInfo = add, remove
CallMethodFromCS.AddHeadInfo, CallMethodFromCS.RemoveHeadInfo = add, remove

local function remove_client_only(id)
  client_only[id] = nil
  remove(id)
end

-- "is_shown" is a number for companions and a boolean for stalls.
function CallMethodFromCS.ShieldClientEntityHeadInfo(id, sheet_id, is_shown)
  local row = Config.Row("CfgCreatureSheet", sheet_id)
  if not is_shown or is_shown == 0 or not row or not may_have_plate(row) then return remove_client_only(id) end
  client_only[id] = { entity_id = id, row = row, name = row.client_info.show_name, logic = 0, hp = 1, max_hp = 1 }
  add(id)
end

CallMethodFromCS.DestoryClientHeadInfo = remove_client_only

local function take_modes(id, modes)
  if id ~= World.user_id then return end
  is_fighting = modes ~= 0
  refresh_own()
end

Messages.Listen(Ids.MSGID_SCENE_ENTITY_MODE_CHANGE_NOTIFYT, "PBMsgSceneEntityModeChangeNotify", function(message)
  take_modes(message.entity_id, message.modes)
end)
Events.Listen(World.ADDED, function(entity)
  take_modes(entity.entity_id, entity.modes)
  if entity.name ~= "" then add(entity.entity_id) end
end)
Events.Listen(World.LEFT, remove)
Events.Listen(World.CHANGED, write)
Events.Listen(Events.SCENE_LOADED, function()
  for id in pairs(wanted) do
    if not find_entity(id) then remove(id) end
  end
end)
