/*
 * Keeps one instance across scene changes, through which the static methods reach the renderers.
 * Without a living instance the list of renderers is empty and these methods do nothing.
 */
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Sets the renderers and switches their features during play. The first feature of each is the outline, the second the radial blur.</summary>
public sealed class RenderPipelineSetting : Component
{
    private static RenderPipelineSetting? s_Instance;

    [Authored] public List<RendererData> m_MainRenders = [];
    [Authored] public PostProfile? m_DefaultPostData;

    public static RenderPipelineSetting? instance => s_Instance.OrNull();

    private static IEnumerable<RendererData> Renderers => instance?.m_MainRenders.Where(renderer => renderer.IsAlive()) ?? [];

    public static void OpenCharacterOutline(bool open)
    {
        // Features are found by position, so their order in the renderer data matters. An empty
        // list or a null first entry is skipped.
        foreach (var renderer in Renderers)
            if (renderer.Features is [{ } outline, ..])
                outline.IsActive = open;
    }

    public static void EnablePostProcessing(bool open)
    {
        foreach (var renderer in Renderers)
            renderer.PostProfile = open ? instance!.m_DefaultPostData : null;
    }

    public static void RadialBlurEffect(bool open, float factor)
    {
        foreach (var renderer in Renderers)
        {
            // Here the type is checked too, so a renderer with another feature in second place is
            // left alone.
            if (renderer.Features is not [_, RenderFeature_RadialBlur blur, ..])
                continue;
            blur.IsActive = open;
            // The factor is kept when the blur is switched off.
            if (open)
                blur.setting.blurFactor = factor;
        }
    }

    public static void ChangeNativePass(bool active)
    {
        foreach (var renderer in Renderers)
            renderer.UsesNativePasses = active;
    }

    protected override void OnCreated()
    {
        // Must be set before Install, because Renderers reads the instance and would otherwise be
        // empty.
        s_Instance = this;
        Owner.SurviveSceneChange();
        RendererData.Install(Renderers);
    }
}
