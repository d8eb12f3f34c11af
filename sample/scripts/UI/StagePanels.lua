-- Panels that only show models on their stage. The party consists of the player's companions.
local Stages = require "Logic/Stages"
local Genders = require("Tables/Names").EGenderType
local PanelManager = LuaFramework.PanelManager

local NPC, WITH_PLAYER = 1, 1
local SWORDSMAN, SWORD = 1, 101
local FOX, DEER, WINGS, LANTERN = 1, 1, 1, 1
local ELDER, GUARD = 1001, 1003
local CLOTHES, SWORDSMANS_CLOTHES = { 1002, 2002, 3001 }, { 1001, 2001, 3001 }

Stages.NewPanel("BeastPanel", function() PanelManager.Show3DPetModel(FOX, 0, 0) end)
Stages.NewPanel("SteedPanel", function() PanelManager.ShowMountModel(DEER, 0, 0) end)
Stages.NewPanel("PetBattlePanel")

Stages.NewPanel("HeroPanel", function()
  local clothes, role = Stages.Player()
  PanelManager.ShowPlayerModel(0, 0, clothes, role.shenbing_id, role.style, true, role.gender_type, 0, role.occup_type, WINGS, LANTERN)
  Stages.EachDye(function(slot, color) PanelManager.SetInstanceElementMatColor(slot, color.r, color.g, color.b) end)
  PanelManager.UIScenePlayPlayable("lanterns", nil, nil)
end)

Stages.NewPanel("WeddingPanel", function()
  local _, role = Stages.Player()
  local partner = role.gender_type == Genders.EGender_Male and Genders.EGender_Female or Genders.EGender_Male
  PanelManager.ShowMarryModel(WITH_PLAYER, 0, role.style, CLOTHES, 0, 0, 0, partner)
end)

Stages.NewPanel("PartyPanel", function()
  PanelManager.ShowCreatureModel(0, ELDER, NPC)
  PanelManager.ShowMultipModel(SWORD, SWORDSMAN, SWORDSMANS_CLOTHES, 0, 1)
  PanelManager.ShowCreatureModel(2, GUARD, NPC)
  for slot = 0, 2 do
    PanelManager.RemoveEventListener(slot)
    PanelManager.AddEventListenerByIndex(slot, function(tapped) PanelManager.ShowMultiInstanceAnim(tapped, 2) end)
  end
end)
