using System.Collections;

namespace Client.Combat;

/// <summary>One play of a special effect. Its waits count game time, so a slow motion stretches them.</summary>
public abstract class BaseSpecialEffect
{
    public int entityID;

    public abstract bool PlaySpecialEffect();

    public virtual bool ParseParam(string? paramStr) => Parse(new SpecialFields(paramStr));

    protected static bool Start(IEnumerator steps)
    {
        CoroutineManager.Instance.StartRoutine(steps);
        return true;
    }

    /// <summary>Begins after the delay, and ends when the duration has passed too.</summary>
    protected static bool Start(float delay, float duration, Action begin, Action? end = null) => Start(Run(delay, duration, begin, end));

    protected abstract bool Parse(SpecialFields fields);

    private static IEnumerator Run(float delay, float duration, Action begin, Action? end)
    {
        if (delay > 0)
            yield return new WaitForSeconds(delay);
        begin();
        if (end == null)
            yield break;

        yield return new WaitForSeconds(duration);
        end();
    }
}
