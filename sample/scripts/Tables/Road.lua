-- The steps of the tutorial for new players, in order. Players can do all of these things again later.
--   text, hint  the texts that the task display shows; in the hint, {W} is what the player's keyboard has on that key
--   lead        what happens when the player clicks the task display (see "ways" in Logic/Road)
--   at_once     true if that happens without a click
--   press       the buttons that lead to the goal; a ring marks the last of them that is visible
--   lands       the button for landing, which is marked first if the player is flying and can't do the step in the air
--   entry       the cutscene that introduces the enemy when the player comes near
--   ends        what the player has to do (see Logic/Deeds), and with whom or where
local TOWN, MEADOW, TRAINING, HOMELAND = 1001, 1002, 1003, 1020
local ELDER, TEA_SELLER, WISTERIA, OGRE = 1001, 1002, 1005, 2004
local SUMMONS, THANKS, OGRE_ENTRY = 1, 2, 3

local WALK = "Click here to go there"
local RIDE, FLY = "MainWindowPanel/root/PRo_Rocker/left_bottom/mount", "MainWindowPanel/root/PRo_Rocker/skill_fly"
local LEAP = "MainWindowPanel/root/skillbar_panel/move_root/item_qinggong_1"
local TRAVEL, WARDROBE = "MainInterfacePanel/Buttons/Travel", "MainInterfacePanel/Buttons/Wardrobe"
local HOME = "TravelPanel/Window/Homeland"
local STOP_BUILDING = "HomelandPanel/Building/Chosen/Leave"

return {
  { text = "Talk to the tea seller", hint = WALK, lead = { "talk", TOWN, TEA_SELLER }, ends = { "talked", TEA_SELLER } },
  { text = "Listen to Elder Pine", hint = WALK, lead = { "story", TOWN, ELDER, SUMMONS }, ends = { "watched", SUMMONS } },
  { text = "Mount your deer", hint = "Press {R}", press = { RIDE }, ends = { "mounted" } },
  { text = "Ride to Boar Meadow", hint = WALK, lead = { "go", TOWN, 50, 10, 6 }, ends = { "arrived", MEADOW } },
  { text = "Defeat the ogre", hint = "Click here to fight it", lead = { "fight", MEADOW, OGRE }, entry = OGRE_ENTRY, ends = { "slain", OGRE } },
  { text = "Free the ogre's fox", hint = "Click here to call it", lead = { "borrow", "fox" }, ends = { "called the fox" } },
  { text = "Fly", hint = "Mount, then click the wing", press = { RIDE, FLY }, ends = { "flew" } },
  { text = "Land again", hint = "Click the button in the ring", press = { FLY }, ends = { "landed" } },
  { text = "Leap and glide", hint = "Keep tapping Space", press = { LEAP }, lands = FLY, ends = { "glided" } },
  { text = "Tell Elder Pine", hint = WALK, lead = { "story", TOWN, ELDER, THANKS }, ends = { "watched", THANKS } },
  { text = "To the training ground", lead = { "open", "TravelPanel" }, press = { TRAVEL, "TravelPanel/Window/Training" }, ends = { "arrived", TRAINING } },
  { text = "Ask for Wisteria's kart", hint = WALK, lead = { "talk", TRAINING, WISTERIA }, ends = { "talked", WISTERIA } },
  { text = "Take a drive", hint = "{W} drives, {A} and {D} turn", lead = { "borrow", "kart" }, at_once = true, ends = { "drove" } },
  { text = "Try on a robe", lead = { "open", "WardrobePanel" }, press = { WARDROBE, "WardrobePanel/Try/Robe" }, ends = { "tried on", "Robe" } },
  { text = "Leave the wardrobe", press = { WARDROBE, "WardrobePanel/Heading/Close" }, ends = { "left the wardrobe" } },
  {
    text = "Take a photo", hint = "Click here, or press Escape", lead = { "open", "MenuPanel" },
    press = { "MenuPanel/Window/Photo", "PhotoPanel/Window/Close" }, ends = { "looked at a photo" },
  },
  { text = "Visit your homeland", lead = { "open", "TravelPanel" }, press = { TRAVEL, HOME }, ends = { "arrived", HOMELAND } },
  { text = "Take some planks", press = { TRAVEL, STOP_BUILDING, HOME, "HomelandPanel/Carrying/Planks" }, ends = { "took up", "Planks" } },
  { text = "Put them down", press = { TRAVEL, STOP_BUILDING, HOME, "HomelandPanel/Carrying/Planks", "HomelandPanel/Carrying/Put" }, ends = { "built" } },
  { text = "The world is yours", hint = "Click here to close", lead = { "finish" }, ends = {} },
}
