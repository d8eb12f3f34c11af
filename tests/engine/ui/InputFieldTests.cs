using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;
using Sample.Theme;

namespace Tests;

public class InputFieldTests
{
    [Fact]
    public void ACommandIsWhereTheKeyboardHasItsLetter()
    {
        FrameLoop.Reset();
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        var field = RectTransform.New("field", canvas.Transform).Owner.AddComponent<InputField>();
        field.Text = "old";
        field.Focus();

        // A French keyboard has A in the place of Q, and Q in that of A.
        void Type(Key place, Key letter, string text)
        {
            Input.FeedKey(place, down: true, modifiers: KeyModifiers.Control, typed: letter);
            Input.FeedText(text);
            Input.FeedKey(place, down: false);
            Input.NextFrame();
            FrameLoop.RunFrame(0.02);
        }
        Type(Key.A, letter: Key.Q, "er");
        Assert.Equal("older", field.Text);
        Type(Key.Q, letter: Key.A, "new");
        Assert.Equal("new", field.Text);
    }

    [Fact]
    public void TheTextOfAFieldWithSeveralLinesFollowsItsCaret()
    {
        FrameLoop.Reset();
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        var window = RectTransform.New("window", canvas.Transform);
        window.SizeDelta = new Vector2(200, 60);
        window.Owner.AddComponent<RectMask>();
        var label = RectTransform.New("text", window).Owner.AddComponent<Label>();
        label.RectTransform.Stretch();
        (label.Font, label.FontSize) = (ThemeFonts.Text, 16);
        var field = window.Owner.AddComponent<InputField>();
        (field.MultiLine, field.TextLabel) = (true, label);
        field.Focus();

        field.Text = "1\n2\n3\n4\n5\n6\n7\n8";
        foreach (int place in (int[])[field.Text.Length, 0, 8])
        {
            field.CaretPosition = place;
            for (int frame = 0; frame < 3; frame++)
                FrameLoop.RunFrame(0.02);
            label.Generator.GetCaretPosition(place, out int index);
            var line = label.Generator.Lines[index];
            float offset = label.RectTransform.LocalPosition.Y;
            Assert.Equal(place / 2, index);
            Assert.InRange(line.Top + offset, window.Rect.Y + line.Height - 0.1f, window.Rect.YMax + 0.1f);
        }
    }
}
