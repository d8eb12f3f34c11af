namespace Engine;

/// <summary>A method call that content connects to a signal: a callable method of a component, with a fixed argument.</summary>
[Authored]
public sealed class BoundCall
{
    public Component? Target;
    public string Method = "";
    public CallArgument Argument;
}

/// <summary>An object to which content can connect method calls.</summary>
internal interface IHoldsBoundCalls
{
    List<BoundCall> Bound { get; }
}

/// <summary>
/// An event. Its listeners are called in the order in which they were added. Calls connected by content come first and are copied together with the
/// component; listeners added by code are not. Listeners can be added and removed while the event is being sent.
/// </summary>
public abstract class SignalBase<TListener> : IFilledInPlace, IHoldsBoundCalls where TListener : Delegate
{
    private TListener?[] _listeners = [];
    private int _count;
    private int _depth;

    /// <summary>The calls connected by content.</summary>
    public List<BoundCall> Bound { get; } = [];

    void IFilledInPlace.FillFrom(object other)
    {
        Bound.Clear();
        foreach (var call in ((SignalBase<TListener>)other).Bound)
            Bound.Add(AuthoredValue<BoundCall>.Copy(call));
    }

    public int ListenerCount
    {
        get
        {
            int count = 0;
            for (int i = 0; i < _count; i++)
                if (_listeners[i] != null)
                    count++;
            return count;
        }
    }

    public void Add(TListener listener)
    {
        if (_count == _listeners.Length)
            Array.Resize(ref _listeners, Math.Max(4, _count * 2));
        _listeners[_count++] = listener;
    }

    public void Remove(TListener listener)
    {
        for (int i = 0; i < _count; i++)
        {
            if (_listeners[i] is not { } found || !found.Equals(listener))
                continue;
            _listeners[i] = null;
            CloseHoles();
            return;
        }
    }

    /// <summary>Removes the listeners added by code. The calls connected by content remain.</summary>
    public void RemoveAll()
    {
        Array.Clear(_listeners, 0, _count);
        CloseHoles();
    }

    // While the event is being sent, removed listeners leave gaps, so that no other listener is skipped or called twice.
    private void CloseHoles()
    {
        if (_depth > 0)
            return;
        int kept = 0;
        for (int i = 0; i < _count; i++)
            if (_listeners[i] is { } listener)
                _listeners[kept++] = listener;
        Array.Clear(_listeners, kept, _count - kept);
        _count = kept;
    }

    protected void Send<TArgument>(TArgument argument, CallArgument forBound, Action<TListener, TArgument> call)
    {
        for (int i = 0; i < Bound.Count; i++)
            if (Bound[i] is var bound && bound.Target.IsAlive())
                CallableMethods.Call(bound.Target, bound.Method, bound.Argument.Kind == CallArgumentKind.None ? forBound : bound.Argument);

        int count = _count;
        _depth++;
        for (int i = 0; i < count; i++)
            if (_listeners[i] is { } listener)
                CallOne(listener, argument, call);
        _depth--;
        CloseHoles();
    }

    private static void CallOne<TArgument>(TListener listener, TArgument argument, Action<TListener, TArgument> call)
    {
        try
        {
            call(listener, argument);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"a listener failed ({listener.Method.DeclaringType?.Name}.{listener.Method.Name})");
        }
    }
}

/// <inheritdoc/>
public sealed class Signal : SignalBase<Action>
{
    public void Send() => Send(0, default, static (listener, _) => listener());
}

/// <inheritdoc/>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Send(T value) => Send(value, AsArgument(value), static (listener, v) => listener(v));

    private static CallArgument AsArgument(T value) => value switch
    {
        bool b => b,
        int i => i,
        float f => f,
        string s => s,
        _ => default,
    };
}
