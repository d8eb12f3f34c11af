namespace Client.Presentation;

/// <summary>The groups of a player's effects that a skill can hide.</summary>
public enum ESpecialEffectLogicType
{
    None = 0,
    Weapon = 1,
}
