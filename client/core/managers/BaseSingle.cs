namespace Client.Core;

/// <summary>A manager that is created on first use; start-up initialises and updates the ones on its list.</summary>
public abstract class BaseSingle<T> : SingleManager where T : BaseSingle<T>, new()
{
    private static T? s_Instance;

    public static T instance => GetInstance();

    public static T GetInstance() => s_Instance ??= new T();
}
