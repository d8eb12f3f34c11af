-- The keys for the skill bar. Each key sends the event that the bar listens to while it is visible.
local Panels = require "Logic/Panels"
local Names = require "Tables/Names"
local ClientEventID = Names.ClientEventID

local Shortcuts = {}
local host = CallHostFromLua
local NOTHING = {}

local keys = {
  { code = string.byte "j", event = ClientEventID.CE_SkillFasterKeyNormal },
  { code = string.byte "1", event = ClientEventID.CE_SkillFasterKeySkill_1 },
  { code = string.byte "2", event = ClientEventID.CE_SkillFasterKeySkill_2 },
  { code = string.byte "3", event = ClientEventID.CE_SkillFasterKeySkill_3 },
  { code = string.byte "4", event = ClientEventID.CE_SkillFasterKeySkill_4 },
  { code = string.byte "q", event = ClientEventID.CE_SkillFasterKeyRoll },
  { code = string.byte "e", event = ClientEventID.CE_PetSkillUse, values = { 1 } }, -- the first pet
  { code = Names.KeyCode.Tab, event = ClientEventID.CE_ChangeTargetCreature },
}

-- Behind a panel or a cutscene, the player's character isn't visible.
local function is_in_view() return World.User() and not Panels.CoverWorld() and host.IsPlayingCutscene(0) == 0 end

local function read_keys()
  if not is_in_view() then return end
  for i = 1, #keys do
    local key = keys[i]
    if host.InputGetKeyDown(key.code) then
      host.PushEvent(ClientEventID.CE_HudFightPress_Change, true, 0, NOTHING)
      host.PushEvent(key.event, true, 0, key.values or NOTHING)
    end
  end
end

function Shortcuts.Init() UpdateBeat:Add(read_keys) end

return Shortcuts
