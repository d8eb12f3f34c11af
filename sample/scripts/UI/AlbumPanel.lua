local panel = require("Logic/Panels").New "AlbumPanel"
local TEXT = 2
local names = { "剑 Sword", "莲 Lotus", "囊 Pouch", "葫 Gourd", "火 Flame", "山 Peak", "玉 Jade", "卷 Scroll" }

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Page/Close", panel.OnClickCloseBtn)
  for row = 1, 10 do
    for slot = 1, 10 do
      local name = PanelControls.Find(pid, TEXT, "Page/Row" .. row .. "/Slot" .. slot .. "/Name")
      PanelControls.SetText(pid, name, names[(slot - 1) % #names + 1])
    end
  end
end
