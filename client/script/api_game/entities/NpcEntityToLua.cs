using Engine.Scripting;

namespace Client.Script;

/// <summary>A record of an NPC for the scripts' own use.</summary>
[ScriptClass("NpcEntityToLua")]
public sealed class NpcEntityToLua
{
    public int m_SheetID;
}
