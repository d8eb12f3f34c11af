namespace Client.Entity;

/// <summary>A player's copy in the wardrobe.</summary>
[Pending("entity/kinds")]
public sealed partial class WardrobePlayerEntity : PlayerEntity
{
    public override EEntityType entityType => EEntityType.Wardrobe_Player;

    public override int layerMask => LayerUtils.UISceneLayer;
}
