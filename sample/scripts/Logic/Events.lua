-- The scripts' own event bus; the client pushes its events here, by number. The scripts' own events have names.
Events = {
  -- A scene stands, with the player in it. The client's event, by its number.
  SCENE_LOADED = 37,
  -- The client has begun to restore a lost connection, or is back at the login.
  CONNECTION_BROKE = "connection broke", LOGGED_OUT = "logged out",
  -- The server moves the player, be it to another line.
  SCENE_LEFT = "scene left",
  -- The player stands where it stood when the connection broke, as a new entity. With its record from before.
  CONNECTED_AGAIN = "connected again",
}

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
