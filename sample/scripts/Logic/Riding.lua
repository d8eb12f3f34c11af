-- The key for riding calls the deer, which can fly, or sends it away. The server only shows this to the other players. Next to another rider, the key
-- asks the server for the seat behind that rider.
local Config = require "Logic/Config"
local Deeds = require "Logic/Deeds"
local Messages = require "Logic/Messages"
local Names = require "Tables/Names"
local Ids = Names.MessageIds

local Riding = {}

local DEER, STAGE = 1, 2
local SEAT_BEHIND, REACH = "pillion", 4 -- metres
local GROUNDED, FALLING = Names.EFlyStateType.EFlyState_Normal, Names.EFlyStateType.EFlyState_Drop
local SEAT_KEPT, LOOK_AGAIN = 5, 0.3 -- seconds
local DRIVE_SECONDS, LAST_SECONDS = 25, 5

-- The type of buffs that hold the player, and the one of them that doesn't.
local CONTROL, UNSEEN = Names.EBuffType.BUFF_TYPE_EFFECT, Names.EBuffEffectType.EBuffEffect_Invisible

local rider, has_dismounted = nil, false

-- The rider behind whom the player sat before a lost connection or a change of scene. The player gets on again as soon as this rider is seen riding,
-- who may be far away by then.
local driver_before

-- The steps of the tutorial for which players need their own deer.
local OWN_DEER = { mounted = true, flew = true }

-- The buttons for taking off are only shown when the player has something to fly on and flying is allowed in this scene.
local function offer_flight()
  local scene = Config.Row("CfgSceneSheet", World.scene_id)
  CallHostFromLua.OnFlyOpenStateChange(scene ~= nil and scene.flyable == true)
end

local function tell_server(what) Messages.Send(Ids.MSGID_SCENE_SET_VAR_REQUEST, "PBMsgSceneSetVarRequest", { key = "ride", value = what }) end

local function is_passenger()
  local user = World.User()
  return user ~= nil and user.driver_role_id ~= 0
end

-- With driver 0 the entity gets off.
local function seat_behind(entity, driver)
  local before = entity.driver_role_id
  if before ~= 0 and before ~= driver then CallHostFromLua.RestMultiMount(before, entity.entity_id) end
  entity.driver_role_id = driver
  if driver ~= 0 then CallHostFromLua.RideMultiMount(driver, entity.entity_id, SEAT_BEHIND) end
  Events.Tell(World.CHANGED, entity)
  if entity ~= World.User() or before == driver then return end
  Deeds.Tell(driver == 0 and "got off" or "got on")
end

function Riding.Dismount()
  if rider then has_dismounted = true end
  rider, driver_before = nil, nil
  tell_server ""
  if is_passenger() then return seat_behind(World.User(), 0) end
  if World.User().fly_state ~= GROUNDED then CallHostFromLua.OnEntityFlyStateChange(World.user_id, FALLING, true, true) end
  CallHostFromLua.OnFlyOpenStateChange(false)
  CallHostFromLua.OnEntityMountUpdate(World.user_id, 0, 0)
end

local function mount()
  rider, driver_before, has_dismounted = World.User(), nil, false
  CallHostFromLua.SetEntityMountMoveSpeed(World.user_id, Config.Row("CfgMountSheet", DEER).move_speed)
  CallHostFromLua.OnEntityMountUpdate(World.user_id, DEER, STAGE)
  tell_server "deer"
  offer_flight()
  Deeds.Tell "mounted"
end

-- Players who already ride when they come into view get their mount without the effect for its appearance.
local function seat_other(entity, mount, is_arriving)
  entity.mount = mount
  CallHostFromLua.OnEntityMountUpdate(entity.entity_id, mount and mount.mount_id or 0, mount and mount.stage_lv or 0, 0, is_arriving)
end

-- Returns the name of a buff that prevents the player from moving.
local function what_holds()
  for _, buff in ipairs(EntityManagerToLua.GetUserBuffInfos() or {}) do
    local row = Config.Row("CfgBuffSheet", buff.buffID)
    if row.buff_type == CONTROL and row.buff_param.buff_param1 ~= UNSEEN then return row.buff_name end
  end
end

-- Returns the nearest player within reach who rides alone.
local function find_driver()
  local taken, driver, least = {}, nil, REACH ^ 2
  for _, other in pairs(World.entities) do taken[other.driver_role_id] = true end
  local x, y, z = CallHostFromLua.GetEntityPosition(World.user_id)
  for id, other in pairs(World.entities) do
    if other.mount and id ~= World.user_id and not taken[id] then
      local other_x, other_y, other_z = CallHostFromLua.GetEntityPosition(id)
      local away = (x - other_x) ^ 2 + (y - other_y) ^ 2 + (z - other_z) ^ 2
      if away < least then driver, least = id, away end
    end
  end
  return driver
end

local function get_on_again(id)
  local driver = World.entities[id]
  if id ~= driver_before or not driver or not driver.mount then return end
  if LuaFramework.PanelManager.GetLoadingState() then
    NetManagerToLua.ScheduleIn(LOOK_AGAIN, function() get_on_again(id) end)
    return
  end
  driver_before = nil
  tell_server("behind " .. id)
end

local function keep_seat(driver)
  driver_before = driver
  NetManagerToLua.ScheduleIn(SEAT_KEPT, function()
    if driver_before == driver then driver_before = nil end
  end)
  get_on_again(driver)
end

-- "user" can also be the player's record from before a lost connection.
function Riding.IsMounted(user) return rider ~= nil and (rider == World.User() or rider == user) end

-- Returns whether the player has sent the deer away. A player who never called it may be riding something else.
function Riding.HasDismounted() return has_dismounted end

-- While driving the kart, the player can't do anything else. Returns true and shows a message in this case.
function Riding.MustDriveOn()
  local is_driving = CallHostFromLua.IsUserTankMove()
  if is_driving then MsgCodePanel.Say "First finish your drive" end
  return is_driving
end

-- Returns true if the player can't walk, and shows a message with the reason. Otherwise the client would start to walk as soon as the player gets
-- off.
function Riding.MustStay()
  if is_passenger() then MsgCodePanel.Say "Press {R} to get off first" end
  return is_passenger() or Riding.MustDriveOn()
end

-- Returns whether the player sits on a deer, their own or another player's.
function Riding.IsOnDeer() return Riding.IsMounted() or is_passenger() end

function Riding.Init()
  CallMethodFromCS.OnUserRestMount = Riding.Dismount

  function CallMethodFromCS.OnMountJoystickClick()
    if CallHostFromLua.IsUserTankMove() then return MsgCodePanel.Say "Your deer waits until the drive is over" end
    if CallHostFromLua.IsUserTransNPC() then return MsgCodePanel.Say "Your deer doesn't know you in this shape" end
    if Riding.IsOnDeer() then return Riding.Dismount() end
    if World.User().hp <= 0 then return end
    local hold = what_holds()
    if hold then return MsgCodePanel.Say("Not while you are " .. hold:lower()) end
    local step = require("Logic/Road").Step()
    local driver = not (step and OWN_DEER[step.ends[1]]) and find_driver()
    if driver then tell_server("behind " .. driver) else mount() end
  end

  Events.Listen(Events.SCENE_LOADED, function()
    if Riding.IsMounted() then offer_flight() end
  end)

  -- After a lost connection, the client doesn't know about the deer any more.
  Events.Listen(Events.CONNECTED_AGAIN, function(before)
    if rider == before then mount() else CallHostFromLua.OnFlyOpenStateChange(false) end
    if before.driver_role_id ~= 0 then keep_seat(before.driver_role_id) end
  end)
  Events.Listen(World.LEFT, function(id)
    local user = World.User()
    if user and user.driver_role_id == id then keep_seat(id) end
  end)

  Messages.Listen(Ids.MSGID_SCEEN_ENTITY_MOUNT_UPDATE_NOTIFY, "PBMsgSceneEntityMountUpdateNotify", function(message)
    local entity = World.entities[message.entity_id]
    if not entity then return end
    if entity ~= World.User() then seat_other(entity, message.mount, false) end
    seat_behind(entity, message.driver_role_id)
    get_on_again(message.entity_id)
  end)
  Events.Listen(World.ADDED, function(entity)
    if entity.mount and entity ~= World.User() then seat_other(entity, entity.mount, true) end
    for _, other in pairs(World.entities) do
      if other.driver_role_id ~= 0 and (other == entity or other.driver_role_id == entity.entity_id) then seat_behind(other, other.driver_role_id) end
    end
    get_on_again(entity.entity_id)
  end)

  Events.Listen(World.CHANGED, function(entity)
    if entity == World.User() and entity.hp <= 0 and Riding.IsOnDeer() then Riding.Dismount() end
  end)

  -- Players can't ride while they are transformed, for example into a kart. The kart is a buff for a limited time, and a message warns the driver
  -- before it ends.
  local drives, warning = false, nil
  local function stop_warning()
    if warning then NetManagerToLua.ScheduleCancel(warning) end
    warning = nil
  end
  Events.Listen(Names.ClientEventID.CE_BUFF_CHANGED, function()
    if Riding.IsOnDeer() and CallHostFromLua.IsUserTransNPC() then Riding.Dismount() end
    if CallHostFromLua.IsUserTankMove() == drives then return end
    drives = not drives
    stop_warning()
    if not drives then return MsgCodePanel.Say "The drive is over" end
    MsgCodePanel.Say "You are the one at the reins: {W} drives, {A} and {D} turn"
    warning = NetManagerToLua.ScheduleIn(DRIVE_SECONDS - LAST_SECONDS, function()
      warning = nil
      MsgCodePanel.Say(LAST_SECONDS .. " seconds of your drive are left")
    end)
  end)
  Events.Listen(Events.LOGGED_OUT, function()
    drives = false
    stop_warning()
  end)
end

return Riding
