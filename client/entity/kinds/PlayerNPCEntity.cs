namespace Client.Entity;

/// <summary>A creature that looks like a player.</summary>
[Pending("entity/kinds")]
public static partial class PlayerNPCEntity
{
    public static void ClearConfig() { }
}
