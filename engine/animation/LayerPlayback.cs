namespace Engine.Animation;

/// <summary>A state that plays on a layer, alone or while another one fades in over it.</summary>
internal struct StatePlayback
{
    public ControllerState State;
    public AnimationClip? Clip;
    public ClipBinding? Binding;

    /// <summary>In lengths of the clip; goes on past 1.</summary>
    public double Time, TimeBefore;

    /// <summary>Seconds over which this state fades in over the ones before it, and how many have gone.</summary>
    public float FadeSeconds, Faded;

    /// <summary>Its first frame shows the time that it begins at.</summary>
    public bool IsFresh;

    /// <summary>The same state has begun anew, maybe with another clip. This one fades out with the clip that it has.</summary>
    public bool IsSucceeded;

    public readonly float FadePart => FadeSeconds <= 0 ? 1 : Math.Clamp(Faded / FadeSeconds, 0, 1);

    /// <summary>Seconds into the clip for a time in lengths. A clip that does not loop stands at its end.</summary>
    public readonly float ClipTime(double time)
    {
        if (Clip == null)
            return 0;
        double part = Clip.Loops ? time - Math.Floor(time) : Math.Clamp(time, 0, 1);
        return (float)(part * Clip.Length);
    }
}

/// <summary>What one layer of an animator plays now. The last state is the one that counts; those before it fade out.</summary>
internal sealed class LayerPlayback(ControllerLayer layer)
{
    // A cross-fade may begin while others still run. Of more than four states the oldest hardly shows and is dropped.
    private const int MostStates = 4;

    private readonly StatePlayback[] _states = new StatePlayback[MostStates];

    public ControllerLayer Layer => layer;
    public int Count { get; private set; }
    public float Weight { get; set; } = layer.Weight;

    /// <summary>Which bones the layer may move; null for all.</summary>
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

    /// <summary>How many of the first states the later ones have covered.</summary>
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

    /// <summary>The states go on, and look for what they move in the next frame.</summary>
    public void Unbind()
    {
        Allowed = null;
        foreach (ref var state in States)
            state.Binding = null;
    }

    /// <summary>Back to the first state and the weight that the controller gives.</summary>
    public void Restart()
    {
        Weight = layer.Weight;
        if (layer.States.Count > 0)
            Play(layer.States[0], 0, 0);
    }

    /// <summary>Works the mask out for bones that were bound since the last call.</summary>
    public void RefreshMask(PosedTree tree)
    {
        if (layer.Mask.Count > 0 && Allowed?.Length != tree.BoneCount)
            Allowed = MaskFor(tree);
    }

    private bool[] MaskFor(PosedTree tree)
        => [.. Enumerable.Range(0, tree.BoneCount).Select(bone => layer.Mask.Exists(path => tree.IsBelow(bone, path)))];
}
