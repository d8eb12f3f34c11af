-- Speech bubbles above entities. The texts are referred to by their index in "Tables/Bubbles".
local Config = require "Logic/Config"
local lines = require "Tables/Bubbles"
local Kinds = require("Tables/Names").UIControlType
local PanelManager = LuaFramework.PanelManager
local SECONDS_SHOWN, HEIGHT = 4, 0.5

local Bubbles = {}

-- The visible bubbles by entity id, and unused ones for the next speakers.
local shown, spare = {}, {}

local function show(bubble, is_shown) PanelManager.SetActive(HeadPanel.pid, bubble.part, bubble.whole, Kinds.UI_GameObject, is_shown and 1 or 0) end

local function hide(id)
  local bubble = shown[id]
  if not bubble then return end
  shown[id] = nil
  NetManagerToLua.ScheduleCancel(bubble.timer)
  show(bubble, false)
  table.insert(spare, bubble)
end

local function new_bubble(id)
  local part = PanelManager.AddUIBubble(HeadPanel.pid, PanelManager.GetPanelComponent(HeadPanel.pid, Kinds.UI_GameObject, "bar_bubble"), id, 0, HEIGHT, 0)
  local function find(widget, at) return PanelManager.GetPanelComponent(HeadPanel.pid, part, widget, at) end
  return { part = part, whole = find(Kinds.UI_GameObject, ""), text = find(Kinds.UI_Text, "layout_name/bubble/bubble/text") }
end

function Bubbles.Say(id, text)
  hide(id)
  -- The bubble of an entity that isn't there would appear above the last speaker.
  if not (HeadPanel.pid and text and CallHostFromLua.GetEntityPos(id)) then return end
  local bubble = table.remove(spare)
  if bubble then PanelManager.FreshUIBubble(HeadPanel.pid, bubble.part, id, 0, HEIGHT, 0) else bubble = new_bubble(id) end
  shown[id] = bubble
  PanelManager.SetTextValue(HeadPanel.pid, bubble.part, bubble.text, text)
  show(bubble, true)
  bubble.timer = NetManagerToLua.ScheduleIn(SECONDS_SHOWN, function() hide(id) end)
end

-- The bubbles belong to the panel with the name plates and are removed together with it.
function Bubbles.Forget()
  for _, bubble in pairs(shown) do NetManagerToLua.ScheduleCancel(bubble.timer) end
  shown, spare = {}, {}
  PanelManager.RemoveAllUIBubble()
end

-- A creature's row contains what it says to players who come near. After that it is silent for this many seconds.
local SAYS, SECONDS_SILENT = 1, 30
local silent_until = {}

local function greet(id, creature)
  local said = {}
  for _, event in ipairs(Config.Row("CfgCreatureSheet", creature).client_info.close_user.close_event or {}) do
    if event.event_name == SAYS then table.insert(said, lines[tonumber(event.params)]) end
  end
  local now = Util.GetVelmarRealtimeSinceStartup()
  if #said == 0 or now < (silent_until[id] or 0) then return end
  silent_until[id] = now + SECONDS_SILENT
  Bubbles.Say(id, said[math.random(#said)])
end

function Bubbles.Init()
  Events.Listen(World.CLOSE, greet)
  function CallMethodFromCS.ShowTalkAlone(entity_id, id) Bubbles.Say(entity_id, lines[id]) end

  Events.Listen(Events.SCENE_LOADED, function()
    silent_until = {}
    for id in pairs(shown) do hide(id) end
  end)
end

return Bubbles
