using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Clicks on links, and the colours of gradients.</summary>
public partial class YuloRichText
{
    [Authored] private readonly Signal<string> m_OnHrefClick = new();

    private Signal<string>? m_ReplacedHrefClick;
    private EventTriggerListener? trigger;

    /// <summary>Called with the name of the link that was clicked.</summary>
    public Signal<string> onHrefClick { get => m_ReplacedHrefClick ?? m_OnHrefClick; set => m_ReplacedHrefClick = value; }

    /// <summary>Returns the name of the link at a screen position, or null.</summary>
    public string? FindLink(Vector2 screenPoint, Camera? camera)
    {
        if (!RectTransform.TryGetLocalPoint(screenPoint, camera, out var place))
            return null;
        foreach (var link in m_HrefInfos)
            foreach (var box in link.boxes)
                if (box.Contains(place))
                    return link.name;
        return null;
    }

    public void OnPointerClick(PointerEvent? e)
    {
        if (e == null)
            return;
        if (FindLink(e.Position, e.PressCamera) is { } name)
            onHrefClick.Send(name);
        else
            trigger.OrNull()?.OnPointerClick(e);
    }

    private void CalcHrefTag(VertexBuffer stream)
    {
        foreach (var link in m_HrefInfos)
        {
            link.boxes.Clear();
            var vertices = VerticesOf(stream, link.startIndex, link.endIndex);
            float lastLeft = float.MaxValue;
            for (int i = 0; i + QuadCorners <= vertices.Length; i += QuadCorners)
            {
                var glyph = Rect.FromMinMax(vertices[i + 3].Position.XY(), vertices[i + 1].Position.XY());

                // A character that is not to the right of the one before it begins a new line.
                if (glyph.X <= lastLeft)
                    link.boxes.Add(glyph);
                else
                    link.boxes[^1] = Rect.FromMinMax(Vector2.Min(link.boxes[^1].Min, glyph.Min), Vector2.Max(link.boxes[^1].Max, glyph.Max));
                lastLeft = glyph.X;
            }
        }
    }

    private void CalcMultiGradient(VertexBuffer stream)
    {
        foreach (var span in m_MultiGradientInfo)
            YuloMultiGradient.Paint(VerticesOf(stream, span.startIndex, span.endIndex), span.colors ?? YuloMultiGradient.FindColors(span.defaultColorName), Color.A);
    }
}
