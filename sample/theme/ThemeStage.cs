using System.Numerics;
using Client.Core;
using Engine;
using Engine.Rendering;
using Engine.UI;

namespace Sample.Theme;

/// <summary>Creates a camera for the interface and a canvas in front of it.</summary>
public sealed class ThemeStage
{
    /// <summary>The screen size for which the interface is designed.</summary>
    public static readonly Vector2 DesignSize = new(1280, 720);

    private const float PlaneDistance = 100;

    public ThemeStage(CameraClear clear = CameraClear.Color)
    {
        LayerNames.Define();
        UILayer = Layers.Find("UI");
        Font.Default = ThemeFonts.Text;

        Camera = new SceneObject("UI camera").AddComponent<Camera>();
        Camera.Transform.Position = new Vector3(0, 1000, 0);
        Camera.Orthographic = true;
        Camera.Far = PlaneDistance * 2;
        Camera.Depth = 10;
        Camera.Clear = clear;
        Camera.Background = ThemeColors.Ink;
        Camera.PostProcessing = false;
        Camera.CullingMask = 1 << UILayer;

        var root = RectTransform.New("Canvas");
        root.Owner.Layer = UILayer;
        var scaler = root.Owner.AddComponent<CanvasScaler>();
        scaler.ReferenceResolution = DesignSize;
        Canvas = root.Owner.AddComponent<Canvas>();
        Canvas.PlaneDistance = PlaneDistance;
        Canvas.WorldCamera = Camera;
        Canvas.Mode = CanvasMode.Camera;
        root.Owner.AddComponent<GraphicRaycaster>();
    }

    public int UILayer { get; }

    public Camera Camera { get; }

    public Canvas Canvas { get; }

    public RectTransform Root => (RectTransform)Canvas.Transform;

    /// <summary>Fills the canvas with a painting of mountains, behind everything that is added later.</summary>
    public void AddScenery()
    {
        var scenery = RectTransform.New("Scenery", Root);
        scenery.Stretch();
        scenery.Owner.AddComponent<RawImage>().Texture = ThemeScenery.Mountains();
    }
}
