using Engine.Rendering;

namespace Client.UI;

/// <summary>The switchboard of the scene in which characters are chosen and made. Read by the two role managers.</summary>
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

    /// <summary>Further objects that the scripts switch together.</summary>
    [Authored] public List<SceneObject?> m_GameObjects = [];

    /// <summary>The object below which the scene keeps its switchboard and stands; null in other scenes.</summary>
    public static SceneObject? FindSceneRoot() => SceneObject.Find("NodeLevelInfo");

    public void SwitchToCreateState() => ShowRoots(creating: true);

    public void SwitchToSelectState() => ShowRoots(creating: false);

    private void ShowRoots(bool creating)
    {
        m_SeletRoleListRoot.OrNull()?.SetActive(!creating);
        m_CreateRoleListRoot.OrNull()?.SetActive(creating);
    }
}
