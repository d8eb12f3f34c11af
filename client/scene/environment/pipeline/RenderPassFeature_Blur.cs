/*
 * Shrinks the camera's picture into a temporary target, blurs it by copying it to and fro with the
 * material, and copies the result back. AddPasses makes the material once and sets its values for
 * each pass, so later changes to the radius or background are used, but a new shader name isn't
 * while a material exists.
 */
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Blurs the whole picture at a smaller size, with a background picture laid over it.</summary>
public sealed class RenderPassFeature_Blur : RenderFeature
{
    [Authored] public BlurSettings setting = new();

    private ActionPass m_ScriptablePass = null!;

    public override void Create() => m_ScriptablePass = new ActionPass(setting.renderPassEvent, Execute);

    public override void AddPasses(RenderContext context)
    {
        setting._Material ??= ActionPass.MaterialOf(Shader.Find(setting.Shader_name));
        if (!setting._Material.IsAlive())
            return;
        setting._Material.SetTexture("_ViceTex", setting.m_BgTexture);
        setting._Material.SetFloat("_BlurRadius", setting.BlurRadius);
        context.Add(m_ScriptablePass);
    }

    private void Execute(RenderContext context)
    {
        RenderTexture source = context.ColorTarget, small = context.GetTemporary(setting.downSample);
        context.Copy(source, small);
        // The camera's own target serves as the second buffer. With 3 iterations there are 6
        // copies with the material; with 0 the picture is only shrunk and enlarged.
        for (int i = 0; i < setting.iteration; i++)
        {
            context.Copy(small, source, setting._Material);
            context.Copy(source, small, setting._Material);
        }

        // Each iteration ends in the small target, so the result must be brought back.
        context.Copy(small, source);
    }

    [Authored]
    public sealed class BlurSettings
    {
        public RenderMoment renderPassEvent = RenderMoment.AfterOpaques;
        public Material? _Material;
        public string Shader_name = ShaderNameConsts.Post_SimpleBlur;
        public Texture2D? m_BgTexture;
        public float BlurRadius = 1;
        public int downSample = 2;
        public int iteration = 3;
    }
}
