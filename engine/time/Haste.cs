namespace Engine;

/// <summary>
/// Held while the player only waits for something to load, behind a screen that hides the world: frames then follow each other sooner,
/// and building assets may take more of each.
/// </summary>
public static class Haste
{
    private static readonly HeldValue<bool> s_haste = new(false);

    public static bool IsOn => s_haste.Current;

    /// <summary>`using var haste = Haste.Hold();` hurries until the hold is disposed.</summary>
    public static IDisposable Hold() => s_haste.Hold(true);

    internal static void ReleaseAll() => s_haste.ReleaseAll();
}
