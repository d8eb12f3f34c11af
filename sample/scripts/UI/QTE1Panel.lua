-- A quick-time event: a button that must be pressed before the cutscene removes it.
local panel = require("Logic/Panels").New "QTE1Panel"

local ACTION_ENDED, QTE1, SUCCESS = 2029, 1, 0

function panel.OnStart(pid)
  local widgets = require("Logic/Widgets").Of(pid)
  widgets:Write("Act/Text", "Catch it!")
  widgets:OnPress("Act", function() CallHostFromLua.PushEvent(ACTION_ENDED, true, 0, { QTE1, SUCCESS }) end)
end

return panel
