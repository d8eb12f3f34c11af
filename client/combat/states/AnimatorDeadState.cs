namespace Client.Combat;

/// <summary>Dying and being dead. Until the revival, a body can only be knocked about.</summary>
public sealed class AnimatorDeadState(AnimatorStateManager manager, CharacterEntity entity) : AnimatorStateBase(manager, entity)
{
    public override AnimatorStateType GetStateType() => AnimatorStateType.Dead;

    public override bool TryBreak(int nextState) => TryForceBreak(nextState) || IsOver();

    public override bool TryForceBreak(int nextState) => (EAniStateType)nextState is EAniStateType.GetHit_Fly or EAniStateType.GetHit_Down;

    public override bool IsOver() => !m_Entity.IsDead();
}
