/*
 * Checks the cache of UI stages in SolenUISceneManager: which stages stay loaded, and in what
 * state a panel finds one. The constructor fills a content package with stage templates, starts it
 * and initialises the manager, after the field initialisers have set up the tables. Tests then
 * bring stages up through Show and hide them with SetSceneActive, for which they need the panel
 * that Show returned.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Engine.Rendering;

namespace Tests;

public sealed class StageCacheTests : IDisposable
{
    private readonly ContentPackage _package = new();
    /// <summary>
    /// The preload list names "kept", which is why that stage outlives a Clear while "a" does not.
    /// </summary>
    private readonly TableFixture _tables = new("CfgQiBaoSkinSheet 1 { }", ("ui_scene_config", """ConfUIScenePreLoad { scenename: ["kept"] }"""));

    public StageCacheTests()
    {
        foreach (string name in (string[])["kept", "a", "b"])
            _package.Add(ResourceConst.ResourceScenePanel + name, ContentPackage.Template(name, MakeStage));
        _package.Add(ResourceConst.ResourceScenePanel + "party", ContentPackage.Template("party", MakeParty));
        _package.Add(ResourceConst.ResourceScenePanel + "wedding", ContentPackage.Template("wedding", MakeWedding));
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
    public void AFullCacheGivesUpAStageThatNobodyShows()
    {
        // Two stages fill the cache, so the third has to push one out. Only "a" is hidden, and
        // "kept" must survive because it is still shown.
        SolenUISceneManager.MAXSCENE = 2;
        var (shown, _) = Show("kept");
        var (hidden, closing) = Show("a");
        Stages.SetSceneActive(closing, status: false);

        Show("b");
        Frames.RunUntil(() => !hidden.IsAlive());

        Assert.True(shown.IsAlive());
    }

    [Fact]
    public void ClearingKeepsTrackOfWhatStaysLoaded()
    {
        var (kept, first) = Show("kept");
        var (_, second) = Show("a");
        Stages.SetSceneActive(first, status: false);
        Stages.SetSceneActive(second, status: false);

        Stages.Clear();

        // It isn't enough that the stage stays loaded: the manager must still find it by name, and
        // it must be the same object.
        Assert.Same(kept, Stages.GetMulPlayerUIScene("kept"));
        Assert.Null(Stages.GetMulPlayerUIScene("a"));
    }

    [Fact]
    public void AModelThatWasClearedCanBeShownAgain()
    {
        var stage = Show("a").Stage.GetComponent<UISceneBg>()!;
        // Shows, clears and shows again. The last step fails if clearing leaves the manager
        // believing that the model is still there.
        foreach (bool isThere in (bool[])[true, false, true])
        {
            if (isThere)
                Stages.Show3DModel((int)SolenUISceneManager.ModleEntityType.QiBao, 1, 0, isForce: false, occupation: 0, show_weapon: true, gender: 0, camp: 0);
            else
                Stages.ClearActorInstance();
            Assert.Equal(isThere, stage.entityObj != null);
        }
    }

    // The design is 16:9. Squarer windows see more above and below.
    [Fact]
    public void AStageIsSeenInItsAuthoredWidthInEveryShapeOfWindow()
    {
        var (stage, panel) = Show("wedding");
        var camera = stage.GetComponent<UIMarrySceneBg>()!.mainCamera!;
        List<float> views = [camera.FieldOfView];
        // The authored view of 30 degrees is multiplied by the scale: 1.5 gives 45 and 1 gives 30
        // again, so the factor applies to the authored value and not to the last one. At 1.2 the
        // hidden stage keeps 30, and it gets 36 only when it is shown.
        foreach (var (scale, isShown) in ((float, bool)[])[(1.5f, true), (1, true), (1.2f, false), (1.2f, true)])
        {
            AutoUIScale.s_HeightScale = scale;
            if (!isShown)
                Stages.SetSceneActive(panel, status: false);
            else if (!stage.IsActive)
                Show("wedding");
            FrameLoop.RunFrame(0.01);
            views.Add(camera.FieldOfView);
        }
        Assert.Equal([30, 45, 30, 30, 36], views.Select(view => MathF.Round(view)));
    }

    [Fact]
    public void APanelFindsAStageOfManyAsItWasMade()
    {
        var (stage, first) = Show("party");
        var many = stage.GetComponent<UIMultipleSceneBg>()!;
        var (slot, camera) = (stage.Transform.Find("instance1")!, many.mainCamera!.Transform);
        Script();
        // A second panel takes the stage while the first still has it. The slot and camera that
        // the script moved must be back in their places.
        Show("party");
        Assert.Equal((Vector3.One, Vector3.Zero), (slot.LocalPosition, camera.LocalPosition));

        Script();
        // The same again, but with the first panel hidden in between, and with a look at the
        // camera's angle too.
        Stages.SetSceneActive(first, status: false);
        Show("party");
        Assert.Equal((Vector3.One, Vector3.Zero, 0), (slot.LocalPosition, camera.LocalPosition, camera.EulerAngles.Y));

        void Script()
        {
            // Moves and turns both far enough that a place which isn't restored can't be missed.
            many.SetSceneInstanceParam(0, 5, 0, 0, 0, 90, 0, scale: 1);
            many.SetMultiCameraParam(0, 5, 0, 0, 90, 0);
        }
    }

    private static void MakeParty(SceneObject stage)
    {
        // A position other than zero tells a slot that was restored from one that was merely
        // reset.
        new SceneObject("instance1", stage.Transform).Transform.LocalPosition = Vector3.One;
        new SceneObject("Camera", stage.Transform).AddComponent<Camera>();
        stage.AddComponent<UIMultipleSceneBg>();
    }

    private static void MakeWedding(SceneObject stage)
    {
        new SceneObject("Camera", stage.Transform).AddComponent<Camera>().FieldOfView = 30;
        stage.AddComponent<UIMarrySceneBg>();
    }

    private static void MakeStage(SceneObject stage)
    {
        _ = new SceneObject("instance", stage.Transform);
        stage.AddComponent<UISceneBg>();
    }

    private static (SceneObject Stage, UIPanelInfo Panel) Show(string name)
    {
        // Each call makes a new panel, even for the same stage, so two calls act as two users of
        // it.
        var panel = new UIPanelInfo($"{name}Panel", PanelCoreManager.GetInstance()) { realBgName = name };
        // Loading may take several frames. The stage is made active only after the manager can
        // find it, and the returned stage is null if loading was refused.
        if (Stages.LoadUISceneBg(panel, waitLoadUIScene: false, showTransition: false))
        {
            Frames.RunUntil(() => Stages.GetMulPlayerUIScene(name) != null);
            Stages.SetSceneActive(panel, status: true);
        }
        return (Stages.GetMulPlayerUIScene(name)!, panel);
    }
}
