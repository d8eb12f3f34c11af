-- The tea house of the watched scene: greets a guest by name and notes what the pointer does with the gourd.
local PanelManager = LuaFramework.PanelManager
local TEXT, BUTTON, INPUT, OBJECT = 2, 3, 9, 13
local NOTES_SHOWN = 9

TeahousePanel = { notes = {}, taken = 0 }
local panel = TeahousePanel

local function find(kind, path) return PanelManager.GetPanelComponent(panel.pid, kind, path) end

local function note(line)
  panel.notes[#panel.notes + 1] = line
  local first = math.max(1, #panel.notes - NOTES_SHOWN + 1)
  PanelManager.SetTextValue(panel.pid, panel.log, table.concat(panel.notes, "\n", first))
end

-- Everything noted since the last call.
function panel.TakeNotes()
  local notes = table.concat(panel.notes, ", ", panel.taken + 1)
  panel.taken = #panel.notes
  return notes
end

local function watch_gourd()
  local gourd = find(OBJECT, "Gourd")
  local events = { "click", "double click", "down", [6] = "up", [7] = "long press", [8] = "drag begins", [11] = "drag ends" }
  for number, name in pairs(events) do
    PanelManager.OnRegisterEvent(panel.pid, gourd, number, function() note(name) end)
  end
end

local function greet()
  local name = PanelManager.GetInputFieldValue(panel.pid, panel.name)
  if name == "" then name = "客官 guest" end
  PanelManager.SetTextValue(panel.pid, panel.sign, "<b>请坐 Welcome</b>, <color=#b23a2b>" .. name .. "</color>")
  PanelManager.DOTweenAnimationRestart(panel.pid, panel.lantern)
end

-- What a script gets to hear that calls wrongly.
local function call_wrongly()
  for _, call in ipairs {
    function() PanelManager.SetTextValue(panel.pid) end,
    function() PanelManager.SetInputLimit(panel.pid, panel.name) end,
    function() PanelManager.SetTextColor(panel.pid, panel.sign, { 255 }) end,
  } do
    local _, reason = pcall(call)
    note((tostring(reason):match "^[^\n]*":gsub("^.-:%d+: ", "")))
  end
end

function panel.OnStart(pid)
  panel.pid = pid
  panel.sign, panel.log, panel.name = find(TEXT, "Sign"), find(TEXT, "Log"), find(INPUT, "Name")
  panel.lantern = PanelManager.GetDOTweenAnimationByID(pid, "swing", "Lantern")
  PanelManager.SetOnComplete(pid, panel.lantern, function() note "the lantern rests" end)
  PanelManager.SetTextValue(pid, panel.sign, "<b>竹里馆</b> <color=#2f7d6d>Bamboo Tea House</color>")
  PanelManager.ButtonAddClick(pid, find(BUTTON, "Greet"), greet)
  PanelManager.ButtonAddClick(pid, find(BUTTON, "Wrong"), call_wrongly)
  watch_gourd()
end

function panel.OnShow() end
function panel.OnClose() end
function panel.OnRemove() end
