namespace Engine.Window;

/// <summary>
/// The mouse cursor. While anybody holds the lock it is hidden and stays where it is, and <see cref="Input.MouseMove"/> knows no edge.
/// A window without the focus gives the mouse free until the focus is back.
/// </summary>
public static class Cursor
{
    private static readonly HeldValue<bool> s_locked = new(false);

    static Cursor() => FrameLoop.WorldEmptied += s_locked.ReleaseAll;

    public static bool IsLocked => s_locked.Current;

    /// <summary>Locks and hides the cursor until the answer is disposed.</summary>
    public static IDisposable Lock() => s_locked.Hold(true);
}
