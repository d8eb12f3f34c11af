namespace Engine;

/// <summary>
/// A value that several parts of the program can set at the same time, each for as long as it needs. The latest request counts. Without any request
/// the neutral value is used.
/// </summary>
/// <param name="changed">Called after a request was added or removed.</param>
/// <param name="join">Combines two values into one. With it, all requests count and not only the latest.</param>
public sealed class HeldValue<T>(T neutral, Action? changed = null, Func<T, T, T>? join = null)
{
    private readonly List<Request> _requests = [];

    public T Current
    {
        get
        {
            if (join == null)
                return _requests.Count == 0 ? neutral : _requests[^1].Value;
            T all = neutral;
            foreach (var request in _requests)
                all = join(all, request.Value);
            return all;
        }
    }

    /// <summary>True while there is at least one request.</summary>
    public bool IsHeld => _requests.Count > 0;

    /// <summary>Sets the value until the returned object is disposed.</summary>
    public IDisposable Hold(T value)
    {
        var request = new Request(this, value);
        _requests.Add(request);
        changed?.Invoke();
        return request;
    }

    public void ReleaseAll() => _requests.Clear();

    private void Release(Request request)
    {
        if (_requests.Remove(request))
            changed?.Invoke();
    }

    private sealed class Request(HeldValue<T> owner, T value) : IDisposable
    {
        public T Value { get; } = value;

        public void Dispose() => owner.Release(this);
    }
}
