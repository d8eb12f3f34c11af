-- Speech bubbles over entities and over the actors of cutscenes. Lines are named by their place in "Tables/Bubbles".
local lines = require "Tables/Bubbles"
local PanelManager = LuaFramework.PanelManager
local TEXT, OBJECT = 2, 13
local SECONDS_SHOWN = 4
local SCENE_LOADED = 37

local Bubbles = {}
local shown, spare = {}, {}

local function show(bubble, is_shown) PanelManager.SetActive(HeadPanel.pid, bubble.part, bubble.whole, OBJECT, is_shown and 1 or 0) end

local function hide(key)
  local bubble = shown[key]
  if not bubble then return end
  shown[key] = nil
  if bubble.timer then NetManagerToLua.ScheduleCancel(bubble.timer) end
  show(bubble, false)
  table.insert(spare[bubble.kind], bubble)
end

-- "add" and "place" put a new copy and a used one over the speaker.
local function say(kind, id, text, add, place)
  local key = kind .. id
  hide(key)
  if not (HeadPanel.pid and text) then return end
  spare[kind] = spare[kind] or {}
  local bubble = table.remove(spare[kind])
  if bubble then
    place(bubble.part)
  else
    local part = add(PanelManager.GetPanelComponent(HeadPanel.pid, OBJECT, "bar_bubble"))
    local function find(widget, at) return PanelManager.GetPanelComponent(HeadPanel.pid, part, widget, at) end
    bubble = { kind = kind, part = part, whole = find(OBJECT, ""), text = find(TEXT, "layout_name/bubble/bubble/text") }
  end
  shown[key] = bubble
  PanelManager.SetTextValue(HeadPanel.pid, bubble.part, bubble.text, text)
  show(bubble, true)
  return bubble, key
end

function Bubbles.Say(entity_id, text)
  local HEIGHT = 0.5
  local bubble, key = say("entity", entity_id, text,
    function(template) return PanelManager.AddUIBubble(HeadPanel.pid, template, entity_id, 0, HEIGHT, 0) end,
    function(part) PanelManager.FreshUIBubble(HeadPanel.pid, part, entity_id, 0, HEIGHT, 0) end)
  if bubble then bubble.timer = NetManagerToLua.ScheduleIn(SECONDS_SHOWN, function() hide(key) end) end
end

-- The bubbles are parts of the panel of name plates and go with it.
function Bubbles.Forget()
  for _, bubble in pairs(shown) do
    if bubble.timer then NetManagerToLua.ScheduleCancel(bubble.timer) end
  end
  shown, spare = {}, {}
  PanelManager.RemoveAllUIBubble()
  PanelManager.RemoveAllCinemaHead()
end

function Bubbles.Init()
  function CallMethodFromCS.ShowTalkAlone(entity_id, id) Bubbles.Say(entity_id, lines[id]) end

  function CallMethodFromCS.PlayCutsceneActorBubble(actor, id, x, y, z, factor)
    say("actor", actor, lines[id],
      function(template) return PanelManager.AddCinemaHead(HeadPanel.pid, template, actor, x, y, z, factor) end,
      function(part) PanelManager.FreshCinemaHead(HeadPanel.pid, part, actor, x, y, z, factor) end)
  end

  function CallMethodFromCS.RemoveCutsceneActorBubble(actor) hide("actor" .. actor) end

  Events.Listen(SCENE_LOADED, function()
    for key in pairs(shown) do hide(key) end
  end)
end

return Bubbles
