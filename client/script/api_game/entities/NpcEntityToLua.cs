using Engine.Scripting;

namespace Client.Script;

/// <summary>A data object for an NPC. Only scripts use it.</summary>
[ScriptClass("NpcEntityToLua")]
public sealed class NpcEntityToLua
{
    public int m_SheetID;
}
