-- Asks the player before doing something that can't be undone. The Escape key means "no".
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"

local panel = Panels.New "QuestionPanel"

local widgets
local question

-- "texts" contains the question as "text" and the answers as "yes" and "no".
function panel.Ask(texts, on_yes)
  question = { texts = texts, on_yes = on_yes }
  Panels.Open "QuestionPanel"
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:OnPress("Window/No", panel.OnClickCloseBtn)
  widgets:OnPress("Window/Yes", function()
    panel.OnClickCloseBtn()
    question.on_yes()
  end)
end

function panel.OnShow()
  local texts = question.texts
  widgets:WriteAll { ["Window/Text"] = texts.text, ["Window/Yes/Text"] = texts.yes, ["Window/No/Text"] = texts.no }
end

return panel
