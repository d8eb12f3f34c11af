-- Role creation and selection.
local Answers = require "Logic/Answers"

Answers.Ignore { "InitSelectRole" }

-- Called while a loading screen is open. Loads a model for each class, so that the first visible one appears without a delay.
function CallMethodFromCS.PreLoadCreatePlayerRes()
  for _, calling in ipairs(require("Logic/Config").Document("role_templete_cfg").player_info) do
    NetManagerToLua.PreLoadChuangjueRes(calling.style, CreatePlayerPanel.FirstWeapon(calling), CreatePlayerPanel.BornFashions(calling), 0, "stand", 0)
  end
end

-- Called when the player clicks a model on its stand: "create_role" with its class or "select_role" with its number.
function CallMethodFromCS.OnClickObjectEvent(kind, number) Events.Tell("pressed " .. kind, number) end
