-- What is to be shown may still be on its way to this device. The player is told in one line, and it is tried again for as long as the
-- player waits on the spot.
local Panels = require "Logic/Panels"
local Road = require "Logic/Road"

local Fetching = {}

local CUTSCENE = "CinemaPanel"
local PAUSE, NEAR = 2, 2 -- seconds, metres

-- The panel that the player waits for.
local awaited

local function place()
  local x, _, z = unpack(EntityManagerToLua.GetEntityPosition(World.user_id) or {})
  return x, z
end

local function has_stayed(x, z)
  local now_x, now_z = place()
  if not x or not now_x then return x == now_x end
  return math.abs(now_x - x) + math.abs(now_z - z) < NEAR and not Panels.CoverWorld()
end

local function wait_for(panel)
  local x, z = place()
  awaited = panel
  NetManagerToLua.ScheduleIn(PAUSE, function()
    if awaited ~= panel then return end
    awaited = nil
    if not has_stayed(x, z) then return end
    if panel == CUTSCENE then Road.TellAgain() else Panels.Open(panel) end
  end)
end

function Fetching.Init()
  function CallMethodFromCS.ShowMiniClientUIResTips(panel)
    MsgCodePanel.Say "This is still being fetched"
    wait_for(panel)
  end
  function CallMethodFromCS.OnMiniSceneResDownloadFail() MsgCodePanel.Say "This place can't be fetched now" end
  function CallMethodFromCS.MiniClientLocalSpaceNotEnough() MsgCodePanel.Say "This device has no room for the rest of the game" end
end

return Fetching
