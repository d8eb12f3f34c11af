/*
 * Works out the post effect values for one camera. For starts from neutral values, lays the
 * camera's own profile over them at full weight and then each matching volume in the order of
 * PostVolume.Active. Lay changes only the groups that a profile sets, so the others keep what
 * earlier profiles gave them.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>The post effects for one camera, mixed from all volumes that apply to it.</summary>
internal struct PostMix
{
    public float Exposure, Contrast, Saturation, Warmth;
    public Vector3 Filter;
    public float Bloom, BloomThreshold;
    public float Vignette;
    public float FocusBlur, FocusDistance, FocusRange;
    public float MotionBlur;

    public static PostMix For(Camera camera)
    {
        var mix = new PostMix { Contrast = 1, Saturation = 1, Filter = Vector3.One, BloomThreshold = 1, FocusRange = 1 };
        // The camera's own profile is the condition for all effects: without one, the volumes are
        // ignored too and the neutral values are returned.
        if (RendererData.Of(camera).PostProfile.OrNull() is { } own)
            mix.Lay(own, 1);
        else
            return mix;

        foreach (var volume in PostVolume.Active)
            if (volume.Profile is { } profile && volume.Weight > 0 && (volume.CameraLayers & 1 << camera.Owner.Layer) != 0)
                mix.Lay(profile, volume.Weight);
        return mix;
    }

    private void Lay(PostProfile profile, float weight)
    {
        if ((profile.Sets & PostEffects.Grading) != 0)
        {
            Mix(ref Exposure, profile.Exposure, weight);
            Mix(ref Contrast, profile.Contrast, weight);
            Mix(ref Saturation, profile.Saturation, weight);
            Mix(ref Warmth, profile.Warmth, weight);
            Filter = Vector3.Lerp(Filter, Colors.ToLinear(profile.Filter), weight);
        }

        if ((profile.Sets & PostEffects.Bloom) != 0)
        {
            Mix(ref Bloom, profile.Bloom, weight);
            Mix(ref BloomThreshold, profile.BloomThreshold, weight);
        }

        if ((profile.Sets & PostEffects.Vignette) != 0)
            Mix(ref Vignette, profile.Vignette, weight);

        if ((profile.Sets & PostEffects.DepthOfField) != 0)
        {
            Mix(ref FocusBlur, profile.FocusBlur, weight);
            Mix(ref FocusDistance, profile.FocusDistance, weight);
            Mix(ref FocusRange, profile.FocusRange, weight);
        }

        if ((profile.Sets & PostEffects.MotionBlur) != 0)
            Mix(ref MotionBlur, profile.MotionBlur, weight);
    }

    /// <summary>
    /// Moves the value part of the way, so the order of profiles matters. Bloom 0.25 mixed towards
    /// 1 at weight 0.5 gives 0.625; a following volume with 0 at weight 0.5 leaves 0.3125.
    /// </summary>
    private static void Mix(ref float value, float to, float weight) => value += (to - value) * weight;
}
