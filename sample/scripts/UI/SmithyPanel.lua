-- The smithy of the watched scene: counts its swords, breaks on request and can be loaded anew while it is open.
SmithyPanel = SmithyPanel or { swords = 0 }
local panel, PanelManager = SmithyPanel, LuaFramework.PanelManager
local TEXT, BUTTON = 2, 3

panel.title = "青锋铺 Green Edge Smithy"

function panel.Refresh()
  PanelManager.SetTextValue(panel.pid, panel.sign, panel.title)
  PanelManager.SetTextValue(panel.pid, panel.count, "剑 Swords: " .. panel.swords)
end

function panel.OnStart(pid)
  panel.pid = pid
  panel.sign = PanelManager.GetPanelComponent(pid, TEXT, "Sign")
  panel.count = PanelManager.GetPanelComponent(pid, TEXT, "Count")
  PanelManager.ButtonAddClick(pid, PanelManager.GetPanelComponent(pid, BUTTON, "Forge"), function()
    panel.swords = panel.swords + 1
    panel.Refresh()
  end)
  PanelManager.ButtonAddClick(pid, PanelManager.GetPanelComponent(pid, BUTTON, "Break"), function() error "the hammer broke" end)
  PanelManager.ButtonAddClick(pid, PanelManager.GetPanelComponent(pid, BUTTON, "Reload"), function()
    package.loaded["UI/SmithyPanel"] = nil
    require "UI/SmithyPanel"
    panel.Refresh()
  end)
end

function panel.OnShow() panel.Refresh() end
function panel.OnClose() end
function panel.OnRemove() end
