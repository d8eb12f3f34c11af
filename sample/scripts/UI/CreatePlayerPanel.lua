-- A new character: first its calling, among the figures of all callings, then its looks and name, close up.
local Account = require "Logic/Account"
local Config = require "Logic/Config"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").create

local panel = require("Logic/Panels").New "CreatePlayerPanel"
local stage = NetManagerToLua

local MALE, FEMALE, MOST_LETTERS = 1, 2, 12
local SELECT_ROLE_STATE = 4
local STAND, GREET = 1, 2
local FIRST_WEAPON = 100
local BODY_ELEMENT, HAIR_ELEMENT = 1, 2

-- In the order of the fashions that the tables offer for a new character.
local SLOTS = { "Dress", "Hair", "Face" }
local FIGURES = { { row = "Height", part = 0, names = words.builds }, { row = "Head", part = 1, names = words.heads } }
local FIGURE_STEPS = 5
local PALETTES = {
  { row = "Cloth", slot = 1, element = BODY_ELEMENT, colours = { { 236, 232, 220 }, { 70, 140, 130 }, { 186, 62, 52 }, { 62, 84, 150 }, { 226, 160, 176 }, { 52, 52, 62 } } },
  { row = "Tint", slot = 2, element = HAIR_ELEMENT, colours = { { 34, 30, 38 }, { 96, 60, 40 }, { 176, 86, 48 }, { 226, 190, 120 }, { 222, 224, 232 }, { 70, 90, 150 } } },
}

-- The camera's distance and the height that it looks at.
local WHOLE, CLOSE = { 3.6, 0.95 }, { 2.1, 1.35 }

local widgets
local wish = { calling = 1, gender = FEMALE }

local function callings() return Config.Document("role_templete_cfg").player_info end

local function template() return callings()[wish.calling] end

local function born_fashions(calling)
  local ids = {}
  for i, fashion in ipairs(calling.born_fashion) do ids[i] = fashion.id end
  return ids
end

local function say(text) widgets:Write("Looks/Message", text or "") end

-- The first page

local function choose_calling(index)
  wish.calling = index
  for i in ipairs(callings()) do widgets:Show("Calling/Calling" .. i .. "/Chosen", i == index) end
  widgets:Write("Calling/About", words.callings[index])
  stage.PlayChuangjueSimpleFsm(template().style, GREET)
end

local function choose_gender(gender)
  wish.gender = gender
  widgets:Show("Calling/Male/Chosen", gender == MALE)
  widgets:Show("Calling/Female/Chosen", gender == FEMALE)
  for _, calling in ipairs(callings()) do
    stage.CreateChuangjueInstance(calling.style, gender, born_fashions(calling), FIRST_WEAPON + calling.style, STAND, "stand", 0, false)
  end
end

local function show_callings()
  widgets:Show("Calling", true)
  widgets:Show("Looks", false)
  stage.ClearCreateFaceInstance()
  stage.LeaveCreateFaceState()
  stage.SetCreateRoleCameraActive(1)
end

-- The second page

local function look_from(view) stage.ChangeCreateFaceCamera2Target(view[1], 0, 0, view[2], view[2], 5, 1.2) end

local function scale_of(figure)
  local range = template().figure[figure.part + 1]
  return range.min + (range.max - range.min) * (wish.steps[figure.row] - 1) / (FIGURE_STEPS - 1)
end

local function paint(palette)
  local chosen = wish.colours[palette.row]
  for i in ipairs(palette.colours) do widgets:Show("Looks/" .. palette.row .. "/Colour" .. i .. "/Chosen", i == chosen) end
  if chosen then stage.SetChuangjueFaceElementMatColor(palette.element, unpack(palette.colours[chosen])) end
end

local function write_looks()
  for slot, row in ipairs(SLOTS) do widgets:Write("Looks/" .. row .. "/Text", Config.Row("CfgFashionSheet", wish.fashions[slot]).client_info.show_name) end
  for _, figure in ipairs(FIGURES) do
    widgets:Write("Looks/" .. figure.row .. "/Text", words[figure.row:lower()] .. ": " .. figure.names[wish.steps[figure.row]])
  end
end

local function step_fashion(slot, step)
  local ids, place = template().create_role_fashion[slot].id, 1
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

local function show_looks()
  local style = template().style
  wish.fashions, wish.colours, wish.steps = born_fashions(template()), {}, { Height = 3, Head = 3 }
  widgets:Show("Calling", false)
  widgets:Show("Looks", true)
  stage.EnterCreateFaceState()
  stage.CreateChuangjueFaceModel(style, wish.gender, wish.fashions, FIRST_WEAPON + style, 0, STAND, "", 1, 0)
  look_from(WHOLE)
  for _, palette in ipairs(PALETTES) do paint(palette) end
  write_looks()
  say()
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

-- Letters, not bytes: the following bytes of a letter begin with the bits 10.
local function count_letters(text) return select(2, text:gsub("[^\128-\191]", "")) end

local function create()
  local name = widgets:Read("Looks/Name"):match "^%s*(.-)%s*$"
  if count_letters(name) < 2 then return say(words.too_short) end
  say(words.waiting)
  widgets:Allow("Looks/Done", false)
  local style = template().style
  Account.Create({ role_name = name, gender_id = wish.gender, occup_id = style, style = style, fashion_view = fashion_view() }, function(failure)
    if not Account.name then return end
    widgets:Allow("Looks/Done", true)
    say(failure)
    if not failure then CallHostFromLua.SetGameActiveState(SELECT_ROLE_STATE) end
  end)
end

local function cancel()
  if #Account.roles == 0 then return Account.Leave() end
  stage.OnCancelCreateRole()
end

local function bind_callings()
  for i, calling in ipairs(callings()) do
    widgets:Write("Calling/Calling" .. i .. "/Text", calling.name)
    widgets:OnPress("Calling/Calling" .. i, function() choose_calling(i) end)
  end
  widgets:OnPress("Calling/Male", function() choose_gender(MALE) end)
  widgets:OnPress("Calling/Female", function() choose_gender(FEMALE) end)
  widgets:OnPress("Calling/Next", show_looks)
  widgets:OnPress("Calling/Cancel", cancel)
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
  widgets:OnPress("Looks/Dice", function()
    Account.SuggestName(wish.gender, function(name) widgets:Fill("Looks/Name", name or "") end)
  end)
  widgets:OnPress("Looks/Done", create)
  widgets:OnPress("Looks/Back", show_callings)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:WriteAll {
    ["Calling/Plaque/Text"] = words.title, ["Calling/Male/Text"] = words.male, ["Calling/Female/Text"] = words.female,
    ["Calling/Next/Text"] = words.next, ["Calling/Cancel/Text"] = words.cancel,
    ["Looks/Plaque/Text"] = words.looks, ["Looks/Name/Window/Hint"] = words.hint, ["Looks/Dice/Text"] = words.dice,
    ["Looks/Cloth/Text"] = words.dress_colour, ["Looks/Tint/Text"] = words.hair_colour, ["Looks/Done/Text"] = words.done, ["Looks/Back/Text"] = words.back,
  }
  bind_callings()
  bind_looks()
end

function panel.OnShow()
  widgets:Fill("Looks/Name", "")
  widgets:Allow("Looks/Done", true)
  show_callings()
  choose_gender(wish.gender)
  choose_calling(wish.calling)
end

Events.Listen("pressed create_role", function(style)
  for i, calling in ipairs(callings()) do
    if calling.style == style then choose_calling(i) end
  end
end)

return panel
