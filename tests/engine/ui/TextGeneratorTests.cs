/*
 * Lays out short texts with a TextGenerator and checks the vertices, lines and counts that come
 * back. A test fills the generator through Populate and then reads its properties, which describe
 * the latest call, so reading must follow filling. Settings gives a roomy default that tests
 * narrow with "with" to provoke one effect at a time. A glyph or inline picture owns four
 * consecutive vertices, so glyph n starts at index 4 * n, and ^4 and ^3 are the left and right
 * upper corners of the last one. The last test also runs frames and shares one font texture among
 * many labels.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Sample.Theme;

namespace Tests;

public class TextGeneratorTests
{
    private readonly TextGenerator _generator = new();

    /// <summary>
    /// The default room of 1000 by 1000 is far larger than a short text at size 20, so a line wraps
    /// or is cut only where a test passes a smaller size. Scale 1 makes a canvas unit equal to a
    /// pixel.
    /// </summary>
    private static TextSettings Settings(float width = 1000, float height = 1000) => new()
    {
        Font = ThemeFonts.Text,
        Extents = new Vector2(width, height),
        FontSize = 20,
        LineSpacing = 1,
        RichText = true,
        Color = Color32.White,
        Scale = 1,
    };

    // Widgets find links and pictures by counting these.
    [Theory]
    [InlineData("云中 ab\t\n!", 5)]
    [InlineData("<b>a</b><i>b</i><size=30>c</size><color=#ff0000>d</color>", 4)]
    [InlineData("<color=#mult_ff0000;00ff00>ab</color><a href=shop>cd</a>", 4)]
    [InlineData("a<quad=smile size=30 width=2/>b", 3)]
    [InlineData("a<quad=smilesize=1.5/>b", 3)]
    [InlineData("1 < 2", 3)]
    [InlineData("<b>a", 4)]
    [InlineData("a</b>", 5)]
    [InlineData("<color=nonsense>a</color>", 25)]
    [InlineData("<>", 2)]
    [InlineData("<", 1)]
    public void FourVerticesForEachVisibleCharacterAndNoneForTheRest(string text, int glyphs)
    {
        // A tag that is understood yields no glyph, while one that is unclosed, unopened or has a
        // bad value is shown letter by letter. "<color=nonsense>a</color>" therefore gives 16 + 1
        // + 8 = 25 glyphs. Blanks, tabs and line ends yield none.
        _generator.Populate(text, Settings());
        Assert.Equal(glyphs * 4, _generator.VertexCount);
        // Despite its name, this count runs over source characters, so tags and blanks are
        // included. It equals the text's length as long as nothing is cut off.
        Assert.Equal(text.Length, _generator.VisibleCharacterCount);
    }

    [Fact]
    public void QuadsGoClockwiseFromTheUpperLeftAndPicturesHaveTheirOwnSize()
    {
        _generator.Populate("<quad=smile size=30 width=2/>", Settings());
        var corners = _generator.Vertices;
        // Y is compared with itself, so only the left edge is pinned here and the height of the
        // line stays open. The other corners are measured from this one.
        Assert.Equal(new Vector3(0, corners[0].Position.Y, 0), corners[0].Position);
        // The picture is size times width across, 30 * 2 = 60, and 30 high. Y grows upwards, so
        // the lower corners lie at -30.
        Assert.Equal(corners[0].Position + new Vector3(60, 0, 0), corners[1].Position);
        Assert.Equal(corners[0].Position + new Vector3(60, -30, 0), corners[2].Position);
        Assert.Equal(corners[0].Position + new Vector3(0, -30, 0), corners[3].Position);
    }

    [Fact]
    public void ColoursWithoutAlphaFadeWithTheLabel()
    {
        var settings = Settings() with { Color = new Color32(255, 255, 255, 100) };
        _generator.Populate("a<color=#ff0000>b</color><color=#00ff0080>c</color>", settings);
        Assert.Equal(new Color32(255, 255, 255, 100), _generator.Vertices[0].Color);
        // Six digits name no alpha, so the label's 100 is used. Eight digits bring their own: 80
        // in hexadecimal is 128, and the label's alpha does not change it.
        Assert.Equal(new Color32(255, 0, 0, 100), _generator.Vertices[4].Color);
        Assert.Equal(new Color32(0, 255, 0, 128), _generator.Vertices[8].Color);
    }

    [Fact]
    public void LinesKnowWhereTheyBeginInTheSourceAndCutTextCountsItsCharacters()
    {
        // Chinese characters are as wide as the font is large: five fit into a line.
        const string Text = "一二三四五<b>六七</b>八九十末";
        var settings = Settings(width: 100);
        _generator.Populate(Text, settings);
        // The opening tag fills indices 5 to 7, so the second line starts at the first visible
        // character after it, 8. The closing tag fills 10 to 13, which puts the sixth to tenth
        // characters at 8, 9 and 14 to 16, and the third line at 17.
        Assert.Equal([0, 8, 17], _generator.Lines.Select(l => l.StartIndex));

        float twoLines = _generator.Lines[0].Height + _generator.Lines[1].Height;
        // One unit more than two lines leaves no room for the third. The 17 characters counted are
        // 10 glyphs and 7 characters of tags.
        _generator.Populate(Text, settings with { Extents = new Vector2(100, twoLines + 1) });
        Assert.Equal(2, _generator.LineCount);
        Assert.Equal(17, _generator.VisibleCharacterCount);
        Assert.Equal(10 * 4, _generator.VertexCount);

        _generator.Populate(Text, settings with { Extents = new Vector2(100, twoLines + 1), VerticalOverflow = VerticalOverflow.Overflow });
        Assert.Equal(3, _generator.LineCount);
    }

    [Fact]
    public void WordsStayWholeUnlessTheyAreWiderThanTheRoom()
    {
        _generator.Populate("the river runs", Settings(width: 90));
        // The blank at index 9 stays with the first line, so the second begins with the "r" of
        // "runs" at 10.
        Assert.Equal([0, 10], _generator.Lines.Select(l => l.StartIndex));
        _generator.Populate("incomprehensibilities", Settings(width: 90));
        Assert.True(_generator.LineCount > 1);
    }

    [Theory]
    [InlineData("玩家已经获得了特别的奖励，请到城里去领取。“今夜断桥赏月，可有人同行？”她说：“好！”然后走了——（完）")]
    [InlineData("플레이어가 특별한 보상을 받았습니다. 전투에서 승리했습니다! 다시 도전하세요.")]
    [InlineData("「プレイヤーは、特別な報酬を受け取りました。」と、彼は言った。ちょっと、ゲームセンターへ。")]
    [InlineData("ผู้เล่นได้รับรางวัลพิเศษจากการต่อสู้ที่ยิ่งใหญ่ในเมืองหลวงนี้แล้วที่นี่มีน้ำ")]
    public void NoLineBeginsOrEndsWithWhatBelongsToItsNeighbour(string text)
    {
        const string NeverFirst = "，。”？！—）.!、」ーょっะาำ\u0e31\u0e34\u0e35\u0e36\u0e37\u0e38\u0e39\u0e47\u0e48\u0e49", NeverLast = "“（「เแโใไ";
        // Steps of 7 try 43 widths from 100 to 394, which moves the breaks to many different
        // places in the same text.
        for (int width = 100; width < 400; width += 7)
        {
            _generator.Populate(text, Settings(width));
            Assert.True(_generator.LineCount > 1);
            // The first line is skipped because it has no character before it: StartIndex - 1
            // would be -1. The texts hold no tags, so both indices point at shown characters.
            foreach (var line in _generator.Lines.Skip(1))
                Assert.False(NeverFirst.Contains(text[line.StartIndex]) || NeverLast.Contains(text[line.StartIndex - 1]), $"{width}: {text[line.StartIndex..]}");
        }
    }

    [Fact]
    public void ThaiFillsItsRoomAndIsBrokenWhereItsWordsAreMarked()
    {
        const string Marked = "ผู้เล่น\u200bได้รับ\u200bรางวัล\u200bพิเศษ\u200bจาก\u200bการ\u200bต่อสู้\u200bที่\u200bยิ่งใหญ่";
        var settings = Settings(150, 150) with { BestFit = true, SmallestSize = 8, LargestSize = 22 };
        // Without marks the text must still wrap at size 22, the largest allowed. A generator that
        // could not break it would have to shrink it to fit 150 units.
        _generator.Populate(Marked.Replace("\u200b", ""), settings);
        Assert.Equal((22, true), (_generator.BestFitSize, _generator.LineCount > 1));

        _generator.Populate(Marked, settings);
        Assert.Equal((22, true), (_generator.BestFitSize, _generator.LineCount > 1));
        // With marks present, a later line may only start directly after a zero-width space.
        Assert.All(_generator.Lines.Skip(1), line => Assert.Equal('\u200b', Marked[line.StartIndex - 1]));
    }

    [Theory]
    [InlineData("e\u0301", "é")]
    [InlineData("ê\u0323", "ệ")]
    [InlineData("か\u3099", "が")]
    [InlineData("\u1112\u1161\u11ab", "한")]
    public void ALetterWithMarksLooksLikeTheCharacterThatStandsForBoth(string letter, string character)
    {
        _generator.Populate(character + "!", Settings());
        // The copy keeps the first result apart from what the next Populate does to the generator.
        // The "!" behind the letter makes its advance count too, because a different one would
        // shift the last quad.
        var expected = _generator.Vertices.ToArray();
        _generator.Populate(letter + "!", Settings());
        // Marks keep their own four vertices although the letter is shown as one: three Hangul
        // parts and the "!" make 16. Only the first and the last quad are compared, as those
        // between belong to the marks.
        Assert.Equal(4 * (letter.Length + 1), _generator.VertexCount);
        Assert.Equal(expected, [.. _generator.Vertices[..4], .. _generator.Vertices[^4..]]);
    }

    // In nearly every Thai sentence a tone stands above a vowel that is itself above its letter.
    [Fact]
    public void MarksStandAboveEachOther()
    {
        // Reads the top edge of the first quad, so a mark added above the letter has to raise that
        // quad for the comparisons to hold.
        float Height(string text)
        {
            _generator.Populate(text, Settings());
            return _generator.Vertices[0].Position.Y;
        }
        Assert.True(Height("ที่") > Height("ที") + 2);
        Assert.True(Height("น้ำ") > Height("นำ") + 2);
    }

    // Labels are sized by what they prefer: that room must hold the text again.
    [Theory]
    [InlineData("青云 Azure Cloud, 1,234")]
    [InlineData("第一行\nand a second, longer line\n三")]
    public void PreferredRoomHoldsTheText(string text)
    {
        var measure = new TextGenerator();
        // Going through all sizes from 9 to 39 brings out rounding differences between measuring
        // and laying out, which could push a word to a new line at just one size.
        for (int size = 9; size < 40; size++)
        {
            var settings = Settings() with { FontSize = size, Extents = default };
            float width = measure.GetPreferredWidth(text, settings);
            // Height depends on where lines wrap, so it is asked for with the width just measured.
            float height = measure.GetPreferredHeight(text, settings with { Extents = new Vector2(width, 0) });
            _generator.Populate(text, settings with { Extents = new Vector2(width, height) });
            Assert.Equal(text.Count(c => c == '\n') + 1, _generator.LineCount);
            Assert.Equal(text.Length, _generator.VisibleCharacterCount);
        }
    }

    [Fact]
    public void BestFitTakesTheLargestSizeAtWhichAllShows()
    {
        const string Text = "但愿人长久，千里共婵娟 forever";
        var settings = Settings(200, 60) with { BestFit = true, SmallestSize = 8, LargestSize = 40 };
        _generator.Populate(Text, settings);
        int chosen = _generator.BestFitSize;
        // The bounds leave out 8 and 40, so the room decided the size and not one of the limits.
        Assert.InRange(chosen, 9, 39);
        Assert.Equal(Text.Length, _generator.VisibleCharacterCount);

        // One size more must lose characters, which shows that the chosen size was the largest
        // possible.
        _generator.Populate(Text, settings with { BestFit = false, FontSize = chosen + 1 });
        Assert.True(_generator.VisibleCharacterCount < Text.Length);
    }

    // Layout is in canvas units; only the glyphs' pictures follow the screen.
    [Theory]
    [InlineData(0.667f)]
    [InlineData(1.5f)]
    [InlineData(2)]
    public void GlyphsMeetWholePixelsAtEveryScale(float scale)
    {
        _generator.Populate("山高 gjA", Settings() with { Alignment = TextAlignment.MiddleCenter, Scale = scale });
        float textureSize = ThemeFonts.Text.Texture.Width;
        for (int i = 0; i < _generator.VertexCount; i += 4)
        {
            var corner = _generator.Vertices[i];
            var opposite = _generator.Vertices[i + 2];
            // The remainder is the signed distance to the nearest whole number, so 2.995 gives
            // -0.005 and passes. A plain modulo would give 0.995 and fail.
            Assert.Equal(0, MathF.IEEERemainder(corner.Position.X * scale, 1), 0.01f);
            Assert.Equal(0, MathF.IEEERemainder(corner.Position.Y * scale, 1), 0.01f);
            // The width on the screen must equal the width in the texture, one texel for each
            // pixel, or glyphs would be blurred by scaling.
            Assert.Equal((opposite.Position.X - corner.Position.X) * scale, (opposite.Uv0.X - corner.Uv0.X) * textureSize, 0.01f);
        }
    }

    [Fact]
    public void AMissingCharacterShowsABox()
    {
        _generator.Populate("\u0378", Settings());
        Assert.Equal(4, _generator.VertexCount);
        // Vertices 0 and 2 are opposite corners, so this is the quad's width. It rules out four
        // vertices that enclose nothing.
        Assert.True(_generator.Vertices[2].Position.X - _generator.Vertices[0].Position.X > 4);
    }

    [Fact]
    public void SignsThatOnlyTellHowOthersAreShownTakeNoRoom()
    {
        float Width(string text)
        {
            _generator.Populate(text, Settings());
            return _generator.Vertices[^3].Position.X;
        }
        float plain = Width("ab");
        // The signs are given as numbers because 0xe0061 needs two chars. The line separator
        // 0x2028 is among them, so "b" must stay beside "a" there as well.
        foreach (int sign in new[] { 0x200b, 0x200d, 0x200e, 0x2028, 0x2060, 0xfe0f, 0xfeff, 0xe0061 })
            Assert.True(Width($"a{char.ConvertFromUtf32(sign)}b") == plain, $"{sign:x}");
    }

    [Fact]
    public void TextsThatNeedMoreThanTheLargestTextureAreDrawnOnce()
    {
        // The rows share no character, so 720 different glyphs at size 200 compete for the
        // texture.
        const int Rows = 60, InRow = 12;
        var settings = Settings(width: 4000) with { FontSize = 200 };
        string[] texts = [.. Enumerable.Range(0, Rows).Select(row => string.Concat(Enumerable.Range(row * InRow, InRow).Select(i => (char)('一' + i))))];
        TextGenerator[] labels = [.. texts.Select(_ => new TextGenerator())];
        int rebuilt = 0;
        void Count(Font font) => rebuilt++;
        void ShowAll()
        {
            FrameLoop.RunFrame(1 / 60.0);
            for (int i = 0; i < Rows; i++)
                labels[i].Populate(texts[i], settings);
        }

        // Four frames let the texture settle. Rebuilds during them are not counted, because the
        // handler is added only afterwards.
        for (int frame = 0; frame < 4; frame++)
            ShowAll();
        Font.TextureRebuilt += Count;
        // Neither character is among the 720, so the next frame has to find room for new glyphs
        // without a rebuild.
        texts[0] = "改变";
        ShowAll();
        ShowAll();
        // The event belongs to the Font class and outlives this test, so the handler must be taken
        // off again.
        Font.TextureRebuilt -= Count;
        ThemeFonts.Text.Unload();

        Assert.Equal(0, rebuilt);
        float Width(TextGenerator label) => label.Vertices[^3].Position.X - label.Vertices[^4].Position.X;
        // The last glyph must still be nearly as wide as the font size of 200, and so not have
        // been shrunk or dropped to make room.
        Assert.InRange(Width(labels[^1]), 150, 200);
    }
}
