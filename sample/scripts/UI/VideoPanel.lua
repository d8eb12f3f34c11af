-- Plays a video from the package in a window. After the video, a countdown runs and then the panel closes.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local Kinds = require("Tables/Names").UIControlType

local panel = Panels.New "VideoPanel"
local widgets, video

function panel.Play(name)
  video = name
  Panels.Open "VideoPanel"
end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  panel.OnShow()
end

function panel.OnShow()
  if not widgets then return end
  LuaFramework.PanelManager.PlayWithUrl(panel.pid, widgets:Id(Kinds.UI_Video, "Window/Video"), video, false, panel.OnClickCloseBtn)
end

function panel.OnRemove() widgets = nil end

return panel
