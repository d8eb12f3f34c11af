-- The items in the bag, one for each slot.
return {
  { name = "Green Edge", story = "Forged at the foot of the mountain.\nIt shines under the moon." },
  { name = "Walking gourd", story = "Plum wine for the road.\nIt is never quite empty." },
  { name = "Lake jade", story = "The ferryman's fare, found on the shore.\nCool even in summer." },
  { name = "Paper lotus", story = "Folded by Little Plum.\nIt floats if you ask it kindly." },
}
