using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>
/// Tells the system's memory allocator to keep memory that native libraries have freed. A software renderer allocates and frees several megabytes for
/// each draw. Returning them to the system each time would take a third of the frame's time.
/// </summary>
internal static partial class FreedMemory
{
    private const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, ArenaMax = -8;

    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(ArenaMax, 1);
            SetOption(MapThreshold, 32 << 20);
            SetOption(TrimThreshold, 512 << 20);
            SetOption(TopPad, 64 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Only the GNU C library has this function. Others don't need it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial void SetOption(int option, int value);
}
