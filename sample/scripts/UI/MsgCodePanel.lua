-- Shows a short message on top of everything else, for example why something isn't possible.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local codes = require "Tables/MessageCodes"
local Kinds = require("Tables/Names").UIControlType

local panel = Panels.New "MsgCodePanel"
local PanelManager = LuaFramework.PanelManager

local SECONDS_SHOWN = 2.5

-- The background is only as large as the text. It starts to the right of the frames of the player and the target, which are close in narrow windows.
local CARD_HEIGHT, CARD_MARGIN, FRAMES_END = 42, 34, 304
local LOOK_AGAIN = 0.3
local LOADING_BEGINS = 1
local widgets, timer

-- These panels are in the middle of the screen, below the message.
local WINDOWS = { "MenuPanel", "TravelPanel", "ShopPanel", "NoticePanel" }

local function fall_silent()
  timer = nil
  if widgets then widgets:Show("Line", false) end
end

function panel.Say(text)
  if not widgets then return end

  -- On the loading screen, the message would cover the name of the game.
  if PanelManager.GetLoadingState() then
    return NetManagerToLua.ScheduleIn(LOOK_AGAIN, function() panel.Say(text) end)
  end
  widgets:Write("Line/Text", text)
  widgets:Show("Line", true)
  local card = widgets:Id(Kinds.UI_RectTransform, "Line")
  local width = PanelManager.GetTextPreferredWidth(panel.pid, widgets:Id(Kinds.UI_Text, "Line/Text")) + CARD_MARGIN
  PanelManager.SetDeltaSize(panel.pid, card, width, CARD_HEIGHT)
  PanelManager.SetLocalPosX(panel.pid, card, math.max(0, FRAMES_END - (Panels.WindowSize() - width) / 2))
  if timer then NetManagerToLua.ScheduleCancel(timer) end
  timer = NetManagerToLua.ScheduleIn(SECONDS_SHOWN, fall_silent)
end

function CallMethodFromCS.UILoadingStateChange(state)
  if state ~= LOADING_BEGINS or not timer then return end
  NetManagerToLua.ScheduleCancel(timer)
  fall_silent()
end

-- Shows a message about something that happened in the world without the player's action. It waits until these panels are closed, and is dropped if
-- the player logs out.
function panel.Tell(text)
  if not World.User() then return end
  for _, window in ipairs(WINDOWS) do
    if PanelManager.IsPanelVisible(window, 1) then
      return NetManagerToLua.ScheduleIn(LOOK_AGAIN, function() panel.Tell(text) end)
    end
  end
  panel.Say(text)
end

function panel.IsSaying() return timer ~= nil end

function CallMethodFromCS.ParseMsgCode(code, values)
  local text, taken = codes[code] or ("That can't be done now (%d)"):format(code), 0
  if type(text) == "function" then text = text(values and values[1]) end
  panel.Say((text:gsub("%%s", function()
    taken = taken + 1
    return tostring(values and values[taken] or "")
  end)))
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
end

function panel.OnRemove() widgets = nil end

return panel
