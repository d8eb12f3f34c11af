-- Four things, each with a story.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local things = require "Tables/Things"
local panel = Panels.New "BagPanel"
local widgets

function panel.Choose(slot)
  panel.chosen = slot
  widgets:Write("Window/Text", things[slot].name)
  for i = 1, #things do widgets:Show("Window/Slot" .. i .. "/Mark", i == slot) end
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  panel.OnPress("Window/Look", function() Panels.Open "ItemPanel" end)
  for slot = 1, #things do
    panel.OnPress("Window/Slot" .. slot, function() panel.Choose(slot) end)
  end
  panel.Choose(panel.chosen or 1)
end
