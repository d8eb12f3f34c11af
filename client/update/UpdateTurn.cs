namespace Client.Update;

/// <summary>
/// Several games may run on one installation, but only one at a time changes it. The system ends the turn of a game that was killed.
/// </summary>
internal sealed class UpdateTurn : IDisposable
{
    /// <summary>What the systems answer when another program holds the file.</summary>
    private const int HeldOnUnix = 11, HeldOnWindows = unchecked((int)0x80070020);

    private FileStream? m_Lock;

    /// <summary>False while another game has the turn. Where the file can't be opened for any other reason, nobody waits.</summary>
    public bool TryTake()
    {
        try
        {
            m_Lock ??= new FileStream($"{ResourcePath.persistentDataPath}/update.lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.HResult is not (HeldOnUnix or HeldOnWindows);
        }
    }

    public void Dispose()
    {
        m_Lock?.Dispose();
        m_Lock = null;
    }
}
