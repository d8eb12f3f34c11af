namespace Engine.Scripting;

/// <summary>A script error that reached the host. The message holds the script's text and the trace of its calls.</summary>
public sealed class ScriptException(string message) : Exception(message)
{
    /// <summary>None: how the host came to call the script helps nobody to mend the script.</summary>
    public override string? StackTrace => null;

    /// <summary>
    /// Scripts call themselves without end, perhaps through the host. Whoever goes on after such an error may only meet it again, so it has to
    /// reach the script that began.
    /// </summary>
    public bool EndsCallers => ScriptState.IsRunning && Message.Contains("stack overflow", StringComparison.Ordinal);
}

/// <summary>A script passed a host operation an argument of the wrong kind.</summary>
public sealed class ScriptArgumentException(int index, string problem) : Exception(problem)
{
    public int Index { get; } = index;
}
