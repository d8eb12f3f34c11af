local Panels = require "Logic/Panels"
local panel = Panels.New "BagPanel"
local PanelManager = LuaFramework.PanelManager
local TEXT = 2

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  panel.OnPress("Window/Look", function() Panels.Open "ItemPanel" end)
end

function panel.OnShow()
  PanelManager.SetTextValue(panel.pid, PanelManager.GetPanelComponent(panel.pid, TEXT, "Window/Text"), "Four things, each with a story.")
end
