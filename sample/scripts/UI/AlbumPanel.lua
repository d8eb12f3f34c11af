local panel = require("Logic/Panels").New "AlbumPanel"
local PanelManager = LuaFramework.PanelManager
local TEXT = 2
local names = { "Sword", "Lotus", "Pouch", "Gourd", "Flame", "Peak", "Jade", "Scroll" }

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Page/Close", panel.OnClickCloseBtn)
  for row = 1, 10 do
    for slot = 1, 10 do
      local name = PanelManager.GetPanelComponent(pid, TEXT, "Page/Row" .. row .. "/Slot" .. slot .. "/Name")
      PanelManager.SetTextValue(pid, name, names[(slot - 1) % #names + 1])
    end
  end
end
