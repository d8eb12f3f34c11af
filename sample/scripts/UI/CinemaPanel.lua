-- The frame of a cutscene. Its button skips to the next stage, or to the end.
local panel = require("Logic/Panels").New "CinemaPanel"

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Skip", function()
    if CallHostFromLua.EnableSkipCurCutscene(0, 0, 0) == 1 then CallHostFromLua.SkipCurCutscene() end
  end)
end

return panel
