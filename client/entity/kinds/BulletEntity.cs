namespace Client.Entity;

/// <summary>A missile that the server flies.</summary>
[Pending("entity/kinds")]
public sealed partial class BulletEntity : CharacterEntity
{
    public override EEntityType entityType => EEntityType.Bullet;

    public override int layerMask => LayerUtils.NpcLayer;

    public void OnDestroy() { }
}
