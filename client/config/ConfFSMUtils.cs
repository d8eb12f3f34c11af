namespace Client.Config;

/// <summary>
/// Builds the animation state machines, which inherit states from others, and tells which state stands for another on some maps.
/// Machines must come from here: read directly, a machine lacks what it inherits.
/// </summary>
public static class ConfFSMUtils
{
    private static readonly Dictionary<int, ConfFSMInfo?> s_FsmList = [];
    private static readonly Dictionary<int, Dictionary<int, int>> m_StateMap = [];
    private static CfgStateMapConfig? m_StateMapConfig;

    public static CfgStateMapConfig? StateMapConfig => m_StateMapConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgStateMapConfig>("state_map_config");

    public static void ClearConfig()
    {
        m_StateMapConfig = null;
        s_FsmList.Clear();
    }

    /// <summary>The machine with all states that it inherits. An id without a row is asked for once only.</summary>
    public static ConfFSMInfo? GetConFsmInfo(int id)
    {
        if (s_FsmList.TryGetValue(id, out var known))
            return known;
        var machine = SheetCfgManager.GetInstance().GetSheetConfigByID<ConfFSMInfo>(id);
        if (machine != null)
            MergeConfFSMInfo(machine);
        return s_FsmList[id] = machine;
    }

    /// <summary>A machine with the source's states, each replaced by the other machine's state of the same type where it has one.</summary>
    public static ConfFSMInfo? MergeConfFSMInfo(ConfFSMInfo? source, int mergeId)
    {
        if (source == null || GetConFsmInfo(mergeId) is not { } other)
            return source;
        var merged = new ConfFSMInfo();
        merged.stateList.AddRange(source.stateList);
        foreach (var state in other.stateList)
            SpecialMegreFsm(merged, state);
        return merged;
    }

    public static void SpecialMegreFsm(ConfFSMInfo machine, ConfFSMStateInfo state)
    {
        int index = GetStateIndex(machine, state.stateType);
        if (index >= 0)
            machine.stateList[index] = state;
    }

    public static bool Contains(ConfFSMInfo? machine, int stateType) => GetStateIndex(machine, stateType) >= 0;

    /// <summary>−1 when the machine has no such state.</summary>
    public static int GetStateIndex(ConfFSMInfo? machine, int stateType) => machine?.stateList.FindIndex(state => state.stateType == stateType) ?? -1;

    /// <summary>The state that stands for another on a map.</summary>
    public static int GetModifyState(int mapId, int stateType)
    {
        if (!m_StateMap.TryGetValue(mapId, out var states))
        {
            if (StateMapConfig?.state_map.Find(map => map.id == mapId) is not { } map)
                return stateType;
            m_StateMap[mapId] = states = [];
            foreach (var item in map.state)
                states[item.state_type] = item.target_type;
        }
        return states.GetValueOrDefault(stateType, stateType);
    }

    /// <summary>Adds the states that a machine inherits. Only machines with smaller ids count, so there are no circles.</summary>
    private static void MergeConfFSMInfo(ConfFSMInfo machine)
    {
        foreach (int basicId in machine.basic_ids)
            if (basicId > 0 && basicId < machine.id && GetConFsmInfo(basicId) is { } basic)
                foreach (var state in basic.stateList)
                    if (!Contains(machine, state.stateType))
                        machine.stateList.Add(state);
    }
}
