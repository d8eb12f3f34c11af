-- Sends messages to the game server and receives its messages. The client only keeps one script function for each message id; with this module any
-- number of scripts can listen.
local pb = require "pb"

-- Within this many seconds an answer must arrive.
local Messages = { time_out = 15 }

-- An event that tells when a request was sent or has ended, for buttons that can't be pressed in the meantime.
Messages.CHANGED = "requests changed"

-- For each message id: the message's class, its listeners, and the requests that wait for it, the oldest first.
local channels = {}

-- The server answers requests of the same type in the order in which it received them.
local function end_oldest(channel, answer)
  local request = table.remove(channel.requests, 1)
  if not request then return end
  NetManagerToLua.ScheduleCancel(request.timer)
  request.done(answer)
  Events.Tell(Messages.CHANGED)
end

local function channel_of(id, class)
  local channel = channels[id]
  if channel then return channel end

  channel = { listeners = {}, requests = {} }
  channels[id] = channel
  LuaHelper.GetNetManager():Register(id, function(_, bytes)
    local is_readable, message = pcall(pb.decode, class, bytes)
    if not is_readable then message = nil end
    if message then
      for _, listener in ipairs(channel.listeners) do listener(message) end
    end
    end_oldest(channel, message)
  end)
  return channel
end

function Messages.Listen(id, class, listener) table.insert(channel_of(id, class).listeners, listener) end

function Messages.Send(id, class, message) NetManagerToLua.Send(id, pb.encode(class, message or {})) end

-- Sends a request and calls "done" once: with the answer, or with nil if no valid answer has arrived in time.
function Messages.Ask(id, class, message, answer_class, done)
  local channel = channel_of(id + 1, answer_class)
  local timer = NetManagerToLua.ScheduleIn(Messages.time_out, function() end_oldest(channel) end)
  table.insert(channel.requests, { done = done, timer = timer })
  Messages.Send(id, class, message)
  Events.Tell(Messages.CHANGED)
end

-- Returns whether a request with one of these ids still waits for its answer.
function Messages.IsAsking(...)
  for _, id in ipairs { ... } do
    local channel = channels[id + 1]
    if channel and channel.requests[1] then return true end
  end
  return false
end

-- Called when the connection has ended and no more answers will arrive.
function Messages.GiveUp()
  for _, channel in pairs(channels) do
    for _ = 1, #channel.requests do end_oldest(channel) end
  end
end

return Messages
