-- The texts of speech bubbles. There is space for about thirty characters.
return {
  "Welcome home, child!",
  "Catch me if you can!",
  "Mind the boars in the meadow.",
  "We have missed you!",
  "Fresh tea! Warm cups!",
  "Combs! Needles! Ribbons!",
  "Needles, sharp as thorns!",
  "I'm the ogre! Grrr!",
  "My knees feel the weather.",
  "Safe roads, traveller.",
  "Rest under the blossoms!",
}
