/*
 * Drives the tavern panel through one run: Steps opens it by script, waits for its rows, then runs
 * the text, ranking, chat and window parts in that order. Each part acts as a player would, with
 * presses and drags, or calls TavernPanel functions, and then reads the widgets back through
 * Widget. The parts share the one open panel, so what an earlier one leaves behind, such as a
 * shorter ranking, is what the next one finds.
 */
using System.Collections;
using System.Numerics;
using Client.UI;
using Engine.UI;
using Engine.Window;

namespace Watched.UI;

/// <summary>Rich text, a marquee, a count-down and both kinds of list, filled by a script; then the window takes other shapes.</summary>
public sealed class TavernScene : ClientScene
{
    private const string Board = "TavernPanel/Board";

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        Script("require 'UI/TavernPanel'  require('Logic/Panels').Open 'TavernPanel'");
        yield return WaitFor(Board);
        yield return Watch.Require(() => Widget<UIWarpContent>("Ranking/View").ShownItems.Count == 12, "a dozen rows should be made");
        yield return Watch.Picture("1-open");
        yield return ReadTheTexts();
        yield return UseTheRanking();
        yield return Chat();
        yield return ChangeTheWindow();
    }

    /// <summary>
    /// The path is relative to Board. A wrong path fails at the lookup itself, because both results
    /// are taken as present.
    /// </summary>
    private static T Widget<T>(string path) where T : class => Find($"{Board}/{path}")!.GetComponent<T>()!;

    private IEnumerator ReadTheTexts()
    {
        var greeting = Widget<YuloRichText>("Greeting");
        var boxes = greeting.Links[0].boxes;
        Watch.Check(boxes.Count == 2, "the link should run over two lines");
        Watch.Check(greeting.OutputText.Contains("<color=#16e249>"), "the link should have its colour");
        // The last box lies on the link's second line, so the press also proves that the wrapped
        // part of a link answers. Its centre is local to the text and has to go through world
        // space to reach the screen.
        var place = greeting.Transform.TransformPoint(new Vector3(boxes[^1].Center, 0));
        yield return Watch.Press(RectTransform.ToScreenPoint(YuloCamera.uiCamera, place));
        Watch.Check(TextOf($"{Board}/Title") == "Tea and dumplings", "a click on the link should reach the script");

        yield return Watch.Until(() => Widget<Label>("News/Text").Transform.LocalPosition.X < -50, "the news should run");
        // The last digit turning to 9 marks the step from a full minute to 59 seconds. The next
        // check reads the other digits at once, minutes 9 and tens 5, before the clock can move
        // far.
        yield return Watch.Until(() => Widget<FlipBase>("Round/S1").GetCurrentText() == "9", "the count-down should pass a whole minute");
        Watch.Check(Widget<FlipBase>("Round/M1").GetCurrentText() + Widget<FlipBase>("Round/S10").GetCurrentText() == "95", "9:59 should show");
    }

    private IEnumerator UseTheRanking()
    {
        var list = Widget<UIWarpContent>("Ranking/View");
        // Rows are named by their index from zero, so with hero 1 gone the chosen hero moves from
        // row 03 to row 02, and the frame has to move along.
        yield return Press($"{Board}/Ranking/View/Content/03");
        Script("TavernPanel.RemoveHero(1)");
        Watch.Check(list.selFrame!.Transform.Parent!.Name == "02", "the frame should stay on its hero when one above leaves");
        yield return Watch.Picture("2-chosen");

        var middle = PlaceOf(list.Owner);
        // 300 pixels in five frames is quick enough to leave the list moving after release. The
        // wait for an index above 10 therefore covers the glide too.
        yield return Watch.Drag(middle - new Vector2(0, 150), middle + new Vector2(0, 150), frames: 5);
        yield return Watch.Until(() => list.GetCurScrollPerLineIndex() > 10, "the list should fly on");
        // The chosen row is now out of view, so its frame must be hidden rather than appear on a
        // reused row.
        Watch.Check(list.GetChildInstanceCount() == 12 && !list.selFrame.ActiveSelf, "a fling should use the same dozen rows, without the frame");

        Script("TavernPanel.AddHero 'The Newcomer'");
        // Index 9999 carries the number 10000, as the text counts from one. The row is looked up
        // without a frame between, so the script must have brought the end into view already.
        Watch.Check(TextOf($"{Board}/Ranking/View/Content/9999/Text") == "10000.  The Newcomer", "the new hero should be the last");
    }

    private IEnumerator Chat()
    {
        var chat = Widget<UIDynamicWarpContent>("Chat");
        chat.MoveTo(15, immediately: true);
        // One past the first index in view. When the message drops the oldest entry, every later
        // one moves down by one: entry 16 becomes 15, and its place on the screen must stay the
        // same.
        int line = chat.GetCurScrollPerLineIndex() + 1;
        var before = PlaceOf(Find($"{Board}/Chat/View/Content/{line:00}")!);
        Script("TavernPanel.Say('Lin', 'Good evening')");
        var after = PlaceOf(Find($"{Board}/Chat/View/Content/{line - 1:00}")!);
        Watch.Check(Vector2.Distance(before, after) < 0.5f, "a line should keep its place when the first one is dropped");
        yield return Watch.Picture("3-scrolled");
        yield return DragThroughAMessage(chat);
    }

    /// <summary>
    /// Feeds the mouse by hand because the message must arrive while the button is still down.
    /// </summary>
    private IEnumerator DragThroughAMessage(UIDynamicWarpContent chat)
    {
        var finger = PlaceOf(chat.Owner);
        Input.FeedMouseMove(finger);
        yield return null;
        Input.FeedMouseButton(0, true, finger);
        // Five moves of 6 pixels, one a frame, take the finger 30 pixels down and make this a drag
        // rather than a click.
        for (int step = 0; step < 5; step++)
        {
            yield return null;
            Input.FeedMouseMove(finger -= new Vector2(0, 6));
        }
        yield return Watch.Frames(2);
        int line = chat.GetCurScrollPerLineIndex() + 1;
        // Measured from the finger, not from the screen, since the finger moves 2 more pixels
        // after the message and the line should move with it.
        float above = PlaceOf(Find($"{Board}/Chat/View/Content/{line:00}")!).Y - finger.Y;
        Script("TavernPanel.Say('Lin', 'Still there?')");
        Input.FeedMouseMove(finger -= new Vector2(0, 2));
        yield return Watch.Frames(2);
        float after = PlaceOf(Find($"{Board}/Chat/View/Content/{line - 1:00}")!).Y - finger.Y;
        Watch.Check(MathF.Abs(after - above) < 1, $"the line should stay under the finger, not move by {after - above}");
        Input.FeedMouseButton(0, false, finger);
        yield return Watch.Frames(2);
    }

    private IEnumerator ChangeTheWindow()
    {
        var window = GameWindow.Current!;
        // The canvas keeps a height of 720 and its width follows the window's proportions: 800 by
        // 600 gives 800 * 720 / 600 = 960. The last shape has the canvas equal to the window.
        var canvas = (RectTransform)AutoUIScale.instance!.Transform;
        (string Name, int Width, int Height, Vector2 Canvas)[] shapes =
            [("4-square", 800, 600, new(960, 720)), ("5-wide", 1260, 540, new(1680, 720)), ("6-back", 1280, 720, new(1280, 720))];
        foreach (var shape in shapes)
        {
            window.Resize(shape.Width, shape.Height);
            yield return Watch.Until(() => Vector2.Distance(canvas.Rect.Size, shape.Canvas) < 1, $"{shape.Name}: the canvas should be {shape.Canvas}");
            yield return Watch.Picture(shape.Name);
        }
    }
}
