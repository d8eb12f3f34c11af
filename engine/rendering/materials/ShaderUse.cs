namespace Engine.Rendering;

/// <summary>
/// What one draw needs of its shader beyond the material's keywords. Each set is compiled on its own, because software renderers and small devices
/// pay for every step that a shader could take, taken or not.
/// </summary>
[Flags]
internal enum ShaderUse
{
    None = 0,
    Skinned = 1,

    /// <summary>Leaves out pixels.</summary>
    Fades = 2,
    Shadowed = 4,
    Lamps = 8,
    Lightmapped = 16,

    /// <summary>Nothing follows that turns light into screen colours, so the shader does it.</summary>
    Finishes = 32,

    /// <summary>The lowest quality: light and air at the vertices, one look at the shadow map.</summary>
    Lean = 64,

    /// <summary>What shines shows the picture of its surroundings.</summary>
    Reflects = 128
}
