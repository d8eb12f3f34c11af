-- The opening road: what a newcomer is led through, in this order. Everything on it stays within reach afterwards.
--   text, hint  what the tracker says
--   lead        where a press on the tracker leads, or what it opens (see the "ways" in Logic/Road)
--   at_once     leads there without a press
--   press       the buttons to press; the guide's ring shows the last of them that is on the screen
--   ends        what the player has to do (see Logic/Deeds), and with what
local TOWN, MEADOW, TRAINING, HOMELAND = 1001, 1002, 1003, 1020
local ELDER, TEA_SELLER, COMPANION, OGRE = 1001, 1002, 1005, 2004
local SUMMONS = 1
local TRAVEL, WALK = "MainInterfacePanel/Buttons/Travel", "Press here to go there"

return {
  { text = "Talk to the tea seller", hint = WALK, lead = { "talk", TOWN, TEA_SELLER }, ends = { "talked", TEA_SELLER } },
  { text = "Hear what Elder Pine wants", hint = WALK, lead = { "story", TOWN, ELDER, SUMMONS }, ends = { "watched", SUMMONS } },
  { text = "Mount your deer", hint = "Press R", press = { "MainWindowPanel/root/PRo_Rocker/left_bottom/mount" }, ends = { "mounted" } },
  { text = "Ride to Boar Meadow", hint = WALK, lead = { "go", MEADOW, 70, 10, 22 }, ends = { "arrived", MEADOW } },
  { text = "Defeat the ogre of the ruin", hint = "Press here to ride there and fight", lead = { "fight", MEADOW, OGRE }, ends = { "slain", OGRE } },
  { text = "Call the fox that it held captive", hint = "Press here to call", lead = { "borrow", "fox" }, ends = { "called the fox" } },
  {
    text = "Fly", hint = "Mount the deer, then take off",
    press = { "MainWindowPanel/root/PRo_Rocker/left_bottom/mount", "MainWindowPanel/root/PRo_Rocker/skill_fly" }, ends = { "flew" },
  },
  { text = "Land again", hint = "The same button", press = { "MainWindowPanel/root/PRo_Rocker/skill_fly" }, ends = { "landed" } },
  { text = "Leap, and leap on in the air", hint = "Press Space three times", ends = { "glided" } },
  { text = "Travel to the training ground", press = { TRAVEL, "TravelPanel/Window/Training" }, ends = { "arrived", TRAINING } },
  { text = "Ask Wisteria for her kart", hint = WALK, lead = { "talk", TRAINING, COMPANION }, ends = { "talked", COMPANION } },
  { text = "Take a drive", hint = "W drives, S brakes, A and D steer", lead = { "borrow", "kart" }, at_once = true, ends = { "drove" } },
  { text = "Try something on", press = { "MainInterfacePanel/Buttons/Wardrobe", "WardrobePanel/Try/Robe" }, ends = { "looked at clothes" } },
  { text = "Take a photo", hint = "Press Escape for the menu", lead = { "open", "MenuPanel" }, press = { "MenuPanel/Window/Photo" }, ends = { "took a photo" } },
  { text = "Travel to your homeland", press = { TRAVEL, "TravelPanel/Window/Homeland" }, ends = { "arrived", HOMELAND } },
  { text = "Put down some planks", press = { "HomelandPanel/Carrying/Planks", "HomelandPanel/Carrying/Put" }, ends = { "built" } },
}
