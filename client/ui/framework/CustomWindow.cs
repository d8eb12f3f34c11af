using System.Numerics;
using Engine.Assets;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

/// <summary>
/// A small window with the copyright notice. It needs no content files. It opens when the player touches the login screen for a long time, or when scripts
/// open it.
/// </summary>
public sealed class CustomWindow : Component
{
    private const string Notice = "版权声明\nThis game belongs to its owner. It may not be copied or passed on without consent.";

    private const float Inset = 20;

    private static readonly Color s_Background = new(0.23137255f, 1, 0.91764706f);

    private static SceneObject? sCanvasObj;

    /// <summary>Whether a long touch opens the window.</summary>
    public static bool sEnableUpdate = true;

    /// <summary>After how many seconds of touching the window opens.</summary>
    public static int clickTime = 120;

    private static double timeLock;

    public static bool isTouch => Input.Touches.Length > 0;

    public static void Show() => Guarded.Run("building the notice window", static () =>
    {
        if (!sCanvasObj.IsAlive())
            sCanvasObj = BuildWindow();
        sCanvasObj.SetActive(true);
    });

    /// <summary>Checks for a long touch. Called in each frame of the login screen.</summary>
    public static void UpdateShow()
    {
        if (!sEnableUpdate)
            return;
        if (!isTouch)
            ClearClickTime();
        else if (Time.Now > timeLock + clickTime)
        {
            Show();
            timeLock = 0;
        }
    }

    public static void ClearClickTime() => timeLock = Time.Now;

    public void OnCloseClick() => Owner.SetActive(false);

    private static SceneObject BuildWindow()
    {
        var root = RectTransform.New("Custom_Canvas");
        root.Owner.Layer = LayerUtils.UILayer;
        root.Owner.SurviveSceneChange();
        var window = root.Owner.AddComponent<CustomWindow>();
        root.Owner.AddComponent<CanvasScaler>();
        root.Owner.AddComponent<Canvas>().Mode = CanvasMode.Overlay;
        root.Owner.AddComponent<GraphicRaycaster>();

        var picture = RectTransform.New("Image", root);
        picture.Place(new Vector2(0, 1), new Vector2(0.5f), new Vector2(240, -140), new Vector2(400, 220));
        picture.Owner.AddComponent<Image>().Color = s_Background;
        AddText(picture, Notice, TextAlignment.UpperLeft, Inset);

        var close = RectTransform.New("Button", picture);
        close.Place(Vector2.One, new Vector2(0.5f), Vector2.Zero, new Vector2(30));
        var button = close.Owner.AddComponent<Button>();
        button.TargetGraphic = close.Owner.AddComponent<Image>();
        button.Clicked.Add(window.OnCloseClick);
        AddText(close, "X", TextAlignment.MiddleCenter, inset: 0);
        return root.Owner;
    }

    private static void AddText(RectTransform parent, string text, TextAlignment alignment, float inset)
    {
        var place = RectTransform.New("Text", parent);
        place.Stretch(inset, inset, inset, inset);
        var label = place.Owner.AddComponent<Label>();
        label.Font = BuiltIn.Load<Font>("Arial.ttf");
        label.FontSize = 24;
        label.Color = Color.Black;
        label.Alignment = alignment;
        label.Text = text;
    }
}
