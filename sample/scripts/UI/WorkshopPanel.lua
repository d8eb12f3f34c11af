-- Every control, puzzle and picture of the interface. What the player does with them goes to the log.
local UI = LuaFramework.PanelManager
local Widgets = require "Logic/Widgets"
local panel = require("Logic/Panels").New "WorkshopPanel"

local BUTTON, RAW_IMAGE, SLIDER, OBJECT, TABS, ICON, SPRITE, PICTURE, EFFECT = 3, 4, 6, 13, 16, 17, 18, 22, 23
local PROGRESS, MOVING_SLIDER, DOUBLE_DECK, HEAD, DRAG_ITEM, LINES, ROCKER, RADAR, PAGE = 24, 25, 26, 32, 33, 34, 39, 42, 43

local widgets

-- A widget's id.
local function At(kind, place) return widgets:Id(kind, "Page/" .. place) end

local function Say(...) Util.Log("workshop: " .. table.concat({ ... }, " ")) end

local function Saying(word) return function() Say(word) end end

local function StartChoices(pid)
  local tabs = At(TABS, "Choices/Tabs")
  UI.SetUITabClick(pid, tabs, function(index) Say("tab", index) end)
  UI.SetActiveTab(pid, tabs, 0)
  UI.SetTabRedPointActive(pid, tabs, 1, 1)
  UI.OnSwitchBtnValueChanged(pid, At(SLIDER, "Choices/Switch"), function(value) Say("switch", value) end)
  UI.SetButtonGray(pid, At(BUTTON, "Choices/Grey"), true)
  widgets:OnPress("Page/Choices/Close", panel.OnClickCloseBtn)
end

local function StartBars(pid)
  UI.SetProgressbarCount(pid, At(PROGRESS, "Bars/Boss"), 3)
  UI.QuickSetProgressbarValue(pid, At(PROGRESS, "Bars/Boss"), 0.5)
  UI.SetSliderValue(pid, At(MOVING_SLIDER, "Bars/Learning"), 0.7)
  UI.SetDoubleDeckSliderValue(pid, At(DOUBLE_DECK, "Bars/Steeping"), 3, 2, 10)

  local chart = At(RADAR, "Talents/Chart")
  UI.SetRadarRadius(pid, chart, 80)
  UI.SetRadarShowLine(pid, chart, 1)
  for axis, ratio in ipairs { 0.9, 0.5, 0.75, 0.4, 0.65 } do UI.SetRadarRatio(pid, chart, axis - 1, ratio) end
end

local function StartDrags(pid)
  local way
  UI.InitUIRocker(pid, At(ROCKER, "Stick"), Saying "stick held",
    function(x) way = x > 0 and "right" or "left" end,
    function() Say("stick let go", way or "") end)
  UI.InitUIDragItem(pid, At(DRAG_ITEM, "Rail/Pouch"), Saying "pouch taken", nil, Saying "pouch dropped")
end

local function StartPuzzles(pid)
  local stars = At(LINES, "Stars")
  UI.SetDragLineStartPointEvent(pid, stars, function(point) Say("star", point) end)
  UI.SetDragLineEndEvent(pid, stars, function(is_solved) Say("stars", tostring(is_solved), UI.GetDragLineOrderStr(pid, stars, nil)) end)

  local board = At(OBJECT, "Board")
  UI.SetDrawBrushColor(pid, board, 20, 40, 120)
  UI.SetDrawCheckInfo(pid, board, 14, 24)
  UI.SetDrawPointInfos(pid, board, "-60,-60,0,60,60,-60")

  UI.SetColorPickEvent(pid, At(OBJECT, "Picker"), function(r, g, b) Say("colour", r, g, b) end)
  UI.SetColor(pid, At(OBJECT, "Picker"), 230, 140, 40)
end

local function StartPictures(pid)
  UI.SetImageIcon(pid, At(ICON, "Icons/Sword"), "sword")
  UI.SetImageIcon(pid, At(ICON, "Icons/Lotus"), "lotus")
  widgets:Show("Page/Icons/Lotus", true)
  UI.SetSprite(pid, At(SPRITE, "Icons/Face"), "laugh")
  UI.SetSprite(pid, At(SPRITE, "Icons/GreyFace"), "smile")
  UI.SetSpriteGray(pid, At(SPRITE, "Icons/GreyFace"), true)

  -- Only the one that is asked for last shows.
  UI.SetRawImageAndCallback(pid, At(PICTURE, "Icons/Scenery"), "journey", 0, Saying "journey")
  UI.SetRawImageAndCallback(pid, At(PICTURE, "Icons/Scenery"), "mountains", 0, Saying "mountains")
  UI.RegisterFunc(pid, At(PAGE, "News/Page"), "postMessage", "WorkshopPanel.OnPageMessage")
end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  StartChoices(pid)
  StartBars(pid)
  StartDrags(pid)
  StartPuzzles(pid)
  StartPictures(pid)
end

function panel.OnRemove() UI.EndUIRocker(panel.pid, At(ROCKER, "Stick")) end

function panel.OnPageMessage(text) Say("page", text) end

function panel.JudgeBoard() Say("board", UI.CheckDrawComplete(panel.pid, At(OBJECT, "Board"), nil)) end

function panel.WipeBoard() UI.ClearDrawContent(panel.pid, At(OBJECT, "Board")) end

function panel.Sparkle() UI.PlayUIParticle(panel.pid, At(EFFECT, "Sparks/Effect"), "") end

function panel.ShowPicture(address)
  UI.SetWebRawImage(panel.pid, At(RAW_IMAGE, "Web/Picture"), address)
  UI.SetAnchorHead(panel.pid, At(HEAD, "Web/Head"), address)
end

function panel.ShowPage(address) UI.Navigate(panel.pid, At(PAGE, "News/Page"), address) end

function panel.RunInPage(code) UI.EvalJS(panel.pid, At(PAGE, "News/Page"), code) end
