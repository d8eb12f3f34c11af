-- Curiosities of the land. What has not been found yet stays in the dark.
local Widgets = require "Logic/Widgets"
local panel = require("Logic/Panels").New "AlbumPanel"
local things = { "sword", "lotus", "pouch", "gourd", "flame", "peak", "jade", "scroll", "coin", "lily" }
local kinds = { "Old", "Sky", "Sea", "Ice", "Lost", "Red", "Blue", "Fox", "Tea", "Lake" }
local ROWS, SLOTS = 10, 10
local PanelManager = LuaFramework.PanelManager
local RECTANGLE, PAGE_WIDTH = 15, 1280

local widgets, is_open, page_scale

local function IsFound(row, slot) return (row * 7 + slot * 3) % 5 < 2 end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  panel.OnPress("Page/Close", panel.OnClickCloseBtn)
  local found = 0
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

-- Tall and squarish windows are narrower than the page, which is then shown smaller. They may change while it is open.
local function fit_page()
  if not is_open then return end
  local width = CallHostFromLua.GetScreenResolution() * CallHostFromLua.GetScreenRate()
  local scale = math.min(width / PAGE_WIDTH, 1)
  if scale == page_scale then return end
  page_scale = scale
  PanelManager.SetLocalScale(panel.pid, widgets:Id(RECTANGLE, "Page"), scale, scale, 1)
end

function panel.OnShow()
  is_open, page_scale = true, nil
  fit_page()
end

function panel.OnClose() is_open = false end

UpdateBeat:Add(fit_page)
