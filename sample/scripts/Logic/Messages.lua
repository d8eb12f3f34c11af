-- Sends messages to the game server and receives its messages. The client only keeps one script function for each message id; with this module any
-- number of scripts can listen.
local pb = require "pb"

-- Within this many seconds an answer must arrive.
local Messages = { time_out = 15 }

-- For each message id: the message's class, its listeners, and the function that waits for an answer.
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

-- Sends a request and calls "done" once: with the answer, or with nil if no valid answer has arrived in time. A new request replaces an earlier one
-- of the same type.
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

-- Called when the connection has ended and no more answers will arrive.
function Messages.GiveUp()
  for _, channel in pairs(channels) do
    local waiting = channel.waiting
    channel.waiting = nil
    if waiting then waiting(nil) end
  end
end

return Messages
