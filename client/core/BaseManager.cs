namespace Client.Core;

/// <summary>A manager that the game updates every frame and resets together with all others. See <see cref="Singleton{T}"/>.</summary>
public abstract class BaseManager
{
    public static readonly List<BaseManager> s_ManagerList = [];

    protected abstract void OnInit();

    public abstract void OnUpdate(float deltaTime);

    public abstract void OnReConnect();

    public abstract void Clear();

    public virtual void ClearConfig() { }

    public virtual void ReturnLogin() { }

    protected void InitAndRegister()
    {
        OnInit();
        s_ManagerList.Add(this);
    }

    public static void UpdateAll(float deltaTime)
    {
        // A manager made during the walk is reached in the same walk.
        for (int i = 0; i < s_ManagerList.Count; i++)
            s_ManagerList[i].OnUpdate(deltaTime);
    }

    public static void ReConnectAll()
    {
        for (int i = 0; i < s_ManagerList.Count; i++)
            s_ManagerList[i].OnReConnect();
    }

    public static void ClearAll()
    {
        for (int i = 0; i < s_ManagerList.Count; i++)
            s_ManagerList[i].Clear();
    }

    public static void ReturnLoginAll()
    {
        for (int i = 0; i < s_ManagerList.Count; i++)
            s_ManagerList[i].ReturnLogin();
    }

    public static void ClearAllConfig()
    {
        for (int i = 0; i < s_ManagerList.Count; i++)
            s_ManagerList[i].ClearConfig();
    }
}
