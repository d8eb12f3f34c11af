namespace Engine.Animation;

/// <summary>The data that an <see cref="Animator"/> plays: layers of named states. Several animators can share it.</summary>
public abstract class ControllerAsset(string name) : Asset(name)
{
    /// <summary>The controller with the layers and parameters. <see cref="ControllerOverrides"/> returns the one that it is based on.</summary>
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
/// A controller that plays other clips in the states of an existing one. The clips to replace are given by name. A change takes effect at once, also
/// in a state that is playing. Only a state that is fading out because it was started again keeps its clip.
/// </summary>
public sealed class ControllerOverrides(ControllerAsset controller) : ControllerAsset(controller.Name)
{
    private readonly Dictionary<string, AnimationClip> _clips = [];

    public override AnimationController Base { get; } = controller.Base;

    /// <summary>
    /// The clip that replaces the one with this name. Without a replacement, the original clip is returned. Null removes the replacement.
    /// </summary>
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

/// <summary>
/// A group of states, of which one plays at a time. The layers are combined: each layer covers the ones before it according to its weight.
/// </summary>
[Authored]
public sealed class ControllerLayer
{
    public string Name = "";
    public float Weight = 1;

    /// <summary>The states. The first one plays until another is requested.</summary>
    public List<ControllerState> States = [];

    /// <summary>The objects that the layer may move, including everything below them. Empty for all objects.</summary>
    public List<string> Mask = [];

    /// <summary>The name of a parameter by which the speed of this layer is multiplied. Empty for none.</summary>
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

    /// <summary>
    /// The name by which the state's clip can be replaced. Needed when the clip has another name in its bundle. If empty, the clip's name counts.
    /// </summary>
    public string Placeholder = "";
    public float Speed = 1;

    /// <summary>The transitions from this state. They are checked in this order while the state plays.</summary>
    public List<ControllerTransition> Transitions = [];

    private int _hash;

    internal string PlaceholderName => Placeholder.Length > 0 ? Placeholder : Clip?.Name ?? "";

    public int Hash => _hash != 0 ? _hash : _hash = Animator.HashOf(Name);
}

/// <summary>Changes to another state of the layer when all its conditions are met.</summary>
[Authored]
public sealed class ControllerTransition
{
    public string To = "";

    /// <summary>The duration of the cross-fade in seconds.</summary>
    public float Seconds = 0.2f;

    /// <summary>
    /// How much of the clip must have been played before the transition is allowed; 1 for the whole clip. Below 0 there is no such condition.
    /// </summary>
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

/// <summary>A value that each animator has for itself. Switches are stored as 0 or 1.</summary>
[Authored]
public sealed class ControllerParameter
{
    public string Name = "";
    public float Value;
}
