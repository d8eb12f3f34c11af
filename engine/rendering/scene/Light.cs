using System.Numerics;

namespace Engine.Rendering;

public enum LightKind { Directional, Point, Spot }

/// <summary>
/// A lamp, or a sun that shines along the forward axis of its object. Only the sun casts shadows: the light that <see cref="RenderSettings.Sun"/>
/// names, or else the brightest directional one.
/// </summary>
public sealed class Light : Component
{
    private static readonly List<Light> s_active = [];

    [Authored] private LightKind _kind;
    [Authored] private Color _color = Color.White;
    [Authored] private float _intensity = 1;
    [Authored] private float _bounceIntensity = 1;
    [Authored] private float _range = 10;
    [Authored] private float _spotAngle = 30;
    [Authored] private int _cullingMask = -1;
    [Authored] private bool _castsShadows = true;
    [Authored] private float _shadowStrength = 1;
    [Authored] private LightBaking _baking = new();

    internal static List<Light> Active => s_active;

    public LightKind Kind { get => _kind; set => _kind = value; }

    public Color Color { get => _color; set => _color = value; }

    public float Intensity { get => _intensity; set => _intensity = value; }

    public float BounceIntensity { get => _bounceIntensity; set => _bounceIntensity = value; }

    /// <summary>How far the light of a lamp reaches, in metres.</summary>
    public float Range { get => _range; set => _range = value; }

    /// <summary>The full opening angle of a spot light, in degrees.</summary>
    public float SpotAngle { get => _spotAngle; set => _spotAngle = value; }

    /// <summary>One bit for each layer that the light shines on.</summary>
    public int CullingMask { get => _cullingMask; set => _cullingMask = value; }

    public bool CastsShadows { get => _castsShadows; set => _castsShadows = value; }

    public float ShadowStrength { get => _shadowStrength; set => _shadowStrength = value; }

    public LightBaking Baking { get => _baking; set => _baking = value; }

    /// <summary>When the light was switched on, in unscaled time.</summary>
    internal double ShinesSince { get; private set; }

    internal Vector3 Energy => Colors.ToLinear(_color) * _intensity;

    protected internal override void OnEnabled()
    {
        s_active.Add(this);
        ShinesSince = Time.UnscaledNow;
    }

    protected internal override void OnDisabled() => s_active.Remove(this);
}
