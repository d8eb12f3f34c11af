local panel = require("Logic/Panels").New "NoticePanel"

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Frame/Close", panel.OnClickCloseBtn)
end
