-- The servers that players can choose. The port must be the same as "login_port" in server/server.settings.
return {
  { id = 1, name = "Jade Peak", state = "smooth", host = "127.0.0.1", port = 11004 },
  { id = 2, name = "Misty Isle", state = "busy", host = "127.0.0.1", port = 11004 },
  { id = 3, name = "Fox Hills", state = "smooth", host = "127.0.0.1", port = 11004 },
  { id = 4, name = "Deep Sea", state = "rests" },
}
