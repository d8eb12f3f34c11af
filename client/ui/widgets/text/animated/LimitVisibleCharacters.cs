using System.Numerics;
using System.Runtime.InteropServices;
using Engine.UI;

namespace Client.UI;

/// <summary>Draws only the first characters of its label, and places two objects at the corners of the visible part.</summary>
public sealed class LimitVisibleCharacters : MeshEffect
{
    private const int VerticesOfGlyph = 6;

    private static readonly List<UIVertex> s_Triangles = [];

    /// <summary>Placed at the upper left corner of the visible text.</summary>
    [Authored] public SceneObject? StartObject;

    /// <summary>Placed at the lower right corner of the visible text.</summary>
    [Authored] public SceneObject? TailObject;

    [Authored] private int m_VisibleCharacterCount;

    public int visibleCharacterCount
    {
        get => m_VisibleCharacterCount;
        set
        {
            if (m_VisibleCharacterCount == value)
                return;
            m_VisibleCharacterCount = value;
            Graphic?.SetVerticesDirty();
        }
    }

    /// <summary>True when the character with this number, counted from 0, is drawn at the moment.</summary>
    public bool Shows(int glyph) => !IsActiveAndEnabled || !IsLimited || glyph < m_VisibleCharacterCount;

    private bool IsLimited => Graphic is Label label && m_VisibleCharacterCount < Math.Min(label.Generator.VisibleCharacterCount, label.Text.Length);

    public override void ModifyMesh(VertexBuffer buffer)
    {
        if (!IsLimited)
            return;

        buffer.GetTriangleStream(s_Triangles);
        CollectionsMarshal.SetCount(s_Triangles, Math.Clamp(m_VisibleCharacterCount * VerticesOfGlyph, 0, s_Triangles.Count));
        buffer.Clear();
        buffer.AddTriangleStream(s_Triangles);
        PlaceMarkers();
    }

    private void PlaceMarkers()
    {
        var topLeft = s_Triangles.Count > 0 ? s_Triangles[0].Position : Vector3.Zero;
        var bottomRight = topLeft;
        foreach (var vertex in s_Triangles)
        {
            if (vertex.Position.X < topLeft.X || vertex.Position.Y > topLeft.Y)
                topLeft = vertex.Position;
            if (vertex.Position.X > bottomRight.X || vertex.Position.Y < bottomRight.Y)
                bottomRight = vertex.Position;
        }
        StartObject.OrNull()?.Transform.LocalPosition = topLeft;
        TailObject.OrNull()?.Transform.LocalPosition = bottomRight;
    }
}
