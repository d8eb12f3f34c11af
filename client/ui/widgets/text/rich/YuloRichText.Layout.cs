using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The layout of the text: the font size that fits, together with the sprites' sizes, line breaks that respect
/// punctuation and numbers, and vertical alignment.
/// </summary>
public partial class YuloRichText
{
    private enum ETextType { None, Text, Math }

    /// <summary>Characters that must not be at the start of a line.</summary>
    [Authored] public string symbolArr = "!?.,()[]【】:;！%％？。，《》；：）（…—";

    /// <summary>Characters that belong to a number, besides the digits.</summary>
    [Authored] public string mathArr = "+-*/%.=^()[]{}";

    /// <summary>The width of the label when line breaks were last inserted into the output text.</summary>
    private float? m_RefilledWidth;

    /// <summary>
    /// Finds a better position for a line break, when a break at this place would separate punctuation from its word or split a number.
    /// </summary>
    public int findValidNewLineStart(string text, int place)
    {
        int start = findValidNewLineStart(text, place, out var type);
        if (start <= 0)
            return start;

        // A space stays at the end of its line, and a character that consists of two chars is not split.
        if (type != ETextType.Math && text[start] != ' ')
            return char.IsLowSurrogate(text[start]) ? start - 1 : start;
        do
            start++;
        while (start < text.Length && text[start] == '\n');
        return start;
    }

    private void LayOut()
    {
        var settings = GetSettings(RectTransform.Rect.Size);
        Generator.Populate(ShownText, settings);
        UseFitSettings(ref settings);
        if (m_CheckPunctuation)
            CheckRefillOutputText(settings);
    }

    private void UseFitSettings(ref TextSettings settings)
    {
        m_BestFitFontSize = Generator.BestFitSize;
        if (!BestFit || HorizontalOverflow == HorizontalOverflow.Overflow || VerticalOverflow == VerticalOverflow.Overflow)
            return;

        if (m_Adaptive && m_AdaptiveWidth > 0)
        {
            if (ShownWidth < m_AdaptiveWidth)
                return;
            if (m_AdaptiveHeight > 0)
                settings.Extents = new Vector2(m_AdaptiveWidth, AdaptiveHeightAt(m_AdaptiveWidth));
        }

        for (int size = LargestSize; size >= Math.Max(1, SmallestSize); size--)
        {
            settings = settings with { BestFit = false, FontSize = size };
            m_BestFitFontSize = size;
            if (m_spriteTagInfoList.Count > 0)
                m_OutputText = m_UnbrokenText = GetOutputText(Text, size);
            Generator.Populate(m_OutputText, settings);
            if (Generator.VisibleCharacterCount == m_OutputText.Length)
                return;
        }
    }

    // Inserts line breaks where the automatic ones are bad. Line breaks have no vertices, so the recorded vertex numbers stay correct.
    private void CheckRefillOutputText(in TextSettings settings)
    {
        for (int line = 1; line < Generator.LineCount;)
        {
            int start = FindBetterStart(m_OutputText, Generator.Lines[line].StartIndex);
            if (start < 0)
            {
                line++;
                continue;
            }

            m_OutputText = m_OutputText.Insert(start, "\n");
            Generator.Populate(m_OutputText, settings);
            m_ChangePunctuation = true;
            m_RefilledWidth = RectTransform.Rect.Width;
        }
    }

    /// <summary>Returns -1 when the line may begin at this place.</summary>
    private int FindBetterStart(string text, int place)
    {
        if (place <= 0 || place >= text.Length || !IsSymbol(text[place]) && !CheckIsMath(text[place]) || FollowsLineFeed(text, place))
            return -1;
        int start = findValidNewLineStart(text, place);
        return start > 0 && start < text.Length && text[start - 1] != '\n' ? start : -1;
    }

    private static bool FollowsLineFeed(string text, int place)
    {
        int before = place - 1;
        while (before > 0 && text[before] == '>' && findTagStartIndex(text, before) is > 0 and int tag)
            before = tag - 1;
        return text[before] == '\n';
    }

    /// <summary>Goes back over the sequence of punctuation or digits that contains this place.</summary>
    private int findValidNewLineStart(string text, int place, out ETextType type)
    {
        type = ETextType.None;
        if (place < 1 || place >= text.Length)
            return -1;
        if (IsSymbol(text[place]) != CheckIsMath(text[place]))
            type = IsSymbol(text[place]) ? ETextType.Text : ETextType.Math;

        int at = place - 1;
        while (at >= 0 && PassesOver(text, ref at, ref type))
            at--;
        at = Math.Max(at, 0);
        return type == ETextType.Text && CheckIsMath(text[at]) ? findValidNewLineStart(text, at, out type) : at;
    }

    private bool PassesOver(string text, ref int at, ref ETextType type)
    {
        char c = text[at];
        if (c == '\n')
            return true;
        if (type != ETextType.Math && IsSymbol(c))
        {
            if (!CheckIsMath(c))
                type = ETextType.Text;
            return true;
        }
        if (c == '>' && findTagStartIndex(text, at) is >= 0 and int tag)
        {
            at = tag;
            return true;
        }
        if (type == ETextType.Text || !CheckIsMath(c))
            return false;
        type = ETextType.Math;
        return true;
    }

    private static int findTagStartIndex(string text, int place) => place < text.Length ? text.LastIndexOf('<', place) : -1;

    private bool IsSymbol(char c) => symbolArr.Contains(c);

    private bool CheckIsMath(char c) => char.IsAsciiDigit(c) || mathArr.Contains(c);

    /// <summary>
    /// A sprite that is higher than the font moves its line down. This moves the text back to where it would be without the sprite.
    /// </summary>
    private void CalcTextVerts(VertexBuffer stream)
    {
        if (stream.Count < QuadCorners)
            return;

        float half = ShownFontSize * 0.5f;
        float fromTop = GetLayoutOffset(stream, 2, RectTransform.SizeDelta.Y - half);
        float fromBottom = GetLayoutOffset(stream, stream.Count - 1, half);
        float offset = float.Lerp(fromTop, fromBottom, (int)Alignment / 3 * 0.5f);
        foreach (ref var vertex in stream.Vertices)
            vertex.Position.Y += offset;
    }

    /// <summary>
    /// The vertical distance between the middle of a character and the target height, which is measured from the label's lower edge. The character is
    /// given by one of its lower corners.
    /// </summary>
    private float GetLayoutOffset(VertexBuffer stream, int corner, float target)
    {
        float middle = (stream[corner].Position.Y + stream[corner - 2].Position.Y) * 0.5f;
        foreach (var sprite in m_spriteTagInfoList)
            if (sprite.index == corner / QuadCorners)
                middle -= ShownFontSize * (s_Off + (sprite.rate - 1) * 0.5f);
        return target - RectTransform.Pivot.Y * RectTransform.SizeDelta.Y - middle;
    }
}
