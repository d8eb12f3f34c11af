using System.Collections.Concurrent;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <param name="Exception">The exception that the line reports, if there is one.</param>
public readonly record struct LogLine(LogLevel Level, string Text, DateTime Time, Exception? Exception = null)
{
    public override string ToString() => $"{Time:HH:mm:ss.fff} {Level,-7} {Text}";
}

/// <summary>
/// The log. It can be written on any thread. Lines go to the standard error stream at once, and are passed to the listeners on the main thread.
/// </summary>
public static class Log
{
    private static readonly ConcurrentQueue<LogLine> s_waiting = new();
    private static readonly ConcurrentDictionary<string, bool> s_saidOnce = new();

    /// <summary>Called for each line on the main thread, at the start of the next frame.</summary>
    public static event Action<LogLine>? Line;

    /// <summary>Called for each line immediately, on the thread that writes it. A listener must not throw exceptions or write to the log.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Lines below this level are not written to the standard error stream. Listeners receive all lines.</summary>
    public static LogLevel ConsoleLevel { get; set; } = LogLevel.Info;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Exception(Exception exception, string whatWasBeingDone) => Write(LogLevel.Error, $"{whatWasBeingDone}: {exception}", exception);

    /// <summary>Writes a line only once, for messages that would otherwise be repeated in every frame.</summary>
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
        // Only the lines that are waiting now are delivered. Otherwise a listener that writes to the log would cause an endless loop.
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
