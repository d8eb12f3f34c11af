using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Client.UI;

/// <summary>Translates the source text, with its own markup, into the output text, and records where sprites, links and gradients are.</summary>
public partial class YuloRichText
{
    private const string s_QuadContains = "<quad=";
    private const string s_HrefContains = "<a href=";
    private const string s_MultiGradientContains = "<color=#mult_";
    private const string ColorEnd = "</color>";

    private static readonly Regex m_spriteTagRegex = new(@"<quad=([^<]+?)size=(\d*\.?\d+%?)/>", RegexOptions.Singleline);
    private static readonly Regex s_HrefRegex = new(@"<a href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline);
    private static readonly StringBuilder s_TextBuilder = new();

    /// <summary>For each character that is drawn, its position in the text.</summary>
    private static readonly List<int> s_GlyphSources = [];

    private readonly List<SpriteTagInfo> m_spriteTagInfoList = [];
    private readonly List<HrefInfo> m_HrefInfos = [];
    private readonly List<MultiGradientInfo> m_MultiGradientInfo = [];

    /// <summary>
    /// A sprite inside the text: the number of the character that reserves its space, its size, and its height relative to the font size.
    /// </summary>
    public readonly record struct SpriteTagInfo(string name, int index, Vector2 size, float rate);

    /// <summary>
    /// A link: its vertices, from startIndex up to but without endIndex, and the areas in which it can be clicked, in the label's space.
    /// </summary>
    public readonly record struct HrefInfo(int startIndex, int endIndex, string name, List<Rect> boxes);

    /// <summary>A range of vertices with a gradient. The colours are given directly or by the name of a registered list.</summary>
    public readonly record struct MultiGradientInfo(int startIndex, int endIndex, string? defaultColorName, List<Color>? colors);

    public IReadOnlyList<SpriteTagInfo> Sprites => m_spriteTagInfoList;

    public IReadOnlyList<HrefInfo> Links => m_HrefInfos;

    public IReadOnlyList<MultiGradientInfo> Gradients => m_MultiGradientInfo;

    /// <summary>Builds the output text and records its sprites, links and gradients.</summary>
    /// <param name="calcFontSize">The font size on which the sprites' sizes are based; 0 for the label's own.</param>
    public string GetOutputText(string text, int calcFontSize)
    {
        m_spriteTagInfoList.Clear();
        m_HrefInfos.Clear();
        m_MultiGradientInfo.Clear();
        if (!text.Contains(s_QuadContains) && !text.Contains(s_HrefContains) && !text.Contains(s_MultiGradientContains))
            return text;

        var (output, withoutLinkEnds, links) = MatchHrefText(text);
        int fontSize = calcFontSize != 0 ? calcFontSize : FontSize;
        var edits = FindSprites(output, fontSize);
        string shown = Apply(edits, output);

        // The positions come from the text generator itself, so that they are correct even with invalid markup or characters of two chars.
        LayoutGenerator.FindGlyphSources(shown, GetSettings(Vector2.Zero) with { RichText = true }, s_GlyphSources);
        foreach (var edit in edits)
            if (edit.Sprite is { } sprite)
                m_spriteTagInfoList.Add(sprite with { index = Math.Max(0, GlyphsBefore(edit.End, edits) - 1) });
        foreach (var (start, end, name) in links)
            m_HrefInfos.Add(new HrefInfo(VerticesBefore(start, edits), VerticesBefore(end, edits), name, []));
        RecordGradients(withoutLinkEnds, edits);
        return shown;
    }

    /// <summary>The width of a sprite divided by its height; 1 when the sprite is unknown.</summary>
    public float getSpriteAspectRatio(string? name) =>
        m_spriteAsset.OrNull()?.GetSprite(name) is { Rect: { Width: > 0, Height: > 0 } rect } ? rect.Width / rect.Height : 1;

    /// <summary>
    /// Turns links into coloured text. The second text is the same with the closing colour tags of the links replaced by spaces: it is used to find
    /// gradients, and a gradient around a link must not end where the link ends.
    /// </summary>
    private (string Output, string WithoutLinkEnds, List<(int Start, int End, string Name)> Links) MatchHrefText(string text)
    {
        string color = s_HrefColor;
        onGetReplaceColor?.Invoke(ref color);

        List<(int Start, int End, string Name)> links = [];
        var output = s_TextBuilder.Clear();
        int done = 0;
        foreach (Match link in s_HrefRegex.Matches(text))
        {
            output.Append(text, done, link.Index - done).Append("<color=#").Append(color).Append('>');
            links.Add((output.Length, output.Length + link.Groups[2].Length, link.Groups[1].Value));
            output.Append(link.Groups[2].ValueSpan).Append(ColorEnd);
            done = link.Index + link.Length;
        }

        string colored = output.Append(text, done, text.Length - done).ToString();
        foreach (var link in links)
            output[link.End] = ' ';
        return (colored, output.ToString(), links);
    }

    /// <summary>The markup of a sprite and its replacement in the output text.</summary>
    private readonly record struct SpriteEdit(int Start, int End, string Replacement, SpriteTagInfo? Sprite);

    private List<SpriteEdit> FindSprites(string text, int fontSize)
    {
        if (!m_spriteAsset.IsAlive())
            UpdateSpriteAsset();

        List<SpriteEdit> edits = [];
        foreach (Match markup in m_spriteTagRegex.Matches(text))
        {
            int end = markup.Index + markup.Length;
            if (!float.TryParse(markup.Groups[2].ValueSpan, CultureInfo.InvariantCulture, out float rate) || !float.IsFinite(rate * fontSize))
            {
                edits.Add(new SpriteEdit(markup.Index, end, "", null));
                continue;
            }

            string written = markup.Groups[1].Value, name = written.Replace(" ", "");
            float aspect = getSpriteAspectRatio(name), height = rate * fontSize;
            string sized = written.EndsWith(' ') ? string.Create(CultureInfo.InvariantCulture, $"<quad={written}size={height} width={aspect}/>") : markup.Value;
            edits.Add(new SpriteEdit(markup.Index, end, sized, new SpriteTagInfo(name, 0, new Vector2(aspect * height, height), rate)));
        }
        return edits;
    }

    private static string Apply(List<SpriteEdit> edits, string text)
    {
        var output = s_TextBuilder.Clear();
        int done = 0;
        foreach (var edit in edits)
        {
            output.Append(text, done, edit.Start - done).Append(edit.Replacement);
            done = edit.End;
        }
        return output.Append(text, done, text.Length - done).ToString();
    }

    private void RecordGradients(string text, List<SpriteEdit> edits)
    {
        foreach (Match span in YuloMultiGradientSupport.s_MultiGradientRegex.Matches(text))
        {
            string spec = span.Groups[1].Value;
            var inner = span.Groups[2];
            int start = VerticesBefore(inner.Index, edits), end = VerticesBefore(inner.Index + inner.Length, edits);
            m_MultiGradientInfo.Add(spec.Length <= 1 ? new(start, end, spec, null) : new(start, end, null, ParseColors(spec)));
        }
    }

    private static List<Color> ParseColors(string spec)
    {
        List<Color> colors = [];
        foreach (string part in spec.Split(';'))
            if (ColorText.TryParse(part, out var color))
                colors.Add(color);
        return colors;
    }

    private static int VerticesBefore(int place, List<SpriteEdit> edits) => QuadCorners * GlyphsBefore(place, edits);

    /// <param name="place">A position in the text before the edits.</param>
    private static int GlyphsBefore(int place, List<SpriteEdit> edits)
    {
        int moved = place;
        foreach (var edit in edits)
            if (edit.End <= place)
                moved += edit.Replacement.Length - (edit.End - edit.Start);
        int found = s_GlyphSources.BinarySearch(moved);
        return found < 0 ? ~found : found;
    }
}
