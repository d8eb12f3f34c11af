-- Tells the player in one line when something must still be downloaded before it can be shown. Panels open by themselves afterwards. The story of the
-- tutorial is tried again as long as the player waits at the same place.
local Road = require "Logic/Road"

local Fetching = {}

local CUTSCENE = "CinemaPanel"
local PAUSE, NEAR = 2, 2 -- seconds, metres

local is_waiting

local function place()
  local x, _, z = unpack(EntityManagerToLua.GetEntityPosition(World.user_id) or {})
  return x, z
end

local function wait_for_story()
  local x, z = place()
  if is_waiting or not x then return end
  is_waiting = true
  NetManagerToLua.ScheduleIn(PAUSE, function()
    is_waiting = false
    local now_x, now_z = place()
    if now_x and math.abs(now_x - x) + math.abs(now_z - z) < NEAR then Road.TellAgain() end
  end)
end

function Fetching.Init()
  function CallMethodFromCS.ShowMiniClientUIResTips(panel)
    -- This panel opens when nobody uses the game, so the player hasn't asked for it.
    if panel == "PowerSavingPanel" then return end
    MsgCodePanel.Say "This is still being fetched"
    if panel == CUTSCENE then wait_for_story() end
  end
  function CallMethodFromCS.OnMiniSceneResDownloadFail() MsgCodePanel.Say "This place can't be fetched now" end
  function CallMethodFromCS.MiniClientLocalSpaceNotEnough() MsgCodePanel.Say "This device has no room for the rest of the game" end
end

return Fetching
