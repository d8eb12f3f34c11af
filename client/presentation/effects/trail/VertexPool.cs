using System.Numerics;
using Engine.Rendering;

namespace Zk.Trail;

/// <summary>The mesh of a trail and the arrays with its data. The vertices are in world space.</summary>
public sealed class VertexPool(Material material)
{
    public const int BlockSize = 3;

    public Vector3[] Vertices = new Vector3[4];
    public Vector2[] UVs = new Vector2[4];
    public Color32[] Colors = new Color32[4];
    public int[] Indices = new int[6];

    public bool IndiceChanged = true;
    public bool ColorChanged = true;
    public bool UVChanged = true;
    public bool VertCountChanged;

    private readonly Mesh m_Mesh = new("Trail");

    public int VertexTotal => Vertices.Length;

    public int IndexTotal => Indices.Length;

    public int VertexUsed { get; private set; }

    public int IndexUsed { get; private set; }

    public VertexSegment GetVertices(int vertexCount, int indexCount)
    {
        var segment = new VertexSegment(VertexUsed, vertexCount, IndexUsed, indexCount, this);
        VertexUsed += vertexCount;
        IndexUsed += indexCount;
        if (VertexUsed >= VertexTotal)
        {
            int total = VertexTotal + InBlocks(vertexCount);
            Array.Resize(ref Vertices, total);
            Array.Resize(ref UVs, total);
            Array.Resize(ref Colors, total);
        }
        if (IndexUsed >= IndexTotal)
            Array.Resize(ref Indices, IndexTotal + InBlocks(indexCount));
        VertCountChanged = IndiceChanged = ColorChanged = UVChanged = true;
        return segment;
    }

    private static int InBlocks(int count) => (count / BlockSize + 1) * BlockSize;

    /// <summary>Updates the mesh with the changed data and draws it in this frame, for all cameras that draw the layer.</summary>
    public void Draw(int layer)
    {
        if (!m_Mesh.IsAlive())
            return;
        if (VertCountChanged)
            m_Mesh.Clear();

        // Unused vertices are left out, because they are at the origin and would extend the bounds of the mesh to it.
        m_Mesh.SetVertices(Vertices.AsSpan(0, VertexUsed));
        if (UVChanged)
            m_Mesh.SetUv(UVs.AsSpan(0, VertexUsed));
        if (ColorChanged)
            m_Mesh.SetColors(Colors.AsSpan(0, VertexUsed));
        if (IndiceChanged)
            m_Mesh.SetTriangles(Indices.AsSpan(0, IndexUsed));
        m_Mesh.RecalculateBounds();
        VertCountChanged = IndiceChanged = ColorChanged = UVChanged = false;
        Drawing.DrawMesh(m_Mesh, Matrix4x4.Identity, material, layer);
    }

    public void Destroy() => m_Mesh.Destroy();
}
