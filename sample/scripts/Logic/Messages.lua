-- Messages of the game server. The client keeps one script function for each id; here any number of scripts can listen.
local pb = require "pb"

-- An answer has this many seconds to come.
local Messages = { time_out = 15 }

-- By id: the message's class, its listeners, and the one who waits for an answer.
local channels = {}

local function channel_of(id, class)
  local channel = channels[id]
  if channel then return channel end

  channel = { listeners = {} }
  channels[id] = channel
  LuaHelper.GetNetManager():Register(id, function(_, bytes)
    local is_readable, message = pcall(pb.decode, class, bytes)
    local waiting = channel.waiting
    channel.waiting = nil
    if not is_readable or not message then return waiting and waiting(nil) end
    for _, listener in ipairs(channel.listeners) do listener(message) end
    if waiting then waiting(message) end
  end)
  return channel
end

function Messages.Listen(id, class, listener) table.insert(channel_of(id, class).listeners, listener) end

function Messages.Send(id, class, message) NetManagerToLua.Send(id, pb.encode(class, message or {})) end

-- Sends a request and calls "done" once: with the answer, or with nil when none that can be read has come in time.
-- Only the newest request of a kind counts.
function Messages.Ask(id, class, message, answer_class, done)
  local channel = channel_of(id + 1, answer_class)
  local timer
  local function finish(answer)
    NetManagerToLua.ScheduleCancel(timer)
    done(answer)
  end

  timer = NetManagerToLua.ScheduleIn(Messages.time_out, function()
    if channel.waiting ~= finish then return end
    channel.waiting = nil
    done(nil)
  end)
  channel.waiting = finish
  Messages.Send(id, class, message)
end

-- The connection has ended: no answer will come.
function Messages.GiveUp()
  for _, channel in pairs(channels) do
    local waiting = channel.waiting
    channel.waiting = nil
    if waiting then waiting(nil) end
  end
end

return Messages
