/*
 * Makes one scene object on first access, marks it to survive scene changes, and makes another if
 * it is no longer alive.
 */
namespace Client.Core;

/// <summary>The persistent object above all component managers.</summary>
internal static class ManagerRoot
{
    private static SceneObject? s_Root;

    public static Transform Transform
    {
        get
        {
            if (!s_Root.IsAlive())
            {
                s_Root = new SceneObject("Manager_Root");
                s_Root.SurviveSceneChange();
            }
            return s_Root.Transform;
        }
    }
}
