-- The panels that only show who stands on their stage.
local Stages = require "Logic/Stages"
local PanelManager = LuaFramework.PanelManager

local NPC, WITH_PLAYER = 1, 1
local SWORDSMAN, MAN, SWORD = 1, 1, 101
local FOX, DEER, WINGS, LANTERN = 1, 1, 1, 1
local ELDER, GUARD = 1001, 1003
local clothes = { 1002, 2002, 3001 }

Stages.NewPanel("BeastPanel", function() PanelManager.Show3DPetModel(FOX, 0, 0) end)
Stages.NewPanel("SteedPanel", function() PanelManager.ShowMountModel(DEER, 0, 0) end)
Stages.NewPanel("PetBattlePanel")

Stages.NewPanel("HeroPanel", function()
  PanelManager.ShowPlayerModel(0, 0, clothes, SWORD, SWORDSMAN, true, MAN, 0, SWORDSMAN, WINGS, LANTERN)
  PanelManager.UIScenePlayPlayable("lanterns", nil, nil)
end)

Stages.NewPanel("WeddingPanel", function() PanelManager.ShowMarryModel(WITH_PLAYER, 0, SWORDSMAN, clothes, 0, 0, 0, MAN) end)

Stages.NewPanel("PartyPanel", function()
  PanelManager.ShowCreatureModel(0, ELDER, NPC)
  PanelManager.ShowMultipModel(SWORD, SWORDSMAN, clothes, 0, 1)
  PanelManager.ShowCreatureModel(2, GUARD, NPC)
  for slot = 0, 2 do
    PanelManager.RemoveEventListener(slot)
    PanelManager.AddEventListenerByIndex(slot, function(tapped) PanelManager.ShowMultiInstanceAnim(tapped, 2) end)
  end
end)
