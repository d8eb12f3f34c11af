-- The main menu. It opens with the Escape key if no other panel uses the key. During a cutscene, the key skips it.
local Account = require "Logic/Account"
local Panels = require "Logic/Panels"
local Road = require "Logic/Road"
local Widgets = require "Logic/Widgets"

local panel = Panels.New "MenuPanel"

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  panel.OnPress("Window/Photo", function()
    panel.OnClickCloseBtn()
    PhotoPanel.Take()
  end)
  panel.OnPress("Window/Road", function()
    panel.OnClickCloseBtn()
    Road.Return()
  end)
  panel.OnPress("Window/Quit", function() CallHostFromLua.QuitGame() end)
  panel.OnPress("Window/Leave", function()
    panel.OnClickCloseBtn()
    Account.Leave()
  end)
  panel.OnShow()
end

-- The button back to the tutorial can only be used when the player isn't in it.
function panel.OnShow()
  if panel.pid then Widgets.Of(panel.pid):Allow("Window/Road", not Road.Step()) end
end

function panel.OnRemove() panel.pid = nil end

function CallMethodFromCS.OnQuitGame()
  if LuaFramework.PanelManager.GetLoadingState() then return end
  if CallHostFromLua.IsPlayingCutscene(0) == 1 then return CinemaPanel.Skip() end
  if World.User() then return Panels.Open "MenuPanel" end
  if LuaFramework.PanelManager.IsPanelVisible("LoginPanel", 1) then LoginPanel.GoBack() end
end

return panel
