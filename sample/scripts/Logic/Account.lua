-- The player's account on a server: login and characters. Panels ask, and are told when something has changed.
local pb = require "pb"
local texts = require "Tables/Texts"
local net = NetManagerToLua

local LOGIN, ROLES, NEW_ROLE, NEW_ROLE_DONE = 65569, 65570, 65617, 65618
local REMOVE, REMOVED, RECOVER, RECOVERED = 65713, 65714, 65729, 65730
local NAMES, NAMES_COME = 65905, 65906

local Account = { MOST_ROLES = 4, roles = {}, names = {} }

-- Waits for the answer to a request. Only the newest wish for a message counts.
local function ask(request, class, message, answer, answer_class, done)
  LuaHelper.GetNetManager():Register(answer, function(_, bytes) done(pb.decode(answer_class, bytes)) end)
  net.Send(request, pb.encode(class, message))
end

-- Connects and logs in. "done" is given what went wrong, or nil.
function Account.Enter(server, name, done)
  if not server.host then return done(texts.login.resting) end
  net.Connect(server.host, server.port, function(result)
    if result ~= 0 then return done(texts.login.no_answer) end
    net.RegisterDisconnectDelegate(Account.OnLost)
    ask(LOGIN, "PBMsgLoginDataRequest", { user_name = name, gateway_id = server.id }, ROLES, "PBMsgLoginDataResponse", function(message)
      if message.return_code ~= 0 then
        Account.Leave()
        return done(texts.login.refused)
      end
      Account.name = name
      Account.roles = message.acc_role_list and message.acc_role_list.acc_role or {}
      done()
    end)
  end)
end

-- The server went away by itself.
function Account.OnLost()
  if not Account.name then return end
  Account.name = nil
  LoginPanel.message = texts.login.lost
  net.Return2Login(0)
  LoginPanel.Return()
end

function Account.Leave()
  Account.name = nil
  net.DisConnect(0, 1)
end

function Account.Create(name, gender, done)
  ask(NEW_ROLE, "PBMsgNewRoleRequest", { role_name = name, gender_id = gender, occup_id = 1 }, NEW_ROLE_DONE, "PBMsgNewRoleResponse", function(message)
    if message.return_code ~= 0 then return done(texts.create.taken) end
    Account.roles = message.acc_role_list.acc_role
    done()
  end)
end

-- A character is first marked to leave, and goes at once when asked again.
function Account.Remove(role, done)
  ask(REMOVE, "PBMsgAddInGameRequest", { role_id = role.role_id }, REMOVED, "PBMsgRemoveRoleResponse", function(message)
    if message.return_code == 0 then
      role.time_before_delete = message.time_before_delete
      if message.time_before_delete == 0 then
        for i, other in ipairs(Account.roles) do
          if other.role_id == role.role_id then table.remove(Account.roles, i) break end
        end
      end
    end
    done()
  end)
end

function Account.Recover(role, done)
  ask(RECOVER, "PBMsgAddInGameRequest", { role_id = role.role_id }, RECOVERED, "PBMsgRecoverRoleResponse", function(message)
    if message.return_code == 0 then role.time_before_delete = 0 end
    done()
  end)
end

-- Gives a name that the server suggests. Each is used once.
function Account.SuggestName(gender, done)
  local names = Account.names[gender]
  if names and #names > 0 then return done(table.remove(names)) end
  ask(NAMES, "PBMsgRoleRandomNameRequest", { male_num = 10, female_num = 10 }, NAMES_COME, "PBMsgRoleRandomNameResponse", function(message)
    Account.names = { message.male_name, message.female_name }
    done(table.remove(Account.names[gender]))
  end)
end

return Account
