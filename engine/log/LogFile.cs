using System.Text;

namespace Engine;

/// <summary>
/// Writes the log to a file. When the file has reached its maximum size, its content is moved to a second file, "NAME.old". The program's entry point
/// creates this object.
/// </summary>
public sealed class LogFile : IDisposable
{
    /// <summary>The maximum size in bytes.</summary>
    private const long LargestSize = 4 << 20;

    /// <summary>How many times a repeated warning or error is written in full. After that it is only written when its number has doubled.</summary>
    private const int MostAlike = 10;

    private const int MostKinds = 10_000;
    private const int MostGames = 100;

    private readonly FileStream _file;
    private readonly Lock _lock = new();
    private readonly Dictionary<int, int> _counts = [];
    private bool _isClosed;

    /// <summary>Starts a new file. If another running game is writing to the same file, a number is added to the name.</summary>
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
                // Another running game uses this file.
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

    /// <summary>Counts how many times a line has appeared. Lines that differ only in their numbers count as equal.</summary>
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
