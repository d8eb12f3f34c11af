-- A quick-time event: a button that must be pressed before the cutscene removes it.
local panel = require("Logic/Panels").New "QTE1Panel"
local Names = require "Tables/Names"

local QTE1, SUCCESS = 1, 0

function panel.OnStart(pid)
  local widgets = require("Logic/Widgets").Of(pid)
  widgets:Write("Act/Text", "Catch it!")
  widgets:OnPress("Act", function() CallHostFromLua.PushEvent(Names.ClientEventID.CE_CinemaQTE_End, true, 0, { QTE1, SUCCESS }) end)
end

return panel
