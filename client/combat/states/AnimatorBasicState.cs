namespace Client.Combat;

/// <summary>A state that follows the rules of its row and nothing else.</summary>
public sealed class AnimatorBasicState(AnimatorStateManager manager, CharacterEntity entity) : AnimatorStateBase(manager, entity)
{
    public override AnimatorStateType GetStateType() => AnimatorStateType.Basic;
}
