using Engine.Rendering;

namespace Client.Actor;

/// <summary>The renderers of one part of a model, and all that was done to their materials, so that it can be undone. Owned by an assembly.</summary>
public sealed class ActorRendererInfo(List<Renderer> renderers)
{
    private readonly Material?[] m_RendererOriginalMats = [.. renderers.Select(static renderer => renderer.SharedMaterial)];
    private readonly Dictionary<PropertyId, float> m_Floats = [];
    private readonly Dictionary<PropertyId, Color> m_Colors = [];

    /// <summary>The renderers that were switched off here, and not by the model itself.</summary>
    private readonly List<Renderer> m_NotDrawn = [];

    // Until a value really differs the materials stay shared, so that equal parts are drawn together.
    private bool m_HasOwnMaterials;

    /// <summary>A replacement material is in place.</summary>
    public bool m_ChangeMaterial { get; private set; }

    public bool isVisible => renderers.Exists(static renderer => renderer.IsAlive() && renderer.IsVisible);

    public void SetLayer(int layer)
    {
        foreach (var renderer in renderers)
            renderer.OrNull()?.Owner.Layer = layer;
    }

    public void SetShadows(ShadowCasting mode)
    {
        foreach (var renderer in renderers)
            renderer.Shadows = mode;
    }

    public void SetDrawn(bool isDrawn)
    {
        if (isDrawn == (m_NotDrawn.Count == 0))
            return;

        // A plain loop that allocates nothing, because a part whose renderers are all off gets here in each frame.
        foreach (var renderer in renderers)
            if (!isDrawn && renderer.IsAlive() && renderer.Enabled)
                m_NotDrawn.Add(renderer);
        foreach (var renderer in m_NotDrawn)
            renderer.OrNull()?.Enabled = isDrawn;
        if (isDrawn)
            m_NotDrawn.Clear();
    }

    public void SetMaterialFloat(PropertyId property, float value) => WriteFloat(property, m_Floats[property] = value);

    public void SetMaterialColor(PropertyId property, Color color) => WriteColor(property, m_Colors[property] = color);

    public void ChangeMaterial(Material material)
    {
        m_ChangeMaterial = true;
        foreach (var renderer in renderers)
            renderer.SharedMaterial = material;
    }

    /// <summary>Goes back to the part's own materials, with the dyes and other values that were set meanwhile.</summary>
    public void RecoverMaterial()
    {
        if (!m_ChangeMaterial)
            return;
        RestoreOriginals();
        foreach (var (property, value) in m_Floats)
            WriteFloat(property, value);
        foreach (var (property, color) in m_Colors)
            WriteColor(property, color);
    }

    /// <summary>Undoes all that was changed on the part for its present wearer.</summary>
    public void Release()
    {
        SetDrawn(true);
        if (m_ChangeMaterial)
            RestoreOriginals();
        foreach (var renderer in renderers)
        {
            renderer.DropOwnMaterials();
            if (renderer is not SkinnedRenderer { ShapeCount: > 0 } face)
                continue;
            ZkLipSync.LetGoOf(face);
            for (int shape = 0; shape < face.ShapeCount; shape++)
                face.SetShapeWeight(shape, 0);
        }
    }

    private void RestoreOriginals()
    {
        m_ChangeMaterial = false;
        for (int i = 0; i < renderers.Count; i++)
            renderers[i].SharedMaterial = m_RendererOriginalMats[i];
    }

    private void WriteFloat(PropertyId property, float value)
    {
        foreach (var renderer in renderers)
            for (int slot = 0; slot < renderer.MaterialCount; slot++)
                if (SharedWith(property, renderer, slot) is { } shared && (m_HasOwnMaterials || shared.GetFloat(property) != value))
                    OwnMaterial(renderer, slot).SetFloat(property, value);
    }

    private void WriteColor(PropertyId property, Color color)
    {
        foreach (var renderer in renderers)
            for (int slot = 0; slot < renderer.MaterialCount; slot++)
                if (SharedWith(property, renderer, slot) is { } shared && (m_HasOwnMaterials || shared.GetColor(property) != color))
                    OwnMaterial(renderer, slot).SetColor(property, color);
    }

    private static Material? SharedWith(PropertyId property, Renderer renderer, int slot)
        => renderer.SharedMaterials[slot].OrNull() is { } shared && shared.HasProperty(property) ? shared : null;

    private Material OwnMaterial(Renderer renderer, int slot)
    {
        m_HasOwnMaterials = true;
        return renderer.GetOwnMaterial(slot)!;
    }
}
