-- Messages to the player, connection and server.
local Answers = require "Logic/Answers"

Answers.Always {
  GetAutoConnectSocketErrors = {}, IsSongshenServerEx = false, GetCrossServerIndex = -1,
}

Answers.Ignore {
  "SetServerTime",
}
