-- What the client asks and tells the game rules. Each subsystem has its file in "Answers", with the plainest answers: a game
-- without tasks and teams. Other scripts put their own functions over these.
local Answers = {}
CallMethodFromCS = {}

-- Functions that always give the same value: { name = value }.
function Answers.Always(values)
  for name, value in pairs(values) do CallMethodFromCS[name] = function() return value end end
end

-- Functions that do nothing.
function Answers.Ignore(names)
  for _, name in ipairs(names) do CallMethodFromCS[name] = function() end end
end

-- The files below ask for this one while it still runs.
package.loaded["Logic/Answers"] = Answers
for _, name in ipairs(require("Logic/Contents").answers) do require("Answers/" .. name) end

return Answers
