namespace Engine;

/// <summary>Runs a step whose failure is logged and must not take the steps after it along.</summary>
public static class Guarded
{
    /// <param name="what">What is being done, for the log.</param>
    /// <returns>False when the step threw.</returns>
    public static bool Run(string what, Action step) => Run(what, step, static run => run(), nameSubject: false);

    /// <summary>Allocates nothing with a static lambda. The log names the subject's class.</summary>
    public static bool Run<T>(string what, T subject, Action<T> step) where T : notnull => Run(what, subject, step, nameSubject: true);

    private static bool Run<T>(string what, T subject, Action<T> step, bool nameSubject) where T : notnull
    {
        try
        {
            step(subject);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, nameSubject ? $"{what}: {subject.GetType().Name}" : what);
            return false;
        }
    }
}
