-- Speech bubbles and emojis above the actors of a cutscene. Actors are identified by their number. The client closes the panel at the end.
local Panels = require "Logic/Panels"
local panel = Panels.New "CinemaHeadPanel"
local PanelManager = LuaFramework.PanelManager

local bubbles = require "Tables/Bubbles"
local Kinds = require("Tables/Names").UIControlType

-- By template and actor: the copies of the template, what they show now, and what must wait until the panel has been loaded.
local heads, shown, waiting = {}, {}, {}

local function show(part, place, is_shown)
  local object = PanelManager.GetPanelComponent(panel.pid, part, Kinds.UI_GameObject, place)
  PanelManager.SetActive(panel.pid, part, object, Kinds.UI_GameObject, is_shown and 1 or 0)
end

local function hang(template, fill)
  return function(actor, what, x, y, z, factor)
    local key = template .. actor
    local function add()
      if heads[key] then
        PanelManager.FreshCinemaHead(panel.pid, heads[key], actor, x, y, z, factor)
      else
        local model = PanelManager.GetPanelComponent(panel.pid, Kinds.UI_GameObject, template)
        heads[key] = PanelManager.AddCinemaHead(panel.pid, model, actor, x, y, z, factor)
      end
      fill(heads[key], what)
      show(heads[key], "", true)
    end
    shown[key] = what
    if panel.pid then add() else waiting[key] = add end
    Panels.Open "CinemaHeadPanel"
  end
end

local function take_down(template)
  return function(actor, what)
    local key = template .. actor
    -- The next text or emoji may already be visible.
    if shown[key] ~= what then return end
    shown[key], waiting[key] = nil, nil
    if heads[key] then show(heads[key], "", false) end
  end
end

function panel.OnStart(pid)
  panel.pid = pid
  for _, add in pairs(waiting) do add() end
  waiting = {}
end

function panel.OnClose()
  heads, shown, waiting = {}, {}, {}
  PanelManager.RemoveAllCinemaHead()
end

function panel.OnRemove() panel.pid = nil end

CallMethodFromCS.PlayCutsceneActorBubble = hang("bubble", function(head, id)
  PanelManager.SetTextValue(panel.pid, head, PanelManager.GetPanelComponent(panel.pid, head, Kinds.UI_Text, "Text"), bubbles[id] or "")
end)
CallMethodFromCS.PlayCutsceneActorEmoji = hang("emoji", function(head, name) show(head, name, true) end)
CallMethodFromCS.RemoveCutsceneActorBubble = take_down "bubble"
CallMethodFromCS.RemoveCutsceneActorEmoji = take_down "emoji"

return panel
