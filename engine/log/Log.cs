using System.Collections.Concurrent;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <param name="Exception">What was thrown, with its stack trace, if that is what the line is about.</param>
public readonly record struct LogLine(LogLevel Level, string Text, DateTime Time, Exception? Exception = null)
{
    public override string ToString() => $"{Time:HH:mm:ss.fff} {Level,-7} {Text}";
}

/// <summary>
/// The log, written from any thread. Lines go to the standard error stream at once and to listeners on the main thread.
/// </summary>
public static class Log
{
    private static readonly ConcurrentQueue<LogLine> s_waiting = new();
    private static readonly ConcurrentDictionary<string, bool> s_saidOnce = new();

    /// <summary>Called on the main thread, at the start of the next frame.</summary>
    public static event Action<LogLine>? Line;

    /// <summary>Called at once, on the thread that wrote the line. A listener must not throw and not log.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Lines below this level are not written to the standard error stream. Listeners get all.</summary>
    public static LogLevel ConsoleLevel { get; set; } = LogLevel.Info;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Exception(Exception exception, string whatWasBeingDone) => Write(LogLevel.Error, $"{whatWasBeingDone}: {exception}", exception);

    /// <summary>Writes a line only the first time it is said, for what would otherwise repeat each frame.</summary>
    public static void Once(LogLevel level, string text)
    {
        if (s_saidOnce.TryAdd(text, true))
            Write(level, text);
    }

    private static void Write(LogLevel level, string text, Exception? exception = null)
    {
        var line = new LogLine(level, text, DateTime.Now, exception);
        if (level >= ConsoleLevel)
            Console.Error.WriteLine(line);
        Written?.Invoke(line);
        if (Line != null)
            s_waiting.Enqueue(line);
    }

    internal static void Deliver()
    {
        // A listener that logs must not keep this loop going for ever.
        for (int left = s_waiting.Count; left > 0 && s_waiting.TryDequeue(out var line); left--)
            Tell(line);
    }

    private static void Tell(LogLine line)
    {
        try
        {
            Line?.Invoke(line);
        }
        catch (Exception exception)
        {
            Console.Error.WriteLine($"A listener of the log failed: {exception}");
        }
    }
}
