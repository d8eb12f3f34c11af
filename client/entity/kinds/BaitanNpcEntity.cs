/*
 * A stall behaves as its NPC base and reports type BaitanNPC.
 */
namespace Client.Entity;

/// <summary>A player's street stall.</summary>
[Pending("entity/kinds")]
public sealed partial class BaitanNpcEntity : NPCEntity
{
    public override EEntityType entityType => EEntityType.BaitanNPC;
}
