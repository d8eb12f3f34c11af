namespace Engine.Window;

/// <summary>
/// The mouse cursor. While it is locked, it is hidden and stays where it is, and <see cref="Input.MouseMove"/> isn't limited by the edges of the
/// screen. When the window loses the focus, the cursor is free until the focus returns.
/// </summary>
public static class Cursor
{
    private static readonly HeldValue<bool> s_locked = new(false);

    static Cursor() => FrameLoop.WorldEmptied += s_locked.ReleaseAll;

    public static bool IsLocked => s_locked.Current;

    /// <summary>Locks and hides the cursor until the returned object is disposed.</summary>
    public static IDisposable Lock() => s_locked.Hold(true);
}
