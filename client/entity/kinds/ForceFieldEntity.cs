namespace Client.Entity;

/// <summary>A field that pushes the local player.</summary>
[Pending("entity/kinds")]
public sealed partial class ForceFieldEntity : CharacterEntity
{
    public override EEntityType entityType => EEntityType.ForceField;

    public override int layerMask => LayerUtils.NpcLayer;
}
