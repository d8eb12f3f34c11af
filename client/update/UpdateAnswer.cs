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

    /// <summary>Returns an action for a button. When the player clicks the button, this becomes the answer.</summary>
    public Action Button(T value) => () => Set(value);
}
