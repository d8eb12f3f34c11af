namespace Client.Core;

/// <summary>A manager that is created, initialised and registered on first use.</summary>
public abstract class Singleton<T> : BaseManager where T : Singleton<T>, new()
{
    private static T? s_Instance;

    public static T instance => GetInstance();

    public static T GetInstance()
    {
        if (s_Instance != null)
            return s_Instance;

        // Stored first: initialising may ask for the instance itself.
        s_Instance = new T();
        s_Instance.InitAndRegister();
        return s_Instance;
    }
}
