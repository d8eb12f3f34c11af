namespace Client.Entity;

/// <summary>The entities that only this client knows.</summary>
[Pending("entity/kinds")]
public sealed partial class ClientEntityManager : Singleton<ClientEntityManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public void DestoryAllEntity() { }
}
