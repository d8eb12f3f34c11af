-- Role creation and selection.
local Answers = require "Logic/Answers"

Answers.Ignore { "InitSelectRole" }

-- A figure on a stand was pressed: "create_role" with its calling, or "select_role" with its number.
function CallMethodFromCS.OnClickObjectEvent(kind, number) Events.Tell("pressed " .. kind, number) end
