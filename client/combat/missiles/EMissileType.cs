namespace Client.Combat;

/// <summary>What a report does with a missile. Any other number throws it.</summary>
public enum EMissileType
{
    Thrown = 0,
    Held = 1,
    Launched = 2,
    Removed = 3,
}
