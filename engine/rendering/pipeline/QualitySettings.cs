namespace Engine.Rendering;

public enum ShadowCasters { None, Characters, All }

/// <summary>How much the picture may cost. Levels go from the weakest device up; the current one can be changed in play.</summary>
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

    /// <summary>Megabytes and milliseconds that a frame may spend on sending textures. Stored for scripts that set them: a desktop sends at once.</summary>
    public static (int BufferSize, int TimeSlice) Uploads { get; set; } = (4, 2);

    public string Name { get; init; } = "";
    public ShadowCasters ShadowCasters { get; init; }

    /// <summary>Width of the shadow map in texels.</summary>
    public int ShadowSize { get; init; }

    /// <summary>How far from the camera shadows are drawn, in metres.</summary>
    public float ShadowDistance { get; init; }

    /// <summary>Lights beside the sun.</summary>
    public int Lamps { get; init; }

    /// <summary>1, or 4 for anti-aliasing.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Size of the world's picture against the screen; the interface is always sharp.</summary>
    public float RenderScale { get; init; } = 1;

    /// <summary>Simpler shading in all shaders of the world, straight to the screen without effects on the finished picture.</summary>
    public bool Lean { get; init; }

    public bool Bloom { get; init; } = true;

    /// <summary>Above 1 detailed forms are kept up to greater distances.</summary>
    public float LodBias { get; init; } = 1;
}
