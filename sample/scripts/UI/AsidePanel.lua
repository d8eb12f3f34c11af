-- The narrator's text between two scenes of a cutscene. The cutscene waits until it has been read.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local panel = Panels.New "AsidePanel"

local asides = { "They talked until the lamps were lit." }
local widgets, words, next_time

function panel.OnShow()
  if widgets then widgets:Write("Text", words or "") end
end

function panel.OnStart(pid)
  widgets = Widgets.Of(pid)
  widgets:OnPress("", function()
    LuaFramework.PanelManager.ShowPanel("AsidePanel", 0)
    CallHostFromLua.PlayCutsceneAsideComplete(next_time)

    -- After jumping to another time, the cutscene is still paused.
    if next_time > 0 then CallHostFromLua.ContinueCurCutscene() end
  end)
  panel.OnShow()
end

function panel.OnRemove() widgets = nil end

function CallMethodFromCS.PlayCutsceneAside(id, is_transition, time)
  words, next_time = asides[id], time
  Panels.Open "AsidePanel"
  panel.OnShow()
end

return panel
