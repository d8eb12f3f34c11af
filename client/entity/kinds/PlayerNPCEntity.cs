namespace Client.Entity;

/// <summary>A creature that looks like a player.</summary>
[Pending("entity/kinds")]
public sealed partial class PlayerNPCEntity : NPCEntity
{
    public static void ClearConfig() { }
}
