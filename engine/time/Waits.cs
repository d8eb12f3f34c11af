namespace Engine;

/// <summary>Something that a routine can wait for with `yield return`. Yielding null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Called when the routine starts to wait.</summary>
    internal virtual void Begin()
    {
    }

    /// <summary>Checked once per frame.</summary>
    protected internal abstract bool IsOver { get; }
}

/// <summary>Waits this many seconds of game time. A routine can yield the same object repeatedly, but two routines must not share one.</summary>
public sealed class WaitForSeconds(double seconds) : Wait
{
    private double _until;

    internal override void Begin() => _until = Time.Now + seconds;

    protected internal override bool IsOver => Time.Now >= _until;
}

/// <summary>Waits until a condition is true. The condition is checked once per frame.</summary>
public sealed class WaitUntil(Func<bool> condition) : Wait
{
    protected internal override bool IsOver => condition();
}

/// <summary>Waits until this frame has been drawn.</summary>
public sealed class WaitForEndOfFrame : Wait
{
    public static readonly WaitForEndOfFrame Instance = new();

    protected internal override bool IsOver => true;
}

/// <summary>Work that takes a while, such as loading. Routines can wait for it and progress bars can show it.</summary>
public interface IOperation
{
    bool IsDone { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
