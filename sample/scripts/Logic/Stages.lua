-- Handles the stages of panels, on which models are shown. A panel waits until its stage has been loaded.
local Panels = require "Logic/Panels"
local Names = require "Tables/Names"
local Stages = {}

local FOX = 1

-- Creates a panel with a stage and a button to close it. "fill" is called each time the stage has appeared behind the panel.
function Stages.NewPanel(name, fill)
  local panel = Panels.New(name)
  Events.Listen(Names.ClientEventID.CE_UISceneLoad_End, function(shown) if shown == name and fill then fill() end end)
  function panel.OnStart(pid)
    panel.pid = pid
    panel.OnPress("Heading/Close", panel.OnClickCloseBtn)
    if panel.AddButtons then panel.AddButtons() end
  end
  return panel
end

-- Returns the player's clothes and role.
function Stages.Player()
  local clothes, user = {}, World.User()
  for i, worn in ipairs(user.fashion_view.show_data) do clothes[i] = worn.id end
  return clothes, user.role_main_data
end

-- Calls "visit" with the slot and colour of each piece of clothing that the player has dyed.
function Stages.EachDye(visit)
  for i, worn in ipairs(World.User().fashion_view.show_data) do
    local color = worn.color and worn.color[1]
    if color then visit(i, color) end
  end
end

function Stages.Init()
  Events.Listen(Names.ClientEventID.CE_UISceneResLoadComplete, function(name)
    CallHostFromLua.PushEvent(Names.ClientEventID.CE_ContinueShowUIPanel, true, 0, { name })
  end)
  function CallMethodFromCS.OnUISceneTweenComplete() end

  -- In the pet battle, the fox appears twice, in each of its two skins.
  function CallMethodFromCS.GetFightPetIdBySlot() return FOX end
  function CallMethodFromCS.GetFightPetSkin(slot) return slot - 1 end
end

return Stages
