-- Opens on Escape when no other panel takes the key.
local Account = require "Logic/Account"
local Panels = require "Logic/Panels"
local Road = require "Logic/Road"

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
end

function CallMethodFromCS.OnQuitGame()
  if LuaFramework.PanelManager.GetLoadingState() then return end
  if World.User() then return Panels.Open "MenuPanel" end
  if LuaFramework.PanelManager.IsPanelVisible("LoginPanel", 1) then LoginPanel.GoBack() end
end

return panel
