/*
 * Checks what text components make of their markup and how helpers recolour, size, scroll, type
 * out or outline a text. Most tests make a label with New, set its text, let frames or seconds run
 * where the result needs time, and read back properties. Vertex ranges count four vertices to a
 * glyph, and white space takes no glyph. ColourProbe, added as a mesh effect, keeps the vertices
 * of the latest build where colours have to be checked. As xUnit makes an instance for each test,
 * each has its own TestClient.
 */
using System.Numerics;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Sample;
using Sample.Theme;

namespace Tests;

/// <summary>What rich texts make of their markup, and the helpers that change or animate a text.</summary>
public sealed class TextWidgetTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The numbers are glyphs, not characters. "seven ch" has seven glyphs, so the link runs from 1
    /// to 8. An emoji counts once although it is two chars, and so does a sprite of size 1.5, while
    /// the one of 50% adds nothing. The unclosed bold tag is shown as text, so its three signs push
    /// the link to 4.
    /// </summary>
    [Theory]
    [InlineData("a<a href=x>seven ch</a>", 1, 8)]
    [InlineData("😀 <quad=s size=1.5/><a href=x>😀b</a>", 2, 4)]
    [InlineData("<quad=s size=50%/>a<a href=x>b</a>", 1, 2)]
    [InlineData("<b>a<a href=x>b</a>", 4, 5)]
    [InlineData("<color=#mult_a>a<a href=x>b</a>c</color>", 1, 2)]
    public void ALinkFallsOnItsGlyphsWhateverStandsBefore(string text, int first, int end)
    {
        var label = New<YuloRichText>();
        label.Text = text;
        Assert.Equal((first * 4, end * 4), (label.Links[0].startIndex, label.Links[0].endIndex));
    }

    [Fact]
    public void SpritesFollowTheFontAndAGradientReachesOverALink()
    {
        var label = New<YuloRichText>();
        label.Text = "😀<quad=s size=1.5/><color=#mult_red;no;#00f>a<a href=x>b</a>c</color>";
        // The size is set after the text, so the output must be made anew: 1.5 * 20 = 30.
        label.FontSize = 20;
        Assert.Contains("<quad=s size=30 width=1/>", label.OutputText);
        Assert.Equal((1, new Vector2(30)), (label.Sprites[0].index, label.Sprites[0].size));
        // The emoji and the sprite are glyphs 0 and 1, so a, b and c take vertices 8 to 20, across
        // the link. Of the three colour names "no" is not a colour and is dropped, which leaves
        // two.
        Assert.Equal((8, 20, 2), (label.Gradients[0].startIndex, label.Gradients[0].endIndex, label.Gradients[0].colors!.Count));
    }

    [Fact]
    public void AnUnfinishedSpriteSwallowsNeitherTextNorTheNextOne()
    {
        var label = New<YuloRichText>();
        label.Text = "<quad=x said <quad=s size=1/>";
        Assert.Contains("<quad=x said ", label.OutputText);
        Assert.Single(label.Sprites);
    }

    [Theory]
    [InlineData("many words")]
    [InlineData("many, (12)")]
    public void ABackgroundStandsStillAroundALongTextAndHasTheHeightOfALineAfterIt(string words)
    {
        var background = New<HorizontalLayoutGroup>();
        background.Padding = new Vector4(15, 0, 5, 0);
        ((RectTransform)background.Transform).SizeDelta = new Vector2(20);
        background.Owner.AddComponent<ContentSizeFitter>();
        var label = RectTransform.New("content", background.Transform).Owner.AddComponent<YuloRichText>();
        background.Owner.AddComponent<Canvas>().Mode = CanvasMode.World;
        label.Font = ThemeFonts.Text;
        background.Owner.AddComponent<AutoTextBg>().MaxWidth = 200;
        Vector2 SizeOf(string text)
        {
            label.Text = text;
            Frames.RunSeconds(0.2);
            var size = ((RectTransform)background.Transform).Rect.Size;
            // One more frame must change nothing; otherwise the fitter and the text would keep
            // pushing each other.
            FrameLoop.RunFrame(0.05);
            Assert.Equal(size, ((RectTransform)background.Transform).Rect.Size);
            return size;
        }

        var line = SizeOf("a word");
        var wrapped = SizeOf(string.Join(' ', Enumerable.Repeat(words, 20)));
        // The text is held to 200 and the padding adds 15 + 5, hence 220.
        Assert.True(wrapped.X == 220 && label.RectTransform.Rect.Width == 200 && wrapped.Y > line.Y, $"{line} {wrapped}");
        // The same short text is measured again after the long one, so neither width nor height
        // may stay behind.
        Assert.Equal(line, SizeOf("a word"));
    }

    [Fact]
    public void AHiddenTextThatSizesItselfKnowsHowHighItWillBe()
    {
        var label = New<YuloRichText>();
        label.Owner.SetActive(false);
        (label.Font, label.m_Adaptive, label.m_AdaptiveWidth, label.m_AdaptiveHeight) = (ThemeFonts.Text, true, 200, 1000);
        label.Text = string.Join(' ', Enumerable.Repeat("many words", 20));
        // The height is read while the label is inactive and has had no layout, then compared with
        // what a real frame gives.
        float foretold = label.Height;
        label.Owner.SetActive(true);
        FrameLoop.RunFrame(0.05);
        Assert.Equal(label.RectTransform.SizeDelta.Y, foretold, 0.01f);
        // More than five font sizes means that the text did wrap, so the equality above is not
        // that of a single line.
        Assert.True(foretold > 5 * label.FontSize, $"{foretold}");
    }

    [Fact]
    public void AMarqueeThatFitsAgainStandsWhereItBegan()
    {
        var mask = New<PaoMaDengText>();
        var view = (RectTransform)mask.Transform;
        view.SizeDelta = new Vector2(60, 30);
        var label = RectTransform.New("text", view).Owner.AddComponent<Label>();
        label.Font = ThemeFonts.Text;
        var start = label.RectTransform.AnchoredPosition = new Vector2(5, 0);
        mask.SetText("boars at the gate");
        Frames.RunSeconds(3);
        // This makes sure that the text really ran, so that the return to the start below proves
        // something.
        Assert.NotEqual(start, label.RectTransform.AnchoredPosition);

        view.SizeDelta = new Vector2(600, 30);
        mask.ResetShow();
        Assert.Equal(start, label.RectTransform.AnchoredPosition);
    }

    [Theory]
    [InlineData(0, 0.5f, TextAlignment.MiddleLeft)]
    [InlineData(0.5f, 1, TextAlignment.MiddleCenter)]
    [InlineData(1, 0, TextAlignment.MiddleRight)]
    public void AMarqueeRestsWithItsBeginningInSightWhereverItsPivotsAre(float pivotOfMask, float pivotOfText, TextAlignment alignment)
    {
        var mask = New<PaoMaDengText>();
        var view = (RectTransform)mask.Transform;
        (view.Pivot, view.SizeDelta) = (new Vector2(pivotOfMask, 0.5f), new Vector2(60, 30));
        var label = RectTransform.New("text", view).Owner.AddComponent<Label>();
        (label.Font, label.Alignment) = (ThemeFonts.Text, alignment);
        (label.RectTransform.Pivot, label.RectTransform.SizeDelta) = (new Vector2(pivotOfText, 0.5f), new Vector2(40, 30));
        mask.SetText("boars at the gate");

        var room = label.RectTransform.Rect;
        // Finds where the first glyph begins, in the space of the mask: the label's place, plus
        // its left edge seen from its pivot, plus the alignment's share of the spare width. The
        // remainder by 3 gives the column: 0 left, 1 centre, 2 right. For text wider than its room
        // the spare width is negative, so centred and right-aligned text begins left of the room.
        float begin = label.Transform.LocalPosition.X + room.X + (int)alignment % 3 * 0.5f * (room.Width - label.PreferredWidth);
        // No frame has run, so SetText itself must have put the text in place.
        Assert.Equal(view.Rect.X, begin, 0.01);
    }

    /// <summary>
    /// A full stop may not begin a line, so the sign before it comes along: "abc。" breaks at 2
    /// instead of 3. Digits stay together, so "ab12。" goes back from 4 to 2. Tags are stepped over
    /// (9 to 4, the c), an emoji is not split into its two chars (3 to 1), and an opening bracket
    /// may begin a line.
    /// </summary>
    [Theory]
    [InlineData("abc。", 3, 2)]
    [InlineData("ab12", 3, 2)]
    [InlineData("ab12。", 4, 2)]
    [InlineData("a<b>c</b>。", 9, 4)]
    [InlineData("a😀。", 3, 1)]
    [InlineData("ab (c", 3, 3)]
    public void PunctuationAndDigitsTakeWhatTheyBelongToIntoTheNextLine(string text, int lineStart, int better) =>
        Assert.Equal(better, New<YuloRichText>().findValidNewLineStart(text, lineStart));

    /// <summary>
    /// Dark takes the first replacement, Light the second, and Tips keeps the colour. Upper and
    /// lower case do not matter in the search, and the result is in lower case. The loose "#ff" at
    /// the end is no colour tag and stays.
    /// </summary>
    [Theory]
    [InlineData(UITextColorReplace.EColorReplaceType.Dark, "00ff00")]
    [InlineData(UITextColorReplace.EColorReplaceType.Light, "0000ff")]
    [InlineData(UITextColorReplace.EColorReplaceType.Tips, "ff0000")]
    public void ColoursAreExchangedByTheTypeOfTheLabel(UITextColorReplace.EColorReplaceType type, string shown)
    {
        UITextColorReplace.AddColorReplace("FF0000", ["00ff00", "0000FF"]);
        var label = New<Label>();
        label.Owner.AddComponent<UITextColorReplace>().replaceType = type;
        label.Text = "<color=#ff0000>a</color> #ff";
        Assert.Equal($"<color=#{shown}>a</color> #ff", label.Text);
    }

    [Fact]
    public void KeysInBracesAreNamedAndOtherBracesStay()
    {
        var label = New<Label>();
        label.Text = "Press {R}";
        // The text is already set when the component comes, so it must also treat what it finds,
        // not only later changes.
        label.Owner.AddComponent<KeyNames>();
        Assert.Equal("Press R", label.Text);
        label.Text = "{Escape}, {tea} or {0}";
        Assert.Equal("Escape, {tea} or {0}", label.Text);
    }

    [Fact]
    public void TypingThatWasAskedForWhileHiddenKeepsItsPaceAndEndsOnce()
    {
        var label = New<Label>();
        label.Text = "twelve signs";
        label.Owner.SetActive(false);
        var limit = label.Owner.AddComponent<LimitVisibleCharacters>();
        var typewriter = label.Owner.AddComponent<Typewriter>();
        int ends = 0;
        typewriter.onFinished.Add(() => ends++);
        // Asked for while the label is inactive, at half a second a sign. After 2.2 seconds 4
        // signs are shown; after 8.2 the 12 signs, which need 6 seconds, are through and the end
        // has been told once.
        typewriter.StaPlayTypewriter(0.5f);
        label.Owner.SetActive(true);
        Frames.RunSeconds(2.2);
        Assert.Equal((4, 0), (limit.visibleCharacterCount, ends));
        Frames.RunSeconds(6);
        Assert.Equal((12, 1), (limit.visibleCharacterCount, ends));
    }

    [Fact]
    public void TypingEndsWithTheLastGlyphAndTakesPicturesAndColoursAlong()
    {
        var label = New<YuloRichText>();
        label.Owner.AddComponent<Canvas>().Mode = CanvasMode.World;
        (label.Font, label.RichText) = (ThemeFonts.Text, true);
        label.RectTransform.SizeDelta = new Vector2(600, 60);
        var pictures = RectTransform.New("pictures", label.Transform).Owner.AddComponent<SpriteGraphic>();
        pictures.m_spriteAsset = new SpriteAsset();
        var limit = label.Owner.AddComponent<LimitVisibleCharacters>();
        var probe = label.Owner.AddComponent<ColourProbe>();
        var typewriter = label.Owner.AddComponent<Typewriter>();
        label.Text = "Ask <color=#ffcc00>the</color> <color=#mult_red;blue>old</color><quad=smile size=1/>";
        typewriter.StaPlayTypewriter(0.1f);
        // Even with its spaces counted the text has twelve signs, the picture being the last. At
        // 0.1 seconds each, 0.85 falls before the picture and 1.25 after the end.
        Frames.RunSeconds(0.85);
        Assert.Equal((true, false), (pictures.Renderer.IsEmpty, typewriter.isFinished));
        Frames.RunSeconds(0.4);
        Assert.Equal((false, true), (pictures.Renderer.IsEmpty, typewriter.isFinished));

        label.Color = Color.White.WithAlpha(0);
        Frames.RunSeconds(0.1);
        // Without the spaces "Ask" and "the" are glyphs 0 to 5, so these are the three of "old".
        // Its gradient must still follow the alpha of the label.
        Assert.All(probe.Seen[(6 * 4)..(9 * 4)], static vertex => Assert.Equal(0, vertex.Color.A));
    }

    [Fact]
    public void AnEmojiThatComesLateGoesBackAndOneInTimePlaysToItsEnd()
    {
        List<string> heard = [];
        UIEmojiController.EmojiAddCacheDelegate = (_, name, _) => heard.Add($"{name} back");
        var controller = New<UIEmojiController>();
        controller.SetEmojiStopEvent(() => heard.Add("stop"));
        controller.Play("old", 1);
        // The second Play replaces the first before its picture has come. With -1 no time is
        // given, so the emoji ends with its own sprites.
        controller.Play("new", -1);
        var emoji = New<UIDynamicEmoji>();
        emoji.m_SpriteList = [null, null];
        // False tells the caller that the object was not taken; it goes back through the cache
        // delegate instead.
        Assert.False(controller.OnEmojiResLoaded("old", new SceneObject()));
        Assert.True(controller.OnEmojiResLoaded("new", emoji.Owner));
        Frames.RunSeconds(2);
        controller.Clear();
        Assert.Equal(["stop", "old back", "stop", "new back"], heard);

        heard.Clear();
        controller.Play("new", 1);
        controller.Stop();
        Assert.False(controller.OnEmojiResLoaded("new", new SceneObject()));
        // Stop before the picture has come tells no stop event; only the late object is handed
        // back.
        Assert.Equal(["new back"], heard);
    }

    /// <summary>
    /// With 2 seconds the loader is not even called, and the stop event has come by 2.1 seconds.
    /// With 0 there is no time limit, so the loader is called and no end is told, although it
    /// returns null.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(0, true)]
    public void AnEmojiThatIsStillBeingFetchedIsAwaitedOnlyIfItLasts(float seconds, bool isAwaited)
    {
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        bool isLoading = false, hasEnded = false;
        UIEmojiController.EmojiLoadFun = (_, _, _) =>
        {
            isLoading = true;
            return null;
        };
        var controller = New<UIEmojiController>();
        controller.SetEmojiStopEvent(() => hasEnded = true);
        controller.Play("late", seconds);
        Frames.RunSeconds(2.1);
        Assert.Equal((isAwaited, !isAwaited), (isLoading, hasEnded));
    }

    [Fact]
    public void ATextIsDrawnWithItsOutlineWheneverThatIsOnAndPlainlyOtherwise()
    {
        // The shader has to be known before the outline is added, because the checks need a real
        // material and not null on both sides.
        Shader.Add(File.ReadAllText(Path.Combine(ProjectFolder.Root, "sample", "content", "shader", "ui_outline.shader")));
        var label = New<Label>();
        var outline = label.Owner.AddComponent<R5.UI.Outline>();
        Assert.Same(outline.mat, label.Material);
        Assert.NotNull(label.Material);
        outline.Enabled = false;
        // Switched off while it is shown, the outline leaves the label only with this call;
        // switching it on needs none.
        outline.FreshMaterial();
        Assert.Null(label.Material);
        outline.Enabled = true;
        Assert.Same(outline.mat, label.Material);

        PanelCoreManager.SetGraphicGray(label, true);
        // Hiding and showing wakes the outline again, and it must not put its own material over
        // the grey one.
        label.Owner.SetActive(false);
        label.Owner.SetActive(true);
        Assert.NotSame(outline.mat, label.Material);
        PanelCoreManager.SetGraphicGray(label, false);
        Assert.Same(outline.mat, label.Material);

        // Switched off while hidden, the outline needs no FreshMaterial: the label comes back
        // plain.
        label.Owner.SetActive(false);
        outline.Enabled = false;
        label.Owner.SetActive(true);
        Assert.Null(label.Material);
    }

    [Fact]
    public void AnOutlinedTextThatIsGreyedOutBeforeItIsShownStaysGrey()
    {
        var page = RectTransform.New("page").Owner;
        // The page sleeps first, so the outline wakes only after the label has been greyed.
        page.SetActive(false);
        var label = RectTransform.New("label", page.Transform).Owner.AddComponent<Label>();
        label.Owner.AddComponent<R5.UI.Outline>();
        PanelCoreManager.SetGraphicGray(label, true);
        page.SetActive(true);
        Assert.True(GrayLook.IsOn(label));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.25f, 0.25f)]
    public void AGradientPassesThroughItsColoursInEvenSteps(float place, float red)
    {
        List<Color> colors = [Color.Black, new(0.5f, 0, 0), new(1, 0, 0)];
        // Positions 0 to 99 count as 100 steps: 25 lies at 0.25, halfway from the first colour to
        // the second, so red is 0.25. Dividing by 99 would give 0.2525 and miss the tolerance.
        Assert.Equal(red, YuloMultiGradient.CalculateColor(colors, 0, 99, place * 100, offset: 0).R, 0.001);
    }

    [Theory]
    [InlineData("odd")]
    [InlineData("even")]
    public void AnOutlinedTextOfAnyLengthTakesTheColoursOfItsMarkup(string text)
    {
        var label = New<Label>();
        label.Owner.AddComponent<Canvas>().Mode = CanvasMode.World;
        label.Font = ThemeFonts.Text;
        label.Owner.AddComponent<R5.UI.Outline>();
        label.Owner.AddComponent<YuloMultiGradientSupport>();
        label.Text = $"<color=#mult_f00;00f>{text}</color>";
        FrameLoop.RunFrame(0.05);
        var probe = label.Owner.AddComponent<ColourProbe>();
        FrameLoop.RunFrame(0.05);
        // Both colours of the gradient have no green, so a glyph left in white would stand out,
        // for three letters as for four.
        Assert.All(probe.Seen, static vertex => Assert.Equal(0, vertex.Color.G));
        // Assert.All also passes on an empty list, so this makes sure that a mesh was seen.
        Assert.NotEmpty(probe.Seen);
    }

    private static T New<T>() where T : Component, new() => RectTransform.New("widget").Owner.AddComponent<T>();

    private sealed class ColourProbe : MeshEffect
    {
        public UIVertex[] Seen { get; private set; } = [];

        public override void ModifyMesh(VertexBuffer buffer) => Seen = buffer.Vertices.ToArray();
    }
}
