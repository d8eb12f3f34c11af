namespace Client.Homeland;

/// <summary>Stands in a scene with a block world, and runs its hook every frame.</summary>
[Pending("homeland")]
public sealed partial class Zk_ChunkResource : Component
{
    public static Action? s_ChunkUpdate;
}
