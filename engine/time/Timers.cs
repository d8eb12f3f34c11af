namespace Engine;

/// <summary>A call that is made later, once or repeatedly, in game time. Created by <see cref="Timers"/>.</summary>
public sealed class Timer
{
    internal Timer(Delegate callback, object? owner)
    {
        Callback = callback;
        Owner = owner;
    }

    internal Delegate Callback { get; }
    internal object? Owner { get; }
    internal double StartedAt { get; } = Time.Now;
    internal double Interval { get; init; }
    internal double EndsAt { get; init; } = double.PositiveInfinity;
    internal Action? Ended { get; init; }

    /// <summary>False after the timer was cancelled or has made its last call.</summary>
    public bool IsRunning { get => field && Owner is not EngineObject { IsDestroyed: true }; internal set; } = true;

    public void Cancel() => IsRunning = false;
}

/// <summary>
/// Manages all timers. They run in game time, which <see cref="TimeScale"/> can slow down or stop. All timers of one owner can be cancelled together.
/// If the owner is an object or component, its timers end when it is destroyed.
/// </summary>
public static class Timers
{
    private static readonly PriorityQueue<Timer, (double Time, long Order)> s_queue = new();
    private static readonly List<(Timer Timer, double Time)> s_due = [];
    private static long s_order;

    /// <summary>Calls the action once after this many seconds.</summary>
    public static Timer After(double seconds, Action action, object? owner = null)
        => Queue(new Timer(action, owner), Time.Now + seconds);

    /// <summary>Calls the action repeatedly, with the seconds since the timer was created.</summary>
    /// <param name="delay">Seconds until the first call.</param>
    /// <param name="life">Seconds until the timer ends. It then calls <paramref name="ended"/>.</param>
    public static Timer Every(double interval, Action<float> step, double delay = 0, double life = double.PositiveInfinity, Action? ended = null, object? owner = null)
    {
        var timer = new Timer(step, owner) { Interval = Math.Max(interval, 0), EndsAt = Time.Now + delay + life, Ended = ended };
        return Queue(timer, Time.Now + delay);
    }

    /// <summary>Cancels all timers with this callback.</summary>
    public static void Cancel(Delegate callback)
    {
        foreach (var (timer, _) in s_queue.UnorderedItems)
            if (timer.Callback.Equals(callback))
                timer.Cancel();
        foreach (var (timer, _) in s_due)
            if (timer.Callback.Equals(callback))
                timer.Cancel();
    }

    /// <summary>Cancels all timers of an owner.</summary>
    public static void CancelAll(object owner)
    {
        foreach (var (timer, _) in s_queue.UnorderedItems)
            if (Equals(timer.Owner, owner))
                timer.Cancel();
        foreach (var (timer, _) in s_due)
            if (Equals(timer.Owner, owner))
                timer.Cancel();
    }

    internal static void CancelAll()
    {
        foreach (var (timer, _) in s_queue.UnorderedItems)
            timer.Cancel();
        foreach (var (timer, _) in s_due)
            timer.Cancel();
        s_queue.Clear();
    }

    internal static void Run()
    {
        // The timers that are due are collected first. So timers that are created by these calls wait for the next frame, even without a delay.
        while (s_queue.TryPeek(out var timer, out var due) && due.Time <= Time.Now)
        {
            s_queue.Dequeue();
            s_due.Add((timer, due.Time));
        }

        for (int i = 0; i < s_due.Count; i++)
            if (s_due[i].Timer.IsRunning)
                Call(s_due[i].Timer, s_due[i].Time);
        s_due.Clear();
    }

    private static void Call(Timer timer, double due)
    {
        try
        {
            if (timer.Callback is Action once)
            {
                timer.IsRunning = false;
                once();
                return;
            }

            if (due < timer.EndsAt)
            {
                ((Action<float>)timer.Callback)((float)(Time.Now - timer.StartedAt));
                if (timer.IsRunning)
                    Queue(timer, Math.Min(Math.Max(due + timer.Interval, Time.Now - timer.Interval), timer.EndsAt));
                return;
            }
            timer.IsRunning = false;
            timer.Ended?.Invoke();
        }
        catch (Exception exception)
        {
            timer.IsRunning = false;
            Log.Exception(exception, $"a timer failed ({timer.Callback.Method.DeclaringType?.Name}.{timer.Callback.Method.Name})");
        }
    }

    private static Timer Queue(Timer timer, double time)
    {
        // A NaN would stay at the front of the queue forever and block all other timers.
        s_queue.Enqueue(timer, (double.IsNaN(time) ? Time.Now : time, ++s_order));
        return timer;
    }
}
