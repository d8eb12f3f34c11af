-- The texts of the panels before entering the world.
return {
  login = {
    server = "Server", account = "Account", hint = "Any name will do", change = "Change", enter = "Set out", choose = "Choose a server", back = "Back",
    version = "Version %s",
    no_account = "Type an account name first", connecting = "Knocking at the gate…", resting = "This server is resting; choose another",
    no_answer = "Nobody answers; try again later", refused = "The account or its password is wrong", lost = "The connection was lost",
    taken_over = "This character now plays in another game",
    no_scene = "That place could not be loaded",
  },
  states = { smooth = "<color=#8fd0bd>Calm</color>", busy = "<color=#f0a35e>Busy</color>", rests = "<color=#9aa3ab>Resting</color>" },
  roles = {
    title = "Your wanderers", empty = "Nobody yet.\nMake your first character below.", level = "Level %d %s", leaving = "<color=#ffb98a>Leaves in %s</color>",
    create = "New character", remove = "Delete", recover = "Keep", back = "Log out", enter = "Enter the world", full = "No room for more",
    ask = "Say farewell to %s?\nYou have ten minutes to change your mind.", ask_again = "%s will leave at once,\nand for good.", yes = "Farewell", no = "Not yet",
    refused = "This character can't enter now", turn = "Drag a figure to turn it",
  },
  create = {
    title = "Your calling", looks = "Your looks", male = "Man", female = "Woman", next = "Next", back = "Back", cancel = "Cancel", done = "Create",
    name = "Name", hint = "2 to 12 letters", dice = "Suggest", too_short = "A name has at least two letters", taken = "That name is taken or not allowed",
    waiting = "Writing it down…", hair_colour = "Hair", dress_colour = "Cloth", height = "Height", head = "Head",
    callings = { "Stands close and strikes\nwith the sword.", "Dances about its foes\nand strikes with the fan." },
    builds = { "Small", "Slight", "Middling", "Tall", "Towering" }, heads = { "Fine", "Narrow", "Middling", "Round", "Broad" },
  },
}
