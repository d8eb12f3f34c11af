/*
 * Draws a single quad with a chosen part of a texture. The setters mark the graphic as dirty only
 * for a changed value, and OnPopulateMesh reads the fields again in the next rebuild.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Shows any texture, including textures that change in every frame.</summary>
public class RawImage : MaskableGraphic
{
    [Authored] private Texture? _texture;
    [Authored] private Rect _uvRect = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => _texture.OrNull();
        set
        {
            if (_texture == value)
                return;
            _texture = value;
            SetVerticesDirty();
            SetMaterialDirty();
        }
    }

    /// <summary>The part of the texture that is shown, from 0 to 1.</summary>
    public Rect UvRect
    {
        get => _uvRect;
        set
        {
            if (_uvRect == value)
                return;
            _uvRect = value;
            // The texture coordinates are stored in the vertices, so the material can stay as it
            // is.
            SetVerticesDirty();
        }
    }

    public override Texture? MainTexture => Texture ?? (Texture?)Material?.MainTexture ?? Texture2D.White;

    public override void SetNativeSize()
    {
        if (MainTexture is not { } texture)
            return;
        // Only the visible part counts: a texture 256 wide with a UvRect 0.5 wide gives 128.
        var size = texture.Size * _uvRect.Size;
        RectTransform.AnchorMax = RectTransform.AnchorMin;
        RectTransform.SizeDelta = new Vector2(MathF.Round(size.X), MathF.Round(size.Y));
    }

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        var rect = PixelAdjustedRect;
        buffer.AddQuad(rect.Min, rect.Max, (Color32)Color, _uvRect.Min, _uvRect.Max);
    }
}
