local panel = require("Logic/Panels").New "AlbumPanel"
local TEXT = 2
local kinds = { "剑 Sword", "葫芦 Gourd", "玉 Jade", "莲 Lotus" }

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Page/Close", panel.OnClickCloseBtn)
  for row = 1, 10 do
    for slot = 1, 10 do
      local name = PanelControls.Find(pid, TEXT, "Page/Row" .. row .. "/Slot" .. slot .. "/Name")
      PanelControls.SetText(pid, name, kinds[(row + slot) % #kinds + 1])
    end
  end
end
