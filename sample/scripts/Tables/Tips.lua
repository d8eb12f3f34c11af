-- The tips that the loading screen shows one at a time.
return {
  "Space once more in the air carries you higher, a third time farther.",
  "Beside another rider, {R} asks for the seat behind.",
  "A click on the minimap leads you there.",
  "Water quenches fire, fire burns wood, wood drinks water.",
  "Who leaves the red circle in time goes free.",
  "Drag a skill to aim it, or onto Cancel to keep it.",
  "What is built in the homeland stands there for everybody.",
  "A pouch on the ground comes to whoever walks up to it.",
}
