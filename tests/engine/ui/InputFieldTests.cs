/*
 * Feeds keys, text and compositions into the static Input, runs frames and compares the text of a
 * focused InputField, or what its label shows. A fed event takes effect in two steps:
 * Input.NextFrame makes it current, then FrameLoop.RunFrame lets the components react. The letter
 * tests share FocusedField, Type and Frame; the first two build their own canvas, because they
 * need keyboard letters or a masked window with several lines.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;
using Sample.Theme;

namespace Tests;

public class InputFieldTests
{
    [Fact]
    public void CommandsFollowTheLettersOnTheKeyboardAndTheModifiersThatAreHeld()
    {
        FrameLoop.Reset();
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        var field = RectTransform.New("field", canvas.Transform).Owner.AddComponent<InputField>();
        field.Text = "old";
        field.Focus();

        // A French keyboard has A in the place of Q, and Q in that of A.
        void Type(Key place, Key letter, string text)
        {
            // The place on the keyboard and the letter typed there are given apart, and Control
            // comes only as a modifier of the event.
            Input.FeedKey(place, down: true, modifiers: KeyModifiers.Control, typed: letter);
            Input.FeedText(text);
            Input.FeedKey(place, down: false);
            Input.NextFrame();
            FrameLoop.RunFrame(0.02);
        }
        // Were the place to count, Control+A would select everything and "er" would replace "old".
        Type(Key.A, letter: Key.Q, "er");
        Assert.Equal("older", field.Text);
        // Here the letter is A, so everything is selected and "new" replaces it.
        Type(Key.Q, letter: Key.A, "new");
        Assert.Equal("new", field.Text);

        // An input method has kept the key back until the system forgot that Control was held.
        Input.FeedKey(Key.LeftControl, down: true);
        // This event carries no modifier, so only the Control key fed before it can make it a
        // command. Otherwise the result would be "newlast". Control is up again before the frame
        // runs, so the order of the events has to count.
        Input.FeedKey(Key.A, down: true);
        Input.FeedText("last");
        Input.FeedKey(Key.A, down: false);
        Input.FeedKey(Key.LeftControl, down: false);
        Input.NextFrame();
        FrameLoop.RunFrame(0.02);
        Assert.Equal("last", field.Text);
        Input.NextFrame();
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
        // The end, the start, and then a place in the middle, reached from above: character 8 is
        // the "5".
        foreach (int place in (int[])[field.Text.Length, 0, 8])
        {
            field.CaretPosition = place;
            // A few frames give the label time to follow the caret.
            for (int frame = 0; frame < 3; frame++)
                FrameLoop.RunFrame(0.02);
            label.Generator.GetCaretPosition(place, out int index);
            var line = label.Generator.Lines[index];
            float offset = label.RectTransform.LocalPosition.Y;
            Assert.Equal(place / 2, index);
            // Y grows upwards. Adding the label's position turns the line's top into window
            // coordinates; the whole line must then lie between the window's lower and upper edge,
            // give or take 0.1.
            Assert.InRange(line.Top + offset, window.Rect.Y + line.Height - 0.1f, window.Rect.YMax + 0.1f);
        }
    }

    // ← → < > stand for the keys Left, Right, Backspace and Delete.
    [Theory]
    [InlineData("", "Nguyê\u0303n Hoa\u0323\u0302", "Nguyễn Hoậ")]
    [InlineData("ae\u0301", "←x", "axe\u0301")]
    [InlineData("ae\u0301", "←>", "a")]
    [InlineData("a👍🏽", "<", "a")]
    [InlineData("🇩🇪🇫🇷👨‍👩‍👧", "←<→<", "🇩🇪")]
    [InlineData("𠮷野", "←<", "野")]
    [InlineData("น้ำ", "<<", "น")]
    public void KeysMoveAndDeleteWhatThePlayerTakesForOneLetter(string text, string typed, string expected)
    {
        // The caret starts at the end. For "←<→<" it steps over the family, deletes the French
        // flag, steps back over the family and deletes that, which leaves the German flag.
        // Backspace in the Thai row takes one mark at a time, so two are needed to get down to the
        // consonant.
        var field = FocusedField(text);
        Type(typed);
        Assert.Equal(expected, field.Text);
    }

    [Theory]
    [InlineData("", "1234567", "123456")]
    [InlineData("", "👨‍👩‍👧", "")]
    [InlineData("abcdee", "\u0301", "abcdeé")]
    [InlineData("abcdef", "\u0323", "abcdef")]
    public void ALimitCutsBetweenLetters(string text, string pasted, string expected)
    {
        var field = FocusedField(text);
        // The limit counts UTF-16 units but does not split a letter. The family has 8 units and is
        // dropped whole. The acute accent merges with the last "e" and still makes 6; "f" with a
        // dot below has no single character, would make 7, and so loses the dot.
        field.CharacterLimit = 6;
        Input.FeedText(pasted);
        Frame();
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void TheCaretNeverStandsInsideALetterOfAnotherText()
    {
        var field = FocusedField("a");
        // The caret stood at 1, which in the new text is between the two halves of the emoji. It
        // must go back to 0, where the "x" then lands.
        field.Text = "😀b";
        Type("x");
        Assert.Equal("x😀b", field.Text);
    }

    [Fact]
    public void APasswordShowsADotForEachLetter()
    {
        var field = FocusedField("a😀b");
        field.InputType = InputType.Password;
        Assert.Equal(3, field.TextLabel!.Text.Count(c => c == '•'));
        // The emoji has two units but one dot, so the label is filled up to the same length and a
        // caret index means the same in both texts.
        Assert.Equal(field.Text.Length, field.TextLabel.Text.Length);

        // What an input method has not yet finished is hidden too.
        Input.FeedComposing("mima", 4, 0);
        Frame();
        // Three letters of the text and four of the composition.
        Assert.Equal(7, field.TextLabel.Text.Count(c => c == '•'));
    }

    private static InputField FocusedField(string text)
    {
        FrameLoop.Reset();
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        var field = RectTransform.New("field", canvas.Transform).Owner.AddComponent<InputField>();
        field.TextLabel = RectTransform.New("text", field.Transform).Owner.AddComponent<Label>();
        // The text is set before the focus, and the tests rely on the caret standing behind it.
        field.Text = text;
        field.Focus();
        return field;
    }

    private static void Type(string typed)
    {
        // Runes keep surrogate pairs together, but a combining mark arrives alone, in a frame of
        // its own.
        foreach (var character in typed.EnumerateRunes())
        {
            var key = character.Value switch { '←' => Key.Left, '→' => Key.Right, '<' => Key.Backspace, '>' => Key.Delete, _ => Key.None };
            if (key == Key.None)
                Input.FeedText(character.ToString());
            else
                Input.FeedKey(key, true);
            Frame();
            // The release is fed after the frame and so is seen in the next one.
            Input.FeedKey(key, false);
        }
    }

    private static void Frame()
    {
        Input.NextFrame();
        FrameLoop.RunFrame(0.02);
    }
}
