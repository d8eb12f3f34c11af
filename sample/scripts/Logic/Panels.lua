-- What all panels share: the tables in which their scripts live, and the way back to what a panel has closed.
local Panels = {}
local PanelManager = LuaFramework.PanelManager
local BUTTON = 3

local contents = require "Logic/Contents"

-- By panel, the panels that it closed when it opened.
local closed_by = {}

-- The way back from a panel begins anew, unless it is open already.
function Panels.Open(name)
  if not PanelManager.IsPanelVisible(name) then closed_by[name] = nil end
  PanelManager.ShowPanel(name, 1)
end

-- Closes a panel and opens again what had to give way to it.
function Panels.GoBack(name)
  PanelManager.ShowPanel(name, 0)
  local closed = closed_by[name] or {}
  closed_by[name] = nil
  for _, other in ipairs(closed) do PanelManager.ShowPanel(other, 1) end
end

-- A new panel table. A panel's script puts its own functions over these.
function Panels.New(name)
  local panel = {}
  function panel.OnStart(pid) panel.pid = pid end
  function panel.OnShow() end
  function panel.OnClose() end
  function panel.OnRemove() end
  function panel.OnClickCloseBtn() Panels.GoBack(name) end
  function panel.AddBackspaceParams() end
  function panel.OnPress(button, action)
    PanelManager.ButtonAddClick(panel.pid, PanelManager.GetPanelComponent(panel.pid, BUTTON, button), action)
  end
  _G[name] = panel
  return panel
end

-- The window's width and height, in the units of the panels.
function Panels.WindowSize()
  local width, height = CallHostFromLua.GetScreenResolution()
  local rate = CallHostFromLua.GetScreenRate()
  return math.max(width, 1) * rate, math.max(height, 1) * rate
end

-- The window's width for one of its height: below 1 it is tall.
function Panels.WindowShape()
  local width, height = Panels.WindowSize()
  return width / height
end

-- What is laid out for the window's size is laid out anew when that changes, be its panel open or not.
local layouts = {}
local last_width, last_height

function Panels.OnResize(lay_out) layouts[#layouts + 1] = lay_out end

local function watch_window()
  local width, height = Panels.WindowSize()
  if width == last_width and height == last_height then return end
  last_width, last_height = width, height
  for _, lay_out in ipairs(layouts) do lay_out() end
end

-- Return presses the main button of the panel that is ready for it.
local RETURN, KEYPAD_ENTER = 13, 271
local main_buttons = {}

function Panels.OnReturn(is_ready, press) main_buttons[#main_buttons + 1] = { is_ready = is_ready, press = press } end

local function read_return()
  if not CallHostFromLua.InputGetKeyDown(RETURN) and not CallHostFromLua.InputGetKeyDown(KEYPAD_ENTER) then return end
  for _, button in ipairs(main_buttons) do
    -- One key press is for one panel: the next may already be open.
    if button.is_ready() then return button.press() end
  end
end

local LOOK_AGAIN = 0.1 -- seconds

-- Behind these nobody sees the player, who rests: no key leads it until they have closed.
local covering = {}

-- The view has left the player, as while building.
local looks_away = false

function Panels.CoverWorld() return looks_away or next(covering) ~= nil end

local function lead_or_rest() CallHostFromLua.SetMoveActive(not Panels.CoverWorld()) end

function Panels.LookAway(is_away)
  looks_away = is_away
  lead_or_rest()
end

-- Whether a panel lies behind one of them.
function Panels.IsCovered(name)
  if covering[name] then return false end
  for other in pairs(covering) do
    if PanelManager.IsPanelVisible(other, 1) then return true end
  end
  return false
end

-- Whether one of them is open, be it still loading.
function Panels.IsWorldHidden()
  for _, name in ipairs(contents.covering_panels) do
    if PanelManager.IsPanelVisible(name) then return true end
  end
  return false
end

-- What the player has opened gives way to a cutscene: the stage of a panel below it would lend the world its mist. A talk ends by itself.
function Panels.MakeWayForCutscene()
  for _, name in ipairs(contents.covering_panels) do
    if name ~= "TalkPanel" and PanelManager.IsPanelVisible(name) then PanelManager.ShowPanel(name, 0) end
  end
end

-- While the next of them still loads, a click would meet the world.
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
