using Engine.Scripting;

namespace Client.Script;

/// <summary>A buff as scripts see it. Times are whole seconds.</summary>
[ScriptClass("PlayerBuffToLua")]
public sealed class PlayerBuffToLua
{
    public int m_BuffID;
    public int buffID;
    public int buffEndTime;
    public int buffCtn;
    public int buffAllTime;
    public int actorID;
    public bool isActive = true;
    public int inactiveType;
}
