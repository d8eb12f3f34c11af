using System.Diagnostics.CodeAnalysis;

namespace Client.Net;

/// <summary>A queue between two threads.</summary>
public sealed class ThreadSafeQueue<T>
{
    private readonly Lock syncLock = new();
    private readonly Queue<T> m_Queue = new();

    public int Count
    {
        get
        {
            lock (syncLock)
                return m_Queue.Count;
        }
    }

    public void Enqueue(T item)
    {
        lock (syncLock)
            m_Queue.Enqueue(item);
    }

    public bool TryDequeue([MaybeNullWhen(false)] out T item)
    {
        lock (syncLock)
            return m_Queue.TryDequeue(out item);
    }

    public bool TryPeek([MaybeNullWhen(false)] out T item)
    {
        lock (syncLock)
            return m_Queue.TryPeek(out item);
    }

    public void Clear()
    {
        lock (syncLock)
            m_Queue.Clear();
    }
}
