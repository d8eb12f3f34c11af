/*
 * Plays tutorial steps in a running client and checks which touch ends them. Ask opens a step on a
 * skill bar button and listens for OnClickGuide, the scene then feeds pointer input, and the
 * checks read the callback's text and whether the step's copy of the button is gone. The touches
 * run once forced, where a copy under GuidePanel/Force takes them, and once soft, without a copy.
 * MoveElement needs the step opened just before it, while ReplaceStep and LoseElement open their
 * own. AwaitElement leaves the guide aside and tests how scripts learn that an animated part has
 * arrived.
 */
using System.Collections;
using System.Numerics;
using Client.Script;
using Client.UI;
using Engine.Animation;
using Engine.UI;
using Engine.Window;

namespace Watched;

/// <summary>Steps of the tutorial that ask for more than a click, and an element that the tutorial waits for.</summary>
public sealed class GuideScene : KindsScene
{
    /// <summary>
    /// Passed to PointAt as the touch to wait for and compared as text with what OnClickGuide
    /// reports, so a finished drag is heard as "3".
    /// </summary>
    private const int Click = 1, DoubleClick = 2, Drag = 3, LongPress = 4;
    private const string Targets = "MainWindowPanel/root/skillbar_panel/item_change", Element = Targets + "/Button", Other = Targets + "/Button_Player";
    private const string Window = "MainWindowPanel/root";

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return WaitFor(Element);
        foreach (bool isForced in (bool[])[true, false])
        {
            yield return Ask(isForced, Click, clicks: 3);
            for (int i = 1; i <= 3; i++)
            {
                // Read before the press: with three clicks asked for, a forced step must keep its
                // copy through the first two.
                Watch.Check(IsCopied == isForced, $"a copy should take the {i}. click only where nothing else may be touched");
                yield return Watch.Press(PlaceOf(Find(Element)!));
            }
            Watch.Check(Heard("OnClickGuide") == "1 1 1" && !IsCopied, $"three clicks should be heard, not '{Heard("OnClickGuide")}'");

            yield return Ask(isForced, DoubleClick);
            yield return Watch.Press(PlaceOf(Find(Element)!));
            yield return Watch.Press(PlaceOf(Find(Element)!));
            Expect(DoubleClick, isForced);

            yield return Ask(isForced, LongPress);
            yield return Hold(PlaceOf(Find(Element)!));
            Expect(LongPress, isForced);

            yield return Ask(isForced, Drag);
            yield return Watch.Drag(PlaceOf(Find(Element)!), PlaceOf(Find(Element)!) + new Vector2(-60, 20));
            Expect(Drag, isForced);
        }
        yield return Ask(isForced: false, Drag);
        yield return Watch.Picture("3-other");
        yield return Watch.Drag(PlaceOf(Find(Other)!), PlaceOf(Find(Other)!) + new Vector2(-60, 20));
        Watch.Check(Heard("OnClickGuide") == $"{Drag}", "a drag of the other element should do as well");

        yield return Ask(isForced: true, Click);
        yield return MoveElement();
        Script("LuaFramework.PanelManager.CloseGuide()");
        yield return null;
        Watch.Check(!IsCopied, "a closed step should leave nothing that takes touches");
        Script("LuaFramework.PanelManager.ShowPanel('GuidePanel', 0)");
        yield return ReplaceStep();
        yield return LoseElement();
        yield return AwaitElement();
    }

    // As when the window takes another shape.
    private IEnumerator MoveElement()
    {
        // The shift is far larger than the tolerance of 2 below, so a mark that stayed behind
        // would fail.
        var element = Find(Element)!.Transform;
        element.LocalPosition += new Vector3(-90, 30, 0);
        yield return Watch.Frames(3);
        Watch.Check(Vector2.Distance(PlaceOf(Find("GuidePanel/Mark")!), PlaceOf(Find(Element)!)) < 2, "the mark should follow its element");
    }

    /// <summary>
    /// Points at the other element while the forced step is still open. The touch is left out of
    /// this call, and a plain click, heard as "1", is expected to end it.
    /// </summary>
    private IEnumerator ReplaceStep()
    {
        yield return Ask(isForced: true, Click);
        Script($"GuidePanel.PointAt('{Other}', 'Choose a friend', false)");
        yield return Watch.Seconds(0.6);
        Watch.Check(!IsCopied, "the next step should take the copy of the former element away");
        yield return Watch.Press(PlaceOf(Find(Element)!));
        Watch.Check(Heard("OnClickGuide") == "", "a press on the former element should not end the step");
        yield return Watch.Press(PlaceOf(Find(Other)!));
        Watch.Check(Heard("OnClickGuide") == $"{Click}", "a press on the element should end it");
    }

    private IEnumerator LoseElement()
    {
        yield return Ask(isForced: true, Click);
        // Held by reference, so both checks below look at the same copy.
        var copy = Find("GuidePanel/Force")!.Transform.Find("guide_clone")!.GetComponent<CanvasGroup>()!;
        Find(Element)!.SetActive(false);
        yield return Watch.Frames(2);
        Watch.Check(!copy.BlocksRaycasts, "nothing should take touches in the place of a hidden element");
        Find(Element)!.SetActive(true);
        yield return Watch.Frames(2);
        Watch.Check(copy.BlocksRaycasts, "the element should take touches again");

        // A twin with a path of its own can be destroyed in the middle of a step without taking
        // Element from the later ones.
        var passing = Find(Element)!.Copy(Find(Targets)!.Transform);
        passing.Name = "Passing";
        Script($"GuidePanel.PointAt('{Targets}/Passing', 'Be quick')");
        yield return Watch.Until(() => IsCopied, "the step should begin");
        passing.Destroy();
        yield return Watch.Frames(2);
        Script("LuaFramework.PanelManager.CloseGuide()");
        yield return null;
        Watch.Check(!IsCopied, "the copy should go, also when its element is gone");
        Script("LuaFramework.PanelManager.ShowPanel('GuidePanel', 0)");
    }

    /// <summary>
    /// A missing GuidePanel/Force counts as no copy.
    /// </summary>
    private static bool IsCopied => Find("GuidePanel/Force")?.Transform.Find("guide_clone") != null;

    private IEnumerator Ask(bool isForced, int touch, int clicks = 0)
    {
        Script("LuaFramework.PanelManager.ShowPanel('GuidePanel', 0)");
        yield return null;
        // Listening starts before the step does, and the checks compare the whole text heard
        // since.
        ListenTo("OnClickGuide");
        // Lua needs lowercase true or false; a C# bool would print as True, which Lua takes for an
        // unset variable.
        Script($"GuidePanel.PointAt('{Element}', 'Choose a foe', {(isForced ? "true" : "false")}, {touch}, {clicks}, '{Other}')");
        yield return WaitFor("GuidePanel/Mark");
        yield return Watch.Seconds(0.6);
        if (touch == LongPress)
            yield return Watch.Picture(isForced ? "1-forced" : "2-soft");
    }

    /// <summary>
    /// Does not wait, so the input must have been handled before. A touch reported twice fails too,
    /// as "3 3" is not "3".
    /// </summary>
    private void Expect(int touch, bool isForced)
        => Watch.Check(Heard("OnClickGuide") == $"{touch}" && !IsCopied, $"touch {touch} should end the step (forced: {isForced}), not '{Heard("OnClickGuide")}'");

    private IEnumerator Hold(Vector2 place)
    {
        Input.FeedMouseMove(place);
        yield return null;
        Input.FeedMouseButton(0, true, place);
        yield return Watch.Seconds(1.3);
        Input.FeedMouseButton(0, false, place);
        yield return Watch.Frames(2);
    }

    // A script may begin to ask while the element still comes in, or when it has long been there.
    private IEnumerator AwaitElement()
    {
        var player = Find(Window)!.GetComponent<ClipPlayer>()!;
        player.DefaultClip = player.GetClip("main_window_in");
        var byClip = Find(Window)!.AddComponent<GuideAniNode>();
        (byClip.m_Animation, byClip.m_FrameRate) = (player, 5);

        // At 0.2 s the tween is long over when the pass with a delay of 1 s asks for the first
        // time.
        var tween = Find(Targets)!.AddComponent<TweenAnimation>();
        (tween.Kind, tween.EndValue, tween.Duration) = (TweenKind.Scale, Vector3.One, 0.2f);
        Find(Targets)!.AddComponent<GuideAniNode>().m_TweenAnimation = tween;

        // With delay 0 the part must first be reported as still coming, then as come within a
        // second. With delay 1 the first check passes by itself and just the arrival counts.
        foreach (double delay in (double[])[0, 1])
            foreach (string path in (string[])[Window, Targets])
            {
                bool HasCome() => PanelManager.CheckAniState(path) == 1;
                var node = Find(path)!.GetComponent<GuideAniNode>()!;
                // Switched off and on so that the node starts afresh along with the animations
                // restarted below.
                node.Enabled = false;
                node.Enabled = true;
                player.Stop();
                player.Play();
                tween.Restart();
                yield return null;
                yield return Watch.Seconds(delay);
                Watch.Check(delay > 0 || !HasCome(), $"{path} should still be coming in");
                yield return Within(1, HasCome, $"{path} should have come {delay} s after it began");
            }
    }
}
