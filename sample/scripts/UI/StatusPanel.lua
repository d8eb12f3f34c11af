-- The frames for the player and the target, and the minimap with a dot for every visible entity.
local Config = require "Logic/Config"
local Panels = require "Logic/Panels"
local Riding = require "Logic/Riding"
local Widgets = require "Logic/Widgets"
local World = require "Logic/World"
local Kinds = require("Tables/Names").UIControlType
local panel = Panels.New "StatusPanel"
local PanelManager = LuaFramework.PanelManager
local OWN_RING_STAYS = 1.5
local THIS_LINE, NO_TRACK, NO_OFFSET, JUST_ARRIVE = 0, false, 0, 0
local BEFORE_A_FOE = 2 -- metres; every weapon can reach that far
local MAP, UNITS_PER_METRE, DOT_RADIUS = "Minimap/Mask/Inner/Map", 3, 2

-- The target's frame is next to the player's. If the window is too narrow, it is below the task display.
local BESIDE, BELOW, ROOM_BESIDE = { 330, -12 }, { 14, -170 }, 1212

local maps = {
  [1001] = { name = "Lakeside", picture = "map_town", metres = 120 },
  [1002] = { name = "Boar Meadow", picture = "map_field", metres = 140 },
  [1003] = { name = "Training ground", picture = "map_training", metres = 100 },
  [1004] = { name = "Training ground", picture = "map_training", metres = 100 },
}

local widgets, target_id, friend_id
local markers, spare = {}, {}

local function write_frame(frame, entity)
  widgets:Show(frame, entity ~= nil)
  if not entity then return end
  widgets:Write(frame .. "/Name", entity.name)
  widgets:Write(frame .. "/Badge/Level", tostring(entity.level))
  widgets:Write(frame .. "/Life/Numbers", entity.hp .. " / " .. entity.max_hp)
  PanelManager.SetImageFillAmount(panel.pid, widgets:Id(Kinds.UI_Image, frame .. "/Life/Fill"), entity.hp / entity.max_hp)
end

local function face_of(entity)
  local art = entity.row and entity.row.client_info and Config.Row("CfgCreatureArtSheet", entity.row.client_info.art_id)
  return "icon-" .. (art and art.head_icon ~= "" and art.head_icon or "hero")
end

local function write_frames()
  if not widgets then return end
  write_frame("Player", World.User())
  local target = World.entities[target_id]
  write_frame("Target", target)
  if target then PanelManager.SetSprite(panel.pid, widgets:Id(Kinds.UI_Sprite, "Target/Portrait"), face_of(target)) end
end

local function place_target()
  if not widgets then return end
  local width = Panels.WindowSize()
  local place = width < ROOM_BESIDE and BELOW or BESIDE
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Target"), place[1], place[2], 0)
end

local function new_marker()
  local function place(name) return widgets:Id(Kinds.UI_GameObject, MAP .. name) end
  local part = PanelManager.GetPanelCloneGameObject(panel.pid, place "/Markers/Marker", place "/Markers")
  local function find(kind) return PanelManager.GetPanelComponent(panel.pid, part, kind, "") end
  return { part = part, whole = find(Kinds.UI_GameObject), dot = find(Kinds.UI_Image) }
end

local function add_marker(entity)
  if not widgets or entity.entity_id == World.user_id then return end
  local marker = markers[entity.entity_id] or table.remove(spare) or new_marker()
  markers[entity.entity_id] = marker
  local color = World.IsEnemy(entity) and { 255, 84, 64 } or entity.row and { 255, 220, 110 } or { 130, 205, 255 }
  PanelManager.SetImageColor(panel.pid, marker.part, marker.dot, color[1], color[2], color[3], 255)
  PanelManager.SetUIMapInfo(panel.pid, marker.part, marker.whole, entity.entity_id)
  PanelManager.SetActive(panel.pid, marker.part, marker.whole, Kinds.UI_GameObject, 1)
end

local function remove_marker(id)
  local marker = markers[id]
  if not marker then return end
  markers[id] = nil
  PanelManager.SetActive(panel.pid, marker.part, marker.whole, Kinds.UI_GameObject, 0)
  table.insert(spare, marker)
end

local function show_scene()
  if not widgets then return end
  write_frames()
  for id in pairs(markers) do remove_marker(id) end

  local map = maps[World.scene_id]
  widgets:Show("Minimap", map ~= nil)
  if not map then return end
  widgets:Write("Minimap/Plaque/Name", map.name)
  PanelManager.SetUIMapScalling(UNITS_PER_METRE, UNITS_PER_METRE, 0, 0)
  PanelManager.SetDeltaSize(panel.pid, widgets:Id(Kinds.UI_RectTransform, MAP), map.metres * UNITS_PER_METRE, map.metres * UNITS_PER_METRE)
  PanelManager.SetRawImage(panel.pid, widgets:Id(Kinds.UI_RawImageController, MAP), map.picture, 1)
  for _, entity in pairs(World.entities) do add_marker(entity) end
end

local function who_stands_at(x, z)
  for id, entity in pairs(World.entities) do
    local place = entity.row and CallHostFromLua.GetEntityPos(id)
    if place and (place[1] - x) ^ 2 + (place[3] - z) ^ 2 < DOT_RADIUS ^ 2 then return id, World.IsEnemy(entity) end
  end
end

-- Clicking a dot on the map is like clicking the entity itself. An enemy is selected, and the player stops in front of it.
local function walk_to_place_on_map(map_x, map_y)
  local x, z = map_x / UNITS_PER_METRE, map_y / UNITS_PER_METRE
  local id, is_foe = who_stands_at(x, z)
  if id and not is_foe then return CallMethodFromCS.HandleTouchEntity(id) end
  if is_foe then
    CallHostFromLua.LuaSetTarget(id)
    local place = CallHostFromLua.GetEntityPos(id)
    x, z = place[1], place[3]
  end
  if Riding.MustStay() then return end
  local height = CallHostFromLua.GetEntityPos(World.user_id)[2]
  EntityManagerToLua.MoveToGroundPostion(World.scene_id, THIS_LINE, x, height, z, NO_TRACK, is_foe and BEFORE_A_FOE or NO_OFFSET, JUST_ARRIVE)
end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  PanelManager.SetPointEventListener(pid, widgets:Id(Kinds.UI_GameObject, MAP), walk_to_place_on_map)
  place_target()
  show_scene()
end

function panel.OnRemove() widgets, markers, spare = nil, {}, {} end

function CallMethodFromCS.UpdateEntityTargetID(id)
  target_id = id
  write_frames()
end

-- Players who heal themselves are shown in the ring of the selected friend. After a while that ring is removed, so that the enemy's ring is shown
-- again.
function CallMethodFromCS.UpdateEntityFriendTargetID(id)
  friend_id = id
  if id ~= World.user_id then return end
  NetManagerToLua.ScheduleIn(OWN_RING_STAYS, function()
    if friend_id == World.user_id then CallHostFromLua.LuaSetFriendTarget(0) end
  end)
end

-- The healing skill is used on the one who has less health: the player or the selected friend.
function CallMethodFromCS.IsAutoFightRecoverOther()
  local user, friend = World.User(), World.entities[friend_id]
  return user ~= nil and friend ~= nil and friend.role_main_data ~= nil and friend.hp > 0 and friend.hp / friend.max_hp < user.hp / user.max_hp
end

Panels.OnResize(place_target)
Events.Listen(Events.SCENE_LOADED, show_scene)
Events.Listen(Events.CONNECTED_AGAIN, write_frames)
Events.Listen(World.ADDED, add_marker)
Events.Listen(World.LEFT, remove_marker)
Events.Listen(World.CHANGED, function(entity)
  if entity.entity_id == World.user_id or entity.entity_id == target_id then write_frames() end
end)
