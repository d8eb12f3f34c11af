using PBProto;

namespace Client.Combat;

/// <summary>The beams that skills draw between entities. Only a removal ends one.</summary>
public sealed class SkillLineMgr : Singleton<SkillLineMgr>
{
    private readonly Dictionary<int, SkillLine> mLineMap = [];
    private readonly List<SkillLine> mForceFieldLine = [];
    private readonly List<SkillLine> m_DelayDestroyLine = [];

    public SkillLine? GetLine(int lineId) => mLineMap.GetValueOrDefault(lineId);

    public bool HasForceFieldLine() => mForceFieldLine.Count > 0;

    /// <summary>The lines that pull or push the local player. They are collected after the entities have moved, so they act in the next frame.</summary>
    public List<SkillLine> GetForceFieldLine() => mForceFieldLine;

    public void AddLine(PBSkillLine? pbLine)
    {
        if (pbLine == null || mLineMap.ContainsKey(pbLine.line_id))
            return;
        if (SkillLine.Create(pbLine.line_id, pbLine.src_entity_id, pbLine.begin_entity_id, pbLine.end_entity_id, pbLine.sheet_id) is { } line)
            mLineMap[pbLine.line_id] = line;
    }

    public void RemoveLine(int lineId)
    {
        if (!mLineMap.Remove(lineId, out var line))
        {
            // An entity that is not built yet would still draw it from its record.
            foreach (var entity in Fight.Entities.allEntity)
                entity?.m_PBEntityData?.skill_line.RemoveAll(known => known.line_id == lineId);
            return;
        }

        mForceFieldLine.Remove(line);
        if (line.CheckDelayDestroy())
            m_DelayDestroyLine.Add(line);
    }

    public void RemoveLineByBeginEntity(int entityId)
    {
        foreach (var (id, line) in mLineMap)
            if (line.GetBeginEntityId() == entityId)
                RemoveLine(id);
    }

    /// <summary>Takes over the server's list of the lines that begin at an entity: what it lacks has ended.</summary>
    public void Follow(int entityId, List<PBSkillLine> lines)
    {
        foreach (var (id, line) in mLineMap)
            if (line.GetBeginEntityId() == entityId && !lines.Exists(known => known.line_id == id))
                RemoveLine(id);
        lines.ForEach(AddLine);
    }

    public override void OnUpdate(float deltaTime)
    {
        mForceFieldLine.Clear();
        foreach (var line in mLineMap.Values)
        {
            line.OnUpdate();
            if (line.IsDragUser())
                mForceFieldLine.Add(line);
        }

        m_DelayDestroyLine.RemoveAll(static line => line.UpdateAutoRemove());
    }
}
