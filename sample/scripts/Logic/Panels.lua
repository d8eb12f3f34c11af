-- Functions that all panels share. They create the tables for the panels' scripts and remember which panels must open again when another one closes.
local Panels = {}
local PanelManager = LuaFramework.PanelManager

local contents = require "Logic/Contents"
local Names = require "Tables/Names"
local Kinds = Names.UIControlType

-- For each panel, the panels that were closed when it opened.
local closed_by = {}

-- Opens a panel. If it wasn't open before, the list of panels that it closes starts empty.
function Panels.Open(name)
  if not PanelManager.IsPanelVisible(name) then closed_by[name] = nil end
  PanelManager.ShowPanel(name, 1)
end

-- Closes a panel and opens those again that it has closed.
function Panels.GoBack(name)
  PanelManager.ShowPanel(name, 0)
  local closed = closed_by[name] or {}
  closed_by[name] = nil
  for _, other in ipairs(closed) do PanelManager.ShowPanel(other, 1) end
end

-- Creates the table for a panel. The panel's script replaces these functions with its own.
function Panels.New(name)
  local panel = {}
  function panel.OnStart(pid) panel.pid = pid end
  function panel.OnShow() end
  function panel.OnClose() end
  function panel.OnRemove() end
  function panel.OnClickCloseBtn() Panels.GoBack(name) end
  function panel.AddBackspaceParams() end
  function panel.OnPress(button, action)
    PanelManager.ButtonAddClick(panel.pid, PanelManager.GetPanelComponent(panel.pid, Kinds.UI_Button, button), action)
  end
  _G[name] = panel
  return panel
end

-- Returns the window's width and height in the units of the panels.
function Panels.WindowSize()
  local width, height = CallHostFromLua.GetScreenResolution()
  local rate = CallHostFromLua.GetScreenRate()
  return math.max(width, 1) * rate, math.max(height, 1) * rate
end

-- Returns the window's width divided by its height. Below 1, the window is taller than it is wide.
function Panels.WindowShape()
  local width, height = Panels.WindowSize()
  return width / height
end

-- Registers a function that arranges a panel for the window's size. It is called whenever the size changes, even if the panel is closed.
local layouts = {}
local last_width, last_height

function Panels.OnResize(lay_out) layouts[#layouts + 1] = lay_out end

local function watch_window()
  local width, height = Panels.WindowSize()
  if width == last_width and height == last_height then return end
  last_width, last_height = width, height
  for _, lay_out in ipairs(layouts) do lay_out() end
end

-- The Enter key presses the main button of the first panel that is ready for it.
local main_buttons = {}

function Panels.OnReturn(is_ready, press) main_buttons[#main_buttons + 1] = { is_ready = is_ready, press = press } end

local function read_return()
  if not CallHostFromLua.InputGetKeyDown(Names.KeyCode.Enter) and not CallHostFromLua.InputGetKeyDown(Names.KeyCode.PadEnter) then return end
  for _, button in ipairs(main_buttons) do
    -- Only one panel may react to a key press, because the press may open another panel.
    if button.is_ready() then return button.press() end
  end
end

local LOOK_AGAIN = 0.1 -- seconds

-- Open panels that cover the world. The player's character isn't visible behind them, so it can't be moved until they are closed.
local covering = {}

-- True when the camera doesn't follow the player, for example in building mode.
local looks_away = false

function Panels.CoverWorld() return looks_away or next(covering) ~= nil end

local function lead_or_rest() CallHostFromLua.SetMoveActive(not Panels.CoverWorld()) end

function Panels.LookAway(is_away)
  looks_away = is_away
  lead_or_rest()
end

-- Returns whether a panel is behind one of these panels.
function Panels.IsCovered(name)
  if covering[name] then return false end
  for other in pairs(covering) do
    if PanelManager.IsPanelVisible(other, 1) then return true end
  end
  return false
end

-- Returns whether one of these panels is open or still being loaded.
function Panels.IsWorldHidden()
  for _, name in ipairs(contents.covering_panels) do
    if PanelManager.IsPanelVisible(name) then return true end
  end
  return false
end

-- Closes the panels that the player has opened when a cutscene starts, so that the player is back in the world afterwards. Conversations end by
-- themselves.
function Panels.MakeWayForCutscene()
  for _, name in ipairs(contents.covering_panels) do
    if name ~= "TalkPanel" and PanelManager.IsPanelVisible(name) then PanelManager.ShowPanel(name, 0) end
  end
end

-- If another of these panels is still being loaded, the character can't be moved yet. Otherwise a click would reach the world.
local function lead_when_seen()
  if Panels.CoverWorld() or not Panels.IsWorldHidden() then return lead_or_rest() end
  NetManagerToLua.ScheduleIn(LOOK_AGAIN, lead_when_seen)
end

local function rest_behind(name)
  local panel = _G[name]
  local show, close = panel.OnShow, panel.OnClose
  local function switch(is_open)
    covering[name] = is_open or nil
    for other in pairs(covering) do
      if other ~= name and not PanelManager.IsPanelVisible(other, 1) then covering[other] = nil end
    end
    lead_when_seen()
  end
  function panel.OnShow(...)
    switch(true)
    show(...)
  end
  function panel.OnClose(...)
    switch(false)
    close(...)
  end
end

function Panels.Init()
  function CallMethodFromCS.AddUIPanelToBackspace(name, closed) closed_by[name] = closed end
  for _, name in ipairs(contents.silent_panels) do Panels.New(name) end
  for _, name in ipairs(contents.panels) do require("UI/" .. name) end
  for _, name in ipairs(contents.covering_panels) do rest_behind(name) end
  UpdateBeat:Add(read_return)
  UpdateBeat:Add(watch_window)
end

return Panels
