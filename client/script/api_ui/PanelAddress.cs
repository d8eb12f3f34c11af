using Engine.Scripting;

namespace Client.Script;

/// <summary>How scripts name a panel: by its id, or a part of a panel by the panel's id and the number of the part.</summary>
[ScriptParts]
public readonly struct PanelAddress
{
    public PanelAddress(int pid) => (Behaviour, Index) = (PanelCoreManager.GetLuaBehaviourByID(pid), pid);

    public PanelAddress(int pid, int subpid) =>
        (Behaviour, Index) = (PanelCoreManager.GetLuaBehaviourByID(pid)?.GetControlLuaBehaviourByID(subpid), subpid);

    /// <summary>Null when there is no such panel or part.</summary>
    public LuaBehaviour? Behaviour { get; }

    /// <summary>The last number of the address. It is passed to the scripts' callbacks so that they know which panel is meant.</summary>
    public int Index { get; }
}
