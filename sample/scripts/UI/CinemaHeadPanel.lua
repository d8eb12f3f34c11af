-- Speech bubbles and faces over the heads of a cutscene's actors, who are known by their number. The client closes the panel at the end.
local Panels = require "Logic/Panels"
local panel = Panels.New "CinemaHeadPanel"
local PanelManager = LuaFramework.PanelManager
local TEXT, OBJECT = 2, 13

local bubbles = require "Tables/Bubbles"
local heads, waiting = {}, {}

local function show(part, place, is_shown)
  PanelManager.SetActive(panel.pid, part, PanelManager.GetPanelComponent(panel.pid, part, OBJECT, place), OBJECT, is_shown and 1 or 0)
end

-- A bubble may be asked for before the panel has loaded.
local function hang(template, fill)
  return function(actor, what, x, y, z, factor)
    local function add()
      local key = template .. actor
      heads[key] = heads[key] or PanelManager.AddCinemaHead(panel.pid, PanelManager.GetPanelComponent(panel.pid, OBJECT, template), actor, x, y, z, factor)
      fill(heads[key], what)
      show(heads[key], "", true)
    end
    if panel.pid then add() else table.insert(waiting, add) end
    Panels.Open "CinemaHeadPanel"
  end
end

local function take_down(template)
  return function(actor)
    local head = heads[template .. actor]
    if head then show(head, "", false) end
  end
end

function panel.OnStart(pid)
  panel.pid = pid
  for _, add in ipairs(waiting) do add() end
  waiting = {}
end

function panel.OnClose()
  heads, waiting = {}, {}
  PanelManager.RemoveAllCinemaHead()
end

function panel.OnRemove() panel.pid = nil end

CallMethodFromCS.PlayCutsceneActorBubble = hang("bubble", function(head, id)
  PanelManager.SetTextValue(panel.pid, head, PanelManager.GetPanelComponent(panel.pid, head, TEXT, "Text"), bubbles[id] or "")
end)
CallMethodFromCS.PlayCutsceneActorEmoji = hang("emoji", function(head, name) show(head, name, true) end)
CallMethodFromCS.RemoveCutsceneActorBubble = take_down "bubble"
CallMethodFromCS.RemoveCutsceneActorEmoji = take_down "emoji"

return panel
