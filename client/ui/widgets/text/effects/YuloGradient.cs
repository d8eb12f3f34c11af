using Engine.UI;

namespace Client.UI;

/// <summary>
/// Colours a text with a vertical gradient. It expects four vertices per character, so it must come before an outline on the object.
/// </summary>
public sealed class YuloGradient : MeshEffect
{
    [Authored] public Color32 m_TopColor = Color32.White;
    [Authored] public Color32 m_BottomColor = new(0, 0, 0);
    [Authored] public bool m_UseTextAlpha;

    /// <summary>When true, each character shows the whole gradient; otherwise one gradient covers all lines.</summary>
    [Authored] public bool m_LineByLine = true;

    public Label? text => Graphic as Label;

    public Color TopColor { set => Set(ref m_TopColor, value); }

    public Color BottomColor { set => Set(ref m_BottomColor, value); }

    public override void ModifyMesh(VertexBuffer buffer)
    {
        if (m_UseTextAlpha && text is { } label)
            m_TopColor.A = m_BottomColor.A = (byte)(Math.Clamp(label.Color.A, 0, 1) * byte.MaxValue);

        var vertices = buffer.Vertices;
        float bottom = float.MaxValue, top = float.MinValue;
        foreach (ref var vertex in vertices)
            (bottom, top) = (MathF.Min(bottom, vertex.Position.Y), MathF.Max(top, vertex.Position.Y));

        for (int i = 0; i < vertices.Length; i++)
        {
            bool isLowerCorner = (i & 2) != 0;
            if (m_LineByLine)
                vertices[i].Color = isLowerCorner ? m_BottomColor : m_TopColor;
            else
                vertices[i].Color = ColorAt(top > bottom ? (vertices[i].Position.Y - bottom) / (top - bottom) : 1);
        }
    }

    private Color32 ColorAt(float height)
    {
        byte Mix(byte bottom, byte top) => (byte)(bottom + (top - bottom) * height);
        var (low, high) = (m_BottomColor, m_TopColor);
        return new Color32(Mix(low.R, high.R), Mix(low.G, high.G), Mix(low.B, high.B), Mix(low.A, high.A));
    }

    private void Set(ref Color32 stored, Color color)
    {
        if (stored == (Color32)color)
            return;
        stored = (Color32)color;
        Graphic?.SetVerticesDirty();
    }
}
