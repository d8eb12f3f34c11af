-- Lets the player travel to another scene.
local Account = require "Logic/Account"
local Messages = require "Logic/Messages"
local panel = require("Logic/Panels").New "TravelPanel"
local Ids = require("Tables/Names").MessageIds

local places = { Town = 1001, Field = 1002, Training = 1003, Homeland = 1020 }

-- Until the server answers, a panel covers everything. The client closes it.
function panel.To(scene)
  if not Account.IsConnected() then return MsgCodePanel.Say "You can travel when the connection is back" end
  HomelandPanel.PutToolsAway()
  LuaFramework.PanelManager.ShowPanel("WaitChangeScenePanel", 1)
  Messages.Send(Ids.MSGID_SCENE_SWITCH_SCENE_REQ_REPORT, "PBMsgSceneSwitchSceneReqReport", { scene_id = scene })
end

function panel.OnStart(pid)
  panel.pid = pid
  panel.OnPress("Window/Close", panel.OnClickCloseBtn)
  for button, scene in pairs(places) do
    panel.OnPress("Window/" .. button, function()
      panel.OnClickCloseBtn()
      panel.To(scene)
    end)
  end
end

return panel
