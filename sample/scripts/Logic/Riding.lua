-- The ride key calls the deer, which can fly, and sends it away. The server only shows it to the others.
local Config = require "Logic/Config"
local Deeds = require "Logic/Deeds"
local Messages = require "Logic/Messages"

local Riding = {}

local DEER, STAGE = 1, 2
local BUFFS_CHANGED, SCENE_LOADED = 9071, 37
local SET_VARIABLE, MOUNT_CHANGED = 198673, 0x301d0
local GROUNDED, FALLING = 0, 3
local DRIVE_SECONDS, LAST_SECONDS = 25, 5
local rider

-- The buttons that take off stay away until there is something to fly on, and where nobody may fly.
local function offer_flight()
  local scene = Config.Row("CfgSceneSheet", World.scene_id)
  CallHostFromLua.OnFlyOpenStateChange(scene ~= nil and scene.flyable == true)
end

local function tell_others(what) Messages.Send(SET_VARIABLE, "PBMsgSceneSetVarRequest", { key = "ride", value = what }) end

function Riding.Dismount()
  rider = nil
  tell_others ""
  if World.User().fly_state ~= GROUNDED then CallHostFromLua.OnEntityFlyStateChange(World.user_id, FALLING, true, true) end
  CallHostFromLua.OnFlyOpenStateChange(false)
  CallHostFromLua.OnEntityMountUpdate(World.user_id, 0, 0)
end

local function mount()
  rider = World.User()
  CallHostFromLua.SetEntityMountMoveSpeed(World.user_id, Config.Row("CfgMountSheet", DEER).move_speed)
  CallHostFromLua.OnEntityMountUpdate(World.user_id, DEER, STAGE)
  tell_others "deer"
  offer_flight()
  Deeds.Tell "mounted"
end

-- Others arrive on what they ride already, without its effect of appearing.
local function seat_other(id, mount, is_arriving)
  CallHostFromLua.OnEntityMountUpdate(id, mount and mount.mount_id or 0, mount and mount.stage_lv or 0, 0, is_arriving)
end

-- The user may also be its record from before a lost connection.
function Riding.IsMounted(user) return rider ~= nil and (rider == World.User() or rider == user) end

function Riding.Init()
  CallMethodFromCS.OnUserRestMount = Riding.Dismount

  function CallMethodFromCS.OnMountJoystickClick()
    if CallHostFromLua.IsUserTankMove() then return MsgCodePanel.Say "Your deer waits until the drive is over" end
    if CallHostFromLua.IsUserTransNPC() then return MsgCodePanel.Say "Your deer doesn't know you in this shape" end
    if Riding.IsMounted() then Riding.Dismount() elseif World.User().hp > 0 then mount() end
  end

  Events.Listen(SCENE_LOADED, function()
    if Riding.IsMounted() then offer_flight() end
  end)

  -- The client knows nothing of the deer any more.
  Events.Listen(Events.CONNECTED_AGAIN, function(before)
    if rider == before then mount() else CallHostFromLua.OnFlyOpenStateChange(false) end
  end)

  Messages.Listen(MOUNT_CHANGED, "PBMsgSceneEntityMountUpdateNotify", function(message) seat_other(message.entity_id, message.mount, false) end)
  Events.Listen(World.ADDED, function(entity)
    if entity.mount and entity.entity_id ~= World.user_id then seat_other(entity.entity_id, entity.mount, true) end
  end)

  Events.Listen(World.CHANGED, function(entity)
    if entity == rider and entity.hp <= 0 then Riding.Dismount() end
  end)

  -- Nobody rides in another shape, such as that of a kart. The kart is lent as a buff, and the driver should know when it goes.
  local drives, warning = false, nil
  local function stop_warning()
    if warning then NetManagerToLua.ScheduleCancel(warning) end
    warning = nil
  end
  Events.Listen(BUFFS_CHANGED, function()
    if Riding.IsMounted() and CallHostFromLua.IsUserTransNPC() then Riding.Dismount() end
    if CallHostFromLua.IsUserTankMove() == drives then return end
    drives = not drives
    stop_warning()
    if not drives then return MsgCodePanel.Say "The drive is over" end
    MsgCodePanel.Say "You are the one at the reins: W drives, A and D turn"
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
