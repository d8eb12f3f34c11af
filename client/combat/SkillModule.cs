/*
 * Holds a character's skill target position, skill id and casting flag as open state that callers
 * read and write. The update, stop and clear methods are empty, so none of them resets those
 * values.
 */
using System.Numerics;

namespace Client.Combat;

/// <summary>Shows the skills that a character casts.</summary>
[Pending("combat")]
public partial class SkillModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public static bool s_EnabelSkillUIEffect = true;
    public Vector3 m_SkillTargetPosition;

    public bool isCastingSkill { get; set; }

    public void OnUpdate(float deltaTime) { }

    public void StopSkill(int skillLogicId) { }

    public void ForceStopSkillExpress() { }

    public void Clear() { }
    public float getFightSpeedScale() => 1;
    public bool KeepJumpHeight() => false;
    public void TryBreakSkillByMove() { }

    public bool IsForceMoveState() => true;

    public int m_SkillLogicID;
}
