using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Assets;
using Engine.Rendering;
using Tools.Builder;

namespace Watched.Assets;

/// <summary>Two scenes of the sample content take turns. After ten changes no more is kept of those that have gone than before.</summary>
public sealed class SceneChangeScene : WatchedScene
{
    private static readonly string[] s_scenes = ["meadow", "shore"];

    private BundleManifest _manifest = null!;

    public override void Build()
    {
        SampleContent.Prepare();
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.FieldOfView = 50;
        camera.Transform.SetWorldPlace(new Vector3(0, 3.4f, -17), Rotations.FromEuler(new Vector3(4, 0, 0)));
        camera.Owner.SurviveSceneChange();
        _manifest = Bundle.Open(SampleContent.PathOf(ContentBuilder.BundleFolder))!.Load<BundleManifest>()!;
    }

    public override IEnumerator Play(Watch watch)
    {
        int settled = 0;
        List<WeakReference<EngineObject>> parts = [];
        for (int change = 0; change < 14; change++)
        {
            string name = s_scenes[change % 2];
            var open = new List<Bundle>();
            yield return OpenAll($"scenes/{name}.bundle", open, watch);

            var request = Scenes.LoadAsync(name);
            yield return watch.Until(request);
            watch.Check(!request.HasFailed && Scenes.IsLoaded(name), $"{name} should be loaded");
            var ground = FindGround();
            watch.Check(ground.IsAlive, $"{name} should have its ground");
            parts.AddRange(PartsOf(open));
            yield return change < 2 ? watch.Picture(name) : watch.Drawn();
            if (watch.InWindow)
                yield return new WaitForSeconds(2);

            yield return watch.Until(Scenes.LoadAsync(Scenes.Empty));
            foreach (var bundle in open)
                bundle.Close(withAssets: true);

            // The engine's lists, as that of the sources which sound, drop what was destroyed in the course of the next frame.
            yield return watch.Frames(2);
            yield return watch.Until(AssetSweep.Start());
            GC.Collect();
            watch.Check(!ground.IsAlive, $"nothing should keep {name} once it has gone");

            // By now everything that is made only once has been made.
            if (change == 3)
                settled = LostAmong(parts).Length;
        }

        string[] lost = LostAmong(parts);
        watch.Check(lost.Length <= settled, $"of what has gone, {settled} parts were kept at first, and now {lost.Length}: {string.Join(", ", lost)}");
    }

    // Methods of their own, so that no variable of the routine holds an object.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference FindGround() => new(SceneObject.Find("/NodeLevelInfo/Low/Ground"));

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference<EngineObject>[] PartsOf(List<Bundle> open)
        => [.. SceneObject.FindComponents<Component>(includeInactive: true).Concat(open.SelectMany(static bundle => bundle.LoadAll()).OfType<EngineObject>())
            .Select(static part => new WeakReference<EngineObject>(part))];

    /// <summary>The names of those that were destroyed and are kept all the same, such as a material that the drawing remembers.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static string[] LostAmong(List<WeakReference<EngineObject>> parts)
        => [.. parts.Select(static part => part.TryGetTarget(out var kept) && kept.IsDestroyed ? kept.ToString() : null).OfType<string>()];

    private IEnumerator OpenAll(string scene, List<Bundle> into, Watch watch)
    {
        var requests = _manifest.GetAllDependencies(scene).Prepend(scene).Select(bundle => Bundle.OpenAsync(SampleContent.PathOf(bundle))).ToArray();
        foreach (var request in requests)
        {
            yield return watch.Until(request);
            into.Add(request.Bundle!);
        }
    }
}
