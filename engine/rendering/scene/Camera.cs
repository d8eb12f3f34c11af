using System.Numerics;
using Engine.Window;

namespace Engine.Rendering;

/// <summary>
/// Draws the world from the place of its object, to the screen or into a texture. Cameras are drawn in the order of their depth. Screen places are in
/// pixels from the lower left corner; their third number is the distance from the camera.
/// </summary>
public sealed partial class Camera : Component
{
    /// <summary>The tag that marks the object of the main camera.</summary>
    public const string MainTag = "MainCamera";

    private static readonly List<Camera> s_active = [];
    private static bool s_sorted = true;

    [Authored] private float _fieldOfView = 60;
    [Authored] private bool _orthographic;
    [Authored] private float _orthographicSize = 5;
    [Authored] private float _near = 0.3f;
    [Authored] private float _far = 1000;
    [Authored] private float _depth;
    [Authored] private CameraClear _clear = CameraClear.Sky;
    [Authored] private Color _background = new(0.19f, 0.3f, 0.47f, 0);
    [Authored] private int _cullingMask = -1;
    [Authored] private RenderTexture? _target;
    [Authored] private Rect _viewport = new(0, 0, 1, 1);
    [Authored] private bool _postProcessing = true;
    [Authored] private bool _rendersShadows = true;
    [Authored] private int _rendererIndex;
    [Authored] private Material? _replacement;
    private float _ownAspect;
    private Matrix4x4? _ownView;
    private Matrix4x4? _ownProjection;
    internal PostProcessing? Post;

    /// <summary>The first active camera whose object has the tag <see cref="MainTag"/>, or null.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in s_active)
                if (camera.Owner.Tag == MainTag)
                    return camera;
            return null;
        }
    }

    /// <summary>All active cameras in drawing order.</summary>
    public static IReadOnlyList<Camera> Active
    {
        get
        {
            if (!s_sorted)
                s_active.Sort(static (a, b) => a._depth != b._depth ? a._depth.CompareTo(b._depth) : a.InstanceId.CompareTo(b.InstanceId));
            s_sorted = true;
            return s_active;
        }
    }

    /// <summary>The vertical angle of view in degrees.</summary>
    public float FieldOfView { get => _fieldOfView; set => _fieldOfView = Math.Clamp(value, 0.1f, 179); }

    public bool Orthographic { get => _orthographic; set => _orthographic = value; }

    /// <summary>Half the height of the view in metres, for orthographic cameras.</summary>
    public float OrthographicSize { get => _orthographicSize; set => _orthographicSize = value; }

    public float Near { get => _near; set => _near = value; }

    public float Far { get => _far; set => _far = value; }

    /// <summary>Cameras with a smaller depth are drawn first.</summary>
    public float Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            s_sorted = false;
        }
    }

    public CameraClear Clear { get => _clear; set => _clear = value; }

    public Color Background { get => _background; set => _background = value; }

    /// <summary>One bit for each layer that the camera sees.</summary>
    public int CullingMask { get => _cullingMask; set => _cullingMask = value; }

    /// <summary>The texture that the camera draws into, or null for the screen.</summary>
    public RenderTexture? Target { get => _target.OrNull(); set => _target = value; }

    /// <summary>The part of the target that the camera draws into, from 0 to 1.</summary>
    public Rect Viewport { get => _viewport; set => _viewport = value; }

    public bool PostProcessing { get => _postProcessing; set => _postProcessing = value; }

    /// <summary>Keeps light that is brighter than white for the post-processing, which bloom needs. Drawing is cheaper without it.</summary>
    public bool HighDynamicRange { get; set; } = true;

    public bool RendersShadows { get => _rendersShadows; set => _rendersShadows = value; }

    /// <summary>Which entry of <see cref="RendererData.All"/> draws this camera.</summary>
    public int RendererIndex { get => _rendererIndex; set => _rendererIndex = value; }

    /// <summary>Treats front faces as back faces. Needed for mirrored views.</summary>
    public bool InvertsFaces { get; set; }

    /// <summary>When set, all opaque objects are drawn with this material and transparent ones are left out.</summary>
    public Material? Replacement { get => _replacement.OrNull(); set => _replacement = value; }

    /// <summary>
    /// The place that must stay in view, about the middle of a character. Objects with <see cref="SeeThrough"/> fade when they hide it.
    /// </summary>
    public Vector3? Watched { get; set; }

    internal LampMemory Lamps { get; } = new();

    /// <summary>When false, only the sun lights what this camera sees.</summary>
    public bool UsesLamps { get; set; } = true;

    /// <summary>Values below 1 make objects change to their simpler meshes at a shorter distance than the quality level says.</summary>
    public float DetailBias { get; set; } = 1;

    /// <summary>Passes that only this camera runs, after those of the render features.</summary>
    public List<RenderPass> OwnPasses { get; } = [];

    /// <summary>Up to which distance each layer is seen; 0 means up to <see cref="Far"/>.</summary>
    public float[] LayerDistances { get; set; } = new float[32];

    /// <summary>Only stored, because content sets it. It hides nothing.</summary>
    public bool OcclusionCulling { get; set; }

    public int PixelWidth => (int)MathF.Round(TargetSize.X * _viewport.Width);

    public int PixelHeight => (int)MathF.Round(TargetSize.Y * _viewport.Height);

    /// <summary>Width divided by height. Follows the target until it is set; 0 makes it follow the target again.</summary>
    public float Aspect
    {
        get => _ownAspect > 0 ? _ownAspect : PixelWidth / (float)Math.Max(PixelHeight, 1);
        set => _ownAspect = value;
    }

    /// <summary>
    /// The matrix from the world into the camera's space, in which +Z points ahead. Follows the object unless <see cref="SetView"/> has set another.
    /// </summary>
    public Matrix4x4 View => _ownView ?? ViewFrom(Transform.Position, Transform.Rotation);

    /// <summary>
    /// The matrix from the camera's space to the screen. Follows the camera's settings unless <see cref="SetProjection"/> has set another.
    /// </summary>
    public Matrix4x4 Projection => _ownProjection ?? (_orthographic
        ? Projections.Orthographic(_orthographicSize * 2 * Aspect, _orthographicSize * 2, _near, _far)
        : Projections.Perspective(_fieldOfView, Aspect, _near, _far));

    public Matrix4x4 ViewProjection => View * Projection;

    public Frustum Frustum => new(ViewProjection);

    private Vector2 TargetSize => Target is { } target ? target.Size : GameWindow.Current is { } window ? new Vector2(window.Width, window.Height) : new Vector2(1280, 720);

    public static Matrix4x4 ViewFrom(Vector3 position, Quaternion rotation) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Rotations.Inverse(rotation));

    public void SetView(Matrix4x4? view) => _ownView = view;

    public void SetProjection(Matrix4x4? projection) => _ownProjection = projection;

    /// <summary>Copies the view, target and drawing settings of another camera. The object stays where it is.</summary>
    public void CopyFrom(Camera other)
    {
        _fieldOfView = other._fieldOfView;
        _orthographic = other._orthographic;
        _orthographicSize = other._orthographicSize;
        _near = other._near;
        _far = other._far;
        Depth = other._depth;
        _clear = other._clear;
        _background = other._background;
        _cullingMask = other._cullingMask;
        _target = other._target;
        _viewport = other._viewport;
        _postProcessing = other._postProcessing;
        HighDynamicRange = other.HighDynamicRange;
        _rendersShadows = other._rendersShadows;
        _rendererIndex = other._rendererIndex;
        _ownAspect = other._ownAspect;
        _ownView = other._ownView;
        _ownProjection = other._ownProjection;
        InvertsFaces = other.InvertsFaces;
        other.LayerDistances.CopyTo(LayerDistances, 0);
    }

    /// <summary>Draws the camera now, even when it is switched off. Used for photos and mirrors.</summary>
    /// <param name="handIn">Adds single meshes that belong only to this picture, not to the frame.</param>
    public void Render(Action? handIn = null) => Drawing.RenderNow(this, handIn);

    public Vector3 WorldToViewport(Vector3 world)
    {
        var clip = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        float distance = Vector3.Transform(world, View).Z;
        if (MathF.Abs(clip.W) < 1e-6f)
            return new Vector3(0.5f, 0.5f, distance);
        return new Vector3(clip.X / clip.W * 0.5f + 0.5f, clip.Y / clip.W * 0.5f + 0.5f, distance);
    }

    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    /// <summary>Returns the place in the world at a distance from the camera (z), measured straight ahead.</summary>
    public Vector3 ViewportToWorld(Vector3 place)
    {
        var ray = ViewportToRay(place.XY());
        var ahead = new Vector3(View.M13, View.M23, View.M33);
        Matrix4x4.Invert(View, out var back);
        float along = Vector3.Dot(ray.Direction, ahead);
        float start = Vector3.Dot(ray.Origin - back.Translation, ahead);
        return ray.At((place.Z - start) / (MathF.Abs(along) < 1e-6f ? 1 : along));
    }

    public Vector3 ScreenToWorld(Vector3 place) => ViewportToWorld(ScreenToViewport(place));

    public Ray ScreenToRay(Vector2 place) => ViewportToRay(ScreenToViewport(new Vector3(place, 0)).XY());

    /// <summary>Returns the ray that starts on the near plane and goes through a place of the view.</summary>
    public Ray ViewportToRay(Vector2 place)
    {
        if (!Matrix4x4.Invert(ViewProjection, out var back))
            return new Ray(Transform.Position, Transform.Forward);

        var near = Vector4.Transform(new Vector4(place * 2 - Vector2.One, -1, 1), back);
        var far = Vector4.Transform(new Vector4(place * 2 - Vector2.One, 1, 1), back);
        var from = new Vector3(near.X, near.Y, near.Z) / near.W;
        var to = new Vector3(far.X, far.Y, far.Z) / far.W;
        return new Ray(from, (to - from).Normalized());
    }

    public Vector3 ScreenToViewport(Vector3 place) => new(
        (place.X / TargetSize.X - _viewport.X) / _viewport.Width,
        (place.Y / TargetSize.Y - _viewport.Y) / _viewport.Height,
        place.Z);

    public Vector3 ViewportToScreen(Vector3 place) => new(
        (place.X * _viewport.Width + _viewport.X) * TargetSize.X,
        (place.Y * _viewport.Height + _viewport.Y) * TargetSize.Y,
        place.Z);

    protected internal override void OnEnabled()
    {
        s_active.Add(this);
        s_sorted = false;
    }

    protected internal override void OnDisabled() => s_active.Remove(this);
}
