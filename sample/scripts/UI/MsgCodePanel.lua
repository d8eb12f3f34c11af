-- One line over everything, for a moment: why something was refused, or what has happened.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local codes = require "Tables/MessageCodes"

local panel = Panels.New "MsgCodePanel"
local PanelManager = LuaFramework.PanelManager
local TEXT, RECT = 2, 15

local SECONDS_SHOWN = 2.5

-- The card is no larger than its text, and begins to the right of the frames, which are near in a narrow window.
local CARD_HEIGHT, CARD_MARGIN, FRAMES_END = 42, 34, 304
local LOOK_AGAIN = 0.3
local widgets, timer

-- They stand in the middle, below the line.
local WINDOWS = { "MenuPanel", "TravelPanel", "ShopPanel", "NoticePanel" }

function panel.Say(text)
  if not widgets then return end

  -- Over the loading screen it would lie on the name of the game.
  if PanelManager.GetLoadingState() then
    return NetManagerToLua.ScheduleIn(LOOK_AGAIN, function() panel.Say(text) end)
  end
  widgets:Write("Line/Text", text)
  widgets:Show("Line", true)
  local card, width = widgets:Id(RECT, "Line"), PanelManager.GetTextPreferredWidth(panel.pid, widgets:Id(TEXT, "Line/Text")) + CARD_MARGIN
  PanelManager.SetDeltaSize(panel.pid, card, width, CARD_HEIGHT)
  PanelManager.SetLocalPosX(panel.pid, card, math.max(0, FRAMES_END - (Panels.WindowSize() - width) / 2))
  if timer then NetManagerToLua.ScheduleCancel(timer) end
  timer = NetManagerToLua.ScheduleIn(SECONDS_SHOWN, function()
    timer = nil
    if widgets then widgets:Show("Line", false) end
  end)
end

-- What has happened in the world by itself: the player hears of it when no window lies over the world any more, unless it has logged out.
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
