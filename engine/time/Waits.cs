namespace Engine;

/// <summary>What a routine can wait for with `yield return`. Null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Called when the routine begins to wait.</summary>
    internal virtual void Begin()
    {
    }

    /// <summary>Asked once a frame.</summary>
    protected internal abstract bool IsOver { get; }
}

/// <summary>Waits for seconds of game time. One object can be kept and yielded again and again by one routine.</summary>
public sealed class WaitForSeconds(double seconds) : Wait
{
    private double _until;

    internal override void Begin() => _until = Time.Now + seconds;

    protected internal override bool IsOver => Time.Now >= _until;
}

/// <summary>Waits until something is true, looked at once a frame.</summary>
public sealed class WaitUntil(Func<bool> condition) : Wait
{
    protected internal override bool IsOver => condition();
}

/// <summary>Goes on after this frame has been drawn.</summary>
public sealed class WaitForEndOfFrame : Wait
{
    public static readonly WaitForEndOfFrame Instance = new();

    protected internal override bool IsOver => true;
}

/// <summary>Something under way that a routine can wait for and a bar can show.</summary>
public interface IOperation
{
    bool IsDone { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
