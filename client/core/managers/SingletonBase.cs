namespace Client.Core;

/// <summary>A plain object that any thread may ask for first.</summary>
public abstract class SingletonBase<T> where T : class, new()
{
    private static readonly Lock syslock = new();
    private static volatile T? _instance;

    public static T instance => GetInstance();

    public static T GetInstance()
    {
        if (_instance is { } existing)
            return existing;
        lock (syslock)
            return _instance ??= new T();
    }
}
