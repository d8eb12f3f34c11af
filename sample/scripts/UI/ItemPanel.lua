local panel = require("Logic/Panels").New "ItemPanel"

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
end
