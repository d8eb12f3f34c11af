/*
 * Checks that the wardrobe's copy of the player is put back properly when it is hidden, loses its
 * mount and is shown again. What hangs from the stand tells the states apart: the mount while
 * riding, the copy itself when on foot.
 */
using Client.Entity;
using Client.UI;
using Engine;
using PBProto;

namespace Tests;

public sealed class WardrobeTests : IDisposable
{
    private const int Horse = 1;

    private readonly PlayerFixture _players = new("""

        CfgMountSheet 1 { stage { stage_lv: 1 client_id: 1 } client_info_list { id: 1 prefab_name: "beast" mount_stickbone: "hand" scale: 1 } }
        """);

    public void Dispose() => _players.Dispose();

    [Fact]
    public void ACopyThatGetsOffItsMountWhileHiddenComesBackOnFoot()
    {
        EntityFixture.Entities.userEntity!.pbRoleMainData!.occup_type = (EOccupationType)1;
        var top = new SceneObject("wardrobe");
        // The stand must already exist under ui_root when the component is added and the scene
        // initialised.
        var stand = new SceneObject("player", new SceneObject("ui_root", top.Transform).Transform);
        var wardrobe = top.AddComponent<UIWardrobeSceneBg>();
        wardrobe.InitScene(isRealScene: false);
        wardrobe.CreatePlayerEntity(0, [PlayerFixture.Coat], 0, 0, 0, 0, 0, 0, 0);
        wardrobe.OnWardrobeMountChange(Horse, 1, silence: true);
        var copy = wardrobe.Copy!;

        // Hiding and showing without a change comes first, to prove that the mount survives it.
        wardrobe.SetPlayerActive(false);
        wardrobe.SetPlayerActive(true);
        Assert.Equal((true, stand.Transform), (copy.isRiding, copy.mountModule!.mountInstance!.trans.Parent));

        wardrobe.SetPlayerActive(false);
        // Id 0 takes the mount away while nothing is visible, so the change must take effect by
        // the time the copy is shown.
        wardrobe.OnWardrobeMountChange(0, 0, silence: true);
        wardrobe.SetPlayerActive(true);
        Assert.Equal((false, stand.Transform), (copy.isRiding, copy.trans!.Parent));
    }
}
