using System.Numerics;

namespace Engine.Animation;

/// <summary>What an animator does while no camera sees its object. The numbers are used in content and settings.</summary>
public enum CullingMode
{
    AlwaysAnimate = 0,

    /// <summary>The animation's time continues, but the object is not moved.</summary>
    CullPose = 1,

    /// <summary>The animation is stopped.</summary>
    CullCompletely = 2,
}

/// <summary>
/// Plays the states of a controller on its object and everything below it. States can follow each other or be cross-faded, on several layers.
/// </summary>
public sealed partial class Animator : PosedComponent, IReplayed
{
    [Authored] private ControllerAsset? _controller;

    /// <summary>1 is the normal speed. Negative values count as 0.</summary>
    [Authored] public float Speed = 1;

    /// <summary>True to let clips with a walking movement move the object itself.</summary>
    [Authored] public bool ApplyRootMotion;

    [Authored] public CullingMode CullingMode;

    private ControllerAsset? _started;
    private LayerPlayback[] _layers = [];
    private float[] _parameters = [];

    /// <summary>
    /// The controller that is played. When it is null, the object keeps its last pose. If the same controller is set again later, the animation
    /// continues; a different one begins with its first states.
    /// </summary>
    public ControllerAsset? Controller
    {
        get => _controller;
        set => _controller = value;
    }

    /// <summary>The number by which state names are compared.</summary>
    public static int HashOf(string name)
    {
        uint hash = 2166136261;
        foreach (char c in name)
            hash = (hash ^ c) * 16777619;
        return (int)hash;
    }

    private LayerPlayback[] Layers
    {
        get
        {
            if (_controller != null && _started != _controller)
                StartController(_controller);
            return _controller == null ? [] : _layers;
        }
    }

    private void StartController(ControllerAsset controller)
    {
        _started = controller;
        _wasPosed = false;
        _layers = [.. controller.Base.Layers.Select(layer => new LayerPlayback(layer))];
        _parameters = [.. controller.Base.Parameters.Select(p => p.Value)];
        foreach (var layer in _layers)
            layer.Restart();
    }

    /// <summary>Restores the object as it was before any clip, searches all bones again and starts from the first states.</summary>
    public void Rebind()
    {
        Tree.Release();
        _started = null;
    }

    /// <summary>Call this after parts of the model were added, replaced or removed. The animation continues with the new parts.</summary>
    public void FindTargetsAgain()
    {
        Tree.DropDeparted();
        foreach (var layer in _layers)
            layer.Unbind();
        _pose.CopyFrom([], []);
        _wasPosed = false;
        _searchedIn = -FramesBetweenSearches;
    }

    void IReplayed.ReplayFromStart()
    {
        _wasPosed = false;
        foreach (var layer in _layers)
            layer.Restart();
        for (int i = 0; i < _parameters.Length && i < _started?.Base.Parameters.Count; i++)
            _parameters[i] = _started.Base.Parameters[i].Value;
    }

    public int LayerCount => Layers.Length;

    public float GetLayerWeight(int layer) => LayerAt(layer)?.Weight ?? 0;

    public void SetLayerWeight(int layer, float weight)
    {
        if (LayerAt(layer) is { } playback)
            playback.Weight = Math.Clamp(weight, 0, 1);
    }

    private LayerPlayback? LayerAt(int layer)
    {
        var layers = Layers;
        return (uint)layer < (uint)layers.Length ? layers[layer] : null;
    }

    /// <summary>Switches to a state immediately. Returns false when the controller has no state with this name.</summary>
    /// <param name="time">The start time as a multiple of the clip's length.</param>
    public bool Play(string state, int layer = 0, double time = 0) => Start(state, layer, time, 0);

    /// <summary>Switches to a state immediately, starting at the given second of its clip.</summary>
    public bool PlayFrom(string state, float seconds, int layer = 0)
    {
        if (!Start(state, layer, 0, 0))
            return false;
        ref var playback = ref Layers[layer].Current;
        float length = LengthOf(playback.State);
        playback.Time = playback.TimeBefore = length > 0 ? seconds / length : 0;
        return true;
    }

    /// <summary>Cross-fades to a state. The duration is a fraction of the current clip's length.</summary>
    public bool CrossFade(string state, float part, int layer = 0, double time = 0)
    {
        float length = LayerAt(layer) is { Count: > 0 } playback ? LengthOf(playback.Current.State) : 0;
        return Start(state, layer, time, part * length);
    }

    /// <summary>Cross-fades to a state over the given number of seconds.</summary>
    public bool CrossFadeSeconds(string state, float seconds, int layer = 0, double time = 0) => Start(state, layer, time, seconds);

    private bool Start(string name, int layer, double time, float fadeSeconds)
    {
        if (LayerAt(layer) is not { } playback)
            return false;
        if (FindState(playback.Layer, HashOf(name)) is not { } state)
        {
            Log.Once(LogLevel.Warning, $"{Owner.Path}: the controller {_controller?.Name} has no state \"{name}\" on layer {layer}");
            return false;
        }
        playback.Play(state, time, fadeSeconds);
        return true;
    }

    private static ControllerState? FindState(ControllerLayer layer, int hash)
    {
        foreach (var state in layer.States)
            if (state.Hash == hash)
                return state;
        return null;
    }

    public bool HasState(int layer, int hash) => LayerAt(layer) is { } playback && FindState(playback.Layer, hash) != null;

    public bool HasState(string name, int layer = 0) => HasState(layer, HashOf(name));

    /// <summary>True while a cross-fade is in progress.</summary>
    public bool IsInTransition(int layer) => LayerAt(layer) is { IsFading: true };

    /// <summary>The current state; during a cross-fade, the new one.</summary>
    public StateInfo GetState(int layer)
    {
        if (LayerAt(layer) is not { Count: > 0 } playback)
            return default;
        ref var current = ref playback.Current;
        var clip = _controller!.ClipOf(current.State).OrNull();
        return new StateInfo(current.State.Name, current.State.Hash, current.Time, LengthOf(current.State), clip?.Loops ?? false);
    }

    private float LengthOf(ControllerState state)
    {
        float length = _controller?.ClipOf(state).OrNull()?.Length ?? 0;
        return state.Speed > 0 ? length / state.Speed : length;
    }

    /// <summary>The position of the object relative to its parent, as changed by root motion.</summary>
    public Vector3 RootPosition
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    public void SetFloat(string parameter, float value)
    {
        if (IndexOfParameter(parameter) is >= 0 and var index)
            _parameters[index] = value;
    }

    public float GetFloat(string parameter) => IndexOfParameter(parameter) is >= 0 and var index ? _parameters[index] : 0;

    public void SetBool(string parameter, bool value) => SetFloat(parameter, value ? 1 : 0);

    private int IndexOfParameter(string name)
    {
        if (Layers.Length == 0)
            return -1;
        var parameters = _controller!.Base.Parameters;
        for (int i = 0; i < parameters.Count && i < _parameters.Length; i++)
            if (parameters[i].Name == name)
                return i;
        return -1;
    }
}
