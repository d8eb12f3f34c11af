/*
 * Holds a player's values in plain fields, with no logic that checks them or keeps them up to
 * date.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>A data object for a player. Only scripts use it.</summary>
[ScriptClass("PlayerEntityToLua")]
public sealed class PlayerEntityToLua
{
    /// <summary>
    /// Starts at -1, so an object not yet filled in differs from one of type 0.
    /// </summary>
    public int m_EntityType = -1;
    public int m_EntityID;
    public int m_Occupation;
    public int m_Gender;
    public int m_Style;
    public int m_RoleLevel;
    public int m_AttributesLevel;
    public string m_Name = "";
    public float m_PosX;
    public float m_PosY;
    public float m_PosZ;
    public int m_GuildID;
    public string m_GuildName = "";
    public int m_GuildTitle;
    public int m_RoleId;
    public int m_VipLevel;
    public long m_CurExp;
    public long m_MaxExp;
}
