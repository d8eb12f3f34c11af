namespace Engine.Rendering;

/// <summary>Applies a post profile while its object is active. Volumes with a higher priority are applied later and override the others.</summary>
public sealed class PostVolume : Component
{
    private static readonly List<PostVolume> s_active = [];

    [Authored] private PostProfile? _profile;
    [Authored] private float _weight = 1;
    [Authored] private float _priority;
    [Authored] private int _layersOfCameras = -1;

    internal static List<PostVolume> Active => s_active;

    public PostProfile? Profile { get => _profile.OrNull(); set => _profile = value; }

    /// <summary>0 has no effect, 1 the full effect.</summary>
    public float Weight { get => _weight; set => _weight = Math.Clamp(value, 0, 1); }

    public float Priority
    {
        get => _priority;
        set
        {
            _priority = value;
            Sort();
        }
    }

    /// <summary>One bit for each layer. The volume affects only cameras whose object is in one of these layers.</summary>
    public int CameraLayers { get => _layersOfCameras; set => _layersOfCameras = value; }

    protected internal override void OnEnabled()
    {
        s_active.Add(this);
        Sort();
    }

    protected internal override void OnDisabled() => s_active.Remove(this);

    private static void Sort() => s_active.Sort(static (a, b) => a._priority != b._priority ? a._priority.CompareTo(b._priority) : a.InstanceId.CompareTo(b.InstanceId));
}
