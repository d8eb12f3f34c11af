-- The scripts' side of the exchange about stages: a panel that waits for its stage goes on when that has arrived.
local Panels = require "Logic/Panels"
local Stages = {}

local SHOWN, ARRIVED, CONTINUE = 2007, 2031, 2032
local FOX = 1

-- A panel with a stage and a button to leave. "fill" is called each time the stage has come up behind it.
function Stages.NewPanel(name, fill)
  local panel = Panels.New(name)
  Events.Listen(SHOWN, function(shown) if shown == name and fill then fill() end end)
  function panel.OnStart(pid)
    panel.pid = pid
    panel.OnPress("Heading/Close", panel.OnClickCloseBtn)
    if panel.AddButtons then panel.AddButtons() end
  end
  return panel
end

-- What the player wears, and its role.
function Stages.Player()
  local clothes, user = {}, World.User()
  for i, worn in ipairs(user.fashion_view.show_data) do clothes[i] = worn.id end
  return clothes, user.role_main_data
end

-- Calls "visit" with the slot of each thing that the player has dyed, and with its colour.
function Stages.EachDye(visit)
  for i, worn in ipairs(World.User().fashion_view.show_data) do
    local color = worn.color and worn.color[1]
    if color then visit(i, color) end
  end
end

function Stages.Init()
  Events.Listen(ARRIVED, function(name) CallHostFromLua.PushEvent(CONTINUE, true, 0, { name }) end)
  function CallMethodFromCS.OnUISceneTweenComplete() end

  -- In the pet battle the fox fights in both of its skins.
  function CallMethodFromCS.GetFightPetIdBySlot() return FOX end
  function CallMethodFromCS.GetFightPetSkin(slot) return slot - 1 end
end

return Stages
