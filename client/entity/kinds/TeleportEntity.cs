/*
 * Counts as an NPC by type, but lies on TeleportLayer rather than NpcLayer.
 */
namespace Client.Entity;

/// <summary>A gate to another place.</summary>
[Pending("entity/kinds")]
public sealed partial class TeleportEntity : CharacterEntity
{
    public override EEntityType entityType => EEntityType.NPC;

    public override int layerMask => LayerUtils.TeleportLayer;
}
