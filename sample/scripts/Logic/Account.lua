-- The player's account on a server: login, characters, and entering the world. Panels call these functions, which call "done" when they are finished.
local Messages = require "Logic/Messages"
local texts = require "Tables/Texts"
local Ids = require("Tables/Names").MessageIds

local net = NetManagerToLua

-- Socket errors after which the client reconnects by itself: the network is down or unreachable, or the connection was interrupted.
local LOST_ON_THE_WAY = { 10050, 10051, 10052, 10053, 10054, 10060, 10065 }

-- For restoring a connection, in seconds: how long an attempt may take, the pause until the next one, and for how long the client tries. A line that
-- falls silent is noticed after ten to fifteen seconds, so a tunnel or a router that restarts may take two minutes.
local ATTEMPT, PAUSE, PATIENCE = 5, 1, 105

local Account = { MOST_ROLES = 4, roles = {}, names = {} }

-- The address of the game server and the login data, for entering again after a lost connection.
local ticket

-- Whether there is a connection. One that ends at the pages for the characters is restored only for the next request.
local is_connected = false

-- Seconds since the start. The device's clock may be put right at any time.
local now = Util.GetVelmarRealtimeSinceStartup

-- Ends an attempt to connect that takes too long, or starts the next attempt. There is one for as long as the client is connecting.
local timer

local function stop_timer()
  if timer then net.ScheduleCancel(timer) end
  timer = nil
end

-- The number of the latest attempt to connect.
local attempt = 0

-- Earlier attempts that were replaced never call "done", and what was asked on the last connection isn't answered any more.
local function connect(host, port, time_out, done)
  attempt, is_connected = attempt + 1, false
  Messages.GiveUp()
  stop_timer()
  timer = net.ScheduleIn(time_out, function() net.DisConnect(0, 0) end)
  net.Connect(host, port, function(result)
    stop_timer()
    is_connected = result == 0
    if is_connected then net.RegisterDisconnectDelegate(Account.OnLost) end
    done()
    Events.Tell(Messages.CHANGED)
  end)
  Events.Tell(Messages.CHANGED)
end

local function succeeded(message) return message ~= nil and message.return_code == 0 end

local function log_in(server, name, done)
  local request = { user_name = name, gateway_id = server.id }
  Messages.Ask(Ids.MSGID_CORE_LOGIN_DATA_REQUEST, "PBMsgLoginDataRequest", request, "PBMsgLoginDataResponse", function(message)
    if not succeeded(message) or message.acc_id == 0 then return done(message and texts.login.refused or texts.login.no_answer) end
    Account.name, Account.server = name, server
    Account.roles = message.acc_role_list and message.acc_role_list.acc_role or {}
    done()
  end)
end

-- Connects and logs in. "done" gets an error message, or nil.
function Account.Enter(server, name, done)
  if not server.host then return done(texts.login.resting) end
  connect(server.host, server.port, Messages.time_out, function()
    if not is_connected then return done(texts.login.no_answer) end
    log_in(server, name, function(failure)
      if failure then
        is_connected = false
        net.DisConnect(0, 1)
      end
      done(failure)
    end)
  end)
end

-- Asks the server again which characters there are.
function Account.List(done)
  local enter = is_connected and log_in or Account.Enter
  enter(Account.server, Account.name, done)
end

-- Asks the server about the characters. If the connection was lost, logs in again first. "done" gets the answer, or nil. If nothing could be asked,
-- it also gets an error message.
local function ask(id, class, message, answer_class, done)
  if is_connected then return Messages.Ask(id, class, message, answer_class, done) end
  if Account.IsBusy() then return done(nil, texts.login.no_answer) end
  Account.List(function(failure)
    if failure then return done(nil, failure) end
    Messages.Ask(id, class, message, answer_class, done)
  end)
end

-- Returns to the login screen, which shows the reason if there is one.
function Account.Leave(reason)
  Account.name, ticket = nil, nil
  LoginPanel.message = reason
  net.Return2Login(0)
end

-- Called when the connection has ended. In the world, the client first tries to reconnect itself and calls LostConnectionPrompt if that fails.
function Account.OnLost()
  is_connected = false
  Messages.GiveUp()
end

-- "until_when" is used for reconnecting: until this time, failed connections are tried again.
local function enter_world(done, until_when)
  local own, number = ticket, attempt + 1
  local function fail()
    if ticket == own and attempt == number then Account.Leave(texts.login.lost) end
  end

  connect(own.host, own.port, until_when and ATTEMPT or Messages.time_out, function()
    if not is_connected then
      if not until_when or now() >= until_when then return fail() end
      timer = net.ScheduleIn(PAUSE, function() enter_world(done, until_when) end)
      return
    end
    local request = { scene_session_id = own.session, role_id = own.role_id, acc_id = own.acc_id }
    Messages.Ask(Ids.MSGID_CORE_ENTER_GAMESCENE_REQUEST, "PBMsgEnterGameSceneRequest", request, "PBMsgEnterGameSceneResponse", function(message)
      if not succeeded(message) then return fail() end
      if done then done() end
    end)
  end)
end

-- In the world, the player may go on while the client tries to restore a lost connection. Whatever is sent meanwhile is lost.
function Account.IsConnected() return is_connected end

-- Returns whether the client is connecting, the server still has to answer a request about the characters, or the player is on the way into the
-- world. Until then, characters can't be entered, deleted, kept or created.
function Account.IsBusy()
  return ticket ~= nil or timer ~= nil or Messages.IsAsking(Ids.MSGID_CORE_LOGIN_DATA_REQUEST, Ids.MSGID_CORE_ADDIN_GAME_REQUEST,
    Ids.MSGID_CORE_REMOVE_ROLE_REQUEST, Ids.MSGID_CORE_RECOVER_ROLE_REQUEST, Ids.MSGID_CORE_NEW_ROLE_REQUEST)
end

-- Without an answer, the player can't know what has become of the character. The list shows it, or else the next login.
local function look_again(done)
  if not Account.name then return end
  Account.List(function(failure)
    if not failure then return done() end
    if Account.name then Account.Leave(failure) end
  end)
end

-- Enters the world with a character. "done" gets an error message, or nil. If something fails after the login server was left, the login screen is
-- shown.
function Account.Join(role, done)
  ask(Ids.MSGID_CORE_ADDIN_GAME_REQUEST, "PBMsgAddInGameRequest", { role_id = role.role_id }, "PBMsgAddInGameResponse", function(message)
    if not succeeded(message) then return done(message and texts.roles.refused or texts.login.no_answer) end
    Account.role = role
    ticket = {
      host = message.scene_listen_ip, port = message.scene_listen_port,
      session = message.scene_session_id, role_id = message.role_id, acc_id = message.acc_id,
    }
    net.DisConnect(0, 1)
    enter_world(done)
  end)
end

-- The name of a character that the server may have made, although its answer was lost with the connection.
local unconfirmed

local function is_listed(name)
  for _, role in ipairs(Account.roles) do
    if role.role_name == name then return true end
  end
end

-- "wish" is the content of the request: role_name, gender_id, occup_id, style, fashion_view.
function Account.Create(wish, done)
  ask(Ids.MSGID_CORE_NEW_ROLE_REQUEST, "PBMsgNewRoleRequest", wish, "PBMsgNewRoleResponse", function(message, failure)
    if failure then return done(failure) end
    if not message then
      unconfirmed = wish.role_name
      return done(texts.login.no_answer)
    end
    if succeeded(message) then
      Account.roles = message.acc_role_list.acc_role
    elseif wish.role_name ~= unconfirmed or not is_listed(unconfirmed) then
      return done(texts.create.taken)
    end
    done()
  end)
end

-- Returns the seconds until a character that is marked for deletion is deleted.
function Account.SecondsLeft(role)
  role.leaves_at = role.leaves_at or now() + role.time_before_delete
  return math.max(0, math.ceil(role.leaves_at - now()))
end

-- Returns a character's present entry in the list, and its place there. Whoever logs in again gets a new list.
local function find(role)
  for i, listed in ipairs(Account.roles) do
    if listed.role_id == role.role_id then return listed, i end
  end
end

-- The first call marks a character for deletion. A second call deletes it immediately. "done" gets an error message, or nil.
function Account.Remove(role, done)
  if Account.IsBusy() then return end
  ask(Ids.MSGID_CORE_REMOVE_ROLE_REQUEST, "PBMsgAddInGameRequest", { role_id = role.role_id }, "PBMsgRemoveRoleResponse", function(message, failure)
    if failure then return done(failure) end
    if not message then return look_again(done) end
    local listed, place = find(role)
    if succeeded(message) and listed then
      listed.time_before_delete = message.time_before_delete
      if listed.time_before_delete == 0 then table.remove(Account.roles, place) end
    end
    done()
  end)
end

function Account.Recover(role, done)
  ask(Ids.MSGID_CORE_RECOVER_ROLE_REQUEST, "PBMsgAddInGameRequest", { role_id = role.role_id }, "PBMsgRecoverRoleResponse", function(message, failure)
    if failure then return done(failure) end
    if not message then return look_again(done) end
    local listed = find(role)
    if succeeded(message) and listed then listed.time_before_delete, listed.leaves_at = 0, nil end
    done()
  end)
end

-- Passes on a name that the server has suggested, or nil and an error message. Each name is only used once.
function Account.SuggestName(gender, done)
  local names = Account.names[gender]
  if names and #names > 0 then return done(table.remove(names)) end
  local request = { male_num = 10, female_num = 10 }
  ask(Ids.MSGID_CORE_ROLE_RANDOM_NAME_REQUEST, "PBMsgRoleRandomNameRequest", request, "PBMsgRoleRandomNameResponse", function(message, failure)
    if not message then return done(nil, failure or texts.login.no_answer) end
    Account.names = { message.male_name, message.female_name }
    done(table.remove(Account.names[gender]))
  end)
end

function Account.Init()
  function CallMethodFromCS.GetAutoConnectSocketErrors() return LOST_ON_THE_WAY end

  -- The client may also return to the login screen by itself. Waiting requests end one frame later, after all listeners were called. Otherwise the
  -- login screen would show their error messages.
  Events.Listen(Events.LOGGED_OUT, function()
    Account.name, ticket, is_connected = nil, nil, false
    stop_timer()
    net.ScheduleIn(0, Messages.GiveUp)
  end)

  -- The same character has entered the world from another client.
  Messages.Listen(Ids.MSGID_CORE_DISCONNECT_NOTIFY, "PBMsgDisconnectNotify", function() Account.Leave(texts.login.taken_over) end)

  function CallMethodFromCS.LostConnectionPrompt() Account.Leave(texts.login.lost) end

  function CallMethodFromCS.OnTryConnectGameService()
    if ticket then enter_world(nil, now() + PATIENCE) end
  end

  function CallMethodFromCS.LoadSceneFailed()
    CallHostFromLua.CloseUILoadingPanel()
    Account.Leave(texts.login.no_scene)
  end

  function Game.OnSwitchServer(host, port, session)
    if not ticket then return end
    ticket = { host = host, port = port, session = session, role_id = ticket.role_id, acc_id = ticket.acc_id }
    net.DisConnect(0, 1)
    enter_world(nil, now() + PATIENCE)
    Events.Tell(Events.CONNECTION_BROKE)
  end
end

return Account
