/*
 * Gives static access to five post-processing volumes that are wired up in the scene. OnCreated
 * stores the component and the properties read through it, so before that they return null, and
 * callers such as GraphicToggleSetting test for it.
 */
using Engine.Rendering;

namespace Client.Core;

/// <summary>The layers of post-processing that the settings and the scenes fill. Placed in the start scene and kept from then on.</summary>
public sealed class PostVolumeSetting : Component
{
    private static PostVolumeSetting? s_PostVolumeSetting;

    [Authored] private PostVolume? m_ColorGradingVolume;
    [Authored] private PostVolume? m_BloomVolume;
    [Authored] private PostVolume? m_SceneVolume;
    [Authored] private PostVolume? m_DofVolume;
    [Authored] private PostVolume? m_DofSceneVolume;

    /// <summary>
    /// The first OrNull covers the holder, the second the volume itself, so the result is null when
    /// either is gone.
    /// </summary>
    public static PostVolume? color_grading_volume => s_PostVolumeSetting.OrNull()?.m_ColorGradingVolume.OrNull();
    public static PostVolume? bloom_volume => s_PostVolumeSetting.OrNull()?.m_BloomVolume.OrNull();
    public static PostVolume? scene_volume => s_PostVolumeSetting.OrNull()?.m_SceneVolume.OrNull();
    public static PostVolume? dof_default => s_PostVolumeSetting.OrNull()?.m_DofVolume.OrNull();
    public static PostVolume? dof_scene => s_PostVolumeSetting.OrNull()?.m_DofSceneVolume.OrNull();

    protected override void OnCreated()
    {
        Owner.SurviveSceneChange();
        s_PostVolumeSetting = this;
    }
}
