using System.Numerics;
using Client.UI;
using Engine;

namespace Tests;

public sealed class RoleStandTests
{
    [Fact]
    public void ANewModelFacesWhereTheScriptsHaveTurnedItsStand()
    {
        using var client = new TestClient();
        var root = new SceneObject("NodeLevelInfo");
        var stand = new SceneObject("stand", root.Transform).AddComponent<SelectRoleObj>();
        var roles = SelectRoleManager.GetInstance();
        Assert.True(roles.InitSceneInfo());

        roles.ChangePos(1, 0, 0, 0, r: 200);
        stand.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        stand.AttachObj(new SceneObject("model").Transform);

        Assert.Equal(200, MathF.Round(stand.Transform.LocalEulerAngles.Y));
    }
}
