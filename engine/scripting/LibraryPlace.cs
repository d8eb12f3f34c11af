using System.Runtime.InteropServices;

namespace Engine.Scripting;

/// <summary>
/// Loads the script library at an address with enough free memory nearby. LuaJIT compiles often-used scripts into memory that must lie within 1 GB of
/// the library. In a large process the system may load it where no such memory is free. Then it keeps trying in vain and scripts run a thousand times
/// slower. To prevent this, the small gaps in memory are filled while the library is loaded.
/// </summary>
internal static partial class LibraryPlace
{
    private const nint Room = 1 << 30;
    private const nint SmallestGap = 1 << 18;
    private const int Private = 2, Anonymous = 0x20, NoReserve = 0x4000;

    public static void LoadWithRoom(Action load)
    {
        nint free = Map(Room);
        if (free == -1)
        {
            load();
            return;
        }
        var fillings = new List<(nint Start, nint Size)>();
        for (nint size = Room / 2; size >= SmallestGap; size /= 2)
            Fill(fillings, size, above: free);
        munmap(free, Room);
        try
        {
            load();
        }
        finally
        {
            foreach (var (start, size) in fillings)
                munmap(start, size);
        }
    }

    /// <summary>The system uses the highest gap that fits. When it returns an address below the reserved room, all gaps above are filled.</summary>
    private static void Fill(List<(nint Start, nint Size)> fillings, nint size, nint above)
    {
        while (true)
        {
            nint start = Map(size);
            if (start == -1)
                return;
            if (start < above)
            {
                munmap(start, size);
                return;
            }
            fillings.Add((start, size));
        }
    }

    private static nint Map(nint size) => mmap(0, size, 0, Private | Anonymous | NoReserve, -1, 0);

    [LibraryImport("libc.so.6")]
    private static partial nint mmap(nint address, nint length, int protection, int flags, int file, nint offset);

    [LibraryImport("libc.so.6")]
    private static partial void munmap(nint address, nint length);
}
