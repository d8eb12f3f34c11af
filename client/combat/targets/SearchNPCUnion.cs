/*
 * Accepts an entity whose sheet id is in the set or, for a character, whose nickname is equal.
 * With neither set it accepts nothing, so UserTargetMgr.IsValidTarget asks IsEmpty before it
 * rejects a target.
 */
namespace Client.Combat;

/// <summary>Limits a search to the creatures of a task, named by their rows or by a nickname.</summary>
public sealed class SearchNPCUnion : ISearchEntity
{
    public readonly HashSet<int> m_NpcSheetId = [];
    public string m_NpcNickName = "";

    public void Clear()
    {
        m_NpcSheetId.Clear();
        m_NpcNickName = "";
    }

    public void AddTargetNpcId(int id)
    {
        // Zero is dropped, so adding it leaves an empty filter empty.
        if (id != 0)
            m_NpcSheetId.Add(id);
    }

    public void SetTargetNickName(string? name) => m_NpcNickName = name ?? "";

    public void CopyFrom(SearchNPCUnion? other)
    {
        // Copying from itself would otherwise clear the source before it is read. A null source
        // passes on and leaves this empty.
        if (other == this)
            return;

        Clear();
        m_NpcSheetId.UnionWith(other?.m_NpcSheetId ?? []);
        SetTargetNickName(other?.m_NpcNickName);
    }

    public bool IsEmpty() => m_NpcSheetId.Count == 0 && m_NpcNickName.Length == 0;

    public bool IsSearchEntity(BaseEntity entity)
        => m_NpcSheetId.Contains(entity.GetSheetID())
            || (m_NpcNickName.Length > 0 && entity is CharacterEntity && entity.m_PBEntityData?.nick_name == m_NpcNickName);

    public override string ToString() => m_NpcNickName + string.Concat(m_NpcSheetId.Select(static id => $", {id}"));
}
