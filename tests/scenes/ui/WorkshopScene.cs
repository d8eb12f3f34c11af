/*
 * Works through the workshop panel control by control and compares the log lines its script writes
 * with the lines each gesture should cause. Hear collects those lines in _heard, and Expect and
 * CheckHeard compare and empty it, so a line too many upsets the step in which it is noticed.
 * Gestures are made of fed touches in Stroke and DragBeside, at places worked out by At. Effect
 * has to come before CheckPictures, which judges the picture that Effect takes. WhileHidden
 * follows, because it changes colours and tabs, and closing the panel comes last.
 */
using System.Collections;
using System.Numerics;
using System.Text;
using Client.UI;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Web;
using Engine.Window;

namespace Watched;

/// <summary>Presses, drags and strokes through a panel with every control, and reads what its script hears of them.</summary>
public sealed class WorkshopScene : ClientScene
{
    /// <summary>
    /// Hear keeps lines with this beginning and cuts it off, so expectations are written without
    /// it.
    /// </summary>
    private const string Mark = "workshop: ";

    private readonly MisbehavingServer _web = new();
    /// <summary>
    /// Lines not yet compared, in the order they came.
    /// </summary>
    private readonly List<string> _heard = [];
    /// <summary>
    /// Goes up with each log line that is exactly OnAchorHeadLoad, which WebPictures uses to tell
    /// when an answer has been dealt with.
    /// </summary>
    private int _headsArrived;

    /// <summary>
    /// The log event would otherwise keep this scene and its handler alive. Removing a handler that
    /// was never added does nothing, so this also works if Steps stopped early.
    /// </summary>
    public override void TidyUp()
    {
        Log.Line -= Hear;
        _web.Dispose();
        base.TidyUp();
    }

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        // Before the panel opens, since opening it already writes the three lines expected below.
        Log.Line += Hear;
        Script("require 'UI/WorkshopPanel'  LuaFramework.PanelManager.ShowPanel('Workshop', 1)");
        yield return WaitFor("WorkshopPanel/Page");
        yield return Expect("tab 0", "colour 230 140 40", "mountains");
        yield return Settle();

        yield return Controls();
        yield return Puzzles();
        yield return WebPictures();
        yield return WebPage();
        yield return Effect();
        CheckPictures();
        yield return WhileHidden();

        List<UIAudioType> sounds = [];
        UIPlaySound.onPlayUISound += sounds.Add;
        yield return Press("WorkshopPanel/Page/Choices/Close");
        // The pattern asks for exactly one sound, so neither silence nor a doubled click passes.
        Watch.Check(sounds is [UIAudioType.click_btn], "a button that closes its panel should still sound");
    }

    private static SceneObject Part(string path) => Find("WorkshopPanel/Page/" + path)!;

    /// <summary>
    /// The offset is in the panel's own units. Dividing by the screen scale turns it into pixels,
    /// so the same numbers hold at other window sizes.
    /// </summary>
    private static Vector2 At(string path, float x = 0, float y = 0) => PlaceOf(Part(path)) + new Vector2(x, y) / AutoUIScale.s_UIScreenScale;

    /// <summary>Draws with a finger.</summary>
    private static IEnumerator Stroke(params Vector2[] corners)
    {
        const int Steps = 8;
        Input.FeedTouch(0, TouchPhase.Began, corners[0]);
        // Each leg takes eight moves. With i = 9, leg is 1 and the finger is 1/8 of the way from
        // corner 0 to corner 1; i = 16 lands on corner 1, and i = 17 starts leg 2. A single corner
        // gives a touch without moves.
        for (int i = Steps + 1; i <= corners.Length * Steps; i++)
        {
            yield return null;
            int leg = (i - 1) / Steps;
            Input.FeedTouch(0, TouchPhase.Moved, Vector2.Lerp(corners[leg - 1], corners[leg], (float)(i - leg * Steps) / Steps));
        }
        yield return null;
        Input.FeedTouch(0, TouchPhase.Ended, corners[^1]);
        yield return null;
        yield return null;
    }

    /// <summary>While one finger drags, another does the same elsewhere and lifts.</summary>
    private static IEnumerator DragBeside(Vector2 from, Vector2 to, Vector2 otherFrom, Vector2 otherTo)
    {
        const int Steps = 8, Other = 1;
        Input.FeedTouch(0, TouchPhase.Began, from);
        yield return null;
        for (int i = 1; i <= Steps; i++)
        {
            // The second finger touches down at step 2 and moves from step 3, so it begins when
            // the first is already dragging. Both reach their ends at step 8.
            Input.FeedTouch(0, TouchPhase.Moved, Vector2.Lerp(from, to, (float)i / Steps));
            if (i == 2)
                Input.FeedTouch(Other, TouchPhase.Began, otherFrom);
            else if (i > 2)
                Input.FeedTouch(Other, TouchPhase.Moved, Vector2.Lerp(otherFrom, otherTo, (float)i / Steps));
            yield return null;
        }
        Input.FeedTouch(Other, TouchPhase.Ended, otherTo);
        yield return null;
        // The first finger moves once more after the other has lifted, which shows whether its
        // drag outlived that.
        Input.FeedTouch(0, TouchPhase.Moved, to);
        yield return null;
        Input.FeedTouch(0, TouchPhase.Ended, to);
        yield return null;
        yield return null;
    }

    /// <summary>
    /// One flat colour, so an average over any part of the picture tells which one is shown.
    /// </summary>
    private static byte[] Plain(Color32 color)
    {
        var picture = new Picture(8, 8);
        Array.Fill(picture.Pixels, color);
        return picture.EncodePng();
    }

    private void Hear(LogLine line)
    {
        if (line.Text.StartsWith(Mark, StringComparison.Ordinal))
            _heard.Add(line.Text[Mark.Length..]);
        else if (line.Text == "OnAchorHeadLoad")
            _headsArrived++;
    }

    private IEnumerator Expect(params string[] lines)
    {
        // Waits for enough lines and then compares them all, so a wrong or extra line fails as
        // well. At least one line must be given, as the message names the last.
        yield return Watch.Until(() => _heard.Count >= lines.Length, $"the script should come to {lines[^1]}");
        CheckHeard(lines);
    }

    private void CheckHeard(params string[] lines)
    {
        // Order and number both count. Emptying the list afterwards gives the next step a clean
        // start.
        Watch.Check(_heard.SequenceEqual(lines), $"the script should hear [{string.Join(", ", lines)}], not [{string.Join(", ", _heard)}]");
        _heard.Clear();
    }

    private IEnumerator Controls()
    {
        // Four presses but only two lines expected: a second press on the open tab and one on the
        // grey button must stay silent.
        foreach (string pressed in (string[])["Tabs/Jade", "Tabs/Jade", "Switch", "Grey"])
            yield return Watch.Press(At("Choices/" + pressed));
        yield return Watch.Drag(At("Stick/Base"), At("Stick/Base", 90));
        // Worked out before the drag, because the pouch itself moves. The finger ends 40 units of
        // screen above this goal, so a pouch that followed it off the rail would be further than
        // 20 away.
        var goal = At("Rail/Pouch", 150);
        yield return Watch.Drag(At("Rail/Pouch"), goal + new Vector2(0, 40), frames: 30);
        Watch.Check(Vector2.Distance(At("Rail/Pouch"), goal) < 20, "the pouch should follow along its rail only");
        CheckHeard("tab 2", "switch 1", "stick held", "stick let go right", "pouch taken", "pouch dropped");

        // The other finger pulls the knob left while the first pulls right. Only the first may
        // count, so the stick is held once and let go to the right.
        yield return DragBeside(At("Stick/Base", 30), At("Stick/Base", 120), At("Stick/Base/Knob"), At("Stick/Base/Knob", -90));
        CheckHeard("stick held", "stick let go right");

        // Only one colour line is expected from two presses: the first, about 107 units out on the
        // diagonal, must choose nothing, while the second, 71 units to the left, does.
        yield return Watch.Press(At("Picker/Hues", 76, 76));
        yield return Watch.Press(At("Picker/Hues", -71));
        CheckHeard("colour 40 230 230");
    }

    private IEnumerator Puzzles()
    {
        // The second finger rests on star C, yet the answer is 0:1 only, so a finger beside the
        // drawing one adds no star. The next stroke returns to its first star, which is not
        // announced again but closes the path as 2:0:1:2.
        yield return DragBeside(At("Stars/A"), At("Stars/B"), At("Stars/C"), At("Stars/C", 20));
        yield return Stroke(At("Stars/C"), At("Stars/A"), At("Stars/B"), At("Stars/C"));
        CheckHeard("star 0", "star 1", "stars false 0:1", "star 2", "star 0", "star 1", "stars true 2:0:1:2");

        const string Sheet = "Board/Sheet";
        Script("WorkshopPanel.JudgeBoard()");
        // A triangle that ends a few units from where it began. The board is judged three times:
        // empty gives -1, the triangle 0, and a further stroke over Spoil -1 again.
        yield return Stroke(At(Sheet, -56, -54), At(Sheet, 0, 60), At(Sheet, 60, -60), At(Sheet, -60, -60));
        Script("WorkshopPanel.JudgeBoard()");
        yield return Stroke(At("Board/Spoil"), At("Board/Spoil", 0, -20));
        Script("WorkshopPanel.JudgeBoard()");
        yield return Expect("board -1", "board 0", "board -1");

        Script("WorkshopPanel.WipeBoard()");
        // The same triangle, but carried on to Spoil without lifting, so touching it within a good
        // stroke must spoil the board too.
        yield return Stroke(At(Sheet, -56, -54), At(Sheet, 0, 60), At(Sheet, 60, -60), At(Sheet, -60, -60), At("Board/Spoil"));
        Script("WorkshopPanel.JudgeBoard()");
        yield return Expect("board -1");
    }

    private IEnumerator WebPictures()
    {
        // An answer held back until SetResult. The picture asked for first can thus arrive after
        // the one asked for last.
        var late = new TaskCompletionSource<byte[]>();
        _web.Files["late"] = late.Task;
        _web.Files["green"] = Task.FromResult(Plain(new Color32(60, 160, 90)));
        Script($"WorkshopPanel.ShowPicture('{_web.Address}/late') WorkshopPanel.ShowPicture('{_web.Address}/green')");
        yield return Watch.Until(() => _headsArrived == 1 && Part("Web/Picture").GetComponent<RawImage>()!.Enabled, "the picture should come");
        // Red, and out of date by now. CheckPictures later wants green above 0.5 and red below 0.4
        // there; the green picture has 160/255 = 0.63 and 60/255 = 0.24.
        late.SetResult(Plain(new Color32(255, 0, 0)));
        yield return Watch.Until(() => _headsArrived == 2, "the late answer should come");
    }

    private IEnumerator WebPage()
    {
        _web.Files["news"] = Task.FromResult(Encoding.UTF8.GetBytes("<title>Lakeside news</title><p>Tea is in.</p><script>postMessage('read')</script>"));
        // The second visit must load the page and run its script again, while the check below
        // allows only one view under the page's place.
        for (int visit = 0; visit < 2; visit++)
        {
            Script($"WorkshopPanel.ShowPage('{_web.Address}/news')");
            yield return Expect("page read");
        }
        Script("WorkshopPanel.RunInPage('postMessage(6 * 7)')");
        yield return Expect("page 42");
        Watch.Check(Part("News/Page").Transform.ChildCount == 1, "one view should be kept");

        // Held back so that the opened window is there to be counted before its own script closes
        // it.
        var closing = new TaskCompletionSource<byte[]>();
        _web.Files["window"] = closing.Task;
        Script($"WorkshopPanel.RunInPage('open(\"{_web.Address}/window\")')");
        yield return Watch.Until(() => Part("News/Page").GetComponentsInChildren<WebView>().Count == 2, "the page's window should open");
        closing.SetResult(Encoding.UTF8.GetBytes("<script>close()</script>"));
        yield return Watch.Until(() => Part("News/Page").GetComponentsInChildren<WebView>().Count == 1, "the page's window should close");
    }

    private IEnumerator WhileHidden()
    {
        // Hides the parent of the choices, so every call in the script below meets controls that
        // are not active.
        Part("Choices").Transform.Parent!.Owner.SetActive(false);
        Script("""
            local UI, pid = LuaFramework.PanelManager, WorkshopPanel.pid
            local function At(kind, place) return UI.GetPanelComponent(pid, kind, "Page/" .. place) end
            UI.InstantiateTab(pid, At(13, "Choices/Tabs/Tea"), At(16, "Choices/Tabs"))
            UI.SetActiveTab(pid, At(16, "Choices/Tabs"), 3)
            UI.SetSliderValue(pid, At(25, "Bars/Learning"), 0.25)
            assert(UI.GetSliderValue(pid, At(25, "Bars/Learning")) == 0.25)
            UI.SetColor(pid, At(13, "Picker"), 10, 20, 200)
            UI.ClearDrawContent(pid, At(13, "Board"))
            UI.SetRawImageAndCallback(pid, At(22, "Icons/Scenery"), "journey", 1, function() Util.Log("workshop: journey") end)
            WorkshopPanel.Sparkle()
            """);
        // The tab, the colour and the picture's callback must all report while hidden; the slider
        // is checked inside the script by its assert.
        yield return Expect("tab 3", "colour 10 20 200", "journey");
        Part("Choices").Transform.Parent!.Owner.SetActive(true);
        yield return Watch.Until(() => Part("Sparks/Effect").GetComponentInChildren<ParticleSystem>() != null, "the effect should play once it is shown");
    }

    private IEnumerator Effect()
    {
        // A picture taken before particles exist would show nothing of the effect, hence the wait
        // for the first ones and 0.2 seconds more for them to spread.
        Script("WorkshopPanel.Sparkle()");
        yield return Watch.Until(() => Part("Sparks/Effect").GetComponentInChildren<ParticleSystem>() is { ParticleCount: > 0 }, "the effect should play");
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("all");
    }

    private void CheckPictures()
    {
        // Averaged over a wide square, few sparks raise the red only slightly, so the limit is
        // low.
        Watch.Check(Seen(At("Sparks/Back", -50), 98).R > 0.004f, "the effect should show over the sheet behind it");
        Watch.Check(Seen(At("Sparks/Front"), 90).R < 0.13f, "the sheet in front should hide the effect");
        Watch.Check(Seen(At("Web/Picture")) is { G: > 0.5f, R: < 0.4f } && Seen(At("Web/Head")).R < 0.4f, "the picture asked for last should show");
        // The point (30, 0) is the middle of the stroke from (0, 60) to (60, -60), and (60, 60)
        // lies away from every stroke.
        Watch.Check(Seen(At("Board/Sheet", 30)).R < 0.3f && Seen(At("Board/Sheet", 60, 60)).R > 0.8f, "ink should lie where the brush went");
        Watch.Check(Seen(At("Talents/Chart")).G > 0.5f, "the chart should be filled");
        Watch.Check(Seen(At("Choices/Grey", 48)) is var grey && MathF.Abs(grey.R - grey.G) < 0.04f, "the button should be grey");
        Watch.Check(Seen(At("Icons/Lotus"), 30).R > 0.25f, "an icon that was set while hidden should show");
    }

    /// <summary>
    /// Screen places count upwards from the bottom and picture rows downwards from the top, so y is
    /// turned over. With height 720, y 100 and side 2, the square starts at row 619.
    /// </summary>
    private Color Seen(Vector2 middle, int side = 2)
    {
        var picture = Watch.Pictures["all"];
        return picture.Average((int)middle.X - side / 2, picture.Height - (int)middle.Y - side / 2, side, side);
    }
}
