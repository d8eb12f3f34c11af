-- One step of a tutorial: GuidePanel.PointAt("MainInterfacePanel/Buttons/Bag", "Open your bag") lets only that element be clicked.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local panel = Panels.New "GuidePanel"
local PanelManager = LuaFramework.PanelManager
local RECT = 15
local ELEMENT_RESTS = 2038

local widgets, step

function panel.PointAt(path, hint)
  step = { path = path, hint = hint }
  Panels.Open "GuidePanel"
end

function panel.OnStart(pid) panel.pid, widgets = pid, Widgets.Of(pid) end

function panel.OnShow()
  widgets:Show("Mark", false)
  widgets:Write("Mark/Hint/Text", step.hint)
  PanelManager.ShowGuide(step.path, true)
end

function panel.OnClose() PanelManager.CloseGuide() end

function CallMethodFromCS.OnClickGuide() PanelManager.ShowPanel("GuidePanel", 0) end

Events.Listen(ELEMENT_RESTS, function()
  local place = PanelManager.GetGuideTargetPosition()
  if not place then return end
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(RECT, "Mark"), place[1], place[2], 0)
  widgets:Show("Mark", true)
  widgets:Show("Ring", true)
end)
