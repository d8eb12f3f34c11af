using Engine.Rendering;

namespace Client.Actor;

// How the model is drawn: layer, material values, dyes, a replacement material, shadows.
public abstract partial class ActorAssemble
{
    /// <summary>No model casts a shadow.</summary>
    public static bool s_CloseCastShadows = true;

    /// <summary>Objects that still wear a replacement material are destroyed instead of parked.</summary>
    public static bool s_CloseChangeMatResCache;

    /// <summary>Models cast shadows even if their description asks for none.</summary>
    public static bool s_AllVelmarShadow;

    private readonly ActorRendererInfo?[] m_ActorRendererInfos = new ActorRendererInfo?[ElementCount];
    private readonly Dictionary<EActorElementType, List<ElementColor>> m_ActorElementColors = [];
    private bool m_ChangeMaterial;
    private Material? m_Material;

    public bool closeCastShadows { get; set; }

    public EActorRenderType actorRenderStyle { get; set; }

    public ShadowCasting shadowCastingMode => s_CloseCastShadows || closeCastShadows && !s_AllVelmarShadow ? ShadowCasting.Off : ShadowCasting.On;

    /// <summary>Some camera saw a part of the model in the last frame.</summary>
    public bool isVisible => Array.Exists(m_ActorRendererInfos, static info => info is { isVisible: true });

    public void OnRefreshShadowCastingMode()
    {
        foreach (var info in m_ActorRendererInfos)
            info?.SetShadows(shadowCastingMode);
    }

    public void SetRendererLayer(int layer)
    {
        foreach (var info in m_ActorRendererInfos)
            info?.SetLayer(layer);
    }

    public void SetMaterialFloat(PropertyId property, float value)
    {
        foreach (var info in m_ActorRendererInfos)
            info?.SetMaterialFloat(property, value);
    }

    /// <param name="materialName">Must not be empty; it chooses nothing.</param>
    public void SetMaterialFloat(string? materialName, PropertyId property, float value)
    {
        if (!string.IsNullOrEmpty(materialName))
            SetMaterialFloat(property, value);
    }

    public void SetMaterialColor(PropertyId property, Color color)
    {
        foreach (var info in m_ActorRendererInfos)
            info?.SetMaterialColor(property, color);
    }

    /// <summary>Draws this model, and those that are built later, with one material.</summary>
    public void ChangeMaterial(Material? material)
    {
        (m_ChangeMaterial, m_Material) = (true, material);
        ApplyChangedMaterial();
    }

    public void RecoverMaterial(bool destroy)
    {
        if (!m_ChangeMaterial || s_CloseChangeMatResCache && destroy)
            return;
        m_ChangeMaterial = false;
        foreach (var info in m_ActorRendererInfos)
            info?.RecoverMaterial();
    }

    /// <summary>Dyes the first channel of a part.</summary>
    public void SetElementMatColor(EActorElementType element, Color color)
        => SetElementRenderMatColor(element, m_ActorElementColors[element] = [new ElementColor(1, color)]);

    /// <summary>Dyes the channels of a part in their order; those without a colour lose their dye.</summary>
    public void SetElementMatColor(EActorElementType element, IReadOnlyList<Color>? colors)
    {
        List<ElementColor> dyes = [];
        for (int i = 0; i < ActorMaterialProperties.DyeSwitches.Count; i++)
            dyes.Add(new ElementColor(i + 1, i < colors?.Count ? colors[i] : ElementColor.NotDyed));
        SetElementRenderMatColor(element, m_ActorElementColors[element] = dyes);
    }

    public List<ElementColor>? GetElementDyes(EActorElementType element) => m_ActorElementColors.GetValueOrDefault(element);

    /// <summary>Gives a part the dyes of the one before it.</summary>
    public void SetElementDyes(EActorElementType element, List<ElementColor>? dyes)
    {
        if (dyes != null)
            SetElementRenderMatColor(element, m_ActorElementColors[element] = dyes);
    }

    public void SetElementMatColorByPart(EActorElementType element, int part, Color color)
    {
        if (!m_ActorElementColors.TryGetValue(element, out var dyes))
            m_ActorElementColors[element] = dyes = [];
        dyes.RemoveAll(dye => dye.part == part);
        dyes.Add(new ElementColor(part, color));
        SetElementRenderMatColor(element, dyes);
    }

    /// <summary>The next part in this slot comes in its own colours.</summary>
    public void DropDye(EActorElementType element) => m_ActorElementColors.Remove(element);

    public void SetElementRenderMatColor(EActorElementType element, List<ElementColor>? colors)
    {
        if (colors == null || (uint)element >= ElementCount || m_ActorRendererInfos[(int)element] is not { } info)
            return;
        if (!FaceTextureConst.sColorTypes.TryGetValue((int)element, out string? nameList))
            return;
        string[] names = nameList.Split(',', StringSplitOptions.TrimEntries);
        var switches = ActorMaterialProperties.DyeSwitches;
        foreach (var dye in colors)
        {
            if (dye.part < 1 || dye.part > names.Length)
                continue;
            info.SetMaterialColor(names[dye.part - 1], dye.IsDyed ? dye.color : Color.White);
            if (dye.part <= switches.Count)
                info.SetMaterialFloat(switches[dye.part - 1], dye.IsDyed ? 1 : 0);
        }
    }

    /// <summary>Takes the renderers of a newly built part under control, with its shadow and its dye.</summary>
    protected void AddRenderers(EActorElementType element, List<Renderer> renderers)
    {
        var info = m_ActorRendererInfos[(int)element] = new ActorRendererInfo(renderers);
        info.SetShadows(shadowCastingMode);
        SetElementRenderMatColor(element, m_ActorElementColors.GetValueOrDefault(element));
    }

    /// <summary>Makes the renderers of a part as they were. False if their object is not to be used again.</summary>
    protected bool ReleaseRenderers(EActorElementType element)
    {
        if (m_ActorRendererInfos[(int)element] is not { } info)
            return true;
        m_ActorRendererInfos[(int)element] = null;
        bool isSpoilt = info.m_ChangeMaterial && s_CloseChangeMatResCache;
        info.Release();
        return !isSpoilt;
    }

    protected void ApplyChangedMaterial()
    {
        if (m_ChangeMaterial && m_Material.IsAlive())
            foreach (var info in m_ActorRendererInfos)
                info?.ChangeMaterial(m_Material);
    }
}
