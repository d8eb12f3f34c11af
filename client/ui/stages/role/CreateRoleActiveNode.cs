namespace Client.UI;

/// <summary>An object of the role scene, and in which of the scene's three states it shows.</summary>
[Authored]
public sealed class CreateRoleActiveNode
{
    public SceneObject? obj;
    public bool CreateRoleActive = true;
    public bool SelectRoleActive = true;
    public bool CreateFaceActive = true;
}
