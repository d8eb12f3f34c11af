/*
 * Registers a plain texture with GrassLight when enabled and withdraws it when disabled.
 * GrassLight ranks Plain above terrain and field maps, but still takes scale and terrain size from
 * those.
 */
using Engine.Rendering;

namespace Client.Scene;

/// <summary>While this component is enabled, all grass uses a light map of a single colour.</summary>
public sealed class GrassSetLight : Component
{
    public enum TextureDefaultType { White, Black, Red, Gray, Normal, LinearGray }

    [Authored] public TextureDefaultType m_DefaultType;

    protected override void OnEnabled()
    {
        Texture2D? map = m_DefaultType switch
        {
            TextureDefaultType.White or TextureDefaultType.LinearGray => Texture2D.White,
            TextureDefaultType.Black => Texture2D.Black,
            TextureDefaultType.Red => Texture2D.Red,
            TextureDefaultType.Gray => Texture2D.Grey,
            TextureDefaultType.Normal => Texture2D.FlatNormal,
            _ => null,
        };
        // A value outside the enum gives null and registers nothing, so the other sources stay in
        // force.
        if (map != null)
            GrassLight.Add(this, GrassLight.ESource.Plain, map);
    }

    protected override void OnDisabled() => GrassLight.Remove(this);
}
