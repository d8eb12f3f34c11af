-- What the player is told for the numbered messages of client and server. "%s" takes the message's values in turn.
return {
  [50909] = "That skill is not ready",
  [80007] = "The server did not answer in time",
  [80017] = "The world did not answer in time",
}
