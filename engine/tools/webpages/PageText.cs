/*
 * Walks the document tree depth first and collects its words in a single StringBuilder. Write and
 * WriteElement call each other down the tree, while WriteWords and EndLine look at the last
 * character written to decide whether a space or line break is still needed. Of then trims the
 * result and cuts it to the limit.
 */
using System.Text;
using AngleSharp.Dom;

namespace WebPages;

/// <summary>Returns the readable text of a page, with a line for each paragraph, heading or table row.</summary>
internal static class PageText
{
    /// <summary>In characters. This is more than a screen can show, and the game can still lay it out without a noticeable pause.</summary>
    private const int Longest = 20_000;

    private static readonly HashSet<string> s_silent = ["SCRIPT", "STYLE", "HEAD", "TEMPLATE", "NOSCRIPT"];
    /// <summary>
    /// Elements not listed here get a line of their own. TD and TH are listed so that the cells of
    /// a row share one line.
    /// </summary>
    private static readonly HashSet<string> s_inline = ["A", "B", "STRONG", "I", "EM", "SPAN", "SMALL", "CODE", "LABEL", "U", "S", "SUB", "SUP", "TD", "TH", "BUTTON"];

    public static string Of(INode? node)
    {
        var text = new StringBuilder();
        if (node is not null)
            Write(node, text);
        return Cut(text.ToString().Trim(), Longest);
    }

    public static string Cut(string text, int longest)
    {
        if (text.Length <= longest)
            return text;
        // Avoids splitting a surrogate pair: with a limit of 200 and a high surrogate at index
        // 199, 199 characters remain. The ellipsis comes on top of the limit.
        return string.Concat(text.AsSpan(0, char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest), "…");
    }

    private static void Write(INode node, StringBuilder text)
    {
        foreach (INode child in node.ChildNodes)
        {
            // Stops only once the limit is exceeded, so that Cut can see that text is left over
            // and add the ellipsis.
            if (text.Length > Longest)
                return;
            if (child is IText words)
                WriteWords(words.Data, text);
            else if (child is IElement element && !s_silent.Contains(element.TagName))
                WriteElement(element, text);
        }
    }

    private static void WriteElement(IElement element, StringBuilder text)
    {
        bool ownLine = !s_inline.Contains(element.TagName);
        if (ownLine)
            EndLine(text);
        Write(element, text);
        if (ownLine)
            EndLine(text);
    }

    private static void WriteWords(string words, StringBuilder text)
    {
        foreach (char letter in words)
        {
            if (text.Length > Longest)
                return;
            if (!char.IsWhiteSpace(letter))
                text.Append(letter);
            else if (text.Length > 0 && text[^1] is not (' ' or '\n'))
                text.Append(' ');
        }
    }

    private static void EndLine(StringBuilder text)
    {
        // Nested blocks that end together give one line break, not blank lines.
        while (text.Length > 0 && text[^1] == ' ')
            text.Length--;
        if (text.Length > 0 && text[^1] != '\n')
            text.Append('\n');
    }
}
