using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Draws parts of panels in grey, to show that they can't be used.</summary>
public partial class PanelCoreManager
{
    /// <summary>Draws a registered widget and all visible graphics below it in grey.</summary>
    public static void SetChildGray(LuaBehaviour? behaviour, int compid, int gtype, bool state)
    {
        if (GetPanelComponentObj(behaviour, compid, gtype) is not { } obj)
            return;
        foreach (var graphic in obj.GetComponentsInChildren<MaskableGraphic>())
            SetGraphicGray(graphic, state);
    }

    /// <summary>Draws the picture of a button and its first text in grey.</summary>
    public static void SetButtonGray(Button? button, bool state)
    {
        if (!button.IsAlive())
            return;
        SetGraphicGray(button.Image, state);
        SetGraphicGray(button.Owner.GetComponentInChildren<Label>(), state);
    }

    public static void SetImageGray(Image? image, bool state)
    {
        // An image without a picture has a plain white texture, and isn't made grey.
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

            // Outlines and soft edges use their own materials, which must be restored.
            graphic.GetComponent<R5.UI.Outline>()?.FreshMaterial();
            graphic.GetComponent<SoftClippable>()?.UpdateSoftClipParent();
            return;
        }
        if (GrayLook.IsOn(graphic))
            return;

        graphic.Material = GrayLook.CopyOf(graphic.Material, isGray: true);

        // The outline has widened the letters, so the vertices have to be built again.
        graphic.SetVerticesDirty();
    }
}
