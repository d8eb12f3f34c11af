-- What people say in bubbles over their heads.
return {
  "Welcome home, child!",
  "Catch me if you can!",
  "Mind the boars in the meadow.",
  "We have missed you!",
}
