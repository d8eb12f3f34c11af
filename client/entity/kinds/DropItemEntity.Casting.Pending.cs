namespace Client.Entity;

// What casting and the automatic fight need of it.
public partial class DropItemEntity
{
    [Pending("entity/kinds")] public void OnUserFindPathFailed() { }
    [Pending("entity/kinds")] public void OnUserPickActionSuccess() { }
}
