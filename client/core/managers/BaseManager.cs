namespace Client.Core;

/// <summary>A manager that the game updates every frame and resets together with all others. See <see cref="Singleton{T}"/>.</summary>
public abstract class BaseManager
{
    public static readonly List<BaseManager> s_ManagerList = [];

    private static float s_DeltaTime;

    protected virtual void OnInit() { }

    public virtual void OnUpdate(float deltaTime) { }

    public virtual void OnReConnect() { }

    public virtual void Clear() { }

    public virtual void ClearConfig() { }

    public virtual void ReturnLogin() { }

    protected void InitAndRegister()
    {
        OnInit();
        s_ManagerList.Add(this);
    }

    public static void UpdateAll(float deltaTime)
    {
        s_DeltaTime = deltaTime;

        // A manager made during the walk is reached in the same walk. One that fails must not keep the others from their turn.
        for (int i = 0; i < s_ManagerList.Count; i++)
            Guarded.Run("updating", s_ManagerList[i], static manager => manager.OnUpdate(s_DeltaTime));
    }

    public static void ReConnectAll() => Tell(static manager => manager.OnReConnect(), "reconnecting");

    public static void ClearAll() => Tell(static manager => manager.Clear(), "clearing");

    public static void ReturnLoginAll() => Tell(static manager => manager.ReturnLogin(), "returning to the login");

    public static void ClearAllConfig() => Tell(static manager => manager.ClearConfig(), "clearing the configuration");

    private static void Tell(Action<BaseManager> call, string what)
    {
        for (int i = 0; i < s_ManagerList.Count; i++)
            Guarded.Run(what, s_ManagerList[i], call);
    }
}
