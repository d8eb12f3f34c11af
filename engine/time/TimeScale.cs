namespace Engine;

/// <summary>The speed of the game time: 1 is normal, 0 stops it.</summary>
public static class TimeScale
{
    private static readonly HeldValue<float> s_scale = new(1);

    public static float Current => s_scale.Current;

    /// <summary>Sets the speed until the returned object is disposed: `using var hold = TimeScale.Hold(0.2f);`.</summary>
    public static IDisposable Hold(float scale) => s_scale.Hold(scale > 0 && float.IsFinite(scale) ? scale : 0);

    internal static void ReleaseAll() => s_scale.ReleaseAll();
}
