-- One step of a tutorial. GuidePanel.PointAt("MainInterfacePanel/Buttons/Bag", "Open your bag") marks an element and only allows clicks on it.
-- Optional further arguments: false to allow other clicks too, the type of touch, the number of clicks, and a second element that may be dragged.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local Names = require "Tables/Names"
local Kinds = Names.UIControlType
local panel = Panels.New "GuidePanel"
local PanelManager = LuaFramework.PanelManager
local ROUND, MARGIN = 76, 14

-- The buttons at the top have their names below them. The frame includes these names.
local NAMED, LETTER, NAMED_HEIGHT, NAMED_Y = "^MainInterfacePanel/Buttons/(.+)", 8, 62, -8
local CLICK = 1

-- The distances of the hint from the edge of the screen, from its middle and from the element. Next to a round button, the hint is moved so that it
-- doesn't cover the large button below.
local HINT_ROOM, LOW, HINT_HEIGHT, BESIDE_HEIGHT = 220, -150, 88, 30

-- The hint's background is only as large as its text, because the joystick and the buttons are close.
local CARD_HEIGHT, CARD_MARGIN = 42, 34

local widgets, step, is_marked, hint_width

local function point(new_step)
  step = new_step
  if widgets and PanelManager.IsPanelVisible("GuidePanel", 1) then panel.OnShow() else Panels.Open "GuidePanel" end
end

function panel.PointAt(path, hint, is_forced, touch, clicks, other)
  point { path = path, hint = hint, is_forced = is_forced ~= false, touch = touch, clicks = clicks, other = other }
end

-- Only marks the element. The player can still use everything.
function panel.Show(path) point { path = path, is_forced = false } end

function panel.Hide() PanelManager.ShowPanel("GuidePanel", 0) end

function panel.OnStart(pid) panel.pid, widgets = pid, Widgets.Of(pid) end

function panel.OnShow()
  is_marked = false
  widgets:Show("Mark", false)
  widgets:Show("Ring", false)
  widgets:Show("Mark/Hint", step.hint ~= nil)
  widgets:Write("Mark/Hint/Text", step.hint or "")
  hint_width = PanelManager.GetTextPreferredWidth(panel.pid, widgets:Id(Kinds.UI_Text, "Mark/Hint/Text")) + CARD_MARGIN
  PanelManager.SetDeltaSize(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Mark/Hint"), hint_width, CARD_HEIGHT)
  PanelManager.ShowGuide(step.path, step.is_forced, true, step.touch or CLICK, step.clicks or 0, step.other or "")
end

function panel.OnClose()
  is_marked = false
  PanelManager.CloseGuide()
end

function CallMethodFromCS.OnClickGuide() PanelManager.ShowPanel("GuidePanel", 0) end

local function mark_element()
  local place = PanelManager.GetGuideTargetPosition()
  if not place then return end
  local name = step.path:match(NAMED)
  local size = name and { LETTER * (#name + 1), NAMED_HEIGHT } or PanelManager.GetGuideTargetSize()
  local is_framed = name ~= nil or size[1] > ROUND
  local frame = widgets:Id(Kinds.UI_RectTransform, "Mark/Frame")
  PanelManager.SetDeltaSize(panel.pid, frame, size[1] + MARGIN, size[2] + MARGIN)
  PanelManager.SetLocalPosition(panel.pid, frame, 0, name and NAMED_Y or 0, 0)
  widgets:Show("Mark/Frame", is_framed)
  widgets:Show("Mark/Halo", not is_framed)
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Mark"), place[1], place[2], 0)

  -- Keeps the hint on the screen: next to elements at the sides, and above elements at the bottom.
  local x, height = 0, HINT_HEIGHT
  if math.abs(place[1]) > Panels.WindowSize() / 2 - HINT_ROOM then
    local distance = size[1] / 2 + MARGIN + hint_width / 2
    x, height = place[1] > 0 and -distance or distance, is_framed and 0 or BESIDE_HEIGHT
  end
  PanelManager.SetLocalPosition(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Mark/Hint"), x, place[2] < LOW and height or -height, 0)
  widgets:Show("Mark", true)
  widgets:Show("Ring", step.is_forced)
  is_marked = true
end

Events.Listen(Names.ClientEventID.CE_GuideAnimation_End, mark_element)

-- Called when the window's size has changed. The element must be marked again at its new place.
function CallMethodFromCS.ResetEffectPosition()
  if is_marked then mark_element() end
end
