-- The watermark for photos. It is on a canvas that only the camera for photos sees. When it is ready, the photo is taken.
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local World = require "Logic/World"
local UI = LuaFramework.PanelManager
local SCENE_CAMERA, OVERLAY_CAMERA = 1, 3

local panel = Panels.New "PhotoMarkPanel"
local is_waiting

function panel.OnShow()
  Widgets.Of(panel.pid):Write("Mark/Name", World.User().name)
  is_waiting = true
end

function panel.OnClose() is_waiting = false end

-- If the panel was open before, it only gets its right position after it has been shown. So the photo is taken in the next update.
UpdateBeat:Add(function()
  if not is_waiting then return end
  UI.SetAllHeadActive(false) -- they appear again together with the main interface, when the player has looked at the photo
  UI.TakePhotoEx({ SCENE_CAMERA, OVERLAY_CAMERA }, 1)
  panel.OnClickCloseBtn()
  UI.ShowShareCanvas(false)
end)

return panel
