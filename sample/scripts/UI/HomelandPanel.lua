-- The homeland's tools. Pressing a tool a second time puts it away.
local Deeds = require "Logic/Deeds"
local Homeland = require "Logic/Homeland"
local Widgets = require "Logic/Widgets"

local panel = require("Logic/Panels").New "HomelandPanel"

local PLANKS, LANTERN_POST, SCARECROW = 4, 4802, 4803

-- "slot" is where the server looks for the item.
local tools = {
  Planks = { slot = 1, take = function() EntityManagerToLua.PickupCube(World.user_id, PLANKS) end },
  Lantern = { slot = 2, take = function() EntityManagerToLua.PickupObject(World.user_id, LANTERN_POST) end },
  Scarecrow = { slot = 3, take = function() EntityManagerToLua.PickupObject(World.user_id, SCARECROW) end },
  Water = { take = function() EntityManagerToLua.ShowWaterFx(3, 3, 1, "fx_cell_yes", "fx_cell_no") end },
}
local widgets, held

local function hold(tool)
  EntityManagerToLua.LayDown(World.user_id)
  EntityManagerToLua.ClearWaterFx()
  held = tool
  if tool then tool.take() end
end

local function show_mode(is_building)
  widgets:Show("Aim", not is_building)
  widgets:Show("Carrying", not is_building)
  widgets:Show("Building", is_building)
end

local function switch_mode(is_building)
  hold(nil)
  show_mode(is_building)
  Homeland.SetBuilding(is_building)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  for name, tool in pairs(tools) do
    widgets:OnPress("Carrying/" .. name, function()
      hold(held ~= tool and tool or nil)
      if held then Deeds.Tell("took up", name) end
    end)
  end
  widgets:OnPress("Carrying/Turn", function() EntityManagerToLua.PreviewObjectRotate() end)
  widgets:OnPress("Carrying/Put", function()
    if held and held.slot then EntityManagerToLua.PutCube(held.slot) end
  end)
  widgets:OnPress("Carrying/Build", function() switch_mode(true) end)
  widgets:OnPress("Building/Turn", function() Homeland.Turn() end)
  widgets:OnPress("Building/Keep", function() Homeland.Keep() end)
  widgets:OnPress("Building/Leave", function() switch_mode(false) end)
end

function panel.PutToolsAway()
  if not widgets then return end
  hold(nil)
  show_mode(false)
end

function panel.OnRemove() widgets = nil end

return panel
