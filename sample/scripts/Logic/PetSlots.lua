-- Shows the player's pet in the first pet slot of the skill bar. The other slots are locked.
local Names = require "Tables/Names"
local PetSlots = {}
local LOCKED = 1

local function pet_id()
  local pet = PetSlots.pet
  return pet and World.entities[pet.entity_id] == pet and tonumber(pet.pet_main_data.pet_sheet_id) or 0
end

function PetSlots.Init()
  Events.Listen(World.ADDED, function(entity)
    if not entity.pet_main_data or entity.owner_id ~= World.user_id then return end
    if tonumber(entity.pet_main_data.pet_sheet_id) == 0 then return end -- mounts that follow the player have no slot
    PetSlots.pet = entity
    CallHostFromLua.PushEvent(Names.ClientEventID.GE_Partner_HudChange, false, 0, {})
  end)
  CallMethodFromCS.GetFightingPetID = pet_id
  function CallMethodFromCS.IsPetSkillOpen() return pet_id() ~= 0 end
  function CallMethodFromCS.GetEquipPetIDList() return { pet_id() } end
  function CallMethodFromCS.GetPetSkillSlotType() return LOCKED end
  function CallMethodFromCS.GetPetShowIcon() return "pet_fox" end
  function CallMethodFromCS.OnClickHudPetSlot() return true end
end

return PetSlots
