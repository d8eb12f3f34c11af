namespace Engine.Scripting;

/// <summary>A script error that the host received. The message contains the script's error text and stack trace.</summary>
public sealed class ScriptException(string message) : Exception(message)
{
    /// <summary>Empty, because the host's stack trace doesn't help to find an error in a script.</summary>
    public override string? StackTrace => null;

    /// <summary>
    /// True when scripts call each other without end, perhaps through the host. Host code must not catch and ignore such an error, because it would
    /// occur again at once. It has to reach the script that started the calls.
    /// </summary>
    public bool EndsCallers => ScriptState.IsRunning && Message.Contains("stack overflow", StringComparison.Ordinal);
}

/// <summary>A script passed an argument of the wrong type to a host method.</summary>
public sealed class ScriptArgumentException(int index, string problem) : Exception(problem)
{
    public int Index { get; } = index;
}
