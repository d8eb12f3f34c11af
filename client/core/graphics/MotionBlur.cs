using Engine.Rendering;

namespace Client.Core;

/// <summary>Blurs what the main camera sees while it moves. Enabled around fast moves only.</summary>
public sealed class MotionBlur : Component
{
    private readonly PostProfile m_Profile = new("motion") { Sets = PostEffects.MotionBlur };
    private PostVolume? m_Volume;

    /// <summary>From 0 to 1.</summary>
    public float BlurAmount
    {
        get => m_Profile.MotionBlur;
        set => m_Profile.MotionBlur = value;
    }

    protected override void OnEnabled()
    {
        if (!m_Volume.IsAlive())
        {
            m_Volume = new SceneObject("MotionBlur", Transform).AddComponent<PostVolume>();
            m_Volume.Profile = m_Profile;
        }
        m_Volume.Enabled = true;
    }

    protected override void OnDisabled()
    {
        if (m_Volume.IsAlive())
            m_Volume.Enabled = false;
    }
}
