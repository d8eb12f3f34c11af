namespace Engine;

/// <summary>Runs the frames of the game. Each part of the engine registers its work for a phase once.</summary>
public static class FrameLoop
{
    private sealed record Step(int Order, string Name, Action Run);

    private static readonly List<Step>[] s_phases = MakePhases();

    /// <summary>Called after all objects of the world were destroyed. Parts of the engine then drop what they still hold of it.</summary>
    public static event Action? WorldEmptied;

    /// <summary>Adds work to a phase. Steps with a smaller order run first; the engine's own steps have order 0.</summary>
    public static void Register(FramePhase phase, int order, string name, Action run)
    {
        var steps = s_phases[(int)phase];
        if (steps.Exists(s => s.Name == name))
            return;
        int at = steps.FindIndex(s => s.Order > order);
        steps.Insert(at < 0 ? steps.Count : at, new Step(order, name, run));
    }

    /// <summary>Runs one frame.</summary>
    /// <param name="elapsed">Seconds since the last frame. Tests and recordings pass a fixed number.</param>
    public static void RunFrame(double elapsed)
    {
        FrameMeter.BeginFrame();
        Time.BeginFrame(elapsed);
        Run(FramePhase.Input);
        Run(FramePhase.MainThreadQueue);
        RunFixedSteps();
        for (var phase = FramePhase.TweensAndTimers; phase <= FramePhase.Destroy; phase++)
            Run(phase);
        FrameMeter.EndFrame();
    }

    private static void RunFixedSteps()
    {
        float frameDelta = Time.Delta;
        while (Time.TryBeginFixedStep())
        {
            Run(FramePhase.FixedUpdate);
            Run(FramePhase.FixedPhysics);
        }
        Time.EndFixedSteps(frameDelta);
    }

    private static void Run(FramePhase phase)
    {
        var steps = s_phases[(int)phase];
        for (int i = 0; i < steps.Count; i++)
        {
            var step = steps[i];
            try
            {
                step.Run();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"the frame's step \"{step.Name}\" failed");
            }

            // The step may have caused other steps to be registered before it. It must not run twice because of that.
            while (!ReferenceEquals(steps[i], step))
                i++;
        }
    }

    private static List<Step>[] MakePhases()
    {
        var phases = new List<Step>[(int)FramePhase.Destroy + 1];
        for (int i = 0; i < phases.Length; i++)
            phases[i] = [];

        void Own(FramePhase phase, string name, Action run) => phases[(int)phase].Add(new Step(0, name, run));
        Own(FramePhase.MainThreadQueue, "posted actions", MainThread.RunPosted);
        Own(FramePhase.MainThreadQueue, "log listeners", Log.Deliver);
        Own(FramePhase.FixedUpdate, "fixed updates", SceneWorld.RunFixedUpdates);
        Own(FramePhase.TweensAndTimers, "tweens", Tweens.Run);
        Own(FramePhase.TweensAndTimers, "timers", Timers.Run);
        Own(FramePhase.Update, "updates", SceneWorld.RunUpdates);
        Own(FramePhase.Routines, "routines", Routines.RunFrame);
        Own(FramePhase.LateUpdate, "late updates", SceneWorld.RunLateUpdates);
        Own(FramePhase.EndOfFrame, "end-of-frame routines", Routines.RunEndOfFrame);
        Own(FramePhase.Destroy, "destroying", SceneWorld.RunDestroys);
        return phases;
    }

    /// <summary>Tells all components that the application got or lost the focus.</summary>
    public static void NotifyFocus(bool focused) => SceneWorld.NotifyFocus(focused);

    public static void NotifyPause(bool paused) => SceneWorld.NotifyPause(paused);

    /// <summary>Closes the world: tells all components, then destroys everything.</summary>
    public static void Quit()
    {
        SceneWorld.Quit();
        Forget();
    }

    /// <summary>Replaces the world by an empty one, as at the start of the program. The calling thread becomes its main thread.</summary>
    public static void Reset()
    {
        // Actions that were posted to the main thread still belong to the old world, and so do the actions that these post.
        const int Rounds = 4;
        for (int round = 0; round < Rounds; round++)
            MainThread.RunPosted();
        SceneWorld.Clear();
        Forget();
        SceneWorld.Reopen();

        // The old world's last log lines still go to its listeners.
        Log.Deliver();
    }

    private static void Forget()
    {
        Routines.StopAll();
        Tweens.KillAll();
        Timers.CancelAll();
        TimeScale.ReleaseAll();
        Haste.ReleaseAll();
        WorldEmptied?.Invoke();
    }
}
