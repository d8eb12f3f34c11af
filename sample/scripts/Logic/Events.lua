-- The scripts' own event bus; the client pushes its events here, by number. The scripts' own events have names.
Events = {}

local listeners = {}

function Events.Listen(id, listener)
  listeners[id] = listeners[id] or {}
  table.insert(listeners[id], listener)
end

function Events.Tell(id, ...)
  local list = listeners[id]
  for i = 1, list and #list or 0 do list[i](...) end
end

function Events.Init()
  function CallMethodFromCS.PushClientEvent(id, at_once, delay, values) Events.Tell(id, unpack(values or {})) end
end

return Events
