-- What townspeople say to those who talk to them, by creature.
return {
  [1001] = "The boars have grown bold, and the ogre of the ruin with them.",
  [1002] = "A new face! Elder Pine has been asking for somebody with a sword. He stands by the blossom tree.",
  [1003] = "Mind the road. Beyond the gate the meadow belongs to the boars.",
  [1004] = "Catch me if you can!",
  [1007] = "You should see the ogre's horns! I only looked for a moment.",
  [1008] = "Combs, needles, ribbons. Nothing for the road today?",
  [1009] = "In my day we walked to the meadow. And back.",
  [1005] = "My kart? Take it for a round, but bring it back whole. It goes best where the ground is flat.",
}
