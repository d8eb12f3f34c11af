namespace Engine;

/// <summary>
/// A switch with several writers: each holds its wish for as long as it needs, the latest one counts,
/// and without any the neutral value does.
/// </summary>
public sealed class HeldValue<T>(T neutral)
{
    private readonly List<Request> _requests = [];

    public T Current => _requests.Count == 0 ? neutral : _requests[^1].Value;

    /// <summary>Whether anybody holds it.</summary>
    public bool IsHeld => _requests.Count > 0;

    /// <summary>Holds a value until the answer is disposed.</summary>
    public IDisposable Hold(T value)
    {
        var request = new Request(this, value);
        _requests.Add(request);
        return request;
    }

    public void ReleaseAll() => _requests.Clear();

    private sealed class Request(HeldValue<T> owner, T value) : IDisposable
    {
        public T Value { get; } = value;

        public void Dispose() => owner._requests.Remove(this);
    }
}
