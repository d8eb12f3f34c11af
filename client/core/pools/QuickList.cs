namespace Client.Core;

/// <summary>A growing list whose storage can be used directly.</summary>
public sealed class QuickList<T>(int size = 8)
{
    private const int SmallestGrowth = 32;

    /// <summary>The storage; only the first <see cref="size"/> places count. Null after a release.</summary>
    public T[]? buffer = new T[size];

    public int size;

    public int Count => size;

    /// <summary>A place of the storage, also past the items.</summary>
    public T this[int index]
    {
        get => buffer![index];
        set => buffer![index] = value;
    }

    public void Add(T item)
    {
        var storage = WithRoom();
        storage[size++] = item;
    }

    public void Insert(int index, T item)
    {
        if (index >= size)
        {
            Add(item);
            return;
        }
        var storage = WithRoom();
        Array.Copy(storage, index, storage, index + 1, size - index);
        storage[index] = item;
        size++;
    }

    public bool Remove(T item)
    {
        int index = buffer == null ? -1 : Array.IndexOf(buffer, item, 0, size);
        RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        if (buffer == null || (uint)index >= (uint)size)
            return;
        size--;
        Array.Copy(buffer, index + 1, buffer, index, size - index);
        buffer[size] = default!;
    }

    /// <summary>Empties the list. The storage is not cleared, so objects in it stay referenced.</summary>
    public void Clear() => size = 0;

    public void QuickClear() => size = 0;

    public void Release()
    {
        size = 0;
        buffer = null;
    }

    public void Trim()
    {
        if (size == 0)
            buffer = null;
        else if (buffer!.Length > size)
            Array.Resize(ref buffer, size);
    }

    /// <summary>The trimmed storage itself, not a copy; null when there are no items.</summary>
    public T[]? ToArray()
    {
        Trim();
        return buffer;
    }

    public void CopyFrom(QuickList<T>? list)
    {
        if (list == null)
            return;
        size = list.size;
        if (buffer == null || buffer.Length < size)
            buffer = new T[Math.Max(2 * (buffer?.Length ?? 0), size)];
        if (size > 0)
            Array.Copy(list.buffer!, buffer, size);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (int i = 0; buffer != null && i < size; i++)
            yield return buffer[i];
    }

    private T[] WithRoom()
    {
        if (buffer == null || size >= buffer.Length)
            Array.Resize(ref buffer, Math.Max(2 * (buffer?.Length ?? 0), SmallestGrowth));
        return buffer;
    }
}
