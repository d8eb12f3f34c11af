namespace Engine;

/// <summary>
/// A switch with several writers: each holds its wish for as long as it needs, the latest one counts,
/// and without any the neutral value does.
/// </summary>
/// <param name="changed">Called after each request that comes or goes.</param>
/// <param name="join">Makes one value of two, where all wishes count and not only the latest.</param>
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

    /// <summary>Whether anybody holds it.</summary>
    public bool IsHeld => _requests.Count > 0;

    /// <summary>Holds a value until the answer is disposed.</summary>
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
