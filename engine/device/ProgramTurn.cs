namespace Engine.Device;

/// <summary>
/// A lock file between several running programs. The program that has the lock keeps the file open. If the program is killed, the system releases it.
/// </summary>
public sealed class ProgramTurn(string file) : IDisposable
{
    /// <summary>The error codes that the operating systems return when another program has the file open.</summary>
    private const int HeldOnUnix = 11, HeldOnWindows = unchecked((int)0x80070020);

    private FileStream? _held;

    /// <summary>
    /// Returns false while another program has the lock. Returns true if the file can't be opened for another reason, because waiting is useless.
    /// </summary>
    public bool TryTake()
    {
        try
        {
            _held ??= new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.HResult is not (HeldOnUnix or HeldOnWindows);
        }
    }

    public void Dispose()
    {
        _held?.Dispose();
        _held = null;
    }
}
