namespace Solen.Common.Utility;

/// <summary>A manager that lives as a component on an object of its own, below "Manager_Root", across all scenes.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>, new()
{
    private static T? s_instance;
    private Transform? m_Tran;

    public static T instance => GetInstance();

    /// <summary>Whether it exists, without making it.</summary>
    public static bool HasInstance => s_instance.IsAlive();

    public static T GetInstance()
    {
        if (s_instance.IsAlive())
            return s_instance;

        var home = new SceneObject(typeof(T).Name, RootUtility.managerRootTrans);
        return home.AddComponent<T>();
    }

    public Transform trans => m_Tran ??= Transform;

    // Stored before initialising, which may ask for the instance itself.
    protected sealed override void OnCreated()
    {
        s_instance = (T)this;
        OnInit();
    }

    protected sealed override void OnUpdate() => OnUpdate(Time.Delta);

    protected virtual void OnInit() { }

    public virtual void OnUpdate(float deltaTime) { }

    public virtual void OnReConnect() { }

    public virtual void Clear() { }

    public virtual void ClearConfig() { }
}
