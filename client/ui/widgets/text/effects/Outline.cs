using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;
using Engine.UI;

namespace R5.UI;

/// <summary>
/// Draws a line around a text. The shader looks for the character's shape around each pixel; the vertices tell it the area of the character in the
/// font texture.
/// </summary>
public sealed partial class Outline : MeshEffect
{
    private static readonly List<UIVertex> m_VetexList = [];

    /// <summary>Changes of colour and width take effect after <see cref="FreshMaterial"/>.</summary>
    [Authored] public Color OutlineColor = Color.Black;
    [Authored] public int OutlineWidth = 1;

    /// <summary>
    /// Enlarges the drawn area of each character by the outline's width. When false, the outline is cut off at the character's edges.
    /// </summary>
    [Authored] public bool m_UseNewPosUV;
    [Authored] public bool mZTestAlwaysShow;

    private Material? m_Mat;
    private bool m_Inited;

    /// <summary>The material that this component has set on the graphic.</summary>
    private Material? m_Given;

    /// <summary>The soft edges of the mask above the text; null when there is none.</summary>
    private SoftEdges? m_SoftClip;

    public Material? mat => m_Mat = m_Mat.OrNull() ?? GetMaterial(OutlineWidth, OutlineColor, mZTestAlwaysShow);

    public void OnInit()
    {
        if (m_Inited)
            return;
        m_Inited = true;

        // A copied text has the material of its original, which is removed. A text that was made grey before it was first shown must stay grey.
        if (!GrayLook.IsOn(Graphic))
            Graphic?.Material = null;
        GiveMaterial();
        Graphic?.Canvas?.ExtraChannels |= CanvasChannels.TexCoord1 | CanvasChannels.TexCoord2;
        _Refresh();
    }

    public void _Refresh() => Graphic?.SetVerticesDirty();

    public void Clear()
    {
        m_Inited = false;
        Graphic?.Material = m_Given = null;
    }

    public void FreshMaterial()
    {
        Clear();
        m_Mat = null;
        OnInit();
    }

    public void OpenSoftClip(SoftEdges edges)
    {
        m_SoftClip = edges;
        GiveMaterial();
        _Refresh();
    }

    public void RefreshSoftClip(SoftEdges edges)
    {
        if (m_SoftClip == null)
            return;
        m_SoftClip = edges;
        GiveMaterial();
    }

    public void CloseSoftClip()
    {
        m_SoftClip = null;
        GiveMaterial();
        _Refresh();
    }

    public override void ModifyMesh(VertexBuffer buffer)
    {
        // The shader may have been loaded only after this component was enabled. Characters are enlarged only with the outline's own material: with
        // another one, neighbouring characters of the font texture would become visible.
        if (m_Inited && Graphic?.Material == null)
            GiveMaterial();
        bool widens = m_UseNewPosUV && m_Given != null && Graphic?.Material == m_Given;
        float texelsPerUnit = Graphic?.Canvas?.TextScale ?? 1;

        buffer.GetTriangleStream(m_VetexList);
        var vertices = CollectionsMarshal.AsSpan(m_VetexList);
        for (int i = 0; i + 3 <= vertices.Length; i += 3)
        {
            NoteBounds(vertices.Slice(i, 3), texelsPerUnit);
            if (widens)
                Widen(vertices.Slice(i, 3));
        }
        buffer.Clear();
        buffer.AddTriangleStream(m_VetexList);
    }

    protected override void OnCreated() => m_Mat = null;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnInit();
        GiveMaterial();
    }

    // Also needed when the whole object is hidden: if this component is disabled while the object is hidden, there is no further event.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        GiveMaterial();
    }

    // Sets the outline's material while the component is enabled, and a plain one otherwise. The outline's shader draws nothing without the data that
    // ModifyMesh adds, and that is only called while the component is enabled.
    private void GiveMaterial()
    {
        // Somebody else has set another material, for example to make the text grey.
        if (Graphic?.Material is { } shown && shown != m_Given)
            return;

        bool isPlain = !IsActiveAndEnabled;
        m_Given = m_SoftClip is { } edges
            ? isPlain ? SoftRectMask2D.GetMaterial(edges) : GetSoftMaterial(OutlineWidth, OutlineColor, edges)
            : isPlain ? null : mat;
        Graphic?.Material = m_Given;
    }

    // Measured in font texture pixels, so that the outline keeps its width in a large window, where characters are drawn at a higher resolution.
    private static void NoteBounds(Span<UIVertex> triangle, float texelsPerUnit)
    {
        var least = new Vector4(_Min(UvOf(triangle[0]), UvOf(triangle[1]), UvOf(triangle[2])), 0, 0);
        var most = new Vector4(_Max(UvOf(triangle[0]), UvOf(triangle[1]), UvOf(triangle[2])), 0, 0);
        foreach (ref var vertex in triangle)
            (vertex.Uv0.Z, vertex.Uv1, vertex.Uv2) = (texelsPerUnit, least, most);
    }

    /// <summary>Moves each corner outwards, and its texture coordinates with it, so that the character keeps its size.</summary>
    private void Widen(Span<UIVertex> triangle)
    {
        Vector2 p = triangle[0].Position.XY(), q = triangle[1].Position.XY(), r = triangle[2].Position.XY();
        var centre = (_Min(p, q, r) + _Max(p, q, r)) / 2;
        var first = (Way: q - p, Uv: UvOf(triangle[1]) - UvOf(triangle[0]));
        var second = (Way: r - q, Uv: UvOf(triangle[2]) - UvOf(triangle[1]));
        var (across, up) = MathF.Abs(first.Way.X) > MathF.Abs(second.Way.X) ? (first, second) : (second, first);
        if (across.Way == Vector2.Zero || up.Way == Vector2.Zero)
            return;

        var uvPerX = across.Uv / across.Way.Length() * (across.Way.X > 0 ? 1 : -1);
        var uvPerY = up.Uv / up.Way.Length() * (up.Way.Y > 0 ? 1 : -1);
        foreach (ref var vertex in triangle)
        {
            var move = new Vector2(vertex.Position.X > centre.X ? 1 : -1, vertex.Position.Y > centre.Y ? 1 : -1) * OutlineWidth;
            vertex.Position += new Vector3(move, 0);
            vertex.Uv0 = new Vector4(UvOf(vertex) + uvPerX * move.X + uvPerY * move.Y, vertex.Uv0.Z, 0);
        }
    }

    private static Vector2 UvOf(in UIVertex vertex) => new(vertex.Uv0.X, vertex.Uv0.Y);

    private static Vector2 _Min(Vector2 a, Vector2 b, Vector2 c) => Vector2.Min(Vector2.Min(a, b), c);

    private static Vector2 _Max(Vector2 a, Vector2 b, Vector2 c) => Vector2.Max(Vector2.Max(a, b), c);
}
