-- One step of a tutorial: GuidePanel.PointAt("MainInterfacePanel/Buttons/Bag", "Open your bag") lets only that element be clicked.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local panel = Panels.New "GuidePanel"
local PanelManager = LuaFramework.PanelManager
local RECT = 15
local ROUND, MARGIN = 76, 14
local ELEMENT_RESTS = 2038

local widgets, step

local function point(path, hint, is_forced)
  step = { path = path, hint = hint, is_forced = is_forced }
  if widgets and PanelManager.IsPanelVisible("GuidePanel", 1) then panel.OnShow() else Panels.Open "GuidePanel" end
end

function panel.PointAt(path, hint) point(path, hint, true) end

-- Only shows the element: the player may do whatever it likes.
function panel.Show(path) point(path, nil, false) end

function panel.Hide() PanelManager.ShowPanel("GuidePanel", 0) end

function panel.OnStart(pid) panel.pid, widgets = pid, Widgets.Of(pid) end

function panel.OnShow()
  widgets:Show("Mark", false)
  widgets:Show("Mark/Hint", step.hint ~= nil)
  widgets:Write("Mark/Hint/Text", step.hint or "")
  PanelManager.ShowGuide(step.path, step.is_forced)
end

function panel.OnClose() PanelManager.CloseGuide() end

function CallMethodFromCS.OnClickGuide() PanelManager.ShowPanel("GuidePanel", 0) end

Events.Listen(ELEMENT_RESTS, function()
  local place = PanelManager.GetGuideTargetPosition()
  if not place then return end
  local size = PanelManager.GetGuideTargetSize()
  local is_wide = size[1] > ROUND
  PanelManager.SetDeltaSize(panel.pid, widgets:Id(RECT, "Mark/Frame"), size[1] + MARGIN, size[2] + MARGIN)
  widgets:Show("Mark/Frame", is_wide)
  widgets:Show("Mark/Halo", not is_wide)
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(RECT, "Mark"), place[1], place[2], 0)
  widgets:Show("Mark", true)
  widgets:Show("Ring", step.is_forced)
end)
