using Engine.UI;

namespace Client.UI;

/// <summary>
/// Colours a text with a horizontal gradient of any number of colours. They come from its own list or from a list that scripts have defined by name.
/// </summary>
public sealed class YuloMultiGradient : MeshEffect
{
    private static readonly Color g_ErrorColor = Color.White;
    private static readonly Dictionary<string, List<Color>> g_DefaultColorMap = [];

    [Authored] public List<Color> m_ColorList = [];

    /// <summary>The name of the list that is used while <see cref="m_ColorList"/> is empty.</summary>
    [Authored] public string m_DefaultColorName = "";

    private List<Color>? Colors => m_ColorList.Count > 0 ? m_ColorList : FindColors(m_DefaultColorName);

    public static void SetDefaultColor(string? name, List<Color>? colors)
    {
        if (!string.IsNullOrEmpty(name) && colors is { Count: > 0 })
            g_DefaultColorMap[name] = [.. colors];
    }

    public static List<Color>? FindColors(string? name) => name == null ? null : g_DefaultColorMap.GetValueOrDefault(name);

    public static Color CalculateColor(string? name, float left, float right, float point, float offset) =>
        CalculateColor(FindColors(name), left, right, point, offset);

    public static Color CalculateColor(List<Color>? colors, float left, float right, float point, float offset)
    {
        if (colors is not { Count: > 1 })
            return colors is [var only] ? only : g_ErrorColor;

        // One unit is added to the width so that the result stays below 1 at the right edge; at 1 the colours would start again.
        int segments = colors.Count - 1;
        float place = MathF.Abs((point - left) / (right - left + 1) + offset) * segments;
        int passed = Math.Max(0, (int)MathF.Ceiling(place) - 1);
        return Color.Lerp(colors[passed % segments], colors[passed % segments + 1], place - passed);
    }

    /// <summary>Colours vertices with a gradient over their whole width.</summary>
    /// <param name="alpha">The alpha of the text; the colours are faded by it.</param>
    public static void Paint(Span<UIVertex> vertices, List<Color>? colors, float alpha)
    {
        float left = float.MaxValue, right = float.MinValue;
        foreach (ref var vertex in vertices)
            (left, right) = (MathF.Min(left, vertex.Position.X), MathF.Max(right, vertex.Position.X));
        foreach (ref var vertex in vertices)
        {
            var color = CalculateColor(colors, left, right, vertex.Position.X, offset: 0);
            vertex.Color = (Color32)color.WithAlpha(color.A * alpha);
        }
    }

    public void SetDefaultColorName(string name) => m_DefaultColorName = name;

    public Color CalculateVetexColor(float left, float right, float point) => CalculateColor(Colors, left, right, point, offset: 0);

    public void SetModified() => Graphic?.SetVerticesDirty();

    public override void ModifyMesh(VertexBuffer buffer)
    {
        // An outline or a character limit before this component leaves three vertices per triangle instead of four per character.
        if (buffer.Count % 4 == 0 || buffer.Count == buffer.Indices.Length)
            Paint(buffer.Vertices, Colors, Graphic?.Color.A ?? 1);
    }
}
