-- The ride key calls the deer and sends it away. The stand-in server knows nothing of mounts, so only this client sees it.
local Config = require "Logic/Config"
local Deeds = require "Logic/Deeds"

local Riding = {}

local DEER, STAGE = 1, 2
local DRIVES = 2037
local rider

local function dismount()
  rider = nil
  CallHostFromLua.OnFlyOpenStateChange(false)
  CallHostFromLua.OnEntityMountUpdate(World.user_id, 0, 0)
end

local function mount()
  rider = World.User()
  CallHostFromLua.SetEntityMountMoveSpeed(World.user_id, Config.Row("CfgMountSheet", DEER).move_speed)
  CallHostFromLua.OnEntityMountUpdate(World.user_id, DEER, STAGE)

  -- The button that takes off stays away until there is something to fly on.
  CallHostFromLua.OnFlyOpenStateChange(true)
  Deeds.Tell "mounted"
end

function Riding.IsMounted() return rider ~= nil and rider == World.User() end

function Riding.Init()
  CallMethodFromCS.OnUserRestMount = dismount

  function CallMethodFromCS.OnMountJoystickClick()
    if CallHostFromLua.IsUserTankMove() then return end
    if Riding.IsMounted() then dismount() else mount() end
  end

  -- Nobody rides in a kart.
  Events.Listen(DRIVES, function()
    if Riding.IsMounted() then dismount() end
  end)
end

return Riding
