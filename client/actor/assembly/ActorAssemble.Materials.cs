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

    public bool closeCastShadows { get; set; }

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

    public void SetDrawn(bool isDrawn)
    {
        foreach (var info in m_ActorRendererInfos)
            info?.SetDrawn(isDrawn);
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

    /// <summary>Draws the model with one material.</summary>
    public void ChangeMaterial(Material material)
    {
        foreach (var info in m_ActorRendererInfos)
            info?.ChangeMaterial(material);
    }

    public void RecoverMaterial(bool destroy)
    {
        if (s_CloseChangeMatResCache && destroy)
            return;
        foreach (var info in m_ActorRendererInfos)
            info?.RecoverMaterial();
    }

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

    /// <summary>Takes the renderers of a newly built part under control, with its shadow.</summary>
    protected void AddRenderers(EActorElementType element, List<Renderer> renderers)
    {
        var info = m_ActorRendererInfos[(int)element] = new ActorRendererInfo(renderers);
        info.SetShadows(shadowCastingMode);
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
}
