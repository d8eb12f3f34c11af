namespace Engine.Device;

/// <summary>Tells on the main thread when the machine runs out of memory, and again as long as it stays so.</summary>
public static class LowMemory
{
    private const int SecondsBetweenLooks = 5;

    /// <summary>The part of the machine's memory that must stay free.</summary>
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

    /// <summary>Passes a warning of the system on. Any thread.</summary>
    public static void Notify() => MainThread.Post(static () => s_noticed?.Invoke());
}
