namespace Client.Platform;

/// <summary>Brings the work of the library's threads to the main thread: once a frame, in the order in which it came.</summary>
public sealed class NativeDllCallbackHelper : Component
{
    private static readonly Lock _lock = new();
    private static readonly Queue<Action> _actionQueue = new();
    private static NativeDllCallbackHelper? _instance;

    /// <summary>Main thread only. Actions wait until somebody has asked for it.</summary>
    public static NativeDllCallbackHelper Instance => _instance.OrNull() ?? PlatformServices.NewReceiver<NativeDllCallbackHelper>();

    /// <summary>May be called on any thread.</summary>
    public static void ExecuteOnMainThread(Action? action)
    {
        if (action == null)
        {
            Log.Error("NativeDllCallbackHelper: Action cannot be null");
            return;
        }
        lock (_lock)
            _actionQueue.Enqueue(action);
    }

    protected override void OnCreated()
    {
        if (_instance.IsAlive())
        {
            Owner.Destroy();
            return;
        }
        _instance = this;
        Owner.SurviveSceneChange();
    }

    // Actions run outside the lock: one may call the library, which may wait for a thread that is calling back.
    protected override void OnUpdate()
    {
        while (TakeNext() is { } action)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.Error($"NativeDllCallbackHelper: Exception in callback: {exception}");
            }
        }
    }

    private static Action? TakeNext()
    {
        lock (_lock)
            return _actionQueue.TryDequeue(out var action) ? action : null;
    }
}
