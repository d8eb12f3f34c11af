/*
 * Grey is stored in two material properties, and both IsOn and Set read them. Set does nothing if
 * the rendered material already has the wanted state. Otherwise it gives the graphic a new
 * material from CopyOf.
 */
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Switches a picture between coloured and grey.</summary>
public static class GrayLook
{
    private const string GrayShader = ShaderNameConsts.UI_GraphicGray;

    private static readonly PropertyId s_PixelSnap = "PixelSnap";
    private static readonly PropertyId s_ImageGray = "_ImageGray";

    public static bool IsOn(Graphic? graphic)
        => graphic?.Material is { } own && own.HasProperty(s_PixelSnap) && own.GetFloat(s_PixelSnap) == 1 && own.GetFloat(s_ImageGray) == 1;

    public static void Set(Graphic? graphic, bool isGray)
    {
        if (!graphic.IsAlive() || graphic.MainTexture == null)
            return;
        var shown = graphic.MaterialForRendering;
        float snap = isGray ? 1 : 0;
        // For colour, s_PixelSnap at 0 is enough, since CopyOf leaves s_ImageGray untouched then;
        // for grey, both must be 1.
        if (shown.HasProperty(s_PixelSnap) && shown.GetFloat(s_PixelSnap) == snap && (!isGray || shown.GetFloat(s_ImageGray) == 1))
            return;

        graphic.Material = CopyOf(shown, isGray);
    }

    /// <summary>Always creates a new material, because the present one may be shared with the template and its other copies.</summary>
    internal static Material CopyOf(Material? present, bool isGray)
    {
        // A material without s_PixelSnap can't be switched, so one with the grey shader replaces
        // it, even for colour.
        var material = present?.HasProperty(s_PixelSnap) == true ? present.Copy() : new Material(GrayShader);
        material.SetFloat(s_PixelSnap, isGray ? 1 : 0);
        if (isGray)
            material.SetFloat(s_ImageGray, 1);
        return material;
    }
}
