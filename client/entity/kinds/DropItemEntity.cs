/*
 * Gives a ground item its type and puts it on the same layer as creatures; building succeeds
 * unconditionally, and CreateDrop has no effect.
 */
using System.Numerics;

namespace Client.Entity;

/// <summary>An item that lies on the ground.</summary>
[Pending("entity/kinds")]
public sealed partial class DropItemEntity : BaseEntity
{
    public override EEntityType entityType => EEntityType.DropItem;

    public override int layerMask => LayerUtils.NpcLayer;

    public override bool BuildEntity() => true;

    public void CreateDrop(Vector3 popPosition, CharacterEntity? npcEntity, int index, bool isPlayDrop) { }
}
