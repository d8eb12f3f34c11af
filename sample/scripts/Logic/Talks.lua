-- A tap on one of the townsfolk: the player walks up, and it says its lines.
local Gathering = require "Logic/Gathering"
local lines = require "Tables/Talks"
local Talks = {}

function Talks.Init()
  function CallMethodFromCS.HandleTouchEntity(id)
    local touched = World.entities[id]
    local creature = touched and tonumber(touched.sheet_id)
    if not creature or not touched.row then return end
    if lines[creature] then CallHostFromLua.DoMove2NpcTalk(World.scene_id, id, creature) end
    if touched.row.gather_data then Gathering.Begin(id) end
  end

  function CallMethodFromCS.OpenNPCFunc(creature)
    if lines[creature] then TalkPanel.Begin(creature, lines[creature]) end
  end
end

return Talks
