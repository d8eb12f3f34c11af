namespace Client.Scene;

/// <summary>Mirrors the world in water.</summary>
[Pending("scene/environment")]
public static partial class WaterReflection
{
    public static bool s_enable;
}
