namespace Client.Movement;

/// <summary>How far an NPC is from the local player in this frame.</summary>
public readonly record struct DistanceInfo(CharacterEntity Entity, float Distance);
