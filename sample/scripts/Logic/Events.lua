-- The event system of the scripts. The client also sends its events here, by number. The scripts' own events have names.
Events = {
  -- A scene has been loaded and the player is in it. This is an event of the client.
  SCENE_LOADED = require("Tables/Names").ClientEventID.CE_SceneLoadFinished,
  -- The client has started to restore a lost connection or to connect to another server, or has returned to the login screen.
  CONNECTION_BROKE = "connection broke", LOGGED_OUT = "logged out",
  -- The server moves the player to another scene, or to another copy of the same one.
  SCENE_LEFT = "scene left",
  -- The player was connected again and stands at the same place, but as a new entity. Listeners get the record of the old one.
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
