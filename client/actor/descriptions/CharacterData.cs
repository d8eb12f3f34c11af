namespace Client.Actor;

/// <summary>A player's look with the effects that belong to it.</summary>
public sealed class CharacterData
{
    public CharacterResInfo? characterResInfo { get; set; }

    /// <summary>Each with the part that brings it.</summary>
    public List<(EActorElementType Element, int FxId)> attachFxIDs { get; set; } = [];

    /// <summary>Whether the proportions that the player has chosen apply to this look.</summary>
    public bool enableBonePartScale { get; set; } = true;
}
