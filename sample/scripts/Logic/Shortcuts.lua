-- The keys for the skill bar. Each key sends the event that the bar listens to while it is visible.
local Panels = require "Logic/Panels"

local Shortcuts = {}
local host = CallHostFromLua
local TAB = 9
local NOTHING = {}

local keys = {
  { code = string.byte "j", event = 11201 }, -- attack
  { code = string.byte "1", event = 11202 },
  { code = string.byte "2", event = 11203 },
  { code = string.byte "3", event = 11204 },
  { code = string.byte "4", event = 11205 },
  { code = string.byte "q", event = 11216 }, -- roll
  { code = string.byte "e", event = 11222, values = { 1 } }, -- the first pet's skill
  { code = TAB, event = 11223 }, -- the next target
}
local SHOW_FIGHT_HUD = 2025

-- Behind a panel or a cutscene, the player's character isn't visible.
local function is_in_view() return World.User() and not Panels.CoverWorld() and host.IsPlayingCutscene(0) == 0 end

local function read_keys()
  if not is_in_view() then return end
  for i = 1, #keys do
    local key = keys[i]
    if host.InputGetKeyDown(key.code) then
      host.PushEvent(SHOW_FIGHT_HUD, true, 0, NOTHING)
      host.PushEvent(key.event, true, 0, key.values or NOTHING)
    end
  end
end

function Shortcuts.Init() UpdateBeat:Add(read_keys) end

return Shortcuts
