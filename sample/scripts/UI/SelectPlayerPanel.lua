-- Shows the account's characters and lets the player choose one.
local Account = require "Logic/Account"
local Config = require "Logic/Config"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").roles
local Names = require "Tables/Names"
local Kinds = Names.UIControlType

local panel = Panels.New "SelectPlayerPanel"
local stage = NetManagerToLua

local GREET = 2

-- The places of the characters: the position between the book and the window's edge (from 0 to 1), z, and the direction they face. The selected one
-- is in front, and the others wait behind it. In narrow windows they stand closer together.
local FRONT = { 0.31, -9.4, 190 }
local BEHIND = { { 0.11, -7.4, 180 }, { 0.63, -7.6, 200 }, { 0.9, -6.9, 212 } }
local BOOK_END, USUAL_WIDTH = 480, 1280
local METRES_IN_VIEW = 4.77 -- the height of the visible area at the place where they stand

-- "Delete" is as wide as the whole line until "Keep" appears next to it.
local HALF_LINE, WHOLE_LINE, LINE_HEIGHT = 170, 352, 44
local widgets, is_open, told_at

local function calling_of(role)
  for _, calling in ipairs(Config.Document("role_templete_cfg").player_info) do
    if calling.style == role.style then return calling.name end
  end
  return ""
end

local function place_figures()
  local waiting, width, height = 0, Panels.WindowSize()
  width = math.min(width, USUAL_WIDTH)
  local metres = METRES_IN_VIEW / height
  local left, room = (BOOK_END - width / 2) * metres, (width - BOOK_END) * metres
  for i in ipairs(Account.roles) do
    if i ~= panel.chosen then waiting = waiting + 1 end
    local part, z, angle = unpack(i == panel.chosen and FRONT or BEHIND[waiting])
    stage.SetSelectRoleLocalPos(i, left + part * room, 0, z, angle)
  end
end

local function describe(role)
  if role.time_before_delete > 0 then
    local seconds = Account.SecondsLeft(role)
    return words.leaving:format(("%d:%02d"):format(math.floor(seconds / 60), seconds % 60))
  end
  return words.level:format(role.role_lv, calling_of(role))
end

-- Returns the character that was last in the world. A new character counts as the last one (see CreateFacePanel).
local function last_played()
  local id = PrefsManager.ReadIntLocalDatabase("character", 0, false)
  for i, role in ipairs(Account.roles) do
    if role.role_id == id then return i end
  end
end

local function can_enter()
  local chosen = Account.roles[panel.chosen]
  return chosen ~= nil and chosen.time_before_delete == 0 and not Account.IsBusy()
end

local function allow_buttons()
  if not is_open then return end
  local is_free = not Account.IsBusy()
  widgets:Allow("Enter", can_enter())
  widgets:Allow("Book/Remove", is_free)
  widgets:Allow("Book/Recover", is_free)
  widgets:Allow("Book/Create", is_free and #Account.roles < Account.MOST_ROLES)
end

local function refresh()
  if not Account.name then return end
  local count = #Account.roles
  panel.chosen = math.max(1, math.min(panel.chosen or last_played() or count, count))
  for i = 1, Account.MOST_ROLES do
    local role, row = Account.roles[i], "Book/Role" .. i
    widgets:Show(row, role ~= nil)
    if role then
      widgets:Write(row .. "/Name", role.role_name)
      widgets:Write(row .. "/About", describe(role))
      widgets:Write(row .. "/Seal/Letter", role.role_name:match("^[%z\1-\127\194-\244][\128-\191]*"):upper())
      widgets:Show(row .. "/Chosen", i == panel.chosen)
    end
  end
  local chosen = Account.roles[panel.chosen]
  place_figures()
  widgets:Show("Enter", chosen ~= nil)
  widgets:Show("Book/Empty", count == 0)
  widgets:Show("Hint", count > 0)
  widgets:Show("Book/Remove", chosen ~= nil)
  local is_leaving = chosen ~= nil and chosen.time_before_delete > 0
  widgets:Show("Book/Recover", is_leaving)
  LuaFramework.PanelManager.SetDeltaSize(panel.pid, widgets:Id(Kinds.UI_RectTransform, "Book/Remove"), is_leaving and HALF_LINE or WHOLE_LINE, LINE_HEIGHT)
  widgets:Write("Book/Create/Text", count < Account.MOST_ROLES and words.create or words.full)
  allow_buttons()
end

local function choose(number)
  if number == panel.chosen or not Account.roles[number] then return end
  panel.chosen = number
  refresh()
  stage.PlaySelectRoleSimpleFsm(number, GREET)
end

-- Called when a request about a character has ended.
local function show_result(failure)
  refresh()
  if failure and Account.name then MsgCodePanel.Say(failure) end
end

local function enter()
  local role = Account.roles[panel.chosen]
  PrefsManager.SaveIntLocalDatabase("character", role.role_id, false)
  Account.Join(role, function(failure)
    if failure then show_result(failure) end
  end)
end

local function remove()
  local role = Account.roles[panel.chosen]
  local question = role.time_before_delete > 0 and words.ask_again or words.ask
  QuestionPanel.Ask({ text = question:format(role.role_name), yes = words.yes, no = words.no }, function() Account.Remove(role, show_result) end)
end

local function recover() Account.Recover(Account.roles[panel.chosen], show_result) end

-- Once per second, updates the remaining time of characters that are marked for deletion.
local function count_down()
  local second = math.floor(Util.GetVelmarRealtimeSinceStartup())
  if not is_open or second == told_at or Account.IsBusy() then return end
  told_at = second
  for i, role in ipairs(Account.roles) do
    if role.time_before_delete > 0 then
      if Account.SecondsLeft(role) == 0 then return Account.List(refresh) end
      widgets:Write("Book/Role" .. i .. "/About", describe(role))
    end
  end
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:WriteAll {
    ["Book/Plaque/Text"] = words.title, ["Book/Empty"] = words.empty, ["Book/Remove/Text"] = words.remove, ["Book/Recover/Text"] = words.recover,
    ["Book/Create/Text"] = words.create, ["Enter/Text"] = words.enter, ["Hint"] = words.turn, ["Back/Text"] = words.back,
  }
  for i = 1, Account.MOST_ROLES do
    widgets:OnPress("Book/Role" .. i, function() choose(i) end)
  end
  widgets:OnPress("Book/Create", function() CallHostFromLua.SetGameActiveState(Names.EGameStateType.CreateRole) end)
  widgets:OnPress("Enter", enter)
  widgets:OnPress("Book/Remove", remove)
  widgets:OnPress("Book/Recover", recover)
  widgets:OnPress("Back", function() Account.Leave() end)
end

function panel.OnShow()
  is_open = true
  panel.chosen = nil
  refresh()
end

function panel.OnClose() is_open = false end

UpdateBeat:Add(count_down)
Panels.OnResize(function()
  if is_open then place_figures() end
end)
Panels.OnReturn(function() return is_open and can_enter() and not LuaFramework.PanelManager.IsPanelVisible("QuestionPanel", 1) end, enter)

Events.Listen(Messages.CHANGED, allow_buttons)
Events.Listen("pressed select_role", function(number)
  if is_open then choose(number) end
end)

return panel
