-- The scripts' own event bus; the client pushes its events here.
local listeners = {}

Events = {}

function Events.Listen(id, listener)
  listeners[id] = listeners[id] or {}
  table.insert(listeners[id], listener)
end

function CallMethodFromCS.PushClientEvent(id, at_once, delay, values)
  for _, listener in ipairs(listeners[id] or {}) do listener(unpack(values or {})) end
end

function CallMethodFromCS.ExecuteEvent(text) end
