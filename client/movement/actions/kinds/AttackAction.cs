namespace Client.Movement;

/// <summary>Chases a target until it is in range. The attack itself is the casting module's.</summary>
public sealed class AttackAction : AIActionBase
{
    /// <summary>The attack that is due on arrival; 0 for none.</summary>
    public int skillID;
    public CharacterEntity? entity;
    private CharacterEntity? targetEntity;
    private int m_TargetID;

    public override EAIActionType actionType => EAIActionType.EAIAction_Attack;

    /// <summary>Entities are pooled: one that has left the scene may be somebody else by now.</summary>
    private CharacterEntity? Target => m_TargetID != 0 && targetEntity?.m_EntityID == m_TargetID ? targetEntity : null;

    public void SetTarget(CharacterEntity? target) => (targetEntity, m_TargetID) = (target, target?.m_EntityID ?? 0);

    public override void Clear()
    {
        base.Clear();
        skillID = 0;
        entity = null;
        SetTarget(null);
    }

    public override void DoUpdate(NavMeshController controller)
    {
        if (Target is { } target && !target.IsDead())
            controller.ChangeArrivedPos(target);
    }

    public override void Execute(bool success)
    {
        if (!success || Target is not { } target)
            return;
        UserTargetMgr.GetInstance().SetTargetForUserEntity(target.m_EntityID);
        if (skillID != 0)
            entity?.useSkillModule?.StrikeOnArrival(skillID);
    }
}
