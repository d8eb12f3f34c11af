-- The captions in cutscenes. The client closes the panel when a caption ends.
local Panels = require "Logic/Panels"
local panel = Panels.New "CinemaCaptionPanel"

local captions = { "One morning, by the lake.", "And so the road began.", "Some days later." }
local widgets, caption

function panel.OnShow()
  if widgets then widgets:Write("Text", caption or "") end
end

function panel.OnStart(pid)
  widgets = require("Logic/Widgets").Of(pid)
  panel.OnShow()
end

function panel.OnRemove() widgets = nil end

function CallMethodFromCS.PlayCutsceneCaption(id)
  caption = captions[id]
  Panels.Open "CinemaCaptionPanel"
  panel.OnShow()
end

return panel
