namespace Client.Update;

/// <summary>
/// Several games may run on one installation, but only one at a time changes it. The system ends the turn of a game that was killed.
/// </summary>
internal sealed class UpdateTurn : IDisposable
{
    private FileStream? m_Lock;

    /// <summary>False while another game has the turn. Without a file to lock nobody waits.</summary>
    public bool TryTake()
    {
        string path = $"{ResourcePath.persistentDataPath}/update.lock";
        try
        {
            m_Lock ??= new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return !File.Exists(path);
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
    }

    public void Dispose()
    {
        m_Lock?.Dispose();
        m_Lock = null;
    }
}
