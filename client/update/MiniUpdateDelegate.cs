namespace Client.Update;

/// <summary>Remembers who waits for which downloads.</summary>
[Pending("update")]
public sealed partial class MiniUpdateDelegate
{
    public delegate void ResUpdateComplete(bool isSuccess, object?[]? args);
}
