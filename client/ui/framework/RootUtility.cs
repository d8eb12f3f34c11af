namespace Solen.Common.Utility;

/// <summary>
/// The parent objects of all component managers and of all pools. They are created when they are first used, and kept when the scene changes.
/// </summary>
public static class RootUtility
{
    private static Transform? m_ManagerRootTrans;
    private static Transform? s_PoolRootTrans;

    public static Transform managerRootTrans => Root(ref m_ManagerRootTrans, "Manager_Root");

    public static Transform poolRootTrans => Root(ref s_PoolRootTrans, "Pool_Root");

    private static Transform Root(ref Transform? root, string name)
    {
        if (root.IsAlive())
            return root;
        var home = new SceneObject(name);
        home.SurviveSceneChange();
        return root = home.Transform;
    }
}
