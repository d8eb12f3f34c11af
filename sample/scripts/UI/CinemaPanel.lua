-- The frame around a cutscene. Its button skips to the next part or to the end.
local Deeds = require "Logic/Deeds"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local Names = require "Tables/Names"

local panel = Panels.New "CinemaPanel"
local widgets, effect

local function can_skip() return CallHostFromLua.EnableSkipCurCutscene(0, 0, 0) == 1 end

function panel.Skip()
  if can_skip() then CallHostFromLua.SkipCurCutscene() end
end

function panel.OnStart(pid)
  widgets = Widgets.Of(pid)
  widgets:OnPress("Skip", panel.Skip)
  widgets:Show("Skip", can_skip())
end

-- Without a name, the current effect ends.
local function show_effect(name)
  if not widgets then return end
  if effect then widgets:Show(effect, false) end
  effect = name
  if effect then widgets:Show(effect, true) end
end

function panel.OnShow()
  Panels.MakeWayForCutscene()
  Deeds.Tell "began to watch"
  if widgets then widgets:Show("Skip", can_skip()) end
end

function panel.OnClose() show_effect() end

function panel.OnRemove() widgets, effect = nil, nil end

Events.Listen(Names.ClientEventID.CE_CinemaScreenFx_Play, show_effect)
Events.Listen(Names.ClientEventID.CE_CinemaSkip_Change, function(is_allowed)
  if widgets then widgets:Show("Skip", is_allowed == 1) end
end)

return panel
