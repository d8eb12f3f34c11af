namespace Solen.Common.ClientEvent;

/// <summary>One event of the client's bus. It is reused after its dispatch: a handler must not keep it.</summary>
public sealed class ClientEvent
{
    private int m_EventID = -1;
    private float m_TimeLock;
    private object?[]? m_EventParams;

    public int eventID => m_EventID;

    /// <summary>Seconds left before a queued event runs.</summary>
    internal float timelock
    {
        get => m_TimeLock;
        set => m_TimeLock = value;
    }

    /// <summary>The parameter when it is there and of this type, otherwise the type's default. Numbers fit each other, for scripts know only one kind.</summary>
    public T? GetParameter<T>(int index)
    {
        object? parameter = m_EventParams != null && (uint)index < m_EventParams.Length ? m_EventParams[index] : null;
        return parameter switch
        {
            T value => value,
            double number => NumberAs<T>(number),
            float number => NumberAs<T>(number),
            int number => NumberAs<T>(number),
            long number => NumberAs<T>(number),
            _ => default,
        };
    }

    /// <summary>Whole numbers are truncated.</summary>
    private static T? NumberAs<T>(double number) => default(T) switch
    {
        int => (T)(object)(int)number,
        long => (T)(object)(long)number,
        float => (T)(object)(float)number,
        double => (T)(object)number,
        _ => default,
    };

    internal void Reset() => SetEvent(-1, 0);

    internal void SetEvent(int eventId, float timeLock, object?[]? args = null)
    {
        m_EventID = eventId;
        m_TimeLock = timeLock;
        m_EventParams = args;
    }
}
