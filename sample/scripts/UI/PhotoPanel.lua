-- Takes a photo of the world without the interface and shows it.
local Deeds = require "Logic/Deeds"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local Kinds = require("Tables/Names").UIControlType
local UI = LuaFramework.PanelManager
local WIDTH, HEIGHT = 640, 360

local panel = Panels.New "PhotoPanel"

-- PhotoMarkPanel takes the photo as soon as its watermark is ready.
function panel.Take()
  UI.ShowShareCanvas(true)
  Panels.Open "PhotoMarkPanel"
end

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  panel.OnPress("Window/Save", panel.Keep)
  panel.ShowPhoto()
end

function panel.OnRemove() panel.pid = nil end

-- The photo has the same proportions as the screen.
function panel.ShowPhoto()
  local widgets = Widgets.Of(panel.pid)
  local width, height = CallHostFromLua.GetScreenResolution()
  local scale = math.min(WIDTH / width, HEIGHT / height)
  UI.SetDeltaSize(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Window/Photo"), width * scale, height * scale)
  UI.SetShareRawImage(panel.pid, widgets:Id(Kinds.UI_RawImage, "Window/Photo"))
  widgets:Allow("Window/Save", true)
end

-- Each photo can only be saved once.
function panel.Keep()
  if UI.SavaShare2Photo() == 1 then Widgets.Of(panel.pid):Allow("Window/Save", false) end
end

function panel.ShowPortrait(role_id, portrait_id)
  UI.SetCustomHead(panel.pid, UI.GetPanelComponent(panel.pid, Kinds.UI_CustomRawImage, "Window/Portrait"), role_id, portrait_id)
end

function panel.OnClose() Deeds.Tell "looked at a photo" end

function CallMethodFromCS.TakePhotoSuc()
  Panels.Open "PhotoPanel"
  if panel.pid then panel.ShowPhoto() end
end

return panel
