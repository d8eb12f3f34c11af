namespace Client.Update;

/// <summary>What a server, a download or the player answers, for a routine to wait for. Only the first answer counts.</summary>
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

    /// <summary>An action for a button that gives this answer.</summary>
    public Action Button(T value) => () => Set(value);
}
