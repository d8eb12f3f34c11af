using Engine.Rendering;

namespace Client.Presentation;

/// <summary>The settings at the root of an effect's art: its duration, its alpha, and which parts are shown at each quality level.</summary>
public sealed class FxSetting : Component, IFxReusable
{
    [Authored]
    public sealed class FxResSet
    {
        /// <summary>Bit n is set if the part is shown at level n.</summary>
        public int fxlevel;

        public SceneObject? partObject;

        public bool IsPlay(int level) => (fxlevel & (1 << (level & 31))) != 0;
    }

    private static readonly PropertyId s_AlphaId = "_Alpha";

    /// <summary>How long the effect lasts, in seconds.</summary>
    [Authored] public float duration = FxInstance.DefaultDuration;

    [Authored] public List<FxResSet> m_FxResSetList = [];

    private List<ParticleSystem>? mPRList;
    private List<Renderer>? mRendererList;
    private List<FxDynamicParam>? mFxDynamicParamList;
    private float m_Alpha = 1;
    private PropertyBlock? m_AlphaBlock;

    /// <summary>All particle systems that were active when this property was first used.</summary>
    public List<ParticleSystem> psr_list => mPRList ??= Owner.GetComponentsInChildren<ParticleSystem>();

    public List<Renderer> render_list
        => mRendererList ??= Owner.GetComponentsInChildren<Renderer>(includeInactive: true).FindAll(static renderer => renderer.SharedMaterial.IsAlive());

    /// <summary>All dynamic parts that were active when this property was first used.</summary>
    public List<FxDynamicParam> dynamic_param_list => mFxDynamicParamList ??= Owner.GetComponentsInChildren<FxDynamicParam>();

    public PropertyBlock alphaBlock => m_AlphaBlock ??= new PropertyBlock();

    public void ApplyFx(int level)
    {
        foreach (var part in m_FxResSetList)
            part.partObject.OrNull()?.SetActive(part.IsPlay(level));
    }

    public void ActiveAll()
    {
        foreach (var part in m_FxResSetList)
            part.partObject.OrNull()?.SetActive(true);
    }

    public void SetAlpha(float alpha)
    {
        if (alpha == m_Alpha)
            return;
        m_Alpha = alpha;
        alphaBlock.SetFloat(s_AlphaId, alpha);
        foreach (var renderer in render_list)
            for (int slot = 0; renderer.IsAlive() && slot < renderer.MaterialCount; slot++)
                renderer.SetPropertyBlock(alphaBlock, slot);
    }

    void IFxReusable.Reset() => SetAlpha(1);
}
