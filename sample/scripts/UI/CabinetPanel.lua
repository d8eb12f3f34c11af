-- The rarer widgets of the interface. What they report is kept in `heard`.
local UI = LuaFramework.PanelManager
local Widgets = require "Logic/Widgets"
local panel = require("Logic/Panels").New "CabinetPanel"

local TEXT, LIST, OBJECT, EFFECT, MONEY_BAR, EMOJI = 2, 12, 13, 23, 29, 35

-- The count-down is a panel of its own, which the client hangs into this one.
local round = require("Logic/Panels").New "UICountDownPanel"

local widgets

local function At(kind, place) return widgets:Id(kind, "Page/" .. place) end

local function Noting(word) return function(value) panel.heard[word] = value or true end end

function panel.OnStart(pid)
  panel.pid, panel.heard, widgets = pid, {}, Widgets.Of(pid)
  widgets:WriteAll {
    ["Page/Texts/Fitted"] = "However long this line grows <quad=smile size=1/> it shrinks until all of it is in the box.",
    ["Page/Texts/Speech"] = "Tea is in! <quad=laugh size=2/>",
    ["Page/Texts/Typed"] = "One letter after the other",
  }
  UI.StaPlayTypewriterWithSpeed(pid, At(TEXT, "Texts/Typed"), 0.02)
  UI.SetEmojiStopEvent(pid, At(EMOJI, "Texts/Emoji"), Noting "emoji")
  panel.Laugh(0)
  UI.SetDynamicSoftRectClipEvent(pid, At(OBJECT, "Search/Window"), Noting "pouch")
  UI.AddUIMoneyBar(pid, At(MONEY_BAR, "Purse/Money"), Noting "purse")
  UI.InitWarpContent(pid, At(LIST, "Shelf/View"), 80)
end

function panel.Laugh(seconds) UI.PlayUIEmoji(panel.pid, At(EMOJI, "Texts/Emoji"), "", seconds) end

function panel.Sparkle() UI.PlayUIParticle(panel.pid, At(EFFECT, "Spark"), "ui_click") end

function panel.Unroll() UI.PlayAnimation(panel.pid, At(OBJECT, "Scroll"), "") end

function round.OnStart(pid) Widgets.Of(pid):Write("Seconds", "10") end

function round.OnShow() panel.heard.round = true end
