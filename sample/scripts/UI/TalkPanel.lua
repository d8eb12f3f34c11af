-- A creature says something, in close-up.
local Deeds = require "Logic/Deeds"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local talks = require "Tables/Talks"
local PanelManager = LuaFramework.PanelManager
local OBJECT = 13

local panel = Panels.New "TalkPanel"
local widgets, speaker, words

local function Camera() return widgets:Id(OBJECT, "Camera") end

function panel.Say(creature, text)
  speaker, words = creature, text
  Panels.Open "TalkPanel"
end

function CallMethodFromCS.OpenNPCFunc(creature) panel.Say(creature, talks[creature] or "…") end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  widgets:OnPress("Words/Close", panel.OnClickCloseBtn)
  panel.OnShow()
end

function panel.OnShow()
  if not widgets then return end
  widgets:Write("Words/Text", words)
  PanelManager.SetNpcDialogCamera(panel.pid, Camera(), speaker, 1)
end

function panel.OnClose()
  if widgets then PanelManager.SetDialogCameraActive(panel.pid, Camera(), false) end
  Deeds.Tell("talked", speaker)
end

function panel.OnRemove() widgets = nil end

return panel
