namespace Client.Update;

/// <summary>
/// The limits within which a file's size must lie, when a publisher has announced it in whole MiB, rounded up or down. 0 means that no size was
/// announced.
/// </summary>
internal static class AnnouncedSize
{
    private const long MiB = 1L << 20;
    private const long LargestUntold = 4096 * MiB;

    public static long Least(long announced) => announced - MiB;

    public static long Largest(long announced) => announced > 0 ? announced + MiB : LargestUntold;
}
