/*
 * Copies a running buff into plain fields that scripts can read; later changes to the buff don't
 * reach the copy.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>The data of a buff for scripts. Times are in whole seconds.</summary>
[ScriptClass("PlayerBuffToLua")]
public sealed class PlayerBuffToLua
{
    /// <summary>
    /// Comes from the buff itself, whereas buffID is the id of its configuration row.
    /// </summary>
    public int m_BuffID;
    public int buffID;
    public int buffEndTime;
    public int buffCtn;
    public int buffAllTime;
    public int actorID;
    public bool isActive = true;
    public int inactiveType;

    /// <summary>
    /// Times are divided by 1000 and lose their fraction: 12999 becomes 12.
    /// </summary>
    internal static PlayerBuffToLua Of(EntityBuffInfo buff) => new()
    {
        m_BuffID = buff.m_BuffID,
        buffID = buff.m_CfgBuffSheet.id,
        buffEndTime = (int)(buff.m_BuffEndTime / 1000),
        buffCtn = buff.m_BuffCnt,
        buffAllTime = (int)(buff.m_AllTimes / 1000),
        actorID = buff.m_ActorID,
        isActive = buff.m_IsActive,
        inactiveType = buff.m_InactiveType,
    };
}
