/*
 * Drives sliders, progress bars, toggles, a dropdown, tabs and a colour picker from outside and
 * checks what they show or report to their callbacks. Each test builds its widgets by hand with
 * New or NewBar, changes them, and lets Pass run frames of 0.02 seconds wherever a change needs
 * time to play out. Where a test checks without calling Pass, the widget has to react within the
 * call itself. The frame loop is static state that all these tests share, so it is reset on both
 * sides of each one.
 */
using System.Globalization;
using System.Numerics;
using Client.UI;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Tests;

/// <summary>Bars, tabs and the colour picker, also while they are hidden.</summary>
public sealed class ControlTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so this runs before every row of a theory and
    /// not just once for the class.
    /// </summary>
    public ControlTests() => FrameLoop.Reset();

    public void Dispose() => FrameLoop.Reset();

    /// <summary>
    /// With a count of 3, a value of 0.5 stands for 1.5 bars: the second bar is the present one and
    /// is half full. On a border the lower bar wins, so 2/3 gives bar 2 filled to 1 and not bar 3
    /// at 0. Only the value 0 shows the number 0.
    /// </summary>
    [Theory]
    [InlineData(0.5f, "2", 0.5f)]
    [InlineData(2 / 3f, "2", 1)]
    [InlineData(1 / 3f, "1", 1)]
    [InlineData(1, "3", 1)]
    [InlineData(0, "0", 0)]
    public void ThreeStackedBarsShowThePresentOne(float value, string number, float fill)
    {
        var bar = NewBar();
        bar.QuickSetValue(value);
        Assert.Equal(number, bar.m_bloodNumText!.Text);
        Assert.Equal(fill, bar.m_fristSlider!.Value, 3);
    }

    /// <summary>
    /// The value falls from 2.7 bars to 0.6 bars. The trail drops the two whole bars at once, 0.9 -
    /// 2/3 = 0.233, so that only a difference within the present bar is left to play. After 0.4
    /// seconds it stands at 0.2 * 3 = 0.6 of that bar.
    /// </summary>
    [Fact]
    public void TheTrailSkipsWholeBarsAndCatchesUp()
    {
        var bar = NewBar();
        bar.QuickSetValue(0.9f);
        bar.value = 0.2f;
        Assert.Equal(0.233f, bar.lastValue, 3);
        Pass(0.4);
        Assert.Equal(0.6f, bar.m_lastSlider!.Value, 3);
    }

    /// <summary>
    /// Each whole number on the way is reported once, upwards or downwards. With isOver the bar
    /// first runs over the top: from 2 to 3 it passes 3 and 4 and then goes on at 0, without
    /// reporting the maximum 5.
    /// </summary>
    [Theory]
    [InlineData(2, 5, false, "3 4 5")]
    [InlineData(4, 2, false, "0 1 2")]
    [InlineData(2, 3, true, "3 4 0 1 2 3")]
    public void ASliderOfWholeNumbersStepsToItsTargetAndOverTheTop(float from, float to, bool isOver, string steps)
    {
        var slider = New<Slider>();
        (slider.MaxValue, slider.WholeNumbers) = (5, true);
        var mover = slider.Owner.AddComponent<YuloSlider>();
        (mover.isNewSlider, mover.m_subTime, mover.SliderValue) = (true, 0.05f, from);
        List<float> seen = [];
        // The listener joins after the starting value is set, so the list holds nothing but the
        // steps of the run.
        slider.ValueChanged.Add(seen.Add);
        mover.SetTaskSlider(to, isOver);
        Pass(1);
        Assert.Equal(steps, string.Join(' ', seen));
    }

    /// <summary>
    /// Steps are run from left to right: "=" sets the mover's value, "max:" and "min:" its range,
    /// "drag:" the slider itself, "wait" lets a second pass and "frame" two frames. A target
    /// outside the range must be remembered: "=150 max:200" ends at 150 although the maximum was
    /// 100 when it was set. A drag replaces the target, so in the last row the later "max:300" must
    /// leave 20 and not bring back 150.
    /// </summary>
    [Theory]
    [InlineData(false, false, "=60 =150 max:200", 150)]
    [InlineData(false, false, "=100 =150 max:200", 150)]
    [InlineData(true, false, "=90 wait =30 max:50", 30)]
    [InlineData(true, false, "=90 wait =30 frame max:50", 30)]
    [InlineData(true, false, "=30 wait =90 min:60 min:0", 90)]
    [InlineData(true, true, "=150 max:200", 150)]
    [InlineData(true, false, "=95 wait max:200 =150 drag:20 max:300", 20)]
    public void ASliderComesToItsTargetInWhateverOrderThatAndTheRangeAreSet(bool moves, bool isHidden, string steps, float shown)
    {
        var slider = New<Slider>();
        slider.MaxValue = 100;
        var mover = slider.Owner.AddComponent<YuloSlider>();
        mover.isNewSlider = moves;
        Pass(0.1);
        slider.Owner.SetActive(!isHidden);
        foreach (string step in steps.Split(' '))
        {
            // For "wait" and "frame" IndexOfAny gives -1, so the text is the whole word; it does
            // not begin with a digit and "0" is parsed in its place.
            float number = float.Parse(step[(step.IndexOfAny(['=', ':']) + 1)..] is var text && char.IsDigit(text[0]) ? text : "0", CultureInfo.InvariantCulture);
            if (step[0] == '=')
                mover.Value = number;
            else if (step.StartsWith("max", StringComparison.Ordinal))
                mover.maxValue = number;
            else if (step.StartsWith("min", StringComparison.Ordinal))
                mover.minValue = number;
            else if (step.StartsWith("drag", StringComparison.Ordinal))
                slider.Value = number;
            else
                Pass(step == "wait" ? 1 : 0.04);
        }
        Pass(1);
        Assert.Equal(shown, slider.Value, 3);
    }

    /// <summary>
    /// The handle is hidden by a value set on the slider and shown again by one set on the mover.
    /// No frame runs between these calls and their checks, so both ways must update it at once.
    /// </summary>
    [Fact]
    public void AHandleThatIsHiddenAtTheTopComesBackWithAnyLowerValue()
    {
        var slider = New<Slider>();
        slider.Handle = RectTransform.New("handle", slider.Transform);
        var mover = slider.Owner.AddComponent<YuloSlider>();
        mover.hideHandleIfFull = true;
        Pass(0.1);
        slider.Value = 1;
        Assert.False(slider.Handle.Owner.IsActive);
        mover.Value = 0;
        Assert.True(slider.Handle.Owner.IsActive);
    }

    /// <summary>
    /// From 95 of 100 a target of 5 can be reached only over the top. The second target, 12, comes
    /// either before a frame has run or in the middle of the movement, and must extend the run
    /// without a second turn or a way back down.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    public void ASecondGainDoesNotTurnBackABarThatRunsOverTheTop(double between)
    {
        var slider = New<Slider>();
        slider.MaxValue = 100;
        var mover = slider.Owner.AddComponent<YuloSlider>();
        (mover.isNewSlider, mover.SliderValue) = (true, 95);
        Pass(0.1);
        // The start is entered by hand because the listener comes too late to hear it; without it
        // a fall in the very first step would go unnoticed.
        List<float> seen = [95];
        slider.ValueChanged.Add(seen.Add);
        mover.SetTaskSlider(5, isOver: false);
        Pass(between);
        mover.SetTaskSlider(12, isOver: false);
        Pass(1);
        Assert.Equal(12, slider.Value, 3);
        // Each value is paired with the one after it. Just one pair may fall, the jump from the
        // top to 0.
        Assert.Single(seen.Zip(seen.Skip(1)), static step => step.Second < step.First);
        Assert.Contains(0, seen);
    }

    /// <summary>
    /// A full bar that is sent to 0 must come to rest at the bottom. If it were left at 1, which
    /// looks like the end of a round, the next run to 0.2 would begin with a full bar.
    /// </summary>
    [Fact]
    public void ABarThatWasFullAndBeginsAnewGrowsStraightToItsNextTarget()
    {
        var slider = New<Slider>();
        var mover = slider.Owner.AddComponent<YuloSlider>();
        (mover.isNewSlider, mover.SliderValue) = (true, 1);
        Pass(0.1);
        mover.SetTaskSlider(0, isOver: false);
        Pass(1);
        // The maximum starts from the resting value, so a bar that was still full here would fail
        // the check even if it reported no value above 0.2.
        float highest = slider.Value;
        slider.ValueChanged.Add(value => highest = MathF.Max(highest, value));
        mover.SetTaskSlider(0.2f, isOver: false);
        Pass(1);
        Assert.Equal((0.2f, 0.2f), (slider.Value, highest));
    }

    /// <summary>
    /// While the page is hidden, several toggles are turned on one after the other. Toggle 0 is on
    /// before that and is set again last, so the result is right only if toggles 1 and 2 both give
    /// way to it.
    /// </summary>
    [Fact]
    public void OfTheTogglesOfAPageTheOneTurnedOnLastIsOnWhenItShows()
    {
        var page = RectTransform.New("page");
        var group = page.Owner.AddComponent<ToggleGroup>();
        Toggle[] toggles = [NewToggle(), NewToggle(), NewToggle()];
        toggles[0].IsOn = true;
        page.Owner.SetActive(false);
        foreach (int next in (int[])[1, 2, 0])
            toggles[next].IsOn = true;
        page.Owner.SetActive(true);
        Assert.Equal([true, false, false], toggles.Select(static toggle => toggle.IsOn));

        Toggle NewToggle()
        {
            var toggle = RectTransform.New("toggle", page).Owner.AddComponent<Toggle>();
            toggle.Group = group;
            return toggle;
        }
    }

    /// <summary>
    /// Options that are equal in content leave the open list alone even though the array is a new
    /// one; different options close it. The copy is made while the list is open, yet it has to be
    /// closed and keep a single child, its template.
    /// </summary>
    [Fact]
    public void AnOpenListGoesWithItsOptionsAndIsNotCopied()
    {
        var root = RectTransform.New("root");
        root.Owner.AddComponent<Canvas>();
        var dropdown = RectTransform.New("drink", root).Owner.AddComponent<Dropdown>();
        dropdown.Template = RectTransform.New("template", dropdown.Transform);
        RectTransform.New("entry", dropdown.Template).Owner.AddComponent<Toggle>();
        dropdown.Options = ["water", "milk"];
        dropdown.Show();
        dropdown.Options = ["water", "milk"];
        var copy = dropdown.Owner.Copy(root).GetComponent<Dropdown>()!;
        FrameLoop.RunFrame(0.02);
        Assert.Equal((true, false, 1), (dropdown.IsOpen, copy.IsOpen, copy.Transform.ChildCount));
        dropdown.Options = ["wine", "water", "milk"];
        Assert.False(dropdown.IsOpen);
    }

    /// <summary>Templates hang their pattern on any edge of the content, which grows with the options.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0.5f)]
    [InlineData(0)]
    public void AListBeginsAtItsTopAndNeverFillsTheScreen(float anchor)
    {
        // The content is as high as one entry and grows from 30 to 90 for three options. The
        // entries must begin at the top edge wherever the pattern is anchored, since an anchor at
        // the bottom or in the middle moves with that growth.
        const float Height = 30;
        var root = RectTransform.New("root");
        root.Owner.AddComponent<Canvas>();
        var dropdown = RectTransform.New("drink", root).Owner.AddComponent<Dropdown>();
        dropdown.Template = RectTransform.New("template", dropdown.Transform);
        dropdown.Template.SizeDelta = new Vector2(100, 200);
        var content = RectTransform.New("content", dropdown.Template);
        content.SizeDelta = new Vector2(100, Height);
        var pattern = RectTransform.New("entry", content);
        pattern.Place(new Vector2(0.5f, anchor), new Vector2(0.5f, anchor), default, new Vector2(100, Height));
        pattern.Owner.AddComponent<Toggle>();
        dropdown.Options = ["water", "milk", "wine"];
        dropdown.Show();

        var list = (RectTransform)dropdown.Transform.Find("Options")!;
        content = (RectTransform)list.GetChild(0);
        // Child 0 is skipped because it is the pattern; the entries follow it. The sum gives the
        // distance from the top of the content to the top of each entry, so 0, 30 and 60 are
        // expected.
        var tops = Enumerable.Range(1, 3).Select(i => (RectTransform)content.GetChild(i)).Select(entry => content.Rect.YMax - entry.LocalPosition.Y - entry.Rect.YMax);
        Assert.Equal([0, Height, Height * 2], tops);

        // The size is read before Hide and compared after a layout pass, so a list that is closing
        // may not be stretched over the canvas.
        var size = list.Rect.Size;
        dropdown.Hide();
        Canvases.Rebuild();
        Assert.Equal(size, list.Rect.Size);
    }

    /// <summary>
    /// The second round sets next_num to the 2 that it already has. The text must still follow
    /// cur_num and pertube_num, so a setter that compares next_num alone would leave the old
    /// numbers standing.
    /// </summary>
    [Fact]
    public void TwoLayersShowANewSizeAlthoughTheAdditionStays()
    {
        var bar = New<YuloDoubleDeckSlider>();
        bar.m_text = New<Label>();
        (bar.cur_num, bar.pertube_num, bar.next_num) = (3, 10, 2);
        (bar.cur_num, bar.pertube_num, bar.next_num) = (12, 20, 2);
        Assert.Equal("12<color=#00ff00><b>+2</b></color>/20", bar.m_text.Text);
    }

    /// <summary>
    /// The group is inactive before its tabs are added. Choosing tab 2 and then clicking it is told
    /// once, while the repeatable tab 1 is told at both clicks. Index 5 lies beyond the last tab:
    /// it clears the selection to -1 and tells nothing.
    /// </summary>
    [Fact]
    public void TabsThatWereNeverShownTellEachChoiceOnce()
    {
        var group = New<YuloTabGroup>();
        group.Owner.SetActive(false);
        // ToList is needed because a lazy query would create new tabs each time it is read.
        var tabs = Enumerable.Range(0, 3).Select(_ => New<YuloTab>(group.Transform)).ToList();
        List<int> told = [];
        group.onClick = told.Add;
        group.SetActiveTab(2);
        tabs[2].OnClick();
        tabs[1].repeatable = true;
        tabs[1].OnClick();
        tabs[1].OnClick();
        Assert.Equal(1, group.selectIndex);
        group.SetActiveTab(5);
        Assert.Equal([2, 1, 1], told);
        Assert.Equal(-1, group.selectIndex);
    }

    [Fact]
    public void TabsThatReplaceOthersAreCountedFromTheFirst()
    {
        var group = New<YuloTabGroup>();
        group.m_AwakeDelegate = false;
        List<int> told = [];
        group.onClick = told.Add;
        var old = Enumerable.Range(0, 3).Select(_ => New<YuloTab>(group.Transform)).ToList();
        // Makes sure that the old tabs were counted, without which their replacement would prove
        // nothing.
        Assert.Equal(3, group.Count);
        // No frame runs between the destruction of the old tabs and the arrival of the new ones.
        // The new tabs must still get the indices 0 and 1, not 3 and 4.
        old.ForEach(static tab => tab.Owner.Destroy());
        var tabs = Enumerable.Range(0, 2).Select(_ => New<YuloTab>(group.Transform)).ToList();
        tabs.ForEach(tab => tab.tabGroup = group);
        group.SetActiveTab(1);
        Pass(0.1);
        tabs[0].OnClick();
        Assert.Equal([1, 0], told);
    }

    /// <summary>
    /// A click on a selected tab that is not repeatable is silent. The copy is made from a selected
    /// tab, so if it took over that state its first click would be lost and 1 would be missing.
    /// </summary>
    [Fact]
    public void ACopyOfTheSelectedTabCanBeChosen()
    {
        var group = New<YuloTabGroup>();
        var tab = New<YuloTab>(group.Transform);
        List<int> told = [];
        group.onClick = told.Add;
        group.SetActiveTab(0);
        var copy = tab.Owner.Copy(group.Transform).GetComponent<YuloTab>()!;
        copy.tabGroup = group;
        copy.OnClick();
        Assert.Equal([0, 1], told);
    }

    /// <summary>
    /// Tries 6 * 6 * 6 = 216 colours, among them greys and near blacks, where a hue is badly
    /// defined. The field is only 80 wide while a channel has 256 levels, so a colour read back
    /// from a rounded place in it would not match.
    /// </summary>
    [Fact]
    public void ThePickerGivesBackEveryColourThatItIsSetTo()
    {
        var picker = New<ColorPick>();
        picker.Owner.SetActive(false);
        picker.m_Saturation = New<Image>();
        picker.m_Saturation.RectTransform.SizeDelta = new Vector2(80);
        Color32 told = default;
        picker.SetUpdateColorEvent(color => told = color);
        byte[] levels = [0, 1, 37, 128, 201, 255];
        foreach (var color in from r in levels from g in levels from b in levels select new Color32(r, g, b))
        {
            picker.SetColor(color);
            Assert.Equal(color, told);
        }
    }

    private static T New<T>(Transform? parent = null) where T : Component, new() => RectTransform.New(typeof(T).Name, parent).Owner.AddComponent<T>();

    /// <summary>
    /// The tuple is assigned from left to right, so the sliders and the label are in place before
    /// count is set.
    /// </summary>
    private static YuloProgressbar NewBar()
    {
        var bar = New<YuloProgressbar>();
        RectTransform.New("Background", RectTransform.New("root_bg", bar.Transform));
        (bar.m_fristSlider, bar.m_lastSlider, bar.m_bloodNumText, bar.count) = (New<Slider>(), New<Slider>(), New<Label>(), 3);
        return bar;
    }

    /// <summary>
    /// Half a frame is taken off the limit so that rounding in the sum cannot add a frame: 0.1
    /// seconds gives five frames, and 0 gives none.
    /// </summary>
    private static void Pass(double seconds)
    {
        const double FrameTime = 0.02;
        for (double passed = 0; passed < seconds - FrameTime / 2; passed += FrameTime)
        {
            Input.NextFrame();
            FrameLoop.RunFrame(FrameTime);
        }
    }
}
