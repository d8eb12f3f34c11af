using Engine.Rendering;

namespace Client.Scene;

/// <summary>Fog that lies in the low places of a scene.</summary>
public sealed class HeightFogAsset : Asset
{
    private static readonly PropertyId s_Start = "_FogStart", s_End = "_FogEnd";
    private static readonly PropertyId s_Base = "_FogHeightBase", s_Line = "_FogHeightLine", s_Height = "_FogHeight";

    [Authored] public Color color = Color.White;

    /// <summary>The distances at which it begins and is full.</summary>
    [Authored] public float start = 50;
    [Authored] public float end = 300;

    /// <summary>The fog is full up to <see cref="height_base"/> above this height, and ends at <see cref="height"/> above it.</summary>
    [Authored] public float height_line;
    [Authored] public float height_base;
    [Authored] public float height;

    /// <summary>Null sends the values for no fog.</summary>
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
