using System.Collections;

namespace Engine;

/// <summary>A running routine: an iterator that the frame loop continues step by step. Started by <see cref="Routines.Start"/>.</summary>
public sealed class Routine
{
    private static readonly IEnumerator s_noSteps = Array.Empty<object>().GetEnumerator();

    private readonly Stack<IEnumerator> _outer = new(0);
    private IEnumerator _steps;
    private object? _wait;
    private long _waitsSince;
    private bool _stepping;
    private Routine? _waitedForBy;

    internal Routine(IEnumerator steps, Component? owner)
    {
        _steps = steps;
        Owner = owner;
    }

    internal Component? Owner { get; }

    /// <summary>True when the routine has ended or was stopped.</summary>
    public bool IsDone { get; private set; }

    internal bool WaitsForEndOfFrame => _wait is WaitForEndOfFrame;

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        if (!_stepping)
            LeaveSteps();
    }

    /// <summary>Continues the routine if what it waits for is over.</summary>
    internal void Resume()
    {
        if (IsDone || _stepping || !TryEndWait())
            return;
        _wait = null;
        Step();
    }

    private bool TryEndWait()
    {
        try
        {
            return IsWaitOver();
        }
        catch (Exception exception)
        {
            LogFailure(exception);
            Stop();
            return false;
        }
    }

    private void LogFailure(Exception exception)
        => Log.Exception(exception, $"{Owner?.Owner?.Path ?? "a global routine"}: the routine {_steps.GetType().Name} failed");

    // A routine that started to wait in this frame continues in the next one at the earliest.
    private bool IsWaitOver() => _wait switch
    {
        WaitForEndOfFrame => true,
        Wait wait => Time.Frame > _waitsSince && wait.IsOver,
        Routine routine => routine.IsDone,
        IOperation operation => operation.IsDone,
        _ => Time.Frame > _waitsSince,
    };

    internal void Step()
    {
        _stepping = true;
        try
        {
            while (!IsDone && Advance())
            {
            }
        }
        catch (Exception exception)
        {
            LogFailure(exception);
            IsDone = true;
        }
        _stepping = false;
        if (!IsDone)
            return;

        LeaveSteps();
        _waitedForBy?.Resume();
        _waitedForBy = null;
    }

    /// <summary>Runs the innermost iterator to its next yield. Returns true when the routine can continue at once.</summary>
    private bool Advance()
    {
        if (!_steps.MoveNext())
        {
            (_steps as IDisposable)?.Dispose();
            if (_outer.TryPop(out var outer))
            {
                _steps = outer;
                return true;
            }
            IsDone = true;
            return false;
        }

        _waitsSince = Time.Frame;
        switch (_steps.Current)
        {
            case IEnumerator inner:
                _outer.Push(_steps);
                _steps = inner;
                return true;
            case Routine other:
                if (other.IsDone)
                    return true;
                other._waitedForBy = this;
                _wait = other;
                return false;
            case Wait wait:
                wait.Begin();
                _wait = wait;
                return false;
            case var other:
                _wait = other;
                return false;
        }
    }

    // Disposing the iterators runs the finally blocks that they are in.
    private void LeaveSteps()
    {
        try
        {
            (_steps as IDisposable)?.Dispose();
            while (_outer.TryPop(out var outer))
                (outer as IDisposable)?.Dispose();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "a routine failed while it was stopped");
        }

        // Code may keep a reference to a routine that has ended. It must not keep everything that the routine used in memory.
        _outer.Clear();
        _steps = s_noSteps;
        _wait = null;
    }
}
