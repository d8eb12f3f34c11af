using System.Numerics;
using Engine.Assets;
using Engine.UI;

namespace Tools.Builder.Text;

/// <summary>The short ways to place elements of the interface.</summary>
internal static class RectText
{
    /// <summary>Left, top, width and height, from the upper left corner of the parent.</summary>
    public static void SetBox(ObjectData o, float[] box)
        => Place(o, rect => rect.Place(new Vector2(0, 1), new Vector2(box[0], -box[1]), new Vector2(box[2], box[3])));

    /// <summary>Fills the parent up to margins: left, bottom, right, top.</summary>
    public static void Stretch(ObjectData o, float[] margins)
        => Place(o, rect => rect.Stretch(margins[0], margins[1], margins[2], margins[3]));

    // The rectangle itself knows best which values a place means.
    private static void Place(ObjectData o, Action<RectTransform> place)
    {
        var rect = new RectTransform();
        var model = Engine.SceneObject.NewTemplate("model", rect);
        place(rect);
        o.Components[0] = TreeData.Of(model).Objects[0].Components[0];
        model.DestroyNow();
    }
}
