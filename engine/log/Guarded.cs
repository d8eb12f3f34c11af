namespace Engine;

/// <summary>Runs an action and logs its exception, so that the following code runs in any case.</summary>
public static class Guarded
{
    /// <param name="what">What the action does, for the log message.</param>
    /// <returns>False when the action has thrown an exception.</returns>
    public static bool Run(string what, Action step) => Run(what, step, static run => run(), nameSubject: false);

    /// <summary>Doesn't allocate memory if the lambda is static. The log message contains the class of the subject.</summary>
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
