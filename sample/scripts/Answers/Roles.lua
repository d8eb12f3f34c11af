-- Role creation and selection.
local Answers = require "Logic/Answers"

Answers.Ignore {
  "OnClickObjectEvent", "InitSelectRole",
}
