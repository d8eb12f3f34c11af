-- Open while the player is dead.
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Names = require "Tables/Names"
local Ids = Names.MessageIds
local panel = Panels.New "FallenPanel"

local ways = { Here = Names.EReviveType.ERevive_Yuandi, Entrance = Names.EReviveType.ERevive_Chushengdian }
local LOOK_AGAIN = 0.3
local BLOW_IS_SEEN = 1 -- the effects of the last hit are drawn on top of all panels, so the panel waits for their end
local WINDOWS = { "ShopPanel", "NoticePanel" } -- these would be behind this panel and couldn't be used
local lies = false

function panel.OnStart(pid)
  panel.pid = pid
  for button, way in pairs(ways) do
    panel.OnPress("Window/" .. button, function()
      Messages.Ask(Ids.MSGID_SCEEN_REVIVE_REQUEST, "PBMsgSceneReviveRequest", { revive_type = way }, "PBMsgSceneReviveResponse", function(answer)
        -- The entrance may be so near that whoever was fought there is still in sight. The fight is over all the same.
        if answer and answer.return_code == 0 and way == ways.Entrance then CallHostFromLua.LuaSetTarget(0) end
      end)
    end)
  end
end

-- While another panel covers the world, this one waits. It opens again afterwards.
local function offer()
  lies = lies and World.User() ~= nil
  if not lies then return end
  if not Panels.IsWorldHidden() and not LuaFramework.PanelManager.IsPanelVisible "FallenPanel" then
    for _, window in ipairs(WINDOWS) do LuaFramework.PanelManager.ShowPanel(window, 0) end
    Panels.Open "FallenPanel"
  end
  NetManagerToLua.ScheduleIn(LOOK_AGAIN, offer)
end

local function fall()
  if lies then return end
  lies = true
  NetManagerToLua.ScheduleIn(BLOW_IS_SEEN, offer)
end

local function stand_up()
  lies = false
  LuaFramework.PanelManager.ShowPanel("FallenPanel", 0)
end

Messages.Listen(Ids.MSGID_SCENE_ACTOR_STATE_NOTIFY, "PBMsgSceneActorStateNotify", function(message)
  if message.entity_id == World.user_id and message.state == Names.EEntityStateType.EEntityState_Death then fall() end
end)
Messages.Listen(Ids.MSGID_SCENE_REVIVE_NOTIFY, "PBMsgSceneReviveNotify", function(message)
  if message.entity_id == World.user_id then stand_up() end
end)

-- The player may have fallen or stood up while the connection was lost, and may be in another scene now.
Messages.Listen(Ids.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, "PBMsgEnterGameSceneResponse", function(message)
  if not message.user_entity then return end
  if message.user_entity.state == Names.EEntityStateType.EEntityState_Death then fall() else stand_up() end
end)

return panel
