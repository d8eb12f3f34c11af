using System.Numerics;

namespace Engine.Rendering;

public enum AmbientMode { Sky = 0, ThreeColors = 1, Flat = 3 }

public enum ReflectionMode { Sky, Custom }

/// <summary>The ambient light, fog, sky and lightmaps of a scene. As one record they can be saved and restored as a whole.</summary>
[Authored]
public sealed record RenderSettings
{
    /// <summary>The settings of the scene.</summary>
    public static RenderSettings Current { get; set; } = new();

    /// <summary>
    /// Settings that are used instead of the scene's while this isn't null. For example, a view that hides the scene can have its own light.
    /// </summary>
    public static RenderSettings? Override { get; set; }

    /// <summary>The settings that are drawn with now.</summary>
    public static RenderSettings Drawn => Override ?? Current;

    public Color SubtractiveShadowColor { get; set; } = new(0.42f, 0.48f, 0.63f);
    public AmbientMode AmbientMode { get; set; } = AmbientMode.ThreeColors;
    public float AmbientIntensity { get; set; } = 1;
    public Color AmbientLight { get; set; } = new(0.42f, 0.46f, 0.55f);
    public Color AmbientSky { get; set; } = new(0.52f, 0.6f, 0.74f);
    public Color AmbientEquator { get; set; } = new(0.44f, 0.47f, 0.52f);
    public Color AmbientGround { get; set; } = new(0.27f, 0.25f, 0.22f);
    public ReflectionMode ReflectionMode { get; set; }
    public int ReflectionResolution { get; set; } = 128;
    public float ReflectionIntensity { get; set; } = 1;
    public int ReflectionBounces { get; set; } = 1;

    /// <summary>A <see cref="Cubemap"/> that shiny surfaces mirror when the mode is custom. Without it they show only highlights.</summary>
    public Texture? CustomReflection { get; set; }

    internal Cubemap? Surroundings => ReflectionMode == ReflectionMode.Custom && ReflectionIntensity > 0 ? (CustomReflection as Cubemap).OrNull() : null;

    public bool Fog { get; set; } = true;
    public Color FogColor { get; set; } = new(0.68f, 0.78f, 0.88f);
    public float FogStart { get; set; } = 30;
    public float FogEnd { get; set; } = 600;

    /// <summary>The fog is thick up to this height and thins out above it.</summary>
    public float FogHeight { get; set; } = 10;

    /// <summary>Over how many metres of height the fog thins to a third.</summary>
    public float FogHeightRange { get; set; } = 60;

    public Material? Skybox { get; set; }

    /// <summary>The light that counts as the sun. When null, the brightest directional light does.</summary>
    public Light? Sun { get; set; }

    /// <summary>Content may leave entries empty.</summary>
    public Lightmap?[] Lightmaps { get; set; } = [];

    internal void Describe(ref FrameConstants frame)
    {
        bool flat = AmbientMode == AmbientMode.Flat;
        frame.AmbientSky = Ambient(flat ? AmbientLight : AmbientSky);
        frame.AmbientSky.W = ReflectionIntensity;
        frame.AmbientEquator = Ambient(flat ? AmbientLight : AmbientEquator);
        frame.AmbientGround = Ambient(flat ? AmbientLight : AmbientGround);
        frame.FogColor = new Vector4(Colors.ToLinear(FogColor), Fog ? 1 : 0);
        frame.FogRange = new Vector4(FogStart, 1 / MathF.Max(FogEnd - FogStart, 0.01f), FogHeight, 1 / MathF.Max(FogHeightRange, 0.01f));
    }

    private Vector4 Ambient(Color color) => new(Colors.ToLinear(color) * AmbientIntensity, 0);

    internal Texture? FindLightmap(int index) => (uint)index < (uint)Lightmaps.Length ? Lightmaps[index]?.Color.OrNull() : null;
}
