-- The bag. It contains four things with their stories, the coin pouches dropped by defeated creatures, and the moonbells that the player has picked.
local Keeping = require "Logic/Keeping"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local things = require "Tables/Things"
local Ids = require("Tables/Names").MessageIds
local panel = Panels.New "BagPanel"
local widgets

local function count(what) return tonumber(Keeping.Flag(what)) or 0 end

-- Adds one of the "pouches" or "moonbells".
function panel.Add(what)
  Keeping.SetFlag(what, count(what) + 1)
  if LuaFramework.PanelManager.IsPanelVisible("BagPanel", 1) then panel.OnShow() end
end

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
  panel.OnShow()
end

function panel.OnShow() widgets:Write("Window/Found", ("Coin pouches: %d     Moonbells: %d"):format(count "pouches", count "moonbells")) end

Messages.Listen(Ids.MSGID_SCENE_PICKUP_ITEM_NOTIFY, "PBMsgScenePickItemNotify", function(message)
  if message.role_id ~= World.user_id then return end
  panel.Add "pouches"
  MsgCodePanel.Tell "You have picked up a coin pouch"
end)
