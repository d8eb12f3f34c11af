namespace Engine.Rendering;

/// <summary>Which groups of values a profile sets; the others stay as they are.</summary>
[Flags]
public enum PostEffects { None = 0, Grading = 1, Bloom = 2, Vignette = 4, DepthOfField = 8, MotionBlur = 16, All = 31 }

/// <summary>How the finished picture looks: brightness, colours, glow, sharpness.</summary>
public sealed class PostProfile : Asset
{
    public PostProfile(string name = "") : base(name)
    {
    }

    [Authored] public PostEffects Sets = PostEffects.All;

    /// <summary>Steps of a camera: 1 is twice as bright.</summary>
    [Authored] public float Exposure;
    [Authored] public float Contrast = 1.04f;
    [Authored] public float Saturation = 1.08f;

    /// <summary>Below 0 cooler, above 0 warmer; 1 is strong.</summary>
    [Authored] public float Warmth;
    [Authored] public Color Filter = Color.White;
    [Authored] public float Bloom = 0.25f;

    /// <summary>Light above this glows. 1 is white paper in the sun.</summary>
    [Authored] public float BloomThreshold = 1.1f;
    [Authored] public float Vignette = 0.12f;

    /// <summary>Greatest blur outside the focus, in thousandths of the picture's height; 0 for none.</summary>
    [Authored] public float FocusBlur;
    [Authored] public float FocusDistance = 10;

    /// <summary>Metres before and behind the focus that stay sharp.</summary>
    [Authored] public float FocusRange = 5;

    /// <summary>0 to 1: the part of a frame for which the shutter is open when the camera moves.</summary>
    [Authored] public float MotionBlur;
}
