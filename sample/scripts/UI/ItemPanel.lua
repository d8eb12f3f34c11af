-- A close view of the item that is selected in the bag.
local Widgets = require "Logic/Widgets"
local things = require "Tables/Things"
local panel = require("Logic/Panels").New "ItemPanel"
local widgets

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  panel.OnShow()
end

function panel.OnShow()
  local thing = things[BagPanel.chosen]
  widgets:Write("Window/Plaque/Text", thing.name)
  widgets:Write("Window/Text", thing.story)
  for slot = 1, #things do widgets:Show("Window/Icon" .. slot, slot == BagPanel.chosen) end
end
