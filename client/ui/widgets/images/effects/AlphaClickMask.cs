using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes the transparent parts of a picture ignore the pointer.</summary>
public abstract class AlphaClickMask : Component, IRaycastFilter
{
    private const float LeastAlpha = 0.1f;

    protected abstract bool HasPicture { get; }

    protected abstract Texture2D? Pixels { get; }

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera)
    {
        if (Pixels is not { } texture || Transform is not RectTransform { Rect: { Width: > 0, Height: > 0 } } rect)
            return false;
        if (!rect.TryGetLocalPoint(screenPoint, camera, out var place))
            return false;
        var uv = ToTexture(rect.Pivot + place / rect.Rect.Size);
        return texture.Sample(uv.X, uv.Y).A > LeastAlpha;
    }

    /// <summary>Converts a position from fractions of the rectangle to fractions of the texture.</summary>
    protected virtual Vector2 ToTexture(Vector2 place) => place;

    protected override void OnStarted()
    {
        if (HasPicture && Pixels == null)
            Log.Error("This script need an Image with a readbale Texture2D to work.");
    }
}
