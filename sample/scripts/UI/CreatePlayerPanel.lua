-- A new character, by name.
local Account = require "Logic/Account"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").create

local panel = require("Logic/Panels").New "CreatePlayerPanel"
local show = LuaFramework.PanelManager.ShowPanel
local MALE, FEMALE, MOST_LETTERS = 1, 2, 7
local widgets

local function say(text) widgets:Write("Window/Message", text or "") end

local function choose(gender)
  panel.gender = gender
  widgets:Show("Window/Male/Chosen", gender == MALE)
  widgets:Show("Window/Female/Chosen", gender == FEMALE)
end

local function close()
  show("CreatePlayerPanel", 0)
  show("SelectPlayerPanel", 1)
end

-- Letters, not bytes: the following bytes of a letter begin with the bits 10.
local function count_letters(text) return select(2, text:gsub("[^\128-\191]", "")) end

local function create()
  local name = widgets:Read("Window/Name"):match "^%s*(.-)%s*$"
  if count_letters(name) < 2 then return say(words.too_short) end
  say(words.waiting)
  widgets:Allow("Window/Done", false)
  Account.Create(name, panel.gender, function(failure)
    widgets:Allow("Window/Done", true)
    say(failure)
    if not failure then close() end
  end)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:WriteAll {
    ["Window/Plaque/Text"] = words.title, ["Window/NameLabel"] = words.name, ["Window/Name/Window/Hint"] = words.hint, ["Window/Dice/Text"] = words.dice,
    ["Window/Male/Text"] = words.male, ["Window/Female/Text"] = words.female, ["Window/Done/Text"] = words.done, ["Window/Cancel/Text"] = words.cancel,
  }
  widgets:Limit("Window/Name", MOST_LETTERS)
  widgets:OnPress("Window/Dice", function()
    Account.SuggestName(panel.gender, function(name) widgets:Fill("Window/Name", name or "") end)
  end)
  widgets:OnPress("Window/Male", function() choose(MALE) end)
  widgets:OnPress("Window/Female", function() choose(FEMALE) end)
  widgets:OnPress("Window/Done", create)
  widgets:OnPress("Window/Cancel", close)
end

function panel.OnShow()
  widgets:Fill("Window/Name", "")
  choose(panel.gender or FEMALE)
  say()
end

return panel
