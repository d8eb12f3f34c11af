-- Six portraits. They release their models when the panel closes, so the models are requested again each time it opens.
local Widgets = require "Logic/Widgets"
local Stages = require "Logic/Stages"
local panel = Stages.NewPanel "CollectionPanel"
local PanelManager = LuaFramework.PanelManager
local pb = require "pb"
local Kinds = require("Tables/Names").UIControlType

local FOX, FROST, DEER, WINGS, FAN, FAN_DANCER, LANTERN = 1, 1, 1, 1, 102, 2, 1

local function rider()
  local clothes, role = Stages.Player()
  local dyes = {}
  Stages.EachDye(function(slot, color) dyes[#dyes + 1] = { pos_type = slot, part_color = { { part = 1, r = color.r, g = color.g, b = color.b } } } end)
  return { occu_id = role.occup_type, gender = role.gender_type, fashion_id = clothes, mount_id = DEER, mount_user_alpha = 1, color_setting = dyes }
end

function panel.OnShow()
  local pid, widgets = panel.pid, Widgets.Of(panel.pid)
  local function frame(name) return widgets:Id(Kinds.UI_Avatar, "Frames/" .. name) end
  PanelManager.ShowUserAvatar(pid, frame "Player")
  PanelManager.ShowPetAvatar(pid, frame "Pet", FOX, FROST)
  PanelManager.ShowPlayerAvatarByToLua(pid, frame "Rider", pb.encode("PBToLuaPlayerAvatar", rider()))
  PanelManager.ShowWingAvatar(pid, frame "Wing", WINGS)
  PanelManager.ShowGodWeaponAvatarById(pid, frame "Weapon", FAN, FAN_DANCER)
  PanelManager.ShowQiBaoAvatar(pid, frame "Treasure", LANTERN)
end
