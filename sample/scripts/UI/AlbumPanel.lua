-- The album with curiosities of the land. Those that the player hasn't found yet are shown dark.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local Kinds = require("Tables/Names").UIControlType
local panel = Panels.New "AlbumPanel"
local things = { "sword", "lotus", "pouch", "gourd", "flame", "peak", "jade", "scroll", "coin", "lily" }
local kinds = { "Old", "Sky", "Sea", "Ice", "Lost", "Red", "Blue", "Fox", "Tea", "Lake" }
local ROWS, SLOTS = 10, 10
local PanelManager = LuaFramework.PanelManager

-- In wide windows, two rows of the album share a line. Tall windows show it larger, with one row per line.
local WIDE, TALL = { rows = 2, width = 1280, height = 720 }, { rows = 1, width = 662, height = 1260 }
local FIRST_ROW, ROW_SPACING = { 26, -100 }, { 620, -108 }

local widgets, is_open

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

local function arrange(page)
  PanelManager.SetDeltaSize(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Page"), page.width, page.height)
  for row = 1, ROWS do
    local line, column = math.floor((row - 1) / page.rows), (row - 1) % page.rows
    local x, y = FIRST_ROW[1] + column * ROW_SPACING[1], FIRST_ROW[2] + line * ROW_SPACING[2]
    PanelManager.SetLocalPosition(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Page/Row" .. row), x, y, 0)
  end
end

-- If the page is larger than the window, it is scaled down.
local function fit_page()
  if not is_open then return end
  local width, height = Panels.WindowSize()
  local wide = math.min(width / WIDE.width, height / WIDE.height, 1)
  local tall = math.min(width / TALL.width, height / TALL.height, 1)
  local scale = math.max(wide, tall)
  arrange(tall > wide and TALL or WIDE)
  PanelManager.SetLocalScale(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Page"), scale, scale, 1)
end

function panel.OnShow()
  is_open = true
  fit_page()
end

function panel.OnClose() is_open = false end

Panels.OnResize(fit_page)
