using System.Numerics;

namespace Client.Combat;

// How far a skill reaches.
public sealed partial class UserTargetMgr
{
    private const float NoTargetGap = 10000;

    /// <summary>Metres that a lunge leaves between two bodies.</summary>
    private const float LungeMargin = 1;

    /// <summary>From the caster's centre to the target's.</summary>
    public float GetCanAttackRange(CfgSkillSheet? skill, CharacterEntity? src, CharacterEntity? target)
        => skill == null || target == null ? 0 : (src?.m_BuffModule.GetBuffModifyRange(skill) ?? 0) + target.m_PropertyModule.Radius + skill.max_range;

    public bool IsValidRange(int srcEntityID, CfgSkillSheet? skill, int targetID) => IsValidRange(srcEntityID, skill, targetID, out _);

    /// <param name="isInBlock">It is near enough, but the local player's mount stands where the rider could not.</param>
    public bool IsValidRange(int srcEntityID, CfgSkillSheet? skill, int targetID, out bool isInBlock)
    {
        isInBlock = false;
        if (skill == null || CharacterOf(targetID) is not { } target || MeasuredFrom(CharacterOf(srcEntityID), skill) is not { } src)
            return false;

        // A monster that was knocked into the air can still be hit from the ground.
        bool isBlockWorld = ChunkManager.instance.has_chunk;
        float targetHeight = target.IsMonster() && !target.isFlying && !isBlockWorld ? target.m_MoveModule.m_GroundHeight : target.m_Pos.Y;
        if (MathF.Abs(src.m_Pos.Y - targetHeight) > Settings.GetAtkHeightRange())
            return false;

        float distance = src.isFlying || target.isFlying
            ? Vector3.Distance(src.position, target.position)
            : Zk_Utils.GetDistance(src.position, target.position);
        if (distance >= GetCanAttackRange(skill, src, target))
            return false;

        isInBlock = !isBlockWorld && src.IsUser() && src.isRiding && NavMeshManager.GetInstance().IsBlock(src.position, src.pathLayer);
        return !isInBlock;
    }

    /// <summary>How far the local player can lunge before it runs into its target.</summary>
    public float GetTargetDistance() => mTargetId > 0 && User is { } user && CharacterOf(mTargetId) is { } target
        ? Vector3.Distance(user.position, target.position) - user.m_PropertyModule.Radius - target.m_PropertyModule.Radius - LungeMargin
        : NoTargetGap;

    /// <summary>Some skills of a pet count from its master's place.</summary>
    private static CharacterEntity? MeasuredFrom(CharacterEntity? src, CfgSkillSheet skill)
        => src?.IsUserPet() == true && skill.use_master_position ? User : src;
}
