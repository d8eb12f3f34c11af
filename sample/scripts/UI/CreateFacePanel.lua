-- The second page for creating a character: its appearance and name, with the camera closer.
local Account = require "Logic/Account"
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").create
local Names = require "Tables/Names"

local panel = Panels.New "CreateFacePanel"
local stage = NetManagerToLua

local MOST_LETTERS = 12
local STAND = 1
local BODY_ELEMENT, HAIR_ELEMENT = 1, 2

-- In the same order as the clothes that the tables offer for a new character.
local SLOTS = { "Dress", "Hair", "Face" }
local FIGURES = { { row = "Height", part = 0, names = words.builds }, { row = "Head", part = 1, names = words.heads } }
local FIGURE_STEPS = 5
local PALETTES = {
  { row = "Cloth", slot = 1, element = BODY_ELEMENT, colours = { { 236, 232, 220 }, { 70, 140, 130 }, { 186, 62, 52 }, { 62, 84, 150 }, { 226, 160, 176 }, { 52, 52, 62 } } },
  { row = "Tint", slot = 2, element = HAIR_ELEMENT, colours = { { 34, 30, 38 }, { 96, 60, 40 }, { 176, 86, 48 }, { 226, 190, 120 }, { 222, 224, 232 }, { 70, 90, 150 } } },
}

-- The camera's distance. The closer it is, also by the mouse wheel, the higher it points: from the belt up to the face.
local WHOLE, CLOSE = 3.6, 2.1
local FACE_HEIGHT, BELT_HEIGHT = 1.5, 0.7
-- In tall windows the camera stays further away, so that the whole character fits next to the middle.
local FARTHEST, NEAREST_IN_A_SQUARE = 4.5, 2.4

local widgets, is_open, wanted_distance
local wish = CreatePlayerPanel.wish

local function say(text) widgets:Write("Looks/Message", text or "") end

local function scale_of(figure)
  local range = CreatePlayerPanel.Template().figure[figure.part + 1]
  return range.min + (range.max - range.min) * (wish.steps[figure.row] - 1) / (FIGURE_STEPS - 1)
end

local function look_from(distance)
  wanted_distance = distance
  distance = math.max(distance, NEAREST_IN_A_SQUARE / Panels.WindowShape())
  stage.ChangeCreateFaceCamera2Target(distance, 0, math.max(distance, FARTHEST), FACE_HEIGHT * scale_of(FIGURES[1]), BELT_HEIGHT, 5, 1.2)
end

local function paint(palette)
  local chosen = wish.colours[palette.row]
  for i in ipairs(palette.colours) do widgets:Show("Looks/" .. palette.row .. "/Colour" .. i .. "/Chosen", i == chosen) end
  if chosen then stage.SetChuangjueFaceElementMatColor(palette.element, unpack(palette.colours[chosen])) end
end

local function write_looks()
  for slot, row in ipairs(SLOTS) do widgets:Write("Looks/" .. row .. "/Text", Config.Row("CfgFashionSheet", wish.fashions[slot]).client_info.show_name) end
  for _, figure in ipairs(FIGURES) do
    local row, step = "Looks/" .. figure.row, wish.steps[figure.row]
    widgets:Write(row .. "/Text", words[figure.row:lower()] .. ": " .. figure.names[step])
    widgets:Allow(row .. "/Less", step > 1)
    widgets:Allow(row .. "/More", step < FIGURE_STEPS)
  end
end

local function step_fashion(slot, step)
  local ids, place = CreatePlayerPanel.Template().create_role_fashion[slot].id, 1
  for i, id in ipairs(ids) do
    if id == wish.fashions[slot] then place = i end
  end
  wish.fashions[slot] = ids[(place - 1 + step) % #ids + 1]
  stage.ChangeChuangjueFaceElement(wish.fashions[slot], "")
  for _, palette in ipairs(PALETTES) do
    if palette.slot == slot then paint(palette) end
  end
  look_from(slot == 1 and WHOLE or CLOSE)
  write_looks()
end

local function step_figure(figure, step)
  wish.steps[figure.row] = math.max(1, math.min(FIGURE_STEPS, wish.steps[figure.row] + step))
  stage.SetPartBoneScale(figure.part, scale_of(figure))
  look_from(WHOLE)
  write_looks()
end

-- The chosen appearance is kept as long as the class doesn't change.
local function start_looks()
  if wish.dressed_as == wish.calling then return end
  wish.dressed_as = wish.calling
  wish.fashions, wish.colours, wish.steps = CreatePlayerPanel.BornFashions(CreatePlayerPanel.Template()), {}, { Height = 3, Head = 3 }
end

local function show_figure()
  local calling = CreatePlayerPanel.Template()
  stage.EnterCreateFaceState()
  stage.CreateChuangjueFaceModel(calling.style, wish.gender, wish.fashions, CreatePlayerPanel.FirstWeapon(calling), 0, STAND, "", 1, 0)
  for _, figure in ipairs(FIGURES) do stage.SetPartBoneScale(figure.part, scale_of(figure)) end
  for _, palette in ipairs(PALETTES) do paint(palette) end
  look_from(WHOLE)
end

local function fashion_view()
  local view = { show_data = {}, figure_data = {} }
  for slot, id in ipairs(wish.fashions) do view.show_data[slot] = { id = id } end
  for _, palette in ipairs(PALETTES) do
    local colour = palette.colours[wish.colours[palette.row]]
    if colour then view.show_data[palette.slot].color = { { r = colour[1], g = colour[2], b = colour[3] } } end
  end
  for i, figure in ipairs(FIGURES) do view.figure_data[i] = { part_index = figure.part, part_scale = scale_of(figure) } end
  return view
end

-- Counts characters, not bytes: all bytes of a UTF-8 character except the first start with the bits 10.
local function count_letters(text) return select(2, text:gsub("[^\128-\191]", "")) end

-- Shows what is wrong with the name and lets the player type another one.
local function ask_again(reason)
  say(reason)
  widgets:Focus "Looks/Name"
end

local function allow_done()
  if is_open then widgets:Allow("Looks/Done", not Account.IsBusy()) end
end

local function create()
  if Account.IsBusy() then return end
  local name = widgets:Read("Looks/Name"):match "^%s*(.-)%s*$"
  if count_letters(name) < 2 then return ask_again(words.too_short) end
  say(words.waiting)
  local style = CreatePlayerPanel.Template().style
  Account.Create({ role_name = name, gender_id = wish.gender, occup_id = style, style = style, fashion_view = fashion_view() }, function(failure)
    if not Account.name then return end
    if failure then
      if is_open then ask_again(failure) end
      return
    end
    wish.dressed_as, wish.name = nil, nil
    PrefsManager.SaveIntLocalDatabase("character", 0, false)
    LuaFramework.PanelManager.ShowPanel("CreateFacePanel", 0)
    CallHostFromLua.SetGameActiveState(Names.EGameStateType.SelectRole)
  end)
end

local function go_back()
  LuaFramework.PanelManager.ShowPanel("CreateFacePanel", 0)
  Panels.Open "CreatePlayerPanel"
end

local function bind_looks()
  for button, step in pairs { Less = -1, More = 1 } do
    for slot, row in ipairs(SLOTS) do widgets:OnPress("Looks/" .. row .. "/" .. button, function() step_fashion(slot, step) end) end
    for _, figure in ipairs(FIGURES) do widgets:OnPress("Looks/" .. figure.row .. "/" .. button, function() step_figure(figure, step) end) end
  end
  for _, palette in ipairs(PALETTES) do
    for i, colour in ipairs(palette.colours) do
      local swatch = "Looks/" .. palette.row .. "/Colour" .. i
      widgets:Write(swatch .. "/Dot", ("<color=#%02x%02x%02x>●</color>"):format(unpack(colour)))
      widgets:OnPress(swatch, function()
        wish.colours[palette.row] = i
        paint(palette)
      end)
    end
  end
  widgets:Limit("Looks/Name", MOST_LETTERS)
  widgets:OnTyped("Looks/Name", function(text)
    wish.name = text
    say()
  end)
  widgets:OnPress("Looks/Dice", function()
    Account.SuggestName(wish.gender, function(name, failure)
      if failure then return say(failure) end
      widgets:Fill("Looks/Name", name or "")
    end)
  end)
  widgets:OnPress("Looks/Done", create)
  widgets:OnPress("Looks/Back", go_back)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:WriteAll {
    ["Looks/Plaque/Text"] = words.looks, ["Looks/Name/Window/Hint"] = words.hint, ["Looks/Dice/Text"] = words.dice,
    ["Looks/Cloth/Text"] = words.dress_colour, ["Looks/Tint/Text"] = words.hair_colour, ["Looks/Done/Text"] = words.done, ["Looks/Back/Text"] = words.back,
  }
  bind_looks()
end

function panel.OnShow()
  is_open = true
  start_looks()
  show_figure()
  write_looks()
  widgets:Fill("Looks/Name", wish.name or "")
  widgets:Focus "Looks/Name"
  allow_done()
  say(Account.IsBusy() and words.waiting)
end

function panel.OnClose() is_open = false end

Panels.OnResize(function()
  if is_open then look_from(wanted_distance) end
end)
Events.Listen(Messages.CHANGED, allow_done)
Panels.OnReturn(function() return is_open end, create)

return panel
