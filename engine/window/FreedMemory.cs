using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>
/// Lets the system's allocator keep what native libraries free. A software renderer takes and frees some megabytes for each draw; given
/// back to the system each time, that alone would cost a third of a frame.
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
            // Only the GNU C library has this option. Others need none.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial void SetOption(int option, int value);
}
