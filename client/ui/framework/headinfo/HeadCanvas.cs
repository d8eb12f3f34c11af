using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes the canvases in the world for name plates, bubbles and battle texts, and calculates their scale.</summary>
public static class HeadCanvas
{
    private const float ScalePerMetre = 0.25f;
    private const float ShrinksFrom = 5;
    private const float ShrinksUntil = 20;

    /// <summary>Letters are drawn at this multiple of their size, so that they stay sharp in a large window.</summary>
    private const float TextDensity = 2;

    public static Camera? WorldCamera => CameraControl.instance?.mainCamera.OrNull();

    /// <summary>
    /// The scale at a distance from the camera. Up to five metres things keep their size on the screen; from there to twenty they shrink to the
    /// scene's rate.
    /// </summary>
    public static Vector3 ScaleAt(float distance)
    {
        var scene = GameSceneManager.GetInstance();
        distance = MathF.Abs(distance);
        float shrunk = distance switch
        {
            <= ShrinksFrom => 0,
            >= ShrinksUntil => 1,
            _ => Ease.Evaluate(scene.shrink_ease_type, distance - ShrinksFrom, ShrinksUntil - ShrinksFrom),
        };
        return new Vector3(MathF.Max(distance * ScalePerMetre * float.Lerp(1, scene.max_dis_shrink_rate, shrunk), 0));
    }

    /// <summary>Makes a canvas that survives scene changes.</summary>
    public static Transform New(string name, int sortingOrder)
    {
        var root = RectTransform.New(name);
        root.Owner.Layer = LayerUtils.UILayer;
        root.Owner.SurviveSceneChange();
        root.Stretch();
        root.LocalScale = YuloCamera.rootCanvasScale;
        root.Owner.AddComponent<HeadCanvasScale>();

        var canvas = root.Owner.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.WorldCamera = WorldCamera;
        canvas.SortingOrder = sortingOrder;
        canvas.PixelsPerUnit = TextDensity;
        canvas.ExtraChannels = CanvasChannels.TexCoord1 | CanvasChannels.TexCoord2;
        return root;
    }

    public static SceneObject AddCopy(Transform root, SceneObject template, string name)
    {
        var copy = template.Copy(root);
        copy.Transform.LocalScale = Vector3.One;
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Name = name;
        copy.SetActive(true);
        return copy;
    }
}
