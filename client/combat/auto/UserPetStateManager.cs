namespace Client.Combat;

/// <summary>The states of the local player's pet, which include its own mind.</summary>
public sealed class UserPetStateManager : StateManager
{
    public UserPetStateManager(UserPetEntity pet) : base(pet) => RegisterLogicState(new LogicUserPetAIState(pet, this, mAnimatorManager));
}
