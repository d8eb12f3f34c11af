namespace Client.Update;

/// <summary>What the size that a publisher announces says about a file. It counts whole MiB, rounded up or cut off; 0 tells nothing.</summary>
internal static class AnnouncedSize
{
    private const long MiB = 1L << 20;
    private const long LargestUntold = 4096 * MiB;

    public static long Least(long announced) => announced - MiB;

    public static long Largest(long announced) => announced > 0 ? announced + MiB : LargestUntold;
}
