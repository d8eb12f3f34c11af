/*
 * Puts a shifted, tinted copy of a text's triangles into its mesh, ahead of the text in drawing
 * order.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Sample.Theme;

/// <summary>Draws a soft copy of a text below it, so that it stands off its ground.</summary>
public sealed class TextShadow : MeshEffect
{
    private static readonly List<UIVertex> s_triangles = [];

    [Authored] private Color _color = Color.Black.WithAlpha(0.45f);
    [Authored] private Vector2 _offset = new(0, -1.5f);

    public Color Color { get => _color; set => _color = value; }

    public override void ModifyMesh(VertexBuffer buffer)
    {
        buffer.GetTriangleStream(s_triangles);
        buffer.Clear();
        // The loop appends to the list, so the count must be taken first.
        int count = s_triangles.Count;
        for (int i = 0; i < count; i++)
        {
            var copy = s_triangles[i];
            // The original goes to the end, and its old slot takes the shadow.
            s_triangles.Add(copy);
            copy.Position += new Vector3(_offset, 0);
            copy.Color = (Color32)_color.WithAlpha(_color.A * copy.Color.A / 255f);
            s_triangles[i] = copy;
        }
        buffer.AddTriangleStream(s_triangles);
    }
}
