namespace Client.Entity;

/// <summary>The registry of everything that stands in the scene.</summary>
[Pending("entity")]
public sealed partial class EntityManager : Singleton<EntityManager>
{
    /// <summary>The local player, if it stands in the world.</summary>
    public UserEntity? userEntity => null;

    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }
}
