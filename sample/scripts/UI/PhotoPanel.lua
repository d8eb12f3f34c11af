-- Takes a photo of the world without the interface, and shows it.
local Deeds = require "Logic/Deeds"
local Panels = require "Logic/Panels"
local UI = LuaFramework.PanelManager
local RAW_IMAGE, HEAD = 4, 32
local SCENE_CAMERA, OVERLAY_CAMERA = 1, 3

local panel = Panels.New "PhotoPanel"

function panel.Take() UI.TakePhotoEx({ SCENE_CAMERA, OVERLAY_CAMERA }, 1) end

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  panel.OnPress("Window/Save", function() UI.SavaShare2Photo() end)
  panel.ShowPhoto()
end

function panel.ShowPhoto() UI.SetShareRawImage(panel.pid, UI.GetPanelComponent(panel.pid, RAW_IMAGE, "Window/Photo")) end

function panel.ShowPortrait(role_id, portrait_id)
  UI.SetCustomHead(panel.pid, UI.GetPanelComponent(panel.pid, HEAD, "Window/Portrait"), role_id, portrait_id)
end

function panel.OnClose() Deeds.Tell "looked at a photo" end

function CallMethodFromCS.TakePhotoSuc()
  Panels.Open "PhotoPanel"
  if panel.pid then panel.ShowPhoto() end
end

return panel
