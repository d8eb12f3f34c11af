using Engine.Rendering;

namespace Client.UI;

/// <summary>
/// Lists the objects that are switched on and off in the scene in which characters are chosen and created. Both role managers use it.
/// </summary>
public sealed class CreateRoleNode : Component
{
    [Authored] public Transform? m_ShadowTarget;
    [Authored] public SceneObject? m_CreateFaceNode;
    [Authored] public Camera? m_CreateFaceCamera;
    [Authored] public Camera? m_CreateFaceRoleCamera;

    /// <summary>Scenery that the scripts hide and show.</summary>
    [Authored] public SceneObject? m_HideNode;
    [Authored] public SceneObject? m_SeletRoleListRoot;
    [Authored] public SceneObject? m_CreateRoleListRoot;
    [Authored] public List<CreateRoleActiveNode> ActiveNodes = [];

    /// <summary>More objects, which the scripts switch on and off all together.</summary>
    [Authored] public List<SceneObject?> m_GameObjects = [];

    /// <summary>The object below which the scene keeps this component and the stands; null in other scenes.</summary>
    public static SceneObject? FindSceneRoot() => SceneObject.Find("NodeLevelInfo");

    public void SwitchToCreateState() => ShowRoots(creating: true);

    public void SwitchToSelectState() => ShowRoots(creating: false);

    private void ShowRoots(bool creating)
    {
        m_SeletRoleListRoot.OrNull()?.SetActive(!creating);
        m_CreateRoleListRoot.OrNull()?.SetActive(creating);
    }
}
