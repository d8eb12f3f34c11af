using System.Runtime.InteropServices;

namespace Engine.Scripting;

/// <summary>
/// The script library compiles hot scripts into memory that must lie within 1 GB of itself. In a process as full as ours the
/// system may load it into a gap between other mappings, where no such memory is free; it then tries again and again, and
/// scripts run a thousand times slower. So the gaps are filled for the moment in which the library is loaded.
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

    /// <summary>The system takes the highest gap that fits: once it goes below the free room, none is left above.</summary>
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
