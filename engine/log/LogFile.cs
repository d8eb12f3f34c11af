using System.Text;

namespace Engine;

/// <summary>
/// Keeps the log in a file while it is open. The file has a largest size: when it is full, it makes room and what it held
/// stands beside it as "NAME.old". Owned by the program's entry.
/// </summary>
public sealed class LogFile : IDisposable
{
    /// <summary>Bytes.</summary>
    private const long LargestSize = 4 << 20;

    /// <summary>An error that comes back is written so often, and from then on each time that it has come twice as often.</summary>
    private const int MostAlike = 10;

    private const int MostKinds = 10_000;
    private const int MostGames = 100;

    private readonly FileStream _file;
    private readonly Lock _lock = new();
    private readonly Dictionary<int, int> _counts = [];
    private bool _isClosed;

    /// <summary>Begins the file anew. While another running game writes into it, this one gets a file with a number.</summary>
    public LogFile(string path)
    {
        _file = OpenFree(path);
        Log.Written += Write;
    }

    public string FilePath => _file.Name;

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_lock)
        {
            _isClosed = true;
            _file.Dispose();
        }
    }

    private static FileStream OpenFree(string path)
    {
        for (int game = 1; ; game++)
        {
            try
            {
                string free = game == 1 ? path : Path.ChangeExtension(path, $".{game}{Path.GetExtension(path)}");
                var file = new FileStream(free, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0);
                file.SetLength(0);
                return file;
            }
            catch (IOException) when (game < MostGames)
            {
                // Another game has it.
            }
        }
    }

    private void Write(LogLine line)
    {
        lock (_lock)
        {
            try
            {
                if (_isClosed)
                    return;
                int count = line.Level == LogLevel.Info ? 1 : Count(line.Text);
                if (count <= MostAlike)
                    Write($"{line}\n");
                else if (int.IsPow2(count / MostAlike) && count % MostAlike == 0)
                    Write($"{line}\n    (such lines have come {count} times)\n");
            }
            catch (IOException exception)
            {
                _isClosed = true;
                Console.Error.WriteLine($"The log file ends here: {exception.Message}");
            }
        }
    }

    private void Write(string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        if (_file.Length + bytes.Length > LargestSize)
            MakeRoom();
        _file.Write(bytes.AsSpan(0, (int)Math.Min(bytes.Length, LargestSize)));
    }

    private void MakeRoom()
    {
        using (var old = new FileStream(FilePath + ".old", FileMode.Create))
        {
            _file.Position = 0;
            _file.CopyTo(old);
        }
        _file.SetLength(0);
    }

    /// <summary>How often a line has come that differs at most in its numbers.</summary>
    private int Count(string text)
    {
        var kind = new HashCode();
        foreach (char letter in text)
            if (!char.IsAsciiDigit(letter))
                kind.Add(letter);
        if (_counts.Count >= MostKinds)
            _counts.Clear();
        int key = kind.ToHashCode();
        return _counts[key] = _counts.GetValueOrDefault(key) + 1;
    }
}
