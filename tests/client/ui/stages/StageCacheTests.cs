using Client.UI;
using Engine;

namespace Tests;

public sealed class StageCacheTests : IDisposable
{
    private readonly ContentPackage _package = new();
    private readonly TableFixture _tables = new("CfgQiBaoSkinSheet 1 { }", ("ui_scene_config", """ConfUIScenePreLoad { scenename: ["kept"] }"""));

    public StageCacheTests()
    {
        foreach (string name in (string[])["kept", "a", "b"])
            _package.Add(ResourceConst.ResourceScenePanel + name, ContentPackage.Template(name, MakeStage));
        _package.Start();
        Stages.OnInit();
    }

    private static SolenUISceneManager Stages => SolenUISceneManager.GetInstance();

    public void Dispose()
    {
        _tables.Dispose();
        _package.Dispose();
    }

    [Fact]
    public void AStageStaysUntilItsLastPanelCloses()
    {
        var stage = Show("a");
        Show("a");

        Stages.SetSceneActive("a", status: false, check_preview: true);
        Assert.True(stage.IsActive);
        Stages.SetSceneActive("a", status: false, check_preview: true);
        Assert.False(stage.IsActive || Stages.IsHaveUIScene());
    }

    [Fact]
    public void ClosingOneStageLeavesTheCurrentOneAlone()
    {
        var current = Show("a");
        var other = Show("b");
        Stages.LoadUISceneBg(PanelOn("a"), waitLoadUIScene: false, showTransition: false);

        Stages.SetSceneActive("b", status: false, check_preview: false);

        Assert.Equal((true, false), (current.IsActive, other.IsActive));
    }

    [Fact]
    public void AFullCacheGivesUpAStageThatNobodyShows()
    {
        SolenUISceneManager.MAXSCENE = 2;
        var shown = Show("kept");
        var hidden = Show("a");
        Stages.SetSceneActive("a", status: false, check_preview: false);

        Show("b");
        Frames.RunUntil(() => !hidden.IsAlive());

        Assert.True(shown.IsAlive());
    }

    [Fact]
    public void ClearingKeepsTrackOfWhatStaysLoaded()
    {
        var kept = Show("kept");
        Show("a");
        Stages.SetSceneActive("kept", status: false, check_preview: false);
        Stages.SetSceneActive("a", status: false, check_preview: false);

        Stages.Clear();

        Assert.Same(kept, Stages.GetMulPlayerUIScene("kept"));
        Assert.Null(Stages.GetMulPlayerUIScene("a"));
    }

    [Fact]
    public void AModelThatWasClearedCanBeShownAgain()
    {
        var stage = Show("a").GetComponent<UISceneBg>()!;
        foreach (bool isThere in (bool[])[true, false, true])
        {
            if (isThere)
                Stages.Show3DModel((int)SolenUISceneManager.ModleEntityType.QiBao, 1, 0, isForce: false, occupation: 0, show_weapon: true, gender: 0, camp: 0);
            else
                Stages.ClearActorInstance();
            Assert.Equal(isThere, stage.entityObj != null);
        }
    }

    private static void MakeStage(SceneObject stage)
    {
        _ = new SceneObject("instance", stage.Transform);
        stage.AddComponent<UISceneBg>();
    }

    private static UIPanelInfo PanelOn(string stage) => new("TestPanel", PanelCoreManager.GetInstance()) { realBgName = stage };

    private static SceneObject Show(string name)
    {
        if (Stages.LoadUISceneBg(PanelOn(name), waitLoadUIScene: false, showTransition: false))
        {
            Frames.RunUntil(() => Stages.GetMulPlayerUIScene(name) != null);
            Stages.SetSceneActive(name, status: true, check_preview: false);
        }
        return Stages.GetMulPlayerUIScene(name)!;
    }
}
