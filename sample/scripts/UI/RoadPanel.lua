-- Shows the next step of the tutorial below the player's frame. A click on it leads the player there, and a ring marks the button to press.
local Panels = require "Logic/Panels"
local Road = require "Logic/Road"
local Widgets = require "Logic/Widgets"
local Names = require "Tables/Names"
local panel = Panels.New "RoadPanel"
local UI = LuaFramework.PanelManager

local LOOK_AGAIN = 0.1
local widgets, step, pointed, next_look

local function call(is_calling) widgets:Show("Step/Call", is_calling) end

local function write()
  if not widgets or not step then return end
  local number, count = Road.Count()
  widgets:Write("Step/Text", step.text)
  widgets:Write("Step/Hint", step.hint or "Click what the ring shows")
  widgets:Write("Step/Number", number .. " / " .. count)
  call(step.lead ~= nil and not step.press and not step.at_once)
end

local function is_shown(button)
  local name, path = button:match "(.-)/(.+)"
  return UI.IsPanelVisible(name, 1) and not Panels.IsCovered(name) and UI.IsChildActiveAndEnabled(name, path)
end

-- Returns the last of the step's buttons that is visible.
local function button_to_press()
  if step and step.lands and World.User().fly_state ~= Names.EFlyStateType.EFlyState_Normal then return step.lands end
  local buttons = step and step.press or {}
  for i = #buttons, 1, -1 do
    if is_shown(buttons[i]) then return buttons[i] end
  end
end

local function point()
  local button = button_to_press()
  if button == pointed and (not button or UI.IsPanelVisible("GuidePanel")) then return end
  pointed = button
  if button then GuidePanel.Show(button) else GuidePanel.Hide() end
end

-- Runs until the player leaves the world or the tutorial.
local function look()
  next_look = World.User() and NetManagerToLua.ScheduleIn(LOOK_AGAIN, look)
  if next_look then point() end
end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  widgets:OnPress("Step", function()
    call(false)
    Road.Lead()
    if step and not step.lead and pointed then GuidePanel.PointAt(pointed, "Click here", false) end
  end)
  widgets:OnPress("Step/Leave", Road.Leave)
  write()
end

function panel.OnRemove() widgets = nil end

Events.Listen(Road.MOVED_ON, function()
  step = Road.Step()
  UI.ShowPanel("RoadPanel", step and 1 or 0)
  write()
  if step and not next_look then look() end
  if not step and next_look then
    NetManagerToLua.ScheduleCancel(next_look)
    next_look = nil
    point()
  end
end)
