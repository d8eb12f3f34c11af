using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Greys out what cannot be used now.</summary>
public partial class PanelCoreManager
{
    /// <summary>Every visible graphic at and below a registered widget.</summary>
    public static void SetChildGray(LuaBehaviour? behaviour, int compid, int gtype, bool state)
    {
        if (GetPanelComponentObj(behaviour, compid, gtype) is not { } obj)
            return;
        foreach (var graphic in obj.GetComponentsInChildren<MaskableGraphic>())
            SetGraphicGray(graphic, state);
    }

    /// <summary>The button's picture and its first text.</summary>
    public static void SetButtonGray(Button? button, bool state)
    {
        if (!button.IsAlive())
            return;
        SetGraphicGray(button.Image, state);
        SetGraphicGray(button.Owner.GetComponentInChildren<Label>(), state);
    }

    public static void SetImageGray(Image? image, bool state)
    {
        // An image without a picture is drawn with a white one.
        if (image.IsAlive() && (image.MainTexture != Texture2D.White || GrayLook.IsOn(image)))
            SetGraphicGray(image, state);
    }

    public static void SetRawImageGray(RawImage? rawImage, bool state)
    {
        if (rawImage.IsAlive() && rawImage.MainTexture != null)
            SetGraphicGray(rawImage, state);
    }

    public static void SetGraphicGray(Graphic? graphic, bool state)
    {
        if (!graphic.IsAlive())
            return;
        if (!state)
        {
            graphic.Material = null;

            // Outlines and soft edges need materials of their own.
            graphic.GetComponent<R5.UI.Outline>()?.FreshMaterial();
            graphic.GetComponent<SoftClippable>()?.UpdateSoftClipParent();
            return;
        }
        if (GrayLook.IsOn(graphic))
            return;

        graphic.Material = GrayLook.CopyOf(graphic.Material, isGray: true);

        // An outline had widened its letters.
        graphic.SetVerticesDirty();
    }
}
