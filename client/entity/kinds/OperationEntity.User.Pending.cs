namespace Client.Entity;

// What the local player needs of it.
public partial class OperationEntity
{
    [Pending("entity/kinds")] public void UpdateInteractInfo() { }
}
