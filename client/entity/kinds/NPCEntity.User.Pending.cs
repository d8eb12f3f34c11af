namespace Client.Entity;

// What the local player needs of it.
public partial class NPCEntity
{
    [Pending("entity/kinds")] public int lookTargetId { get; set; }
    [Pending("entity/kinds")] public void CircleAround(int centerEntityId, float radius, float angleSpeed) { }
}
