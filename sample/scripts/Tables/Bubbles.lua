-- What people say in bubbles over their heads.
return {
  "Welcome home, child!",
  "Catch me if you can!",
  "Mind the boars in the meadow.",
  "We have missed you!",
  "Fresh tea! Warm cups!",
  "Combs! Needles! Ribbons!",
  "Needles sharper than an ogre's teeth!",
  "I'm the ogre! Grrr!",
  "These knees feel every change of weather.",
  "Safe roads, traveller.",
  "Sit down under the blossoms for a while.",
}
