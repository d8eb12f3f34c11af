namespace Engine.Animation;

/// <summary>A state that is playing on a layer. During a cross-fade there are several.</summary>
internal struct StatePlayback
{
    public ControllerState State;
    public AnimationClip? Clip;
    public ClipBinding? Binding;

    /// <summary>The time as a multiple of the clip's length. It can be greater than 1.</summary>
    public double Time, TimeBefore;

    /// <summary>The duration of this state's fade-in in seconds, and how much of it has passed.</summary>
    public float FadeSeconds, Faded;

    /// <summary>True until the state's first frame, which shows its start time.</summary>
    public bool IsFresh;

    /// <summary>True when the same state was started again, possibly with another clip. This one then fades out with its old clip.</summary>
    public bool IsSucceeded;

    public readonly float FadePart => FadeSeconds <= 0 ? 1 : Math.Clamp(Faded / FadeSeconds, 0, 1);

    /// <summary>Converts the time to seconds within the clip. A clip that doesn't loop stays at its end.</summary>
    public readonly float ClipTime(double time)
    {
        if (Clip == null)
            return 0;
        double part = Clip.Loops ? time - Math.Floor(time) : Math.Clamp(time, 0, 1);
        return (float)(part * Clip.Length);
    }
}

/// <summary>The states that are playing on one layer. The last one is the current state; the ones before it are fading out.</summary>
internal sealed class LayerPlayback(ControllerLayer layer)
{
    // A cross-fade can begin while others are still in progress. With more than four states, the oldest is hardly visible and is removed.
    private const int MostStates = 4;

    private readonly StatePlayback[] _states = new StatePlayback[MostStates];

    public ControllerLayer Layer => layer;
    public int Count { get; private set; }
    public float Weight { get; set; } = layer.Weight;

    /// <summary>Which bones the layer may move, by index; null for all.</summary>
    public bool[]? Allowed { get; private set; }

    public bool IsFading => Count > 1;
    public Span<StatePlayback> States => _states.AsSpan(0, Count);
    public ref StatePlayback Current => ref _states[Count - 1];

    public void Play(ControllerState state, double time, float fadeSeconds)
    {
        if (fadeSeconds <= 0)
            Count = 0;
        else if (Count == MostStates)
            DropFirst(1);
        foreach (ref var former in States)
            former.IsSucceeded |= former.State == state && !former.IsFresh;
        _states[Count++] = new StatePlayback { State = state, Time = time, TimeBefore = time, FadeSeconds = Count == 1 ? 0 : fadeSeconds, IsFresh = true };
    }

    /// <summary>The number of states that are completely covered by a later one.</summary>
    public int CoveredCount
    {
        get
        {
            int last = Count - 1;
            while (last > 0 && _states[last].FadePart < 1)
                last--;
            return Math.Max(last, 0);
        }
    }

    public void DropFirst(int count)
    {
        _states.AsSpan(count, Count - count).CopyTo(_states);
        Count -= count;
        _states.AsSpan(Count).Clear();
    }

    /// <summary>Makes all states search for their bones again in the next frame.</summary>
    public void Unbind()
    {
        Allowed = null;
        foreach (ref var state in States)
            state.Binding = null;
    }

    /// <summary>Restores the first state and the original weight.</summary>
    public void Restart()
    {
        Weight = layer.Weight;
        if (layer.States.Count > 0)
            Play(layer.States[0], 0, 0);
    }

    /// <summary>Calculates the mask again when new bones have been added.</summary>
    public void RefreshMask(PosedTree tree)
    {
        if (layer.Mask.Count > 0 && Allowed?.Length != tree.BoneCount)
            Allowed = MaskFor(tree);
    }

    private bool[] MaskFor(PosedTree tree)
        => [.. Enumerable.Range(0, tree.BoneCount).Select(bone => layer.Mask.Exists(path => tree.IsBelow(bone, path)))];
}
