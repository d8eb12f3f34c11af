-- The characters of the account.
local Account = require "Logic/Account"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").roles

local panel = require("Logic/Panels").New "SelectPlayerPanel"
local show = LuaFramework.PanelManager.ShowPanel
local widgets

local function describe(role)
  if role.time_before_delete > 0 then
    return words.leaving:format(("%d:%02d"):format(math.floor(role.time_before_delete / 60), role.time_before_delete % 60))
  end
  return words.level:format(role.role_lv, role.gender_id == 2 and words.female or words.male)
end

local function refresh()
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
  widgets:Show("Book/Empty", count == 0)
  widgets:Show("Book/Remove", chosen ~= nil)
  widgets:Show("Book/Recover", chosen ~= nil and chosen.time_before_delete > 0)
  widgets:Allow("Book/Create", count < Account.MOST_ROLES)
  widgets:Write("Book/Create/Text", count < Account.MOST_ROLES and words.create or words.full)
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
    ["Back/Text"] = words.back, ["Question/Window/Yes/Text"] = words.yes, ["Question/Window/No/Text"] = words.no,
  }
  for i = 1, Account.MOST_ROLES do
    widgets:OnPress("Book/Role" .. i, function()
      panel.chosen = i
      refresh()
    end)
  end
  widgets:OnPress("Book/Create", function()
    show("SelectPlayerPanel", 0)
    show("CreatePlayerPanel", 1)
  end)
  widgets:OnPress("Book/Remove", ask_to_remove)
  widgets:OnPress("Book/Recover", function() Account.Recover(Account.roles[panel.chosen], refresh) end)
  widgets:OnPress("Question/Window/Yes", remove)
  widgets:OnPress("Question/Window/No", function() widgets:Show("Question", false) end)
  widgets:OnPress("Back", function()
    Account.Leave()
    LoginPanel.Return()
  end)
end

function panel.OnShow()
  panel.chosen = nil
  widgets:Show("Question", false)
  refresh()
end

return panel
