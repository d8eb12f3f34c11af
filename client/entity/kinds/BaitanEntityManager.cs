namespace Client.Entity;

/// <summary>Knows the street stalls, and shows only so many of them.</summary>
[Pending("entity/kinds")]
public sealed partial class BaitanEntityManager : Singleton<BaitanEntityManager>
{
    public bool IsUseFake(BaseEntity entity) => false;

    public void ChangeReallyEntityCount(bool add) { }
}
