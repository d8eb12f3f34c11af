namespace Client.UI;

/// <summary>An object of the role scene, with the states of the scene in which it is shown.</summary>
[Authored]
public sealed class CreateRoleActiveNode
{
    public SceneObject? obj;
    public bool CreateRoleActive = true;
    public bool SelectRoleActive = true;
    public bool CreateFaceActive = true;
}
