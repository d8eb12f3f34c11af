using Engine.Scripting;

namespace Client.Script;

/// <summary>A panel as scripts name it: by its id, or one of its parts by the panel's id and the part's place.</summary>
[ScriptParts]
public readonly struct PanelAddress
{
    public PanelAddress(int pid) => (Behaviour, Index) = (PanelCoreManager.GetLuaBehaviourByID(pid), pid);

    public PanelAddress(int pid, int subpid) =>
        (Behaviour, Index) = (PanelCoreManager.GetLuaBehaviourByID(pid)?.GetControlLuaBehaviourByID(subpid), subpid);

    /// <summary>Null when there is no such panel or part.</summary>
    public LuaBehaviour? Behaviour { get; }

    /// <summary>The last number of the address, by which callbacks tell the script whose they are.</summary>
    public int Index { get; }
}
