/*
 * Leads a pointer and a keyboard through the finished gallery and checks the state of each control
 * after it is used. Play takes the picture of the untouched scene first and then runs five
 * routines in turn, all working on the controls that Build left in the fields. On turns a control
 * into the screen point to aim at. Later steps build on earlier ones: click counts, typed text and
 * scroll places carry over within a routine.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Watched.UI;

// The pointer's way through the gallery.
public sealed partial class CanvasGalleryScene
{
    /// <summary>
    /// The fractions run from the lower left corner (0, 0) to the upper right (1, 1). In a
    /// rectangle of 200 by 40 around its middle, 0.1 across and 0.5 up is the local point (-80, 0).
    /// </summary>
    private Vector2 On(RectTransform rect, float across = 0.5f, float up = 0.5f)
        => RectTransform.ToScreenPoint(_stage.Camera, rect.TransformPoint(new Vector3(rect.Rect.Min + rect.Rect.Size * new Vector2(across, up), 0)));

    /// <summary>
    /// Works only for components that sit on a RectTransform; the cast throws for others.
    /// </summary>
    private Vector2 On(Component component) => On((RectTransform)component.Transform);

    public override IEnumerator Play(Watch watch)
    {
        yield return watch.Seconds(0.3);
        yield return watch.Picture("1-all");
        yield return Press(watch);
        yield return Choose(watch);
        yield return Write(watch);
        yield return MoveThings(watch);
        yield return Fling(watch);
    }

    private IEnumerator Press(Watch watch)
    {
        yield return watch.Press(On(_button));
        watch.Check(_clicks == 1, "a press on the button is one click");
        // The press begins on the button and ends 300 to the right of it, so the count has to stay
        // at 1.
        yield return watch.Drag(On(_button), On(_button) + new Vector2(300, 0));
        watch.Check(_clicks == 1, "a press that is let go elsewhere is no click");

        yield return watch.Press(On(_night.RectTransform, 0.1f));
        watch.Check(_night.IsOn && _night.Group!.Active == _night, "choosing the night turns the day off");
        yield return watch.Press(On(_music.RectTransform, 0.1f));
        watch.Check(!_music.IsOn, "a press turns the toggle off");

        // The slider starts at 0.35, so a value near 0.8 can only come from this drag.
        yield return watch.Drag(On(_volume.Handle!), On(_volume.RectTransform, 0.8f));
        watch.Check(MathF.Abs(_volume.Value - 0.8f) < 0.05f, $"the slider follows the pointer, it stands at {_volume.Value}");
    }

    private IEnumerator Choose(Watch watch)
    {
        yield return watch.Press(On(_sect));
        watch.Check(_sect.IsOpen, "a press opens the list of options");
        yield return watch.Seconds(0.2);
        yield return watch.Picture("2-options");
        // Entries are named by their index from 0 and their caption, so the sixth is "Option 5".
        // It may be null here; the check below tests that before it reads the place.
        var last = (RectTransform?)_stage.Root.FindDescendant("Option 5: 药谷 Herb Vale");
        // The pointer goes onto the open list, below the closed control, so that the wheel turns
        // the list.
        Input.FeedMouseMove(On(_sect) - new Vector2(0, 80));
        yield return null;
        Input.FeedWheel(new Vector2(0, -3));
        yield return watch.Frames(2);
        watch.Check(last != null && last.Position.Y > _sect.Transform.Position.Y - 3.2f, "the wheel brings up the options that had no room");
        // Scrolls back, so that the third entry is in view for the press.
        Input.FeedWheel(new Vector2(0, 3));
        yield return watch.Frames(2);

        var third = _stage.Root.FindDescendant("Option 2: 赤霄 Red Sky");
        watch.Check(third != null, "the list has an entry for each option");
        yield return watch.Press(On((RectTransform)third!));
        // Value counts from 0 and began at 1, so 2 is the third option.
        watch.Check(_sect.Value == 2 && _sect.CaptionText!.Text == "赤霄 Red Sky" && !_sect.IsOpen, "choosing an entry shows it and closes the list");
    }

    private IEnumerator Write(Watch watch)
    {
        yield return watch.Press(On(_name));
        watch.Check(_name.IsFocused && EventSystem.IsTyping, "a press lets the user type");
        yield return watch.Type("云中鹤 Crane");
        // The first text has nine characters and the limit is twelve, so only "123" of these
        // digits fits.
        yield return watch.Type("123456789");
        watch.Check(_name.Text == "云中鹤 Crane123", $"the text stops at its limit, it is \"{_name.Text}\"");
        yield return watch.Tap(Key.Backspace);
        // Backspace has taken the 3, and Shift with Left now selects the 2. Delete then removes
        // that selection and leaves "Crane1".
        Input.FeedKey(Key.Left, true, modifiers: KeyModifiers.Shift);
        yield return null;
        yield return watch.Picture("3-typing");
        yield return watch.Tap(Key.Delete);
        watch.Check(_name.Text == "云中鹤 Crane1", $"a key removes what is selected, the text is \"{_name.Text}\"");
        // The two presses must follow each other quickly to count as a double click; what is typed
        // next then replaces the whole text.
        yield return watch.Press(On(_name));
        yield return watch.Press(On(_name));
        yield return watch.Type("白鹭");
        watch.Check(_name.Text == "白鹭", $"a double click selects everything, the text is \"{_name.Text}\"");
        yield return watch.Tap(Key.Enter);
        watch.Check(!_name.IsFocused, "Enter ends the typing");
    }

    private IEnumerator MoveThings(Watch watch)
    {
        var sword = _slots[0];
        yield return watch.Press(On(sword));
        yield return watch.Press(On(sword));
        watch.Check(sword is { Clicks: 2, DoubleClicks: 1 }, "two quick presses are a double click");

        var free = _slots[5];
        // The drag is fed step by step so that a picture can be taken on the way, at 5/8 of the
        // distance. Each step gets a frame of its own.
        Input.FeedMouseMove(On(sword));
        yield return null;
        Input.FeedMouseButton(0, true, On(sword));
        yield return null;
        for (int i = 1; i <= 8; i++)
        {
            Input.FeedMouseMove(Vector2.Lerp(On(sword), On(free), i / 8f));
            yield return null;
            if (i == 5)
                yield return watch.Picture("4-dragging");
        }
        Input.FeedMouseButton(0, false, On(free));
        yield return watch.Frames(2);
        watch.Check(free.Holds == "icon-sword" && sword.Holds == null, "what is dropped on a free place stays there");
    }

    private IEnumerator Fling(Watch watch)
    {
        var content = _letters.Content!;
        // Crossing 0.7 of the viewport in only five frames leaves the list with speed when it is
        // let go.
        yield return watch.Drag(On(_letters.Viewport, 0.5f, 0.2f), On(_letters.Viewport, 0.5f, 0.9f), frames: 5);
        float letGo = content.AnchoredPosition.Y;
        watch.Check(letGo > 200, "dragging up raises the content");
        watch.Check(_letters.Velocity.Y > 1000, $"a list let go in motion flies on, at {_letters.Velocity.Y:F0} units a second");
        yield return watch.Seconds(0.5);
        watch.Check(content.AnchoredPosition.Y > letGo + 200, "it has gone on by itself");
        yield return watch.Picture("5-flung");

        // Speed left over from the fling would spoil the next trial, so the list is halted and set
        // to its start, which is 1.
        _letters.StopMovement();
        _letters.VerticalNormalizedPosition = 1;
        // This pull goes downward from the start, so a value above 1 can only mean that the list
        // gave way.
        yield return watch.Drag(On(_letters.Viewport, 0.5f, 0.8f), On(_letters.Viewport, 0.5f, 0.3f), frames: 20);
        watch.Check(_letters.VerticalNormalizedPosition > 1, "a list gives way when it is pulled past its start");
        yield return watch.Seconds(1);
        watch.Check(MathF.Abs(_letters.VerticalNormalizedPosition - 1) < 0.001f, $"it springs back, to {_letters.VerticalNormalizedPosition}");
    }
}
