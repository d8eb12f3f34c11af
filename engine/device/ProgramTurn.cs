namespace Engine.Device;

/// <summary>
/// A turn that one program at a time has, by a file that it holds open. The system ends the turn of a program that was killed.
/// </summary>
public sealed class ProgramTurn(string file) : IDisposable
{
    /// <summary>What the systems answer when another program holds the file.</summary>
    private const int HeldOnUnix = 11, HeldOnWindows = unchecked((int)0x80070020);

    private FileStream? _held;

    /// <summary>False while another program has the turn. Where the file can't be opened for any other reason, nobody waits.</summary>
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
