using System.Numerics;

namespace Engine.Animation;

/// <summary>What an animator does while no camera sees its object. Content and settings give the numbers.</summary>
public enum CullingMode
{
    AlwaysAnimate = 0,

    /// <summary>Time goes on, the pose does not.</summary>
    CullPose = 1,

    /// <summary>Everything stands still.</summary>
    CullCompletely = 2,
}

/// <summary>
/// Plays the states of a controller on its object and the bones below: one after the other or faded into each other, on several layers.
/// </summary>
public sealed partial class Animator : PosedComponent, IReplayed
{
    [Authored] private ControllerAsset? _controller;

    /// <summary>1 is the speed of the clips; not below 0.</summary>
    [Authored] public float Speed = 1;

    /// <summary>Whether clips that walk carry the object along.</summary>
    [Authored] public bool ApplyRootMotion;

    [Authored] public CullingMode CullingMode;

    private ControllerAsset? _started;
    private LayerPlayback[] _layers = [];
    private float[] _parameters = [];

    /// <summary>
    /// What is played. Without one the object keeps its last pose. Taking a controller away and giving the same one back goes on where it was;
    /// another one begins with its first states.
    /// </summary>
    public ControllerAsset? Controller
    {
        get => _controller;
        set => _controller = value;
    }

    /// <summary>The number by which states are compared.</summary>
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

    /// <summary>Puts the object back to how it stood before any clip, finds all bones anew and begins with the first states.</summary>
    public void Rebind()
    {
        Tree.Release();
        _started = null;
    }

    /// <summary>To be called when a part below was exchanged, added or taken away: the states go on and move what is there now.</summary>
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

    /// <summary>Shows a state at once. False when the controller has none of that name.</summary>
    /// <param name="time">Where to begin, in lengths of its clip.</param>
    public bool Play(string state, int layer = 0, double time = 0) => Start(state, layer, time, 0);

    /// <summary>Shows a state at once, some seconds into its clip.</summary>
    public bool PlayFrom(string state, float seconds, int layer = 0)
    {
        if (!Start(state, layer, 0, 0))
            return false;
        ref var playback = ref Layers[layer].Current;
        float length = LengthOf(playback.State);
        playback.Time = playback.TimeBefore = length > 0 ? seconds / length : 0;
        return true;
    }

    /// <summary>Fades to a state over a part of the length of the present one.</summary>
    public bool CrossFade(string state, float part, int layer = 0, double time = 0)
    {
        float length = LayerAt(layer) is { Count: > 0 } playback ? LengthOf(playback.Current.State) : 0;
        return Start(state, layer, time, part * length);
    }

    /// <summary>Fades to a state over some seconds.</summary>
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

    /// <summary>Whether a state is still being faded in.</summary>
    public bool IsInTransition(int layer) => LayerAt(layer) is { IsFading: true };

    /// <summary>The state that plays; during a cross-fade the one that comes.</summary>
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

    /// <summary>Where root motion has brought the object, below its parent.</summary>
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
