-- Graphics and frame rate.
local Answers = require "Logic/Answers"

Answers.Always {
  GetColorGrading = "", GetDefaultBloom = "",
}

Answers.Ignore {
  "SilentlyLower", "RecoverSetting",
}
