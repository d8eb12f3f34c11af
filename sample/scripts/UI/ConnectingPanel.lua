-- Shown while a lost connection is being restored. Usually this takes only a moment; then the panel doesn't appear.
local Panels = require "Logic/Panels"
Panels.New "ConnectingPanel"

local PATIENCE = 1 -- seconds
local timer

local function on_broken()
  timer = timer or NetManagerToLua.ScheduleIn(PATIENCE, function() Panels.Open "ConnectingPanel" end)
end

local function on_restored()
  if timer then NetManagerToLua.ScheduleCancel(timer) end
  timer = nil
  LuaFramework.PanelManager.ShowPanel("ConnectingPanel", 0)
end

Events.Listen(Events.CONNECTION_BROKE, on_broken)
for _, restored in ipairs { Events.CONNECTED_AGAIN, Events.SCENE_LOADED, Events.LOGGED_OUT } do Events.Listen(restored, on_restored) end
