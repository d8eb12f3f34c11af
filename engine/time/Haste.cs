namespace Engine;

/// <summary>
/// Switched on while the player waits for something to load behind a screen that hides the world. Frames then follow each other sooner, and loading
/// may take a larger part of each frame.
/// </summary>
public static class Haste
{
    private static readonly HeldValue<bool> s_haste = new(false);

    public static bool IsOn => s_haste.Current;

    /// <summary>Switches it on until the returned object is disposed: `using var haste = Haste.Hold();`.</summary>
    public static IDisposable Hold() => s_haste.Hold(true);

    internal static void ReleaseAll() => s_haste.ReleaseAll();
}
