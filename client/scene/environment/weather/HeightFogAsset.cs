using Engine.Rendering;

namespace Client.Scene;

/// <summary>Fog in the low parts of a scene.</summary>
public sealed class HeightFogAsset : Asset
{
    private static readonly PropertyId s_Start = "_FogStart", s_End = "_FogEnd";
    private static readonly PropertyId s_Base = "_FogHeightBase", s_Line = "_FogHeightLine", s_Height = "_FogHeight";

    [Authored] public Color color = Color.White;

    /// <summary>The distances at which the fog begins and at which it has its full strength.</summary>
    [Authored] public float start = 50;
    [Authored] public float end = 300;

    /// <summary>
    /// The height to which the other two are relative. The fog has its full strength up to <see cref="height_base"/> and ends at <see cref="height"/>.
    /// </summary>
    [Authored] public float height_line;
    [Authored] public float height_base;
    [Authored] public float height;

    /// <summary>Sends the values to the shaders. For null, sends those for no fog.</summary>
    internal static void Send(HeightFogAsset? fog, IPropertySet to, PropertyId colorId)
    {
        to.SetFloat(s_Start, fog?.start ?? 0);
        to.SetFloat(s_End, fog?.end ?? 0);
        to.SetFloat(s_Base, fog?.height_base ?? 0);
        to.SetFloat(s_Line, fog?.height_line ?? 0);
        to.SetFloat(s_Height, fog?.height ?? 0);
        to.SetColor(colorId, fog?.color ?? Color.White);
    }
}
