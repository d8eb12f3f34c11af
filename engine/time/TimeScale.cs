namespace Engine;

/// <summary>How fast game time runs: 1 is normal, 0 stands still. Held by whoever needs it otherwise.</summary>
public static class TimeScale
{
    private static readonly HeldValue<float> s_scale = new(1);

    public static float Current => s_scale.Current;

    /// <summary>`using var hold = TimeScale.Hold(0.2f);` slows the game until the hold is disposed.</summary>
    public static IDisposable Hold(float scale) => s_scale.Hold(scale > 0 && float.IsFinite(scale) ? scale : 0);

    internal static void ReleaseAll() => s_scale.ReleaseAll();
}
