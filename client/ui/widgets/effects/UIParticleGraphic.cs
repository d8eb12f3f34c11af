using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>An invisible graphic that makes the renderers of an effect draw above its canvas, and restores their sorting order afterwards.</summary>
public sealed class UIParticleGraphic : MaskableGraphic
{
    private static readonly PropertyId s_MyClip = "_MyClip";

    /// <summary>Added to the sorting order of each renderer.</summary>
    [Authored] public int m_OrderInLayer;

    private readonly List<(Renderer Renderer, int OwnOrder)> m_RendererList = [];
    private readonly List<ParticleSystem> m_ParticleRendererList = [];

    /// <summary>Set when the particles are part of the panel's template. Only those get a clip area.</summary>
    private bool m_HasPlacedParticles;
    private bool _isClip;

    public static UIParticleGraphic AddTo(SceneObject go, int depth)
    {
        var graphic = go.AddComponent<UIParticleGraphic>();
        graphic.RaycastTarget = false;
        graphic.SetDepth(depth);
        return graphic;
    }

    public void SetDepth(int depth) => m_OrderInLayer = depth + (Canvas?.SortingOrder ?? 0);

    /// <summary>Raises the renderers of a loaded effect.</summary>
    public void InitParticleSystem(MaskInteraction maskInteraction, FxSetting? setting)
    {
        ResetData();
        if (!setting.IsAlive())
            return;
        foreach (var renderer in setting.render_list)
            Raise(renderer);
        m_ParticleRendererList.AddRange(setting.psr_list);
        SetMaskInteraction(maskInteraction);
    }

    /// <summary>Raises the renderers on this object and below it.</summary>
    public void InitParticleSystem(MaskInteraction maskInteraction)
    {
        ResetData();
        foreach (var renderer in Owner.GetComponentsInChildren<Renderer>(includeInactive: true))
        {
            if (renderer.Owner != Owner && renderer.GetComponent<UIParticleGraphic>() != null)
                continue;
            if (renderer.SharedMaterial.IsAlive())
                Raise(renderer);
            if (renderer is ParticleSystem particles)
                m_ParticleRendererList.Add(particles);
        }
        m_HasPlacedParticles = m_ParticleRendererList.Count > 0;
        SetMaskInteraction(maskInteraction);
    }

    public void ResetData()
    {
        foreach (var (renderer, order) in m_RendererList)
            renderer.OrNull()?.SortingOrder = order;
        SetMaskInteraction(MaskInteraction.None);
        m_RendererList.Clear();
        m_ParticleRendererList.Clear();
        m_HasPlacedParticles = false;
    }

    public override void UpdateMaterial()
    {
        if (!m_HasPlacedParticles || _isClip)
            return;

        // The clip area is always empty, which the shaders take for "no clipping".
        foreach (var (renderer, _) in m_RendererList)
            renderer.OrNull()?.Material?.SetVector(s_MyClip, Vector4.Zero);
        _isClip = true;
    }

    protected override void OnPopulateMesh(VertexBuffer buffer) => buffer.Clear();

    protected override void OnCreated() => Color = Color.WithAlpha(0);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isClip = false;
        if (m_OrderInLayer == 0)
            SetDepth(0);
    }

    private void Raise(Renderer? renderer)
    {
        if (!renderer.IsAlive())
            return;
        m_RendererList.Add((renderer, renderer.SortingOrder));
        renderer.SortingOrder += m_OrderInLayer;
    }

    private void SetMaskInteraction(MaskInteraction interaction)
    {
        foreach (var particles in m_ParticleRendererList)
            particles.OrNull()?.MaskInteraction = interaction;
    }
}
