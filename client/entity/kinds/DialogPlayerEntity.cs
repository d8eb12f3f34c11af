namespace Client.Entity;

/// <summary>A player's copy in a dialog.</summary>
[Pending("entity/kinds")]
public sealed partial class DialogPlayerEntity : PlayerEntity
{
    public override EEntityType entityType => EEntityType.Dialog_Player;

    public override int layerMask => LayerUtils.DialogLayer;
}
