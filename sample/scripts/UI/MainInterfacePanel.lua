local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local panel = Panels.New "MainInterfacePanel"

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Buttons/Travel", function() Panels.Open "TravelPanel" end)
  panel.OnPress("Buttons/Wardrobe", function() Panels.Open "WardrobePanel" end)
  panel.OnPress("Buttons/Bag", function() Panels.Open "BagPanel" end)
  panel.OnPress("Buttons/Album", function() Panels.Open "AlbumPanel" end)
  panel.OnPress("Buttons/Shop", function() Panels.Open "ShopPanel" end)
  panel.OnPress("Buttons/Notice", function() Panels.Open "NoticePanel" end)
end

-- Shows or hides the line at the bottom that explains the controls.
function panel.ShowControls(is_shown)
  if panel.pid then Widgets.Of(panel.pid):Show("Controls", is_shown) end
end

function panel.OnRemove() panel.pid = nil end
