namespace Client.Scene;

/// <summary>Mirrors the world in water.</summary>
[Pending("scene")]
public static partial class WaterReflection
{
    public static bool s_enable;
}
