using System.Numerics;
using Engine.UI;

namespace ExtendUI;

/// <summary>An image with a sliced sprite that fills like a progress bar. Its borders keep their size while the bar grows.</summary>
public sealed class YuloImageEx : Image
{
    [Authored] public bool m_SlicedClipMode;

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        bool isBar = m_SlicedClipMode && Type == ImageType.Filled && FillMethod is FillMethod.Horizontal or FillMethod.Vertical;
        if (!isBar || ShownSprite is not { HasBorder: true } sprite)
        {
            base.OnPopulateMesh(buffer);
            return;
        }

        Span<Vector2> places = stackalloc Vector2[4];
        Span<Vector2> uvs = stackalloc Vector2[4];
        FindSlices(sprite, PixelAdjustedRect, places, uvs);
        var padding = sprite.Padding / PixelsPerUnit;
        places[0] += new Vector2(padding.X, padding.Y);
        places[3] -= new Vector2(padding.Z, padding.W);
        Cut(places, uvs, FillMethod == FillMethod.Horizontal ? 0 : 1);

        for (int x = 0; x < 3; x++)
        {
            for (int y = 0; y < 3; y++)
            {
                Vector2 min = new(places[x].X, places[y].Y), max = new(places[x + 1].X, places[y + 1].Y);
                if (max.X > min.X && max.Y > min.Y && (FillCenter || x != 1 || y != 1))
                    buffer.AddQuad(min, max, (Color32)Color, new Vector2(uvs[x].X, uvs[y].Y), new Vector2(uvs[x + 1].X, uvs[y + 1].Y));
            }
        }
    }

    /// <summary>
    /// Moves the grid lines that lie beyond the end of the fill back to it. A border is cut off there; the middle part is compressed.
    /// </summary>
    private void Cut(Span<Vector2> places, Span<Vector2> uvs, int axis)
    {
        const int EndOfMiddle = 2;
        float end = float.Lerp(places[0][axis], places[3][axis], FillAmount);
        for (int line = 3; line > 0 && places[line][axis] > end; line--)
        {
            float start = places[line - 1][axis];
            if (line != EndOfMiddle && start < end)
                uvs[line][axis] = float.Lerp(uvs[line - 1][axis], uvs[line][axis], (end - start) / (places[line][axis] - start));
            places[line][axis] = end;
        }
    }
}
