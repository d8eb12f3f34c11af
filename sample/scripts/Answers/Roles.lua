-- Role creation and selection.
local Answers = require "Logic/Answers"

Answers.Ignore { "InitSelectRole" }

-- A loading screen is open: a figure of each calling is put together unseen, so that the first one to be seen comes without a hitch.
function CallMethodFromCS.PreLoadCreatePlayerRes()
  for _, calling in ipairs(require("Logic/Config").Document("role_templete_cfg").player_info) do
    NetManagerToLua.PreLoadChuangjueRes(calling.style, CreatePlayerPanel.FirstWeapon(calling), CreatePlayerPanel.BornFashions(calling), 0, "stand", 0)
  end
end

-- A figure on a stand was pressed: "create_role" with its calling, or "select_role" with its number.
function CallMethodFromCS.OnClickObjectEvent(kind, number) Events.Tell("pressed " .. kind, number) end
