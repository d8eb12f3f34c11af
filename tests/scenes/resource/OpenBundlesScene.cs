/*
 * Runs a RandomUser against the resource managers while unloads and scene changes cut in, then
 * checks that everything is released. Build prepares the content and the objects that must outlive
 * scene changes. Play waits for the resource system and the first scene, then in each frame lets
 * the user act, reports losses and refreshes the BundleList. LetGo comes last, as its checks hold
 * only once nothing is loading or in use.
 */
using System.Collections;
using System.Numerics;
using Client.Resource;
using Engine;
using Engine.Rendering;
using Sample.Theme;
using Solen.Common;
using Solen.Common.Resource;

namespace Watched.Resource;

/// <summary>
/// A busy user takes and returns trees, effects, panels, pictures, materials and sounds while scenes change and memory is given
/// back all the time. Beside it stands which bundles are open and who holds them. Nothing in use may ever disappear.
/// </summary>
public sealed class OpenBundlesScene : WatchedScene
{
    private const int FramesBetweenUnloads = 97;
    private const int FramesBetweenScenes = 500;
    private const int FramesOffScreen = 600;
    /// <summary>
    /// Makes 18000 frames, five minutes at 60 frames a second.
    /// </summary>
    private const int FramesInWindow = 60 * 60 * 5;

    private static readonly string[] s_scenes = ["meadow", "shore"];

    private RandomUser _user = null!;
    private BundleList _list = null!;
    private Camera _camera = null!;
    /// <summary>
    /// Its remainder by two picks the next scene, so meadow and shore alternate, beginning with
    /// meadow.
    /// </summary>
    private int _sceneChanges;

    public override void Build()
    {
        SampleContent.Prepare();
        var stage = new ThemeStage(CameraClear.Depth);
        // Scenes change during the run, so the user interface, the camera and the parent of the
        // things in use must all survive it, or things would vanish that the user still holds.
        stage.Camera.Owner.SurviveSceneChange();
        stage.Root.Owner.SurviveSceneChange();

        _camera = new SceneObject("World camera").AddComponent<Camera>();
        _camera.Owner.SurviveSceneChange();
        _camera.Transform.Position = new Vector3(3, 3.4f, -16);
        _camera.Transform.EulerAngles = new Vector3(5, 0, 0);
        _camera.FieldOfView = 50;
        _camera.CullingMask = ~(1 << stage.UILayer);

        var world = new SceneObject("Things in use");
        world.SurviveSceneChange();
        _list = new BundleList(stage.Root);
        _user = new RandomUser(world.Transform, ThemeControls.Box(stage.Root, "Shelf", 0, 655, 800, 50), ThemeControls.Box(stage.Root, "Desk", 0, 30, 800, 200));
    }

    public override IEnumerator Play(Watch watch)
    {
        bool isReady = false;
        ResourceProcessor.GetInstance().InitResources(() => isReady = true);
        // Nothing may be asked of the managers before this callback has come.
        yield return new WaitUntil(() => isReady);
        yield return ChangeScene(watch);

        // Off screen only the pictures need the world.
        int frames = watch.InWindow ? FramesInWindow : FramesOffScreen;
        _camera.Enabled = watch.InWindow;
        // Starts at 1 so that the remainders below do not hit at once. Off screen this gives 599
        // frames with unloads at 97, 194 and so on up to 582, and a scene change at 500.
        for (int frame = 1; frame < frames; frame++)
        {
            if (!watch.InWindow || frame % 4 == 0)
                _user.Step();
            if (frame % FramesBetweenUnloads == 0)
                ResourceManager.UnloadRes(EUnloadResType.EUnloadRes_UI);
            // Not waited for, unlike ChangeScene, so that the user goes on taking and returning
            // while the scene loads.
            if (frame % FramesBetweenScenes == 0)
                SceneResManager.GetInstance().LoadScene(s_scenes[_sceneChanges++ % 2], OnSceneLoaded);
            if (frame == FramesOffScreen - 10)
            {
                _camera.Enabled = true;
                yield return watch.Picture("busy");
                _camera.Enabled = watch.InWindow;
            }
            if (_user.Look() is { } lost)
                Log.Error(lost);
            _list.Show(_user);
            yield return null;
        }
        yield return LetGo(watch);
    }

    private IEnumerator ChangeScene(Watch watch)
    {
        bool isLoaded = false;
        SceneResManager.GetInstance().LoadScene(s_scenes[_sceneChanges++ % 2], () =>
        {
            OnSceneLoaded();
            isLoaded = true;
        });
        yield return new WaitUntil(() => isLoaded);
        watch.Check(SceneObject.Find(ResourceConst.SceneInfo_Root) != null, "the scene should have its root");
    }

    // This scene looks through a camera of its own.
    private static void OnSceneLoaded() => SceneObject.Find("/Camera")?.SetActive(false);

    /// <summary>When nobody uses anything, only what the start-up and the scene hold stays open.</summary>
    private IEnumerator LetGo(Watch watch)
    {
        // A load still under way would hand something out after LetGoAll, and it would stay held.
        yield return new WaitUntil(() => !SceneResManager.GetInstance().IsLoadingScene && LoadingTaskManager.GetInstance().ActiveCount == 0);
        yield return watch.Seconds(0.5);
        _user.LetGoAll();
        yield return watch.Frames(2);
        // Unloading has to follow the release, and the time after it lets resources close before
        // they are checked.
        ResourceManager.UnloadRes(EUnloadResType.EUnloadRes_UI);
        yield return watch.Seconds(1.5);
        _list.Show(_user);
        yield return watch.Picture("quiet");

        watch.Check(_user.Answered > 100, $"things should have been handed out, but only {_user.Answered} were");
        // Fewer than one request in fifty may fail: of 300 answers 5 misses pass, since 250 is
        // below 300, while 6 do not.
        watch.Check(_user.Missed * 50 < _user.Answered, $"{_user.Missed} of {_user.Answered} requests came to nothing");
        // What is no longer held must be back to being merely indexed, or be invalid.
        foreach (var resource in ResourceProcessor.GetInstance().resources)
            watch.Check(resource.refCount > 0 || resource.resStateType == EResStateType.EResState_Indexed || resource.isInvalid,
                $"{resource.ResourceKey} should be closed");
        watch.Check(!ResourceProcessor.GetInstance().resources.Any(r => r.refCount > 0 && r.ResourceKey.Contains("/fx/")), "nobody should hold effects any more");
    }
}
