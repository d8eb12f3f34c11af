using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Stands on the root of an effect's art: how long it lasts, which parts are shown at each level of quality, and how opaque it is.</summary>
public sealed class FxSetting : Component, IFxReusable
{
    [Authored]
    public sealed class FxResSet
    {
        /// <summary>Bit n is set when the part shows at level n.</summary>
        public int fxlevel;

        public SceneObject? partObject;

        public bool IsPlay(int level) => (fxlevel & (1 << (level & 31))) != 0;
    }

    private static readonly PropertyId s_AlphaId = "_Alpha";

    /// <summary>In seconds.</summary>
    [Authored] public float duration = FxInstance.DefaultDuration;

    [Authored] public List<FxResSet> m_FxResSetList = [];

    private List<ParticleSystem>? mPRList;
    private List<Renderer>? mRendererList;
    private List<FxDynamicParam>? mFxDynamicParamList;
    private float m_Alpha = 1;
    private PropertyBlock? m_AlphaBlock;

    /// <summary>The particle systems that were active when this was first read.</summary>
    public List<ParticleSystem> psr_list => mPRList ??= Owner.GetComponentsInChildren<ParticleSystem>();

    public List<Renderer> render_list
        => mRendererList ??= Owner.GetComponentsInChildren<Renderer>(includeInactive: true).FindAll(static renderer => renderer.SharedMaterial.IsAlive());

    /// <summary>The dynamic parts that were active when this was first read.</summary>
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
