/*
 * Gathers shadows during a frame and turns them into one mesh of quads late in the frame. Callers
 * add their shadows to a list. The late update then copies each one's corners and normal into
 * shared arrays, uploads the used part of these to the mesh and empties the list. A shadow
 * therefore has to be added again for each frame in which it should be seen.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// The round shadows (blob shadows) of models that aren't entities: actors in cutscenes and mounts that follow. <see cref="SimpleShadowMgr"/> combines
/// those of a frame into this one mesh. The shadows of entities are drawn by <see cref="ShadowDraw"/>.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class ShadowMesh : Component
{
    /// <summary>
    /// Exclusive. With four vertices a shadow, 1624 shadows (6496 vertices) are still drawn, but
    /// 1625 (6500) are not.
    /// </summary>
    private const int VertexLimit = 6500;
    private static readonly Bounds s_NeverCulled = new(Vector3.Zero, new Vector3(999999 / 2f));

    private readonly List<SimpleShadow> m_Shadows = [];
    private readonly Mesh m_Mesh = new("shadow");
    private MeshRenderer m_Renderer = null!;
    private int[] m_Indices = [];
    private Vector2[] m_UVs = [];
    private Vector3[] m_Verts = [];
    private Vector3[] m_Normals = [];

    public void AddShadow(SimpleShadow shadow) => m_Shadows.Add(shadow);

    public void RemoveShadow(SimpleShadow shadow) => m_Shadows.Remove(shadow);

    public void Clear() => m_Shadows.Clear();

    /// <summary>
    /// Reaches only the shadows added since the list was last emptied.
    /// </summary>
    public void ShowShadow(bool show)
    {
        foreach (var shadow in m_Shadows)
            shadow.m_Enable = show;
    }

    /// <summary>Updates the mesh. If there are too many shadows, that of the last frame is kept.</summary>
    public void CreateGeometry()
    {
        int vertexCount = m_Shadows.Count * 4;
        // Without shadows the mesh isn't refilled and still holds the last quads, so the renderer
        // has to be off.
        m_Renderer.Enabled = vertexCount > 0;
        if (vertexCount is > 0 and < VertexLimit)
            Fill(vertexCount);
        // Also needed when the mesh was not filled, or the shadows would pile up from frame to
        // frame.
        Clear();
    }

    protected override void OnCreated()
    {
        if (GetComponent<MeshRenderer>() is not { } renderer)
        {
            renderer = Owner.AddComponent<MeshRenderer>();
            renderer.SharedMaterial = BuiltIn.Load<Material>("Common/OthersShadow");
            (renderer.Shadows, renderer.ReceivesShadows) = (ShadowCasting.Off, false);
        }

        m_Renderer = renderer;
        m_Renderer.Mesh = m_Mesh;
    }

    protected override void OnLateUpdate() => CreateGeometry();

    protected override void OnDestroyed() => m_Mesh.Destroy();

    private void Fill(int vertexCount)
    {
        // Doubling leaves room to spare: 3 shadows need 12 vertices and get 24, enough for 6.
        if (m_Verts.Length < vertexCount)
            Grow(vertexCount * 2);
        for (int i = 0; i < m_Shadows.Count; i++)
        {
            m_Shadows[i].m_QuadPoint.CopyTo(m_Verts, i * 4);
            m_Normals.AsSpan(i * 4, 4).Fill(m_Shadows[i].normal);
        }

        // The triangles depend only on the number of quads, so they are kept while it stays the
        // same.
        bool rebuildsIndices = m_Mesh.VertexCount != vertexCount;
        if (rebuildsIndices)
            m_Mesh.Clear();
        m_Mesh.SetVertices(m_Verts.AsSpan(0, vertexCount));
        m_Mesh.SetUv(m_UVs.AsSpan(0, vertexCount));
        m_Mesh.SetNormals(m_Normals.AsSpan(0, vertexCount));
        if (rebuildsIndices)
            m_Mesh.SetTriangles(m_Indices.AsSpan(0, m_Shadows.Count * 6));
        m_Mesh.Bounds = s_NeverCulled;
        m_Renderer.RefreshBounds();
    }

    private void Grow(int vertexCount)
    {
        int[] corners = [0, 1, 2, 2, 3, 0];
        Vector2[] uvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        m_Verts = new Vector3[vertexCount];
        m_Normals = new Vector3[vertexCount];
        m_UVs = [.. Enumerable.Range(0, vertexCount).Select(i => uvs[i % 4])];
        // For the second quad, i = 8 gives 4 + corners[2] = 6.
        m_Indices = [.. Enumerable.Range(0, vertexCount / 4 * 6).Select(i => i / 6 * 4 + corners[i % 6])];
    }
}
