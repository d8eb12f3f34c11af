-- The functions that the client calls to ask the scripts for game rules or to notify them. Each part of the game has a file in "Answers" with the
-- simplest answers, for a game without tasks and teams. Other scripts replace these functions with their own.
local Answers = {}
CallMethodFromCS = {}

-- Defines functions that always return the same value: { name = value }.
function Answers.Always(values)
  for name, value in pairs(values) do CallMethodFromCS[name] = function() return value end end
end

-- Defines functions that do nothing.
function Answers.Ignore(names)
  for _, name in ipairs(names) do CallMethodFromCS[name] = function() end end
end

-- The files below require this module while it is still being loaded.
package.loaded["Logic/Answers"] = Answers
for _, name in ipairs(require("Logic/Contents").answers) do require("Answers/" .. name) end

return Answers
