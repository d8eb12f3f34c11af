-- What people say to players who talk to them, by creature id, and with which voice. For people who also appear in other scenes, "at" contains what
-- they say there.
local MAN, WOMAN, CHILD, OLD_MAN = 4042, 4043, 4044, 4045 -- sounds

return {
  [1001] = {
    voice = OLD_MAN,
    "Welcome to Lakeside, traveller. I have watched over this square since the pines were no taller than you.",
    "Should you look for work: boars trample the meadow beyond the gate. Mind the ones with a grudge.",
  },
  [1002] = {
    voice = WOMAN,
    "The first leaves of spring, traveller! Sit down, a cup warms the hands.",
    "But first go and see Elder Pine, behind the blossom tree. He has been asking for somebody with courage.",
  },
  [1003] = {
    voice = MAN,
    "The road is open. Beyond it lies Boar Meadow, and beyond that a ruin with an ogre in it.",
    "Keep your eyes open and your friends close.",
    at = {
      [1002] = {
        "This is Boar Meadow. The boars are a nuisance, but the ogre in the ruin is worse.",
        "The way home leads through the gate behind me.",
      },
      [1003] = {
        "Here one learns to leap, to climb and to fall. The ice by the pines has humbled better fighters than you.",
        "Keep your eyes open and your friends close.",
      },
    },
  },
  [1004] = { voice = CHILD, "Can't catch me! Well, you did. But I was not even running!" },
  [1005] = { voice = WOMAN, "A good wind today! Take my kart for a round, and bring it back." },
  [1007] = { voice = CHILD, "You should see the ogre's horns! I only looked for a moment." },
  [1008] = { voice = MAN, "Combs, needles, ribbons. Nothing for the road today?" },
  [1009] = { voice = OLD_MAN, "In my day we walked to the meadow. And back." },
}
