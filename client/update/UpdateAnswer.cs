namespace Client.Update;

/// <summary>An answer of a server, a download or the player, for which a routine waits. Only the first one counts.</summary>
internal sealed class UpdateAnswer<T> : IOperation
{
    public T Value { get; private set; } = default!;

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : 0;

    public void Set(T value)
    {
        if (IsDone)
            return;
        Value = value;
        IsDone = true;
    }

    /// <summary>Makes the action of a button that gives this answer.</summary>
    public Action Button(T value) => () => Set(value);
}
