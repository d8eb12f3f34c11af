namespace Engine.Rendering;

public enum ShadowCasters { None, Characters, All }

/// <summary>
/// How much work the drawing may take. The levels go from the weakest devices to the strongest; the current settings can be changed during play.
/// </summary>
public sealed record QualitySettings
{
    private static int s_level = 2;
    private static QualitySettings s_current;

    public static QualitySettings[] Levels { get; } =
    [
        new() { Name = "Lowest", ShadowCasters = ShadowCasters.Characters, ShadowSize = 512, ShadowDistance = 18, Lamps = 4, Lean = true, Bloom = false, LodBias = 0.6f },
        new() { Name = "Low", ShadowCasters = ShadowCasters.Characters, ShadowSize = 1024, ShadowDistance = 35, Lamps = 4, LodBias = 0.8f },
        new() { Name = "Medium", ShadowCasters = ShadowCasters.All, ShadowSize = 2048, ShadowDistance = 60, Lamps = 6 },
        new() { Name = "High", ShadowCasters = ShadowCasters.All, ShadowSize = 4096, ShadowDistance = 90, Lamps = 8, Samples = 4, LodBias = 1.5f },
    ];

    static QualitySettings() => s_current = Levels[s_level];

    public static QualitySettings Current
    {
        get => s_current;
        set
        {
            s_current = value;
            Texture.RefreshSampling();
        }
    }

    public static int Level
    {
        get => s_level;
        set
        {
            s_level = Math.Clamp(value, 0, Levels.Length - 1);
            Current = Levels[s_level];
        }
    }

    /// <summary>
    /// The buffer size in megabytes and the time per frame in milliseconds for sending textures. Only stored for scripts that set them: this program
    /// sends textures at once.
    /// </summary>
    public static (int BufferSize, int TimeSlice) Uploads { get; set; } = (4, 2);

    public string Name { get; init; } = "";
    public ShadowCasters ShadowCasters { get; init; }

    /// <summary>Width and height of the shadow map in texels.</summary>
    public int ShadowSize { get; init; }

    /// <summary>Up to which distance from the camera shadows are drawn, in metres.</summary>
    public float ShadowDistance { get; init; }

    /// <summary>The greatest number of lights besides the sun.</summary>
    public int Lamps { get; init; }

    /// <summary>Samples per pixel: 1, or 4 for anti-aliasing.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Size of the world's picture in relation to the screen. The interface always has the full size.</summary>
    public float RenderScale { get; init; } = 1;

    /// <summary>Simpler shading for the world, drawn straight to the screen without post-processing.</summary>
    public bool Lean { get; init; }

    public bool Bloom { get; init; } = true;

    /// <summary>Multiplies the distances at which simpler meshes replace detailed ones.</summary>
    public float LodBias { get; init; } = 1;
}
