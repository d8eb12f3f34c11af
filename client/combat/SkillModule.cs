namespace Client.Combat;

/// <summary>The skills of a character.</summary>
[Pending("combat")]
public partial class SkillModule
{
    public static bool s_EnabelSkillUIEffect = true;

    public System.Numerics.Vector3 m_SkillTargetPosition;
}
