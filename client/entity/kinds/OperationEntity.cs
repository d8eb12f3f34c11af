namespace Client.Entity;

/// <summary>An object that can be gathered or worked.</summary>
[Pending("entity/kinds")]
public sealed partial class OperationEntity : CharacterEntity
{
    public override EEntityType entityType => EEntityType.Operation_Npc;

    public override int layerMask => LayerUtils.NpcLayer;
}
