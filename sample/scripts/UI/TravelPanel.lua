-- Lets the player travel to another scene.
local Messages = require "Logic/Messages"
local panel = require("Logic/Panels").New "TravelPanel"

local SWITCH_SCENE = 0x300a3
local places = { Town = 1001, Field = 1002, Training = 1003, Homeland = 1020 }

-- Until the server answers, a panel covers everything. The client closes it.
function panel.To(scene)
  HomelandPanel.PutToolsAway()
  LuaFramework.PanelManager.ShowPanel("WaitChangeScenePanel", 1)
  Messages.Send(SWITCH_SCENE, "PBMsgSceneSwitchSceneReqReport", { scene_id = scene })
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
