namespace Client.Combat;

/// <summary>The local player's states, which include the automatic fight.</summary>
[Pending("combat")]
public sealed partial class UserStateManager(CharacterEntity entity) : StateManager(entity);
