using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;
using Sample.Theme;

namespace Tests;

public class InputFieldTests
{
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

    [Fact]
    public void APasswordIsHiddenAlsoWhileItIsComposed()
    {
        FrameLoop.Reset();
        var label = new SceneObject("text").AddComponent<Label>();
        var field = new SceneObject("field").AddComponent<InputField>();
        (field.TextLabel, field.InputType, field.Text) = (label, InputType.Password, "ab");
        field.Focus();

        Input.FeedComposing("mima", 4, 0);
        Input.NextFrame();
        field.OnUpdateSelected();

        Assert.Equal("••••••", label.Text);
    }
}
