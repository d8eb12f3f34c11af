using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

// Calculates the picker's colours and draws its two pictures.
public sealed partial class ColorPick
{
    private const int FieldSize = 256;
    private const int Segments = 6;

    private static readonly Color[] s_Hues = [new(1, 0, 0), new(1, 0, 1), new(0, 0, 1), new(0, 1, 1), new(0, 1, 0), new(1, 1, 0), new(1, 0, 0)];

    private Sprite? m_SaturationSprite;
    private Texture2D? m_HueTexture;

    /// <summary>The hue at a position from 0 to 1, in the order red, magenta, blue, cyan, green, yellow, red.</summary>
    public static Color GetHue(float y)
    {
        float place = Math.Clamp(y, 0, 1) * Segments;
        int segment = Math.Min((int)place, Segments - 1);
        return Color.Lerp(s_Hues[segment], s_Hues[segment + 1], place - segment);
    }

    /// <summary>The colour at a position of the field: from white to the hue along x, and darker to black along y.</summary>
    public static Color GetSaturation(Color hue, float x, float y) => (Color.Lerp(Color.White, hue, x) * (1 - y)).WithAlpha(1);

    protected override void OnDestroyed()
    {
        m_SaturationSprite?.Texture?.Destroy();
        m_HueTexture?.Destroy();
    }

    /// <summary>The position of a colour's hue, from 0 to 1. Greys have no hue: light ones return magenta's position, dark ones red's.</summary>
    private static float FindHue(Vector3 rgb, float brightness, float span)
    {
        float segments = span == 0 ? (brightness > 0.5f ? 1 : 0)
            : brightness == rgb.X ? (rgb.Z - rgb.Y) / span
            : brightness == rgb.Z ? 2 + (rgb.Y - rgb.X) / span
            : 4 + (rgb.X - rgb.Z) / span;
        return YuloMath.Wrap01(segments / Segments);
    }

    /// <summary>The angle of a direction, clockwise from the right, as a fraction of a full turn.</summary>
    private static float TurnOf(Vector2 direction) => YuloMath.Wrap01(-MathF.Atan2(direction.Y, direction.X) / MathF.Tau);

    private void UpdateStauration()
    {
        // A picker that has never been shown draws its field in OnStarted.
        if (!m_Saturation.IsAlive() || (m_SaturationSprite == null && !IsActiveAndEnabled))
            return;
        m_SaturationSprite ??= new Sprite(new Texture2D(FieldSize, FieldSize) { Wrap = TextureWrap.Clamp }) { Pivot = Vector2.Zero };
        var pixels = m_SaturationSprite.Texture!.Pixels;
        for (int y = 0; y < FieldSize; y++)
            for (int x = 0; x < FieldSize; x++)
                pixels[y * FieldSize + x] = (Color32)GetSaturation(m_CurrentHue, (float)x / FieldSize, 1 - (float)y / FieldSize);
        m_SaturationSprite.Texture.Apply();
        m_Saturation.Sprite = m_SaturationSprite;
    }

    private void UpdateHue()
    {
        if (!m_Hue.IsAlive())
            return;
        if (m_Annular)
            MarkHue(m_HuePlace);
        m_Hue.Texture ??= m_HueTexture = CreateHueTexture();
    }

    private Texture2D CreateHueTexture()
    {
        var size = m_Annular ? new Vector2(2 * m_Radius) : new Vector2(m_HueWidth, m_HueHeight);
        var texture = new Texture2D((int)size.X, (int)size.Y) { Wrap = TextureWrap.Clamp };
        for (int y = 0; y < texture.Height; y++)
            for (int x = 0; x < texture.Width; x++)
                texture.SetPixel(x, y, (Color32)(m_Annular ? RingColor(new Vector2(x - m_Radius, y - m_Radius)) : GetHue(1 - y / m_HueHeight)));
        texture.Apply();
        return texture;
    }

    private Color RingColor(Vector2 fromMiddle) =>
        fromMiddle.Length() is var radius && radius > m_Inradius && radius < m_Radius ? GetHue(TurnOf(fromMiddle)) : Color.Clear;
}
