-- The first screen, for choosing a server and entering the account's name.
local Account = require "Logic/Account"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local servers = require "Tables/Servers"
local texts = require "Tables/Texts"
local Names = require "Tables/Names"
local words = texts.login

local panel = Panels.New "LoginPanel"
local UI = LuaFramework.PanelManager

local MOST_LETTERS = 32

-- The position of the temple gate, both here and in the scene with the characters.
local TEMPLE = { 32, 10, 32 }
local FIELD_OF_VIEW = 45
local MUSIC = 4001
local widgets, is_open, is_choosing, is_waiting, world_view

local function say(text)
  widgets:Write("Form/Note/Message", text or "")
  widgets:Show("Form/Note", text ~= nil)
end

-- The number 10203 means version 1.2.3.
local function version()
  local number = Game.versions.application or 0
  return words.version:format(("%d.%d.%d"):format(math.floor(number / 10000), math.floor(number / 100) % 100, number % 100))
end

local function type_account()
  if widgets:Read "Form/Account" == "" then widgets:Focus "Form/Account" end
end

local function show_servers(is_shown)
  is_choosing = is_shown
  widgets:Show("Servers", is_shown)
  if is_open and not is_shown then type_account() end
end

local function choose(server)
  panel.server = server
  PrefsManager.SaveIntLocalDatabase("server", server.id, false)
  widgets:Write("Form/Server/Name", server.name)
  widgets:Write("Form/Server/State", texts.states[server.state])
  show_servers(false)
  say()
end

local function enter()
  if is_waiting then return end
  local name = widgets:Read("Form/Account"):match "^%s*(.-)%s*$"
  if name == "" then
    widgets:Focus "Form/Account"
    return say(words.no_account)
  end
  say(words.connecting)
  is_waiting = true
  widgets:Allow("Form/Enter", false)
  Account.Enter(panel.server, name, function(failure)
    is_waiting = false
    widgets:Allow("Form/Enter", true)
    say(failure)
    if failure then return end
    PrefsManager.SaveLocalDatabase("account", name)
    CallHostFromLua.SetGameActiveState(#Account.roles > 0 and Names.EGameStateType.SelectRole or Names.EGameStateType.CreateRole)
  end)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  CallHostFromLua.SetSceneObjPosition("LoginScenery", unpack(TEMPLE))
  widgets:WriteAll {
    ["Form/ServerLabel"] = words.server, ["Form/AccountLabel"] = words.account, ["Form/Account/Window/Hint"] = words.hint,
    ["Form/Server/Change"] = words.change, ["Form/Enter/Text"] = words.enter,
    ["Version"] = version(),
    ["Servers/Window/Plaque/Text"] = words.choose, ["Servers/Window/Back/Text"] = words.back,
  }
  for i, server in ipairs(servers) do
    local card = "Servers/Window/Server" .. i
    widgets:Write(card .. "/Name", server.name)
    widgets:Write(card .. "/State", texts.states[server.state])
    widgets:OnPress(card, function() choose(server) end)
  end
  widgets:OnPress("Form/Server", function() show_servers(true) end)
  widgets:OnPress("Servers/Window/Back", function() show_servers(false) end)
  widgets:OnPress("Form/Enter", enter)
  widgets:Limit("Form/Account", MOST_LETTERS)
  widgets:OnTyped("Form/Account", function() say() end)
  widgets:Fill("Form/Account", PrefsManager.ReadLocalDatabase("account", ""))
  choose(servers[PrefsManager.ReadIntLocalDatabase("server", 1, false)] or servers[1])
end

function panel.OnShow()
  is_open = true

  -- When the player returns from the character selection, that scene and its cameras are still active.
  CallHostFromLua.SetDunmmyCameraActive(0)
  NetManagerToLua.SetCreateRoleCameraActive(0)
  CallHostFromLua.SetCameraPosition(TEMPLE[1], TEMPLE[2] + 1.9, TEMPLE[3] - 14)
  CallHostFromLua.SetCameraRotation(-7, 0, 0)
  world_view = UI.GetCurCameraFov()
  UI.SetCurCameraFov(FIELD_OF_VIEW)
  CallHostFromLua.ChangeSceneBgMusic(MUSIC, 0)
  say(panel.message)
  panel.message = nil
  type_account()
end

function panel.OnClose()
  is_open = false
  UI.SetCurCameraFov(world_view)
end

function panel.GoBack() show_servers(false) end

Panels.OnReturn(function() return is_open and not is_choosing end, enter)

return panel
