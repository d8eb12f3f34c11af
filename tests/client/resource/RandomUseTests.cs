/*
 * Plays thousands of frames in which effects and templates are asked for, given back and unloaded
 * at random, and checks after each frame that everything held still has its Settings. Step makes
 * one random move per frame, Take receives the answers and Pick chooses what goes back to the
 * managers. _effects and _templates hold what is in use, while _wanted counts requests without an
 * answer yet. At the end all is returned, and no bundle may stay open with nobody holding it.
 */
using Engine;
using Solen.Common;
using static Tests.ContentPackage;

namespace Tests;

/// <summary>Many frames of random requests, releases and unloading, with missing and broken bundles among them.</summary>
public sealed class RandomUseTests : IDisposable
{
    private const int Kinds = 12;
    private const int Frames = 12000;

    private readonly ContentPackage _package = new();
    /// <summary>
    /// The seed is fixed, but Take draws from the same sequence whenever an answer arrives, so a
    /// change in loading times can still shift the moves that follow.
    /// </summary>
    private readonly Random _random = new(11);
    private readonly List<(string Name, SceneObject Thing)> _effects = [], _templates = [];
    private int _wanted, _missed;

    public void Dispose() => _package.Dispose();

    [Fact]
    public void NothingInUseDisappearsAndEveryRequestIsAnswered()
    {
        ExpectError("as a bundle", "on purpose");
        var shared = Enumerable.Range(0, 4).Select(i => ContentSamples.NewSettings($"shared{i}", "x")).ToArray();
        for (int i = 0; i < shared.Length; i++)
            _package.Add($"prefab/shared{i}", shared[i]);
        for (int i = 0; i < Kinds; i++)
        {
            // Twelve kinds use four shared bundles: thing0, thing4 and thing8 all need shared0,
            // both as effect and as template. Closing one user must therefore not close what the
            // others show.
            var needed = shared[i % shared.Length];
            _package.Add($"prefab/fx/thing{i}", Template("t", t => t.AddComponent<Everything>().Settings = needed));
            _package.Add($"prefab/normal/thing{i}", Template("t", t => t.AddComponent<Everything>().Settings = needed));
        }
        // Two kinds can never be delivered, the effect thing3 with its 100 zero bytes and the
        // template thing5 with its deleted file. They are what makes _missed rise above zero.
        _package.Write("prefab/fx/thing3.bundle", new byte[100]);
        _package.Start();
        File.Delete(ResourcePath.GetBundleResPath("prefab/normal/thing5.bundle"));

        for (int frame = 0; frame < Frames; frame++)
        {
            Step();
            // Over 12000 frames this comes to about 200 partial unloads, and the next check to
            // about 6 full ones.
            if (_random.Next(60) == 0)
                ResourceManager.UnloadRes((EUnloadResType)_random.Next(4));
            if (_random.Next(2000) == 0)
                ResourceManager.UnLoadAllRes(false, false);
            FrameLoop.RunFrame(_random.NextDouble() * 0.1);
            if (frame % 8 == 0)
                Thread.Sleep(0);
            Check(_effects, frame);
            Check(_templates, frame);
        }
        RunUntil(() => _wanted == 0);
        Assert.True(_missed > 0);

        // When all is given back, all is closed.
        foreach (var (name, thing) in _effects)
            FxResManager.GetInstance().AddCache(name, thing);
        foreach (var (name, thing) in _templates)
            PrefabResManager.GetInstance().AddCache("", name, thing);
        RunSeconds(0.5);
        ResourceManager.UnloadRes(EUnloadResType.EUnloadRes_Auto);
        RunSeconds(2);
        // A bundle that is still open passes only while its refCount is above zero. One that is
        // open with a count of zero fails the test.
        Assert.All(Processor.resources.Where(r => r.ResourceKey.Contains("thing") || r.ResourceKey.Contains("shared")),
            resource => Assert.True(resource.resStateType == EResStateType.EResState_Indexed || resource.isInvalid || resource.refCount > 0, $"{resource.ResourceKey} is still open"));
    }

    private static void Check(List<(string Name, SceneObject Thing)> held, int frame)
    {
        // A missing component makes the condition null, and Assert.True fails on null just as it
        // does on false.
        foreach (var (name, thing) in held)
            Assert.True(thing.GetComponent<Everything>()?.Settings.IsAlive(), $"frame {frame}: {name} lost what it shows");
    }

    private void Step()
    {
        string name = "thing" + _random.Next(Kinds);
        // Each pair of numbers gives one move a chance of a quarter. When there is nothing to give
        // back, the guard fails and the step does nothing.
        switch (_random.Next(8))
        {
            case 0 or 1:
                _wanted++;
                FxResManager.GetInstance().LoadRes(name, (_, thing) => Take(_effects, name, thing));
                break;
            case 2 or 3:
                _wanted++;
                PrefabResManager.GetInstance().LoadRes("", name, (_, thing) => Take(_templates, name, thing), EAssetType.EAsset_Prefab);
                break;
            case 4 or 5 when _effects.Count > 0:
                var effect = Pick(_effects);
                FxResManager.GetInstance().AddCache(effect.Name, effect.Thing);
                break;
            case 6 or 7 when _templates.Count > 0:
                var template = Pick(_templates);
                PrefabResManager.GetInstance().AddCache("", template.Name, template.Thing, destroy: _random.Next(2) == 0);
                break;
        }
    }

    private (string Name, SceneObject Thing) Pick(List<(string, SceneObject)> from)
    {
        int index = _random.Next(from.Count);
        var picked = from[index];
        // Taken out of the list before it is given back, because the manager may destroy it and
        // Check would then report a loss.
        from.RemoveAt(index);
        return picked;
    }

    private bool Take(List<(string, SceneObject)> into, string name, SceneObject? thing)
    {
        // Counted down before anything can throw. Otherwise the failures on purpose would leave
        // _wanted above zero and the final wait would never end.
        _wanted--;
        if (thing == null)
        {
            _missed++;
            return false;
        }
        if (_random.Next(50) == 0)
            throw new InvalidOperationException("on purpose");
        into.Add((name, thing));
        return true;
    }
}
