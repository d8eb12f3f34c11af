namespace Engine.Rendering;

/// <summary>The groups of values that a profile sets. It leaves the others as they are.</summary>
[Flags]
public enum PostEffects { None = 0, Grading = 1, Bloom = 2, Vignette = 4, DepthOfField = 8, MotionBlur = 16, All = 31 }

/// <summary>The values of the post effects: brightness, colours, glow, sharpness.</summary>
public sealed class PostProfile : Asset
{
    public PostProfile(string name = "") : base(name)
    {
    }

    [Authored] public PostEffects Sets = PostEffects.All;

    /// <summary>Changes the brightness in photographic steps: each step up doubles it.</summary>
    [Authored] public float Exposure;
    [Authored] public float Contrast = 1.04f;
    [Authored] public float Saturation = 1.08f;

    /// <summary>Negative values give cooler colours, positive ones warmer; 1 is strong.</summary>
    [Authored] public float Warmth;
    [Authored] public Color Filter = Color.White;
    [Authored] public float Bloom = 0.25f;

    /// <summary>Only light brighter than this glows. 1 is about white paper in the sun.</summary>
    [Authored] public float BloomThreshold = 1.1f;
    [Authored] public float Vignette = 0.12f;

    /// <summary>The strongest blur outside the focus, in thousandths of the picture's height; 0 for none.</summary>
    [Authored] public float FocusBlur;
    [Authored] public float FocusDistance = 10;

    /// <summary>How many metres in front of and behind the focus are sharp.</summary>
    [Authored] public float FocusRange = 5;

    /// <summary>How strongly the picture blurs when the camera moves, from 0 to 1: the part of a frame for which the shutter is open.</summary>
    [Authored] public float MotionBlur;
}
