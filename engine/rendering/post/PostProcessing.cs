/*
 * Runs the post effects of one camera in two steps. Prepare mixes the values, applies focus and
 * motion blur where needed, makes the bloom texture and sets up the finishing material; Finish
 * draws the texture that Prepare returned. Temporary textures collect in _used and are released
 * only in Finish, so each Prepare needs a Finish after it. The view of the previous frame is kept
 * here, so cameras cannot share an instance.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Turns the linear light that a camera has drawn into the finished picture.</summary>
internal sealed class PostProcessing
{
    private const int BloomSteps = 4;

    private static readonly PropertyId s_grading = "_Grading";
    private static readonly PropertyId s_filter = "_Filter";
    private static readonly PropertyId s_bloomTexture = "_BloomTex";
    private static readonly PropertyId s_bloom = "_Bloom";
    private static readonly PropertyId s_depth = "_DepthTex";
    private static readonly PropertyId s_focus = "_Focus";
    private static readonly PropertyId s_before = "_Before";

    private readonly Material _finish = new("Internal/Finish");
    private readonly Material _bloomStart = new("Internal/BloomStart");
    private readonly Material _bloomShrink = new("Internal/BloomShrink");
    private readonly Material _bloomGrow = new("Internal/BloomGrow");
    private readonly Material _focus = new("Internal/Focus");
    private readonly Material _motion = new("Internal/Motion");
    private readonly List<RenderTexture> _used = [];
    private Matrix4x4 _before;
    /// <summary>
    /// Lies far enough back that the first frame never counts as following a drawn one, when
    /// _before is still empty.
    /// </summary>
    private long _beforeFrame = -10;

    /// <summary>Applies the effects that work on linear light. <see cref="Finish"/> then draws the picture into the current target.</summary>
    public RenderTexture Prepare(RenderTexture light, Camera camera)
    {
        var mix = PostMix.For(camera);
        if (mix.FocusBlur > 0)
            light = Focus(light, mix);
        // Needs the view of the frame directly before. After a pause in drawing, the old view
        // would smear the picture across the whole movement since then.
        if (mix.MotionBlur > 0 && _beforeFrame == Time.Frame - 1)
            light = BlurMotion(light, mix.MotionBlur);
        // Stored even without motion blur, so that the blur can start in the very next frame in
        // which a profile asks for it.
        _before = camera.ViewProjection;
        _beforeFrame = Time.Frame;

        bool blooms = mix.Bloom > 0 && QualitySettings.Current.Bloom;
        _finish.SetTexture(s_bloomTexture, blooms ? MakeBloom(light, mix.BloomThreshold) : Texture2D.Black);
        _finish.SetVector(s_bloom, new Vector4(blooms ? mix.Bloom : 0, mix.Vignette, 0, 0));
        // Exposure becomes a factor: 1 doubles the light, 0 keeps it and -1 halves it.
        _finish.SetVector(s_grading, new Vector4(MathF.Pow(2, mix.Exposure), mix.Contrast, mix.Saturation, 0));
        // A warmth of 1 multiplies red by 1.18, green by 1.02 and blue by 0.8; -1 gives 0.82, 0.98
        // and 1.2.
        var warm = new Vector3(1 + mix.Warmth * 0.18f, 1 + mix.Warmth * 0.02f, 1 - mix.Warmth * 0.2f);
        _finish.SetVector(s_filter, new Vector4(mix.Filter * warm, 0));
        return light;
    }

    public void Finish(RenderTexture light)
    {
        Drawing.DrawCopy(light, _finish);
        foreach (var texture in _used)
            RenderTexture.ReleaseTemporary(texture);
        _used.Clear();
    }

    private RenderTexture Focus(RenderTexture light, in PostMix mix)
    {
        _focus.SetTexture(s_depth, light.Depth);
        _focus.SetVector(s_focus, new Vector4(mix.FocusDistance, mix.FocusRange, mix.FocusBlur * 0.001f, 0));
        return Through(_focus, light);
    }

    private RenderTexture BlurMotion(RenderTexture light, float amount)
    {
        _motion.SetTexture(s_depth, light.Depth);
        _motion.SetMatrix(s_before, _before);
        _motion.SetFloat("_Amount", amount);
        return Through(_motion, light);
    }

    private RenderTexture Through(Material material, RenderTexture light)
    {
        var result = Take(light.Width, light.Height);
        Drawing.Copy(light, result, material);
        return result;
    }

    private RenderTexture Take(int width, int height)
    {
        var texture = RenderTexture.GetTemporary(width, height, format: RenderFormat.Hdr);
        _used.Add(texture);
        return texture;
    }

    // Draws the bright parts into smaller and smaller copies and adds these up again from the smallest. That gives a wide glow at low cost.
    private RenderTexture MakeBloom(RenderTexture light, float threshold)
    {
        _bloomStart.SetFloat("_Threshold", threshold);
        // Focus and motion blur may already have put textures into the list, so the bloom steps
        // are counted from here.
        int first = _used.Count;
        Drawing.Copy(light, Take(light.Width / 4, light.Height / 4), _bloomStart);
        // Each step halves the one before, rounding down: a picture of 1920 x 1080 gives 480 x
        // 270, 240 x 135, 120 x 67 and 60 x 33.
        for (int i = 1; i < BloomSteps; i++)
        {
            var larger = _used[first + i - 1];
            Drawing.Copy(larger, Take(larger.Width / 2, larger.Height / 2), _bloomShrink);
        }

        // Goes from the smallest copy back to the largest, so each one already holds the glow of
        // all smaller ones when it is passed on. The result ends up in the first.
        for (int i = BloomSteps - 1; i > 0; i--)
            Drawing.Copy(_used[first + i], _used[first + i - 1], _bloomGrow);
        return _used[first];
    }
}
