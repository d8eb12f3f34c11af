/*
 * Rebuilds a text's mesh as eight tinted copies, shifted evenly around a circle, with the original
 * text on top.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Sample.Theme;

/// <summary>Draws a dark edge around text that stands before the world, so that it reads on any ground.</summary>
public sealed class TextOutline : MeshEffect
{
    private const int Copies = 8;

    private static readonly List<UIVertex> s_text = [];
    private static readonly List<UIVertex> s_all = [];

    [Authored] private Color _color = ThemeColors.Ink.WithAlpha(0.55f);
    [Authored] private float _width = 1.6f;

    public override void ModifyMesh(VertexBuffer buffer)
    {
        buffer.GetTriangleStream(s_text);
        buffer.Clear();
        s_all.Clear();
        for (int i = 0; i < Copies; i++)
        {
            float angle = MathF.Tau * i / Copies;
            var offset = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * _width;
            // Multiplying the two alphas lets the edge fade with the text: 0.55 at vertex alpha
            // 128 gives about 0.28.
            foreach (var vertex in s_text)
                s_all.Add(vertex with { Position = vertex.Position + offset, Color = (Color32)_color.WithAlpha(_color.A * vertex.Color.A / 255f) });
        }
        // The text comes last, so that it covers the copies; the mesh grows to nine times its
        // size.
        s_all.AddRange(s_text);
        buffer.AddTriangleStream(s_all);
    }
}
