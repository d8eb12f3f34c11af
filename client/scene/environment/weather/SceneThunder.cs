using Engine.Animation;

namespace Client.Scene;

/// <summary>
/// Shows flashes of lightning at random intervals. An animation clip changes <see cref="m_GlobalAlbedo"/>, which is sent to the shaders as the first value of
/// <see cref="Zk_GlobalLitParam"/>.
/// </summary>
public sealed class SceneThunder : Component
{
    [Authored] public float m_GlobalAlbedo;

    /// <summary>Seconds between two flashes.</summary>
    [Authored] public float m_ThunderRandomMin = 5;
    [Authored] public float m_ThunderRandomMax = 10;
    [Authored] public ClipPlayer? m_Anim;

    private Zk_ShaderGlobalFloat? m_ShaderGlobalFloat;
    private float m_ThunderTimer;

    protected override void OnEnabled() => m_ThunderTimer = GameRandom.Range(m_ThunderRandomMin, m_ThunderRandomMax);

    protected override void OnUpdate()
    {
        m_ThunderTimer -= Time.Delta;
        if (m_ThunderTimer <= 0)
            Flash();
        if (m_ShaderGlobalFloat == null || m_Anim.OrNull() is not { IsPlaying: true })
            return;
        m_ShaderGlobalFloat.m_value = m_GlobalAlbedo;
        m_ShaderGlobalFloat.RefreshShaderGlobal(m_GlobalAlbedo);
    }

    private void Flash()
    {
        m_ShaderGlobalFloat ??= Zk_GlobalLitParam.GetShaderGlobalFloat();
        m_Anim.OrNull()?.Play();
        m_ThunderTimer = GameRandom.Range(m_ThunderRandomMin, m_ThunderRandomMax);
    }
}
