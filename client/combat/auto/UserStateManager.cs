namespace Client.Combat;

/// <summary>The local player's states, which include the automatic fight.</summary>
public sealed class UserStateManager : StateManager
{
    public UserStateManager(CharacterEntity entity) : base(entity) => RegisterLogicState(new LogicUserAutoFightState(entity, this, mAnimatorManager));
}
