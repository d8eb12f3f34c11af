-- A conversation: a person says its lines one at a time, with the camera close. The main interface is hidden and the player can't move meanwhile.
local Config = require "Logic/Config"
local Deeds = require "Logic/Deeds"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local talks = require "Tables/Talks"
local Kinds = require("Tables/Names").UIControlType
local PanelManager, host = LuaFramework.PanelManager, CallHostFromLua
local SILENT = -1
local SPEAKS = 4 -- during the first line, the greeting animation is still playing

local panel = Panels.New "TalkPanel"
local widgets, speaker, lines, at
local voice = SILENT

local function camera() return widgets:Id(Kinds.UI_GameObject, "Camera") end

local function hush()
  if voice ~= SILENT then host.StopSound(voice) end
  voice = SILENT
end

local function speak()
  hush()
  widgets:Write("Words/Text", lines[at])
  widgets:Write("Words/Next/Text", at < #lines and "Go on" or "Farewell")
  voice = EntityManagerToLua.OnLipSyncStartReturnUID(talks[speaker].voice, nil)
end

local function go_on()
  at = at + 1
  if at > #lines then return panel.OnClickCloseBtn() end
  speak()
  PanelManager.InitNpcDialogSimpleAniFsm(SPEAKS)
end

function panel.Begin(creature, its_lines)
  speaker, lines, at = creature, its_lines, 1
  Panels.Open "TalkPanel"
end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  widgets:OnPress("Words/Next", go_on)
  widgets:OnPress("Words", go_on)
  panel.OnShow()
end

local function look_at_speaker()
  EntityManagerToLua.SetUserInDialog(true)
  PanelManager.SetNpcDialogCamera(panel.pid, camera(), speaker, 1)
end

function panel.OnShow()
  if not widgets then return end
  widgets:Write("Words/Plaque/Name", Config.Row("CfgCreatureSheet", speaker).client_info.show_name)
  look_at_speaker()
  speak()
end

function panel.OnClose()
  if not widgets then return end
  hush()
  PanelManager.SetDialogCameraActive(panel.pid, camera(), false)
  EntityManagerToLua.SetUserInDialog(false)
  Deeds.Tell("talked", speaker)
end

function panel.OnRemove() widgets = nil end

local function is_talking() return widgets and PanelManager.IsPanelVisible("TalkPanel", 1) end

Panels.OnReturn(is_talking, go_on)

-- The client ends the close-up both when a connection breaks and when it is restored, and there may be minutes between the two.
for _, ended in ipairs { Events.CONNECTION_BROKE, Events.CONNECTED_AGAIN } do
  Events.Listen(ended, function()
    if is_talking() then look_at_speaker() end
  end)
end

return panel
