-- Stores what scripts know about the visible entities, and handles messages about them that the client leaves to the scripts.
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Names = require "Tables/Names"
local Ids, Logic = Names.MessageIds, Names.EEntityLogicType

local host = CallHostFromLua

-- "entities" contains the server's records by id, with the additional fields "hp", "max_hp", "level", "name", "logic" and, for creatures, "row".
World = { entities = {}, user_id = 0, scene_id = 0, player_speed = 0 }

-- Events of the scripts. Listeners get the entity's record.
World.ADDED, World.CHANGED = "entity added", "entity changed"
-- Listeners get the id of an entity that is no longer visible.
World.LEFT = "entity left"
-- The player has come near a creature whose row asks for this event. Listeners get the creature's id and the id of its row.
World.CLOSE = "creature close"

-- If nothing must be loaded, this event comes before the server's message. This listener is registered first, so that all later ones already know the
-- scene.
Events.Listen(Events.SCENE_LOADED, function(scene) World.scene_id = scene end)

function World.User() return World.entities[World.user_id] end

function World.IsEnemy(entity) return entity.logic >= Logic.EEntityLogic_Monster end

local function logic_of(row)
  if not row then return 0 end
  if row.creature_type == Names.ECreatureType.ECreature_Monster then
    return math.min(Logic.EEntityLogic_Monster + math.max(row.monster_type, 1) - 1, Logic.EEntityLogic_Boss)
  end
  return row.gather_data and Logic.EEntityLogic_GatherNpc or Logic.EEntityLogic_Npc
end

local function take_properties(entity, properties)
  for _, property in ipairs(properties) do
    local value = tonumber(property.prop_value)
    if property.prop_type == Names.EViewPropType.EViewProp_CurHp then
      entity.hp = value
    elseif property.prop_type == Names.EViewPropType.EViewProp_MaxHp then
      entity.max_hp = value
    elseif property.prop_type == Names.EViewPropType.EViewProp_CurLevel then
      entity.level = value
    end
  end
end

local function name_of(entity)
  if entity.role_main_data then return entity.role_main_data.role_name end
  if entity.creature_name ~= "" then return entity.creature_name end
  return entity.row and entity.row.client_info and entity.row.client_info.show_name or ""
end

-- The client has already created the entity from the same message, but it doesn't set its type, speed and health.
local function complete(entity)
  host.OnEntityLogicTypeChange(entity.entity_id, entity.logic)
  host.SetEntityMoveSpeed(entity.entity_id, entity.row and tonumber(entity.row.run_speed) or World.player_speed)
  host.OnEntityCurHpChange(entity.entity_id, entity.hp)
end

local function remember(records)
  for _, entity in ipairs(records) do
    entity.row = entity.entity_type == Names.EEntityType.NPC and Config.Row("CfgCreatureSheet", tonumber(entity.sheet_id)) or nil
    entity.hp, entity.max_hp, entity.level = 1, 1, 1
    entity.name, entity.logic = name_of(entity), logic_of(entity.row)
    take_properties(entity, entity.view_prop)
    complete(entity)

    -- Entities that are carried, such as the driver of a kart, belong to their player. They have neither a name plate nor a dot on the map.
    if entity.attached_entity_id == 0 then
      World.entities[entity.entity_id] = entity
      Events.Tell(World.ADDED, entity)
    end
  end
end

local function tell_of_those_who_left(known)
  for id in pairs(known) do
    if id ~= World.user_id then Events.Tell(World.LEFT, id) end
  end
end

-- SCENE_LOADED can't be used for this, because it comes before the server's message if nothing must be loaded.
local function leave_all_behind()
  local known = World.entities
  World.entities = { [World.user_id] = World.User() }
  tell_of_those_who_left(known)
end

-- Only set after a lost connection, until the server has placed the player again: the player's old record and the old scene.
local before, scene_before

local function listen_to_entities()
  Messages.Listen(Ids.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, "PBMsgEnterGameSceneResponse", function(message)
    if not message.user_entity then return end
    -- The connection may be lost again before the player has been placed.
    if not before then before, scene_before = World.User(), World.scene_id end
    local known = World.entities
    World.entities, World.user_id, World.scene_id = {}, message.user_entity.entity_id, message.scene_id
    tell_of_those_who_left(known)
    World.player_speed = tonumber(message.origin_move_speed)
    remember { message.user_entity }
    remember(message.entity_list)
  end)
  Messages.Listen(Ids.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY, "PBMsgSceneSwitchSceneNotify", function(message)
    leave_all_behind()
    World.scene_id = message.scene_id
    remember(message.entity_list)
    local known = before
    before = nil
    if known and message.scene_id == scene_before then Events.Tell(Events.CONNECTED_AGAIN, known) end
  end)
  Messages.Listen(Ids.MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY, "PBMsgSceneEntityInEyeshotNotify", function(message) remember(message.entity_list) end)
  Messages.Listen(Ids.MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY, "PBMsgSceneEntityOutEyeshotNotify", function(message)
    for _, id in ipairs(message.entity_id) do
      if id ~= World.user_id then
        World.entities[id] = nil
        Events.Tell(World.LEFT, id)
      end
    end
  end)
end

local function pass_on_notices()
  Messages.Listen(Ids.MSGID_SCENE_ACTOR_STATE_NOTIFY, "PBMsgSceneActorStateNotify", function(message)
    host.OnEntityStateChange(message.entity_id, message.state)
  end)
  Messages.Listen(Ids.MSGID_SCENE_ENTITY_MODE_CHANGE_NOTIFYT, "PBMsgSceneEntityModeChangeNotify", function(message)
    host.OnUpdateFightMode(message.entity_id, message.modes)
  end)
  Messages.Listen(Ids.MSGID_SCENE_REVIVE_NOTIFY, "PBMsgSceneReviveNotify", function(message) host.OnEntityRevive(message.entity_id) end)
  Messages.Listen(Ids.MSGID_SCENE_ENTITY_VIEW_PROPERTY_NOTIFY, "PBMsgSceneViewPropNotify", function(message)
    local entity = World.entities[message.entity_id]
    if not entity then return end
    take_properties(entity, message.view_prop)
    host.OnEntityCurHpChange(entity.entity_id, entity.hp)
    Events.Tell(World.CHANGED, entity)
  end)
end

local function answer_the_client()
  local function setter(field)
    return function(id, value)
      local entity = World.entities[id]
      if not entity then return end
      entity[field] = tonumber(value)
      Events.Tell(World.CHANGED, entity)
    end
  end

  CallMethodFromCS.SetEntityCurHp, CallMethodFromCS.SetEntityMaxHp = setter "hp", setter "max_hp"

  function CallMethodFromCS.CloseToUser(id, creature) Events.Tell(World.CLOSE, id, creature) end

  function CallMethodFromCS.GetEntityMaxHp(id)
    local entity = World.entities[id]
    return entity and entity.max_hp or 1
  end

  function CallMethodFromCS.GetUserRelationType(id)
    local entity = World.entities[id]
    return entity and World.IsEnemy(entity) and Names.ERelationType.ERelation_Enemy or Names.ERelationType.ERelation_Friend
  end
end

function World.Init()
  listen_to_entities()
  pass_on_notices()
  answer_the_client()
  Events.Listen(Events.SCENE_LOADED, function()
    if not World.User() then return end
    for _, name in ipairs(require("Logic/Contents").world_panels) do Panels.Open(name) end
  end)

  Events.Listen(Events.LOGGED_OUT, function()
    World.entities, World.user_id, World.scene_id, before = {}, 0, 0, nil
    for _, name in ipairs(require("Logic/Contents").world_panels) do LuaFramework.PanelManager.ShowPanel(name, 0) end
  end)
end

return World
