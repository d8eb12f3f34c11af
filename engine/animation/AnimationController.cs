namespace Engine.Animation;

/// <summary>What an <see cref="Animator"/> plays: layers of named states, as data that all animators share.</summary>
public abstract class ControllerAsset(string name) : Asset(name)
{
    /// <summary>The layers and parameters, also when clips are replaced.</summary>
    public abstract AnimationController Base { get; }

    /// <summary>The clip that a state plays, or null.</summary>
    public abstract AnimationClip? ClipOf(ControllerState state);

    /// <summary>The clips of all states.</summary>
    public IEnumerable<AnimationClip> Clips => Base.Layers.SelectMany(l => l.States).Select(ClipOf).OfType<AnimationClip>().Distinct();
}

/// <summary>Layers of named states with a clip each, parameters and simple transitions.</summary>
public sealed class AnimationController(string name = "") : ControllerAsset(name)
{
    [Authored] public List<ControllerLayer> Layers = [];
    [Authored] public List<ControllerParameter> Parameters = [];

    public override AnimationController Base => this;

    public override AnimationClip? ClipOf(ControllerState state) => state.Clip;

    public ControllerLayer AddLayer(string name, float weight = 1)
    {
        var layer = new ControllerLayer { Name = name, Weight = weight };
        Layers.Add(layer);
        return layer;
    }

    public void AddParameter(string name, float value) => Parameters.Add(new ControllerParameter { Name = name, Value = value });
}

/// <summary>
/// Lies over a controller and puts other clips in place of those that its states bring along, by their names.
/// A change counts at once, also for states that play. Only one that fades out because it has begun anew keeps its clip.
/// </summary>
public sealed class ControllerOverrides(ControllerAsset controller) : ControllerAsset(controller.Name)
{
    private readonly Dictionary<string, AnimationClip> _clips = [];

    public override AnimationController Base { get; } = controller.Base;

    /// <summary>The clip in place of a placeholder; null gives the placeholder back. Without a replacement the placeholder itself is read.</summary>
    public AnimationClip? this[string placeholder]
    {
        get => _clips.GetValueOrDefault(placeholder) ?? FindPlaceholder(placeholder);
        set
        {
            if (value == null)
                _clips.Remove(placeholder);
            else
                _clips[placeholder] = value;
        }
    }

    private AnimationClip? FindPlaceholder(string name)
    {
        foreach (var layer in Base.Layers)
            foreach (var state in layer.States)
                if (state.Clip != null && state.PlaceholderName == name)
                    return state.Clip;
        return null;
    }

    public void Clear() => _clips.Clear();

    public override AnimationClip? ClipOf(ControllerState state)
        => state.Clip != null && _clips.TryGetValue(state.PlaceholderName, out var clip) ? clip : state.Clip;
}

/// <summary>States that pose the object together with those of other layers: a later layer covers the earlier ones by its weight.</summary>
[Authored]
public sealed class ControllerLayer
{
    public string Name = "";
    public float Weight = 1;

    /// <summary>The first one plays until another is asked for.</summary>
    public List<ControllerState> States = [];

    /// <summary>Paths of objects that the layer may move, with all below them. Empty: everything.</summary>
    public List<string> Mask = [];

    /// <summary>A parameter that the speed of this layer is multiplied with. Empty: none.</summary>
    public string SpeedParameter = "";

    public ControllerState AddState(string name, AnimationClip? clip = null)
    {
        var state = new ControllerState { Name = name, Clip = clip, Placeholder = clip?.Name ?? "" };
        States.Add(state);
        return state;
    }
}

[Authored]
public sealed class ControllerState
{
    public string Name = "";
    public AnimationClip? Clip;

    /// <summary>By this name another clip can take the place of the state's own, which may have to be called otherwise in a bundle. Empty: the clip's name.</summary>
    public string Placeholder = "";
    public float Speed = 1;

    /// <summary>Looked at in their order while the state plays.</summary>
    public List<ControllerTransition> Transitions = [];

    private int _hash;

    internal string PlaceholderName => Placeholder.Length > 0 ? Placeholder : Clip?.Name ?? "";

    public int Hash => _hash != 0 ? _hash : _hash = Animator.HashOf(Name);
}

/// <summary>Leads to another state of the layer when all its conditions hold.</summary>
[Authored]
public sealed class ControllerTransition
{
    public string To = "";

    /// <summary>Seconds of the cross-fade.</summary>
    public float Seconds = 0.2f;

    /// <summary>The part of the clip that must have been played first, 1 for all of it. Below 0: it need not.</summary>
    public float AfterPart = -1;

    public List<ControllerCondition> Conditions = [];
}

public enum ConditionKind
{
    IsTrue,
    IsFalse,
    Above,
    Below,
}

[Authored]
public sealed class ControllerCondition
{
    public string Parameter = "";
    public ConditionKind Kind;
    public float Limit;

    public bool Holds(float value) => Kind switch
    {
        ConditionKind.IsTrue => value != 0,
        ConditionKind.IsFalse => value == 0,
        ConditionKind.Above => value > Limit,
        _ => value < Limit,
    };
}

/// <summary>A number or switch (0 or 1) of each animator that plays the controller.</summary>
[Authored]
public sealed class ControllerParameter
{
    public string Name = "";
    public float Value;
}
