/*
 * Builds a panel of named controls, hands it to a Lua script and checks by pointer and keyboard
 * that the script reacts. Play starts the script state before it opens the panel, then greets a
 * guest, handles the gourd and makes wrong calls. The script keeps notes of what it hears, and
 * Heard fetches them after each action and compares them word for word. At the end the panel goes
 * before the script state, and the packed scripts go last.
 */
using System.Collections;
using System.Numerics;
using Client.Script;
using Engine;
using Engine.Animation;
using Engine.UI;
using Engine.Window;
using Sample.Theme;

namespace Watched.Script;

/// <summary>
/// A script that drives its panel through the facade alone: styled text, an input field, buttons, a swinging lantern. It
/// notes what the pointer does with the gourd and what it hears of wrong calls.
/// </summary>
public sealed class PanelOperationsScene : WatchedScene
{
    private const string PanelName = "TeahousePanel";

    private ThemeStage _stage = null!;
    private SceneObject _panel = null!;

    public override void Build()
    {
        _stage = new ThemeStage();
        _stage.AddScenery();
    }

    public override IEnumerator Play(Watch watch)
    {
        using var scripts = new SceneScripts();
        SceneScripts.Start(PanelName);
        OpenPanel();
        // Gives the panel's script time to set itself up before the first press.
        yield return watch.Seconds(0.2);
        yield return Greet(watch);
        yield return HandleGourd(watch);
        yield return watch.Picture("1-pointer");

        yield return watch.Press(PlaceOf("Wrong"));
        // The script notes the message of the failed call, and the whole text is compared, so a
        // new wording in the facade has to be repeated here.
        Heard(watch, "a wrong call",
            "invalid arguments to method: LuaFramework.PanelManager.SetTextValue, no overload for method takes '2' arguments, "
            + "Index was outside the bounds of the array.");
        yield return watch.Picture("2-wrong-calls");
        while (watch.InWindow)
            yield return null;
        // The panel's parent is destroyed with it, and before Stop, so that no LuaBehaviour
        // outlives the script state it calls.
        _panel.Transform.Parent!.Owner.DestroyNow();
        SceneScripts.Stop();
    }

    private IEnumerator Greet(Watch watch)
    {
        yield return watch.Press(PlaceOf("Name"));
        yield return watch.Type("李白");
        float before = Find("Lantern").Transform.LocalEulerAngles.Z;
        yield return watch.Press(PlaceOf("Greet"));
        // The swing takes 0.25 s each way, so after 0.3 s the lantern is on its way back from 30
        // degrees. After 0.5 s it would be near its start and the check of the angle could fail.
        yield return watch.Seconds(0.3);
        watch.Check(Find("Sign").GetComponent<Label>()!.Text.Contains("李白"), "the guest is greeted by name");
        watch.Check(Find("Lantern").Transform.LocalEulerAngles.Z != before, "the lantern swings");
        yield return watch.Picture("0-greeting");
        // Four rounds of 0.25 s last one second, so 0.3 s and this second outlast the swing and
        // its end has been noted.
        yield return watch.Seconds(1);
        Heard(watch, "the end of the swing", "the lantern rests");
    }

    private IEnumerator HandleGourd(Watch watch)
    {
        var gourd = PlaceOf("Gourd");
        yield return watch.Press(gourd);
        Heard(watch, "a tap", "down, up, click");
        // Without this pause the next press would count as the second half of a double tap.
        yield return watch.Seconds(0.4);

        yield return watch.Press(gourd);
        yield return watch.Press(gourd);
        Heard(watch, "a double tap", "down, up, click, down, up, click, double click");
        yield return watch.Seconds(0.4);

        Input.FeedMouseButton(0, true, gourd);
        // The button is held long enough for a long press, which takes the place of the click:
        // none is expected after the release.
        yield return watch.Seconds(1.5);
        Input.FeedMouseButton(0, false, gourd);
        yield return watch.Frames(2);
        Heard(watch, "a long press", "down, long press, up");

        yield return watch.Drag(gourd, gourd + new Vector2(60, 20));
        // A drag still brings a click, and its end is told after that. The comparison covers the
        // order too.
        Heard(watch, "a drag", "down, drag begins, up, click, drag ends");
    }

    /// <summary>
    /// Expects just the notes made since the last call: the double tap is compared without the tap
    /// before it, so TakeNotes has to empty them. A skipped call would leave its notes to the next
    /// comparison.
    /// </summary>
    private void Heard(Watch watch, string what, string expected)
    {
        string heard = Util.Invoke<string>("TeahousePanel.TakeNotes") ?? "";
        watch.Check(heard == expected, $"{what} should be \"{expected}\" to the script, it heard \"{heard}\"");
    }

    private void OpenPanel()
    {
        var window = ThemeControls.Window(_stage.Root, "", 290, 110, 700, 490);
        _panel = window.Owner;
        _panel.Name = PanelName;
        Named("Sign", ThemeControls.Text(window, "", 40, 36, 480, 44, 26, ThemeColors.TextDark));
        ThemeControls.Picture(window, "divider", 40, 86, 300, 12);
        Named("Name", ThemeControls.Input(window, "尊姓 Your name", 40, 120, 260));
        Named("Greet", ThemeControls.Button(window, "入座 Sit down", 40, 176, 260, 50));
        Named("Wrong", ThemeControls.Button(window, "乱来 Wrong calls", 40, 404, 260, 46, "button-paper"));
        Named("Gourd", ThemeControls.Picture(window, "icon-gourd", 110, 256, 120, 120));
        ThemeControls.Picture(window, "field", 330, 120, 330, 330);
        var log = ThemeControls.Text(window, "", 346, 134, 300, 302, 17, ThemeColors.TextDark, TextAlignment.UpperLeft);
        Named("Log", log);
        HangLantern(window);
        // Comes last, when the panel bears the name of its script and the controls have the names
        // by which they are looked up.
        _panel.AddComponent<LuaBehaviour>();
    }

    private static void HangLantern(RectTransform window)
    {
        var lantern = ThemeControls.Picture(window, "icon-flame", 590, 28, 64, 64);
        Named("Lantern", lantern);
        var swing = lantern.Owner.AddComponent<TweenAnimation>();
        swing.Id = "swing";
        swing.Kind = TweenKind.LocalRotate;
        swing.EndValue = new Vector3(0, 0, 30);
        swing.Duration = 0.25f;
        swing.Rounds = 4;
        swing.GoesBack = true;
    }

    private static void Named(string name, Component control) => control.Owner.Name = name;

    private SceneObject Find(string name) => _panel.Transform.Find(name)!.Owner;

    /// <summary>
    /// The centre is relative to the pivot of the control, so the result is its middle wherever the
    /// pivot lies. It goes from local to world and then to screen coordinates.
    /// </summary>
    private Vector2 PlaceOf(string name)
    {
        var rect = (RectTransform)Find(name).Transform;
        return RectTransform.ToScreenPoint(_stage.Camera, rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
    }
}
