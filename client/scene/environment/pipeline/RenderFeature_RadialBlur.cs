/*
 * Keeps a static list of cameras, shared by all instances of this feature, and adds its pass only
 * for a camera in that list. The material is made on first use, and Execute gives it the current
 * factor and centre before each filtering. RadialBlurEffect uses Tune as well, so both effects
 * scale their values alike.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Blurs the picture of chosen cameras outwards from a point.</summary>
public sealed class RenderFeature_RadialBlur : RenderFeature
{
    private const int TargetSize = 1024;
    private const float FactorUnit = 0.001f;
    private static readonly List<Camera> sEnableCams = [];

    [Authored] public RadialBlurSettings setting = new();

    private ActionPass m_ScriptablePass = null!;

    public static void AddCamera(Camera? camera)
    {
        // A camera is kept only once, because Remove takes out a single entry and a duplicate
        // would leave the blur on.
        if (camera.IsAlive() && !sEnableCams.Contains(camera))
            sEnableCams.Add(camera);
    }

    public static void RemoveCamera(Camera? camera) => sEnableCams.Remove(camera!);

    public override void Create() => m_ScriptablePass = new ActionPass(setting.renderPassEvent, Execute);

    public override void AddPasses(RenderContext context)
    {
        if (!sEnableCams.Contains(context.Camera))
            return;

        // The shader is searched here, because it is loaded with the content, when there already is a camera.
        setting._Material ??= ActionPass.MaterialOf(setting._Shader ??= Shader.Find(ShaderNameConsts.UI_RadiaBlur));
        if (setting._Material.IsAlive())
            context.Add(m_ScriptablePass);
    }

    /// <summary>
    /// Scales the authored factor to the shader's unit: the default 10 is sent as 10 * 0.001 =
    /// 0.01.
    /// </summary>
    internal static void Tune(Material material, float factor, Vector2 center)
    {
        material.SetFloat("_BlurFactor", factor * FactorUnit);
        material.SetVector("_BlurCenter", new Vector4(center, 0, 0));
    }

    private void Execute(RenderContext context)
    {
        // The material can't be null here, because AddPasses queues the pass only after checking
        // it.
        Tune(setting._Material!, setting.blurFactor, setting.blurCenter);
        ActionPass.Filter(context, context.GetTemporary(TargetSize, TargetSize), setting._Material);
    }

    [Authored]
    public sealed class RadialBlurSettings
    {
        public RenderMoment renderPassEvent = RenderMoment.AfterTransparents;
        public Material? _Material;
        public Shader? _Shader;
        public float blurFactor = 10;
        public Vector2 blurCenter = new(0.5f);
    }
}
