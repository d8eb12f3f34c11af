/*
 * Checks the stands of the role selection scene: which way a new model faces and what it wears.
 * Both tests build the scene through EnterWithStand before they use SelectRoleManager.
 */
using System.Numerics;
using Client.UI;
using Engine;
using PBProto;

namespace Tests;

public sealed class RoleStandTests
{
    [Fact]
    public void ANewModelFacesWhereTheScriptsHaveTurnedItsStand()
    {
        using var client = new TestClient();
        var stand = EnterWithStand();
        var roles = SelectRoleManager.GetInstance();

        roles.ChangePos(1, 0, 0, 0, r: 200);
        // Turning the transform directly makes it differ from the 200 degrees set through
        // ChangePos, so the check passes only if attaching a model brings that angle back.
        stand.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        stand.AttachObj(new SceneObject("model").Transform);

        Assert.Equal(200, MathF.Round(stand.Transform.LocalEulerAngles.Y));
    }

    [Fact]
    public void ACharacterWhoseRecordNamesNoClothesStandsThereInTheDefaultOnes()
    {
        using var players = new PlayerFixture();
        EnterWithStand();
        // The fashion record is there but empty, which must lead to the default "coat" and not to
        // a bare body.
        var role = new PBAccRole4Login { style = 1, gender_id = 1, fashion_view = new PBRoleFashionShow() };
        var model = ActorFixture.Built(SelectRoleManager.GetInstance().CreateCharacterByLoginPB(1, role)!);
        Assert.Equal("coat", ActorFixture.Part(model, "body").Mesh!.Name);
    }

    private static SelectRoleObj EnterWithStand()
    {
        // The stand has to hang below this root before InitSceneInfo runs, which then reports
        // success.
        var root = new SceneObject("NodeLevelInfo");
        var stand = new SceneObject("stand", root.Transform).AddComponent<SelectRoleObj>();
        Assert.True(SelectRoleManager.GetInstance().InitSceneInfo());
        return stand;
    }
}
