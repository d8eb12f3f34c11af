-- The smithy of the watched scene: counts its swords, breaks on request and can be loaded anew while it is open.
SmithyPanel = SmithyPanel or { swords = 0 }
local panel, controls = SmithyPanel, PanelControls

panel.title = "青锋铺 Green Edge Smithy"

function panel.Refresh()
  controls.SetText(panel.pid, panel.sign, panel.title)
  controls.SetText(panel.pid, panel.count, "剑 Swords: " .. panel.swords)
end

function panel.OnStart(pid)
  panel.pid = pid
  panel.sign = controls.Find(pid, 2, "Sign")
  panel.count = controls.Find(pid, 2, "Count")
  controls.OnClick(pid, controls.Find(pid, 3, "Forge"), function()
    panel.swords = panel.swords + 1
    panel.Refresh()
  end)
  controls.OnClick(pid, controls.Find(pid, 3, "Break"), function() error "the hammer broke" end)
  controls.OnClick(pid, controls.Find(pid, 3, "Reload"), function()
    package.loaded["UI/SmithyPanel"] = nil
    require "UI/SmithyPanel"
    panel.Refresh()
  end)
end

function panel.OnShow() panel.Refresh() end
function panel.OnClose() end
function panel.OnRemove() end
