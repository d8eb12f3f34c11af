namespace Engine.Rendering;

/// <summary>
/// What a draw needs of its shader besides the material's keywords. Each combination is compiled as a variant of its own, because software renderers
/// and weak devices pay for every step in a shader, even when it isn't taken.
/// </summary>
[Flags]
internal enum ShaderUse
{
    None = 0,
    Skinned = 1,

    /// <summary>Dithering: leaves out some of the pixels, so that the object looks partly faded.</summary>
    Fades = 2,
    Shadowed = 4,
    Lamps = 8,
    Lightmapped = 16,

    /// <summary>The shader itself writes finished screen colours, because no post-processing follows.</summary>
    Finishes = 32,

    /// <summary>For the lowest quality: light and fog are calculated per vertex, and the shadow map is read only once per pixel.</summary>
    Lean = 64,

    /// <summary>Shiny surfaces mirror the scene's reflection texture.</summary>
    Reflects = 128
}
