using System.Collections;
using System.Diagnostics;
using Client.Core;
using Client.Resource;
using Engine;
using Engine.Assets;
using Solen.Common;

namespace Watched.Whole;

/// <summary>A scene that wears the whole client. It is short unless ROUNDS names how many times longer; SEED gives it other dice.</summary>
public abstract class WholeScene : ClientScene
{
    protected const int Town = 1001, Field = 1002, Training = 1003;

    public override double FrameTime => 1 / 30.0;

    private Level? _first;
    private Dictionary<string, int> _firstObjects = [];

    /// <summary>What stood there when the player left the world, as far as it has not been collected.</summary>
    private readonly List<WeakReference<Transform>> _left = [];

    /// <summary>What the process holds.</summary>
    /// <param name="Lost">Objects that were destroyed and are kept all the same.</param>
    private sealed record Level(int Objects, int Lost, int Bundles, int Holds, int Handles, int Threads)
    {
        private int[] Numbers => [Objects, Bundles, Holds, Handles, Threads];

        /// <summary>
        /// Much is loaded when it is first met, and then stays. Whoever keeps one object of a scene keeps all of them: that may happen to
        /// the last scenes, but not to each.
        /// </summary>
        public bool IsNear(Level first) => Lost < Objects * 4 && Numbers.Zip(first.Numbers).All(pair => pair.First <= pair.Second * 2);
    }

    protected Random Dice { get; } = new(Setting("SEED"));

    protected static bool IsInGame => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game;

    protected T OneOf<T>(params ReadOnlySpan<T> choices) => choices[Dice.Next(choices.Length)];

    /// <summary>From the login screen back into the world, with the character that is there.</summary>
    protected IEnumerator EnterAgain()
    {
        yield return ReachLogin();
        Script("""
            local Account = require "Logic/Account"
            Account.Enter(require("Tables/Servers")[1], "watched", function() Account.Join(Account.roles[1], function() end) end)
            """);
        yield return Watch.Require(() => IsInGame && Server.World.Players is [{ IsReady: true }], "the player should enter again");
        yield return StandIn(Me.Scene!.Id);
    }

    /// <summary>Goes back to the login screen. What is held there must stay near what was held there the first time.</summary>
    protected IEnumerator LeaveAndMeasure()
    {
        _left.AddRange(SceneObject.FindComponents<Transform>(includeInactive: true).Select(static place => new WeakReference<Transform>(place)));
        LoginManager.GetInstance().Return2Login();
        yield return ReachLogin();
        yield return Settle();

        // What is only kept to be used again may go at any time.
        ResourceManager.UnLoadAllRes(returnLogin: true, realtime: false);
        yield return Watch.Until(AssetSweep.Start());
        var level = Measure();
        Log.Info($"At the login: {level}");
        if (_first == null)
            (_first, _firstObjects) = (level, CountObjects());
        if (level.IsNear(_first))
            yield break;
        Watch.Check(false, $"what is held should stay near {_first}, but is {level}");
        foreach (var (path, count) in CountObjects())
            if (_firstObjects.GetValueOrDefault(path) is var before && count > before)
                Log.Info($"{path}: {count}, not {before}");
    }

    /// <summary>By their paths, without the numbers in them.</summary>
    private static Dictionary<string, int> CountObjects()
        => SceneObject.FindComponents<Transform>(includeInactive: true)
            .CountBy(place => string.Concat(place.Owner.Path.Where(letter => !char.IsAsciiDigit(letter)))).ToDictionary();

    private Level Measure()
    {
        var resources = ResourceProcessor.GetInstance().resources;
        GC.Collect();
        _left.RemoveAll(static place => !place.TryGetTarget(out _));
        int lost = _left.Select(static place => place.TryGetTarget(out var kept) && kept.IsDestroyed ? kept : null).OfType<Transform>().Distinct().Count();
        using var process = Process.GetCurrentProcess();

        // The pool's threads come and go with what the machine has to do.
        int threads = process.Threads.Count - ThreadPool.ThreadCount;
        return new(SceneObject.FindComponents<Transform>(includeInactive: true).Count, lost, resources.Count(resource => resource.isLoaded),
            resources.Sum(resource => resource.refCount), process.HandleCount, threads);
    }
}
