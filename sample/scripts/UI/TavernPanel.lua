-- The tavern's board: a chat of lines of any height, and a ranking of ten thousand heroes.
local Widgets = require "Logic/Widgets"
local panel = require("Logic/Panels").New "TavernPanel"
local PanelManager = LuaFramework.PanelManager
local TEXT, BUTTON, LIST, OBJECT, CHAT, MARQUEE = 2, 3, 12, 13, 21, 38
local HEROES, KEPT_LINES, ROUND_SECONDS = 10000, 30, 601

local NAMES = { "Lin", "Mei", "Old Bao", "Shan", "Yun", "Little Hu", "Jade Fox" }
local TALK = {
  "Anyone for the ruin tonight? <quad=smile size=1.2/>",
  "The ogre of Boar Meadow hit me for 12345.6 points, and then my deer ran off with the tea I had bought for the elder <quad=laugh size=1.2/>",
  "Selling <color=#mult_#7be0ff;#ff8ad8>Wings of the Morning</color>, hardly used.",
}

local widgets, ranking, chat
local heroes, lines, entry_of = {}, {}, {}

local function FillHero(pid, _, part, index)
  if not entry_of[part] then
    local button = PanelManager.GetPanelComponent(pid, part, BUTTON, "")
    PanelManager.ButtonAddClick(pid, part, button, function() PanelManager.SetSelectByIndex(pid, ranking, entry_of[part]) end)
  end
  entry_of[part] = index
  PanelManager.SetTextValue(pid, part, PanelManager.GetPanelComponent(pid, part, TEXT, "Text"), (index + 1) .. ".  " .. heroes[index + 1])
end

local function FillLine(pid, _, part, index)
  PanelManager.SetRichTextValue(pid, part, PanelManager.GetPanelComponent(pid, part, TEXT, "Text"), lines[index + 1])
end

-- The hidden template measures.
local function HeightOfLine(index)
  widgets:Write("Board/Chat/Line/Text", lines[index + 1])
  return PanelManager.GetTextPreferredHeight(panel.pid, widgets:Id(TEXT, "Board/Chat/Line/Text")) + 4
end

local function AddLine(name, text)
  if #lines == KEPT_LINES then table.remove(lines, 1) end
  lines[#lines + 1] = "<color=#f2d58a>" .. name .. ":</color> " .. text
end

function panel.Say(name, text)
  AddLine(name, text)
  PanelManager.ChangeDynamicWarpContent(panel.pid, chat, #lines, FillLine)
end

function panel.AddHero(name)
  heroes[#heroes + 1] = name
  PanelManager.AddWarpItem(panel.pid, ranking, 1)
  PanelManager.MoveToEnd(panel.pid, ranking)
end

function panel.RemoveHero(index)
  table.remove(heroes, index + 1)
  PanelManager.WarpContentDelItem(panel.pid, ranking, index)
end

function panel.OnStart(pid)
  panel.pid, widgets = pid, Widgets.Of(pid)
  ranking, chat = widgets:Id(LIST, "Board/Ranking/View"), widgets:Id(CHAT, "Board/Chat")
  heroes, lines, entry_of = {}, {}, {}

  for i = 1, HEROES do heroes[i] = NAMES[i % #NAMES + 1] .. " the " .. (i % 2 == 0 and "Bold" or "Patient") end
  PanelManager.InitWarpContent(pid, ranking, #heroes, FillHero)

  for i = 1, KEPT_LINES do AddLine(NAMES[i % #NAMES + 1], TALK[i % #TALK + 1]) end
  PanelManager.SetDynamicWarpGetItemSize(pid, chat, HeightOfLine)
  PanelManager.SetDynamicWarpContentMaxRemoveFirstCell(pid, chat, true, KEPT_LINES)
  PanelManager.InitDynamicWarpContent(pid, chat, #lines, FillLine)

  widgets:Write("Board/Greeting", "Welcome <quad=laugh size=1.4/> Try our <color=#mult_#ffd24a;#ff5a4a>Dragon Well tea</color> or read "
    .. "<a href=menu>the menu of the day and of the night</a>. 欢迎光临，今日好茶只要120文，客官请上座，慢慢品尝山中的新茶。")
  PanelManager.SetPaoMaDengText(pid, widgets:Id(MARQUEE, "Board/News"), "Boars were seen at the north gate. The elder pays for every tusk that is brought in.")
  PanelManager.SetFlipCountdown(pid, widgets:Id(OBJECT, "Board/Round"), ROUND_SECONDS)
end

function CallMethodFromCS.OnClickTextEvent(link)
  if link == "menu" then widgets:Write("Board/Title", "Tea and dumplings") end
end
