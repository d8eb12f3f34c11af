namespace Engine.Device;

/// <summary>Reports on the main thread that the computer is running out of memory. This is repeated as long as the memory stays low.</summary>
public static class LowMemory
{
    private const int SecondsBetweenLooks = 5;

    /// <summary>The fraction of the computer's memory that must be free.</summary>
    private const double LeastFree = 0.04;

    private static System.Threading.Timer? s_timer;
    private static Action? s_noticed;

    public static event Action? Noticed
    {
        add
        {
            s_noticed += value;
            s_timer ??= new System.Threading.Timer(_ => Look(), null, TimeSpan.FromSeconds(SecondsBetweenLooks), TimeSpan.FromSeconds(SecondsBetweenLooks));
        }
        remove => s_noticed -= value;
    }

    private static void Look()
    {
        if (DeviceFacts.Memory > 0 && DeviceFacts.FreeMemory < DeviceFacts.Memory * LeastFree)
            Notify();
    }

    /// <summary>Reports low memory, for example after a warning from the system. Can be called on any thread.</summary>
    public static void Notify() => MainThread.Post(static () => s_noticed?.Invoke());
}
