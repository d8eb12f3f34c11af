namespace Client.Homeland;

/// <summary>The homeland's world of blocks.</summary>
[Pending("homeland")]
public static partial class ChunkManager
{
    public static void ReturnLogin() { }
}
