/*
 * Drives Processor, the bundle loader, frame by frame through small packages built for each test.
 * Apart from the test of a missing manifest, a test adds bundles to _package, calls Start, asks
 * through Load and then runs frames until the task or its callback reports the end. StateOf tells
 * whether a bundle is open (Loaded) or only known (Indexed), which shows who still holds what.
 * Errors that a test provokes are announced with ExpectError before they happen.
 */
using Client.Update;
using Engine;
using static Tests.ContentPackage;

namespace Tests;

/// <summary>Handles, tasks, loaders and the unloading of what nobody holds.</summary>
public sealed class LoadingTests : IDisposable
{
    private readonly ContentPackage _package = new();

    public void Dispose() => _package.Dispose();

    /// <summary>
    /// Both templates point at the same Settings object, which lies in a bundle of its own, so
    /// opening fire or smoke needs prefab/common as well.
    /// </summary>
    private void AddTwoThatShare()
    {
        var shared = ContentSamples.NewSettings("shared", "shared");
        _package.Add("prefab/common", shared);
        _package.Add("prefab/fx/fire", Template("fire", t => t.AddComponent<Everything>().Settings = shared));
        _package.Add("prefab/fx/smoke", Template("smoke", t => t.AddComponent<Everything>().Settings = shared));
    }

    private static LoadingTask Load(string key, Action<AssetResource>? loaded = null, EAssetType type = EAssetType.EAsset_Particle)
        => Processor.CreateResLoadingTask(Processor.GetResPath(key, EBundleType.EBundle_Fx), key, loaded, type)!;

    [Fact]
    public void WhatTwoRequestsShareStaysUntilBothLetGo()
    {
        AddTwoThatShare();
        _package.Start();
        var fire = Load("Fire");
        var smoke = Load("smoke");
        RunUntil(() => fire.isDone && smoke.isDone);
        // The requested bundle comes first and what it needs follows. The capital in "Fire" makes
        // no difference to the key.
        Assert.Equal(["prefab/fx/fire.bundle", "prefab/common.bundle"], fire.resourceList.Select(r => r.ResourceKey));
        var burning = fire.GetMainResource()!.Instantiate<SceneObject>()!;
        Assert.Same(burning.GetComponent<Everything>()!.Settings, smoke.GetMainResource()!.Instantiate<SceneObject>()!.GetComponent<Everything>()!.Settings);

        fire.Dispose(true, true);
        RunSeconds(1);
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/fx/fire"));
        // Smoke still needs common, so it stays open although fire has gone back to Indexed.
        Assert.Equal(EResStateType.EResState_Loaded, StateOf("prefab/common"));

        // Taken again before the pass that unloads comes to it.
        smoke.Dispose(true, true);
        var again = Load("smoke");
        RunSeconds(1);
        Assert.Equal(EResStateType.EResState_Loaded, StateOf("prefab/common"));
        again.Dispose(true, true);
        RunSeconds(1.5);
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/common"));
        Assert.Equal(EResStateType.EResState_Indexed, StateOf("prefab/fx/smoke"));
        Assert.Empty(_package.Errors);
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("broken")]
    [InlineData("../../secret")]
    public void ABundleThatCannotBeLoadedEndsItsRequestAndHoldsNobodyUp(string key)
    {
        ExpectError("broken.bundle");
        AddTwoThatShare();
        // The cast keeps the low byte only (9 * 31 = 279 becomes 23), so the file is 3000 bytes of
        // a pattern and no bundle.
        _package.Write("prefab/fx/broken.bundle", [.. Enumerable.Range(0, 3000).Select(i => (byte)(i * 31))]);
        File.WriteAllText(Path.Combine(Engine.Device.Folders.Package, "secret.bundle"), "not to be opened");
        _package.Start();
        var answers = new List<object?>();
        Load(key, resource => answers.Add(resource.mainObject));
        var fire = Load("fire", resource => answers.Add(resource.mainObject));
        // Both callbacks have to come, the failed one with a null mainObject and the good one with
        // its template. A failure that told nobody would leave the count at 1.
        RunUntil(() => answers.Count == 2);
        Assert.Contains(null, answers);
        Assert.IsType<SceneObject>(fire.GetMainResource()!.mainObject);

        // It stays missing, and a later request hears so at once.
        bool heard = false;
        Load(key, resource => heard = resource.isInvalid);
        FrameLoop.RunFrame(0.01);
        FrameLoop.RunFrame(0.01);
        Assert.True(heard);
    }

    [Fact]
    public void WhoeverWaitsForAFileThatIsFetchedAnewHoldsNobodyElseUp()
    {
        ExpectError("smoke.bundle", "no dialog to ask the player");
        AddTwoThatShare();
        _package.Start();
        _package.Damage("prefab/fx/smoke");
        // With a single loading slot, fire can finish only if the request for smoke doesn't keep
        // that slot while its file is restored.
        Processor.SetMaxLoadCount(1);
        var panel = Load("smoke", type: EAssetType.EAsset_UI);
        RunUntil(() => UpdateController.IsRestoring);
        var fire = Load("fire");
        RunUntil(() => fire.isDone);
        Assert.False(panel.isDone);
    }

    [Fact]
    public void WhatNeedsAMissingBundleComesWithoutIt()
    {
        ExpectError("common.bundle");
        AddTwoThatShare();
        _package.Start();
        // Deleted after Start, so the loader still counts common among the things fire needs when
        // it finds no file for it.
        File.Delete(ResourcePath.GetBundleResPath("prefab/common.bundle"));
        var fire = Load("fire");
        RunUntil(() => fire.isDone);
        Assert.Null(fire.GetMainResource()!.Instantiate<SceneObject>()!.GetComponent<Everything>()!.Settings);
    }

    [Fact]
    public void ATemplateThatIsNotTheFirstAssetIsMissedAloud()
    {
        ExpectError("its first asset is the Settings");
        // The order of the arguments matters: the Settings stand first and become the main asset.
        // Instantiating that as a SceneObject gives null and logs an error that names "heat".
        _package.Add("prefab/fx/fire", ContentSamples.NewSettings("heat", "heat"), Template("fire"));
        _package.Start();
        var fire = Load("fire");
        RunUntil(() => fire.isDone);
        Assert.Null(fire.GetMainResource()!.Instantiate<SceneObject>());
        Assert.Contains(LogJudge.LoggedErrors, error => error.Contains("heat"));
    }

    [Fact]
    public void AssetsAskedForBeforeTheBundleIsOpenAreThereLater()
    {
        AddTwoThatShare();
        _package.Start();
        var scene = Load("fire", type: EAssetType.EAsset_Scene);
        // The main resource can be fetched right after the request, but its object is null until
        // the task is done, so it has to be read again then.
        Assert.Null(scene.GetMainResource()!.mainObject);
        RunUntil(() => scene.isDone);
        Assert.NotNull(scene.GetMainResource()!.mainObject);
    }

    [Fact]
    public void FewTasksEndInOneFrameAndAFailingCallbackStopsNone()
    {
        ExpectError("on purpose");
        for (int i = 0; i < 12; i++)
            _package.Add($"prefab/fx/f{i}", ContentSamples.NewSettings("s", "s"));
        _package.Start();
        // Loading is paused so that all twelve requests are queued before the first one starts.
        Processor.SetPause(true);
        // The extra reference keeps each bundle open after its task ends, so the second round
        // finds them all loaded.
        for (int i = 0; i < 12; i++)
            Load($"f{i}").AddRefCount();
        Processor.SetPause(false);
        RunUntil(() => Enumerable.Range(0, 12).All(i => StateOf($"prefab/fx/f{i}") == EResStateType.EResState_Loaded));
        // Gives the tasks of the first round time to end, so that they take no place in the frame
        // counted below.
        RunSeconds(0.2);

        var ended = new List<int>();
        for (int i = 0; i < 12; i++)
        {
            // The loop variable is shared by all the callbacks and would read 12 in each of them,
            // so each one captures its own copy.
            int number = i;
            Load($"f{i}", _ =>
            {
                ended.Add(number);
                throw new InvalidOperationException("on purpose");
            }, (EAssetType)i);
        }
        FrameLoop.RunFrame(0.01);
        // Ten tasks end in one frame, here the later ones with the higher EAssetType first: 11
        // down to 2 now, 1 and 0 in the next frame. Each callback throws after noting its number,
        // so the full count also shows that an exception doesn't stop the tasks behind it.
        Assert.Equal([11, 10, 9, 8, 7, 6, 5, 4, 3, 2], ended);
        FrameLoop.RunFrame(0.01);
        Assert.Equal(12, ended.Count);
    }

    [Fact]
    public void OnlyAllowedKindsAreLoadedWhileTheFilterIsOn()
    {
        AddTwoThatShare();
        _package.Start();
        Processor.EnableLimitAndRegisterAllow(EAssetType.EAsset_UI);
        var fx = Load("fire");
        var panel = Load("smoke", type: EAssetType.EAsset_UI);
        RunUntil(() => panel.isDone);
        // Fire was asked for first and still waits after the panel is done and more frames have
        // passed. Turning the filter off lets it go on without a new request.
        RunSeconds(0.3);
        Assert.False(fx.isDone);
        Processor.DisableLimitAndRegisterAllow();
        RunUntil(() => fx.isDone);
    }

    [Fact]
    public void WithoutAManifestTheStartTellsSo()
    {
        ExpectError("no bundle manifest");
        bool failed = false, ready = false;
        // Start is left out on purpose, so there is no manifest to read and only the second
        // callback may come.
        Processor.InitResources(() => ready = true, () => failed = true);
        RunUntil(() => failed);
        FrameLoop.RunFrame(0.01);
        Assert.False(ready);
        Assert.Contains("no bundle manifest", string.Join('\n', _package.Errors));
    }
}
