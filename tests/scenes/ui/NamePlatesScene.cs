/*
 * Puts three people with name plates into a valley, draws the game's bars and skills over them,
 * and checks the plates' size on the screen and their answer to a press. Build sets up the world
 * camera first, then the interface stage, the people and the bars. Each plate turns itself to the
 * camera in its late update and writes its person's name to a shared field when clicked. Play
 * measures the second plate and presses the third, so the order in which Build places the people
 * matters.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Sample.Characters;
using Sample.Theme;
using Sample.World;
using Figure = Sample.Characters.Figure;

namespace Watched.UI;

/// <summary>The interface of the running game over the world: name plates that stand above people and face the camera, bars and skills before it all.</summary>
public sealed class NamePlatesScene : WatchedScene
{
    private readonly Valley _valley = new();
    private readonly List<Canvas> _plates = [];
    private readonly List<Image> _shades = [];
    private ThemeStage _stage = null!;
    private Camera _camera = null!;
    private string _chosen = "";

    /// <summary>Keeps a plate turned to the camera, after the camera has moved.</summary>
    [UpdateOrder(100)]
    private sealed class FacesCamera : Component
    {
        protected override void OnLateUpdate()
        {
            if (Camera.Main is { } camera)
                Transform.Rotation = camera.Transform.Rotation;
        }
    }

    public override void Build()
    {
        _valley.Make(people: 8);
        _camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        _camera.FieldOfView = 45;
        _camera.Far = 1500;
        _stage = new ThemeStage(CameraClear.Depth);
        // The world camera draws every layer but the interface's, which would otherwise appear
        // twice. The stage has to exist by now to give its layer; it clears depth alone, so the
        // world's picture stays behind it.
        _camera.CullingMask = ~(1 << _stage.UILayer);

        var way = Ground.AlongPath(0.2f);
        var place = Ground.PlaceAt(way.X, way.Y);
        _camera.Transform.Position = place + new Vector3(1.2f, 2.1f, -6.5f);
        _camera.Transform.LookAt(place + new Vector3(0, 1.35f, 0));
        Stand(place + new Vector3(-1.7f, 0, 0.6f), 165, 3, "苏晚晴", "听雪楼", ThemeColors.JadeLight, 1);
        Stand(place + new Vector3(0.1f, 0, 0), 185, 0, "云中鹤", "青云门", ThemeColors.TextLight, 0.82f);
        Stand(place + new Vector3(1.9f, 0, 1.2f), 200, 5, "Old Fisher", "江湖散人", ThemeColors.GoldLight, 0.4f);
        BuildHud();
    }

    private void Stand(Vector3 place, float yaw, int seed, string name, string title, Color color, float life)
    {
        var figure = Figure.Make(name, FigureLook.Of(seed));
        // The height of the given place is dropped: X and Z pick a spot and the ground supplies
        // the rest.
        figure.Transform.Position = Ground.PlaceAt(place.X, place.Z);
        figure.Transform.EulerAngles = new Vector3(0, yaw, 0);
        var plate = ThemeHud.NamePlate(figure.Transform, 2.05f, name, title, color, life);
        plate.Owner.AddComponent<GraphicRaycaster>();
        // A clear image gives the plate a surface that a press can hit, without drawing anything.
        plate.Owner.AddComponent<Image>().Color = Color.Clear;
        var choice = plate.Owner.AddComponent<Button>();
        choice.Transition = ControlTransition.None;
        choice.Clicked.Add(() => _chosen = name);
        plate.Owner.AddComponent<FacesCamera>();
        _plates.Add(plate);
    }

    private void BuildHud()
    {
        ThemeHud.Hero(_stage.Root, 28, 18, "云", "云中鹤", "Lv. 68 · Cloud Crane", 0.82f, 0.56f);
        ThemeHud.Purse(_stage.Root, 962, 26, "128,640", "3,205");
        string[] skills = ["icon-sword", "icon-flame", "icon-lotus", "icon-mountain"];
        _shades.Add(ThemeHud.Skill(_stage.Root, skills[0], 1120, 560, 116, 0, "J"));
        for (int i = 1; i < skills.Length; i++)
        {
            // The small skills sit on an arc of radius 112 around the middle of the big one, 1120
            // + 58 and 560 + 58. The angles are 178, 134 and 90 degrees; Y grows downwards here,
            // hence the negated sine, which puts the last one straight above at (1178, 506).
            float angle = Angles.ToRadians(178 - (i - 1) * 44);
            var at = new Vector2(1178, 618) + new Vector2(MathF.Cos(angle), -MathF.Sin(angle)) * 112;
            _shades.Add(ThemeHud.Skill(_stage.Root, skills[i], at.X - 38, at.Y - 38, 76, i * 0.3f - 0.3f, "KLI"[i - 1].ToString()));
        }

        var talk = ThemeControls.Picture(_stage.Root, "card-ink", 28, 566, 420, 130);
        var text = ThemeControls.Text(talk.Transform,
            "<color=#8fd0bd>[世界]</color> 苏晚晴：今夜断桥赏月，可有人同行？\n<color=#f3dfa9>[门派]</color> 陆沉舟：三缺一，速来！\n<color=#8fd0bd>[World]</color> Old Fisher: fresh carp, 20 coins\n<color=#e58a7b>[系统]</color> 你获得了 <color=#c9a35b>玄铁剑</color>",
            14, 10, 396, 110, 15, ThemeColors.TextLight, TextAlignment.LowerLeft);
        text.LineSpacing = 1.25f;
    }

    public override IEnumerator Play(Watch watch)
    {
        // Plates turn in their late update, so frames have to pass before anything is pictured or
        // measured.
        for (int i = 0; i < 5; i++)
        {
            _valley.Follow(_camera);
            yield return null;
        }
        yield return watch.Picture("all");

        // Two metres of plate in the middle of the view, as large as perspective makes them there.
        var rect = (RectTransform)_plates[1].Transform;
        // A span cannot outlive a yield return, so the corners must be used up before the next
        // one.
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        float seen = _camera.WorldToScreen(corners[3]).X - _camera.WorldToScreen(corners[0]).X;
        // The depth along the view direction, not the straight distance, decides the size in
        // perspective.
        float distance = Vector3.Dot(rect.Position - _camera.Transform.Position, _camera.Transform.Forward);
        // The view is 2 * distance * tan(half the angle) metres high. At a depth of 6.5 and 45
        // degrees that is about 5.4 metres, so in a view 720 pixels high two metres take about
        // 267.
        float expected = 2 / (2 * distance * MathF.Tan(Angles.ToRadians(_camera.FieldOfView / 2))) * _camera.PixelHeight;
        watch.Check(MathF.Abs(seen - expected) < 1, $"a plate faces the camera at its right size, {seen:F1} pixels wide instead of {expected:F1}");

        yield return watch.Press(_camera.WorldToScreen(_plates[2].Transform.Position).XY());
        watch.Check(_chosen == "Old Fisher", $"a press on a plate in the world reaches it, chosen is \"{_chosen}\"");
    }
}
