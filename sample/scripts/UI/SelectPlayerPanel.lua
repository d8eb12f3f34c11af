-- The characters of the account.
local Account = require "Logic/Account"
local Config = require "Logic/Config"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").roles

local panel = require("Logic/Panels").New "SelectPlayerPanel"
local stage = NetManagerToLua

local CREATE_ROLE_STATE = 3
local GREET = 2

-- Where the figures stand: x, z and the way they face. The chosen one is in front, the others wait behind it.
local FRONT = { 0.75, -9.4, 190 }
local BEHIND = { { 2.1, -7.6, 200 }, { -0.3, -7.2, 180 }, { 3.2, -6.2, 205 } }
local widgets

local function calling_of(role)
  for _, calling in ipairs(Config.Document("role_templete_cfg").player_info) do
    if calling.style == role.style then return calling.name end
  end
  return ""
end

local function place_figures()
  local waiting = 0
  for i in ipairs(Account.roles) do
    if i ~= panel.chosen then waiting = waiting + 1 end
    local x, z, angle = unpack(i == panel.chosen and FRONT or BEHIND[waiting])
    stage.SetSelectRoleLocalPos(i, x, 0, z, angle)
  end
end

local function describe(role)
  if role.time_before_delete > 0 then
    return words.leaving:format(("%d:%02d"):format(math.floor(role.time_before_delete / 60), role.time_before_delete % 60))
  end
  return words.level:format(role.role_lv, calling_of(role))
end

local function refresh()
  if not Account.name then return end
  local count = #Account.roles
  panel.chosen = math.max(1, math.min(panel.chosen or count, count))
  for i = 1, Account.MOST_ROLES do
    local role, row = Account.roles[i], "Book/Role" .. i
    widgets:Show(row, role ~= nil)
    if role then
      widgets:Write(row .. "/Name", role.role_name)
      widgets:Write(row .. "/About", describe(role))
      widgets:Write(row .. "/Seal/Letter", role.role_name:match "^[%z\1-\127\194-\244][\128-\191]*")
      widgets:Show(row .. "/Chosen", i == panel.chosen)
    end
  end
  local chosen = Account.roles[panel.chosen]
  place_figures()
  widgets:Show("Enter", chosen ~= nil)
  widgets:Show("Book/Empty", count == 0)
  widgets:Show("Book/Remove", chosen ~= nil)
  widgets:Show("Book/Recover", chosen ~= nil and chosen.time_before_delete > 0)
  widgets:Allow("Book/Create", count < Account.MOST_ROLES)
  widgets:Write("Book/Create/Text", count < Account.MOST_ROLES and words.create or words.full)
end

local function choose(number)
  if number == panel.chosen or not Account.roles[number] then return end
  panel.chosen = number
  refresh()
  stage.PlaySelectRoleSimpleFsm(number, GREET)
end

local function enter()
  widgets:Allow("Enter", false)
  Account.Join(Account.roles[panel.chosen], function(failure)
    if not failure or not Account.name then return end
    widgets:Allow("Enter", true)
    MsgCodePanel.Say(failure)
  end)
end

local function ask_to_remove()
  local role = Account.roles[panel.chosen]
  widgets:Write("Question/Window/Text", (role.time_before_delete > 0 and words.ask_again or words.ask):format(role.role_name))
  widgets:Show("Question", true)
end

local function remove()
  widgets:Show("Question", false)
  Account.Remove(Account.roles[panel.chosen], refresh)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:WriteAll {
    ["Book/Plaque/Text"] = words.title, ["Book/Empty"] = words.empty, ["Book/Remove/Text"] = words.remove, ["Book/Recover/Text"] = words.recover,
    ["Book/Create/Text"] = words.create, ["Enter/Text"] = words.enter, ["Hint"] = words.turn,
    ["Back/Text"] = words.back, ["Question/Window/Yes/Text"] = words.yes, ["Question/Window/No/Text"] = words.no,
  }
  for i = 1, Account.MOST_ROLES do
    widgets:OnPress("Book/Role" .. i, function() choose(i) end)
  end
  widgets:OnPress("Book/Create", function() CallHostFromLua.SetGameActiveState(CREATE_ROLE_STATE) end)
  widgets:OnPress("Enter", enter)
  widgets:OnPress("Book/Remove", ask_to_remove)
  widgets:OnPress("Book/Recover", function() Account.Recover(Account.roles[panel.chosen], refresh) end)
  widgets:OnPress("Question/Window/Yes", remove)
  widgets:OnPress("Question/Window/No", function() widgets:Show("Question", false) end)
  widgets:OnPress("Back", function() Account.Leave() end)
end

function panel.OnShow()
  panel.chosen = nil
  widgets:Allow("Enter", true)
  widgets:Show("Question", false)
  refresh()
end

Events.Listen("pressed select_role", choose)

return panel
