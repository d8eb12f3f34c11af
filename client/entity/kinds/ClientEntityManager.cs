namespace Client.Entity;

/// <summary>The entities that only this client knows.</summary>
[Pending("entity/kinds")]
public sealed partial class ClientEntityManager : Singleton<ClientEntityManager>
{
    public void DestoryAllEntity() { }
}
