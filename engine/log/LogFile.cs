namespace Engine;

/// <summary>Keeps the whole log in a file while it is open. Owned by the program's entry.</summary>
public sealed class LogFile : IDisposable
{
    private readonly TextWriter _writer;
    private readonly Lock _lock = new();
    private bool _isClosed;

    public LogFile(string path)
    {
        _writer = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_lock)
        {
            _isClosed = true;
            _writer.Dispose();
        }
    }

    private void Write(LogLine line)
    {
        lock (_lock)
        {
            try
            {
                if (!_isClosed)
                    _writer.WriteLine(line);
            }
            catch (IOException exception)
            {
                _isClosed = true;
                Console.Error.WriteLine($"The log file ends here: {exception.Message}");
            }
        }
    }
}
