using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>A rectangular mask with soft edges. It affects the graphics below it that have a <see cref="SoftClippable"/>.</summary>
public sealed class SoftRectMask2D : RectMask
{
    private static readonly List<(SoftEdges Edges, Material Material)> matList = [];

    [Authored] public float m_SoftClipL = SoftEdges.Hard;
    [Authored] public float m_SoftClipR = SoftEdges.Hard;
    [Authored] public float m_SoftClipT = SoftEdges.Hard;
    [Authored] public float m_SoftClipB = SoftEdges.Hard;

    private readonly HashSet<MaskableGraphic> mClippableList = [];
    private readonly List<R5.UI.Outline> m_OutlineList = [];
    private Material? m_MaskMat;
    private bool m_Inited;

    private SoftEdges Edges => new(m_SoftClipL, m_SoftClipR, m_SoftClipT, m_SoftClipB);

    /// <summary>The material for masks with these edges; masks with equal edges share it. Null while the shader is not loaded.</summary>
    public static Material? GetMaterial(SoftEdges edges)
    {
        foreach (var known in matList)
            if (known.Edges.IsCloseTo(edges) && known.Material.IsAlive())
                return known.Material;

        if (Shader.Find(ShaderNameConsts.UI_RectSoftMask) is not { } shader)
            return null;
        var material = new Material(shader, shader.Name);
        edges.ApplyTo(material);
        matList.Add((edges, material));
        return material;
    }

    public void OnInit()
    {
        if (!m_Inited)
            Refresh();
    }

    /// <summary>Applies changed edges. Outlines change at once; for other graphics call <see cref="RefreshClippable"/> as well.</summary>
    public void Refresh()
    {
        m_Inited = true;
        m_MaskMat = GetMaterial(Edges);
        foreach (var outline in m_OutlineList)
            outline.OrNull()?.RefreshSoftClip(Edges);
    }

    public void RefreshClippable()
    {
        foreach (var graphic in mClippableList)
            if (graphic.IsAlive() && IsShared(graphic.Material))
                graphic.Material = m_MaskMat;
    }

    /// <summary>A graphic that has its own material keeps it and is not masked softly.</summary>
    public void AddSoftClippable(MaskableGraphic? graphic)
    {
        if (!graphic.IsAlive() || m_MaskMat == null)
            return;
        mClippableList.Add(graphic);
        if (graphic.MaterialForRendering == Graphic.DefaultMaterial || IsShared(graphic.Material))
            graphic.Material = m_MaskMat;
    }

    public void RemoveSoftClippable(MaskableGraphic? graphic)
    {
        if (graphic != null && mClippableList.Remove(graphic) && graphic.IsAlive() && IsShared(graphic.Material))
            graphic.Material = null;
    }

    public void AddOutline(R5.UI.Outline? outline)
    {
        if (outline == null || m_OutlineList.Contains(outline))
            return;
        m_OutlineList.Add(outline);
        outline.OpenSoftClip(Edges);
    }

    public void RemoveOutline(R5.UI.Outline? outline)
    {
        if (outline != null && m_OutlineList.Remove(outline))
            outline.OrNull()?.CloseSoftClip();
    }

    protected override void OnCreated() => OnInit();

    // Compares with all shared materials, not only this mask's current one: the edges may have changed twice, and a copied graphic still has the
    // material of its original.
    private static bool IsShared(Material? material)
    {
        foreach (var known in matList)
            if (known.Material == material)
                return true;
        return false;
    }
}
