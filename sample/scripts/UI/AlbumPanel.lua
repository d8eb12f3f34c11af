-- Curiosities of the land. What has not been found yet stays in the dark.
local Widgets = require "Logic/Widgets"
local panel = require("Logic/Panels").New "AlbumPanel"
local things = { "sword", "lotus", "pouch", "gourd", "flame", "peak", "jade", "scroll", "coin", "lily" }
local kinds = { "Old", "Sky", "Sea", "Ice", "Lost", "Red", "Blue", "Fox", "Tea", "Lake" }
local ROWS, SLOTS = 10, 10

local function IsFound(row, slot) return (row * 7 + slot * 3) % 5 < 2 end

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Page/Close", panel.OnClickCloseBtn)
  local widgets, found = Widgets.Of(pid), 0
  for row = 1, ROWS do
    for slot = 1, SLOTS do
      local place = "Page/Row" .. row .. "/Slot" .. slot
      if IsFound(row, slot) then
        found = found + 1
        widgets:Write(place .. "/Name", kinds[row] .. " " .. things[slot])
      else
        widgets:Write(place .. "/Name", "?")
        widgets:Show(place .. "/Icon", false)
      end
    end
  end
  widgets:Write("Page/Title", ("Album: %d of %d"):format(found, ROWS * SLOTS))
end
