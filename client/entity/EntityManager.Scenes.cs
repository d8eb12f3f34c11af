namespace Client.Entity;

public sealed partial class EntityManager
{
    /// <summary>The ground may have moved: every character finds its place anew.</summary>
    public void SetPosChanged() { }

    public void UpdateOperationEntityInteractInfos() { }
}
