using System.Numerics;
using Engine.Assets;
using Engine.UI;

namespace Tools.Builder.Text;

/// <summary>Short forms for placing interface elements.</summary>
internal static class RectText
{
    /// <summary>Places an element by left, top, width and height, measured from the upper left corner of its parent.</summary>
    public static void SetBox(ObjectData o, float[] box)
        => Place(o, rect => rect.Place(new Vector2(0, 1), new Vector2(box[0], -box[1]), new Vector2(box[2], box[3])));

    /// <summary>Makes an element fill its parent, except for the margins left, bottom, right and top.</summary>
    public static void Stretch(ObjectData o, float[] margins)
        => Place(o, rect => rect.Stretch(margins[0], margins[1], margins[2], margins[3]));

    // A temporary RectTransform calculates the values to store.
    private static void Place(ObjectData o, Action<RectTransform> place)
    {
        var rect = new RectTransform();
        var model = Engine.SceneObject.NewTemplate("model", rect);
        place(rect);
        o.Components[0] = TreeData.Of(model).Objects[0].Components[0];
        model.DestroyNow();
    }
}
