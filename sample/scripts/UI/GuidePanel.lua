-- One step of a tutorial: GuidePanel.PointAt("MainInterfacePanel/Buttons/Bag", "Open your bag") lets only that element be clicked.
-- Further values: false to leave the others free, the kind of touch, how many clicks, and a second element that may be dragged.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local panel = Panels.New "GuidePanel"
local PanelManager = LuaFramework.PanelManager
local RECT = 15
local ELEMENT_RESTS = 2038
local CLICK = 1

-- From the middle of the screen, and from the element.
local HINT_RANGE, LOW, HINT_HEIGHT = 500, -200, 88

local widgets, step

function panel.PointAt(path, hint, is_forced, touch, clicks, other)
  step = { path = path, hint = hint, is_forced = is_forced ~= false, touch = touch or CLICK, clicks = clicks or 0, other = other or "" }
  Panels.Open "GuidePanel"
end

function panel.OnStart(pid) panel.pid, widgets = pid, Widgets.Of(pid) end

function panel.OnShow()
  widgets:Show("Mark", false)
  widgets:Write("Mark/Hint/Text", step.hint)
  PanelManager.ShowGuide(step.path, step.is_forced, true, step.touch, step.clicks, step.other)
end

function panel.OnClose() PanelManager.CloseGuide() end

function CallMethodFromCS.OnClickGuide() PanelManager.ShowPanel("GuidePanel", 0) end

Events.Listen(ELEMENT_RESTS, function()
  local place = PanelManager.GetGuideTargetPosition()
  if not place then return end
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(RECT, "Mark"), place[1], place[2], 0)

  -- The hint stays on the screen: beside an element at the edge, above one at the bottom.
  local x = math.max(-HINT_RANGE, math.min(HINT_RANGE, place[1])) - place[1]
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(RECT, "Mark/Hint"), x, place[2] < LOW and HINT_HEIGHT or -HINT_HEIGHT, 0)
  widgets:Show("Mark", true)
  widgets:Show("Ring", step.is_forced)
end)
