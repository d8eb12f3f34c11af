-- What the player is told for the numbered messages of client and server. "%s" takes the message's values in turn.
return {
  [57000] = "That is too close to you",
  [57001] = "Something stands there",
  [57002] = "Your task wants this somewhere else",
  [57003] = "Your task wants another block, or another place",
  [57004] = "A field needs bare soil",
  [57005] = "There is a field here already",
  [57100] = "There is no room for that",
  [58001] = "The photo is in your pictures",
  [56256] = "The video is in your pictures",
  [50006] = "The way was short: you are there",
  [50909] = "That skill is not ready",
  [80007] = "The server did not answer in time",
  [80017] = "The world did not answer in time",
  [80018] = "There is no place with the number %s",
  [80019] = "Nobody of that name is to be found there",
}
