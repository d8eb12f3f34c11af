-- The mark on photos. It stands on the share canvas, which only a photo's camera sees, and takes the photo once it is there.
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

-- A panel that was open before is put in its place only after it has shown.
UpdateBeat:Add(function()
  if not is_waiting then return end
  UI.SetAllHeadActive(false) -- they come back with the main interface, when the photo has been looked at
  UI.TakePhotoEx({ SCENE_CAMERA, OVERLAY_CAMERA }, 1)
  panel.OnClickCloseBtn()
  UI.ShowShareCanvas(false)
end)

return panel
