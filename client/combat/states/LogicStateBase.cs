namespace Client.Combat;

/// <summary>A piece of a character's behaviour that decides anew in each frame. Owned by its <see cref="StateManager"/>.</summary>
public abstract class LogicStateBase(CharacterEntity entity, StateManager stateManager, AnimatorStateManager animatorManager)
{
    protected readonly CharacterEntity mEntity = entity;
    protected readonly StateManager _StateMgr = stateManager;
    protected readonly AnimatorStateManager _AnimatorMgr = animatorManager;

    public abstract void OnUpdate();

    /// <summary>The entity goes back to the pool.</summary>
    public virtual void Clear() => _AnimatorMgr.Clear();
}
