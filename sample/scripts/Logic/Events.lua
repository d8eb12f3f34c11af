-- The scripts' own event bus; the client pushes its events here.
Events = {}

local listeners = {}

function Events.Listen(id, listener)
  listeners[id] = listeners[id] or {}
  table.insert(listeners[id], listener)
end

function Events.Init()
  function CallMethodFromCS.PushClientEvent(id, at_once, delay, values)
    for _, listener in ipairs(listeners[id] or {}) do listener(unpack(values or {})) end
  end
end

return Events
