-- The servers that a player can choose. The port is the "login_port" of server/server.settings.
return {
  { id = 1, name = "昆仑山", state = "smooth", host = "127.0.0.1", port = 11004 },
  { id = 2, name = "蓬莱岛", state = "busy", host = "127.0.0.1", port = 11004 },
  { id = 3, name = "青丘国", state = "smooth", host = "127.0.0.1", port = 11004 },
  { id = 4, name = "归墟海", state = "rests" },
}
