using System.Text.RegularExpressions;

namespace Tools.Builder.Scripts;

/// <summary>
/// Finds scripts and panels that a script names but the package doesn't contain. It only reports what is certainly wrong: names that are written as
/// plain texts, and scripts that are required as soon as the file runs.
/// </summary>
internal static partial class ScriptNames
{
    /// <param name="hasScript">Returns whether a script exists. Only called for names with a folder, because others may be modules of the client.</param>
    public static (int Line, string What)? FindMissing(string script, Predicate<string> hasScript, Predicate<string> hasPanel)
    {
        Match[] tokens = [.. Token().Matches(script).Where(token => !token.Value.StartsWith("--", StringComparison.Ordinal))];
        int depth = 0;
        for (int i = 0; i < tokens.Length; i++)
        {
            switch (tokens[i].Value)
            {
                case "function" or "if" or "do" or "repeat":
                    depth++;
                    break;
                case "end" or "until":
                    depth--;
                    break;
                case "require" when depth == 0 && !IsPartOfMore(tokens, i) && TextAfter(tokens, i) is { } name && name.Contains('/') && !hasScript(name):
                    return (LineOf(tokens[i]), $"there is no script \"{name}\"");
                case "ShowPanel" when TextAfter(tokens, i) is { } name && !hasPanel(name):
                    return (LineOf(tokens[i]), $"the document panel_config has no panel \"{name}\"");
            }
        }
        return null;

        int LineOf(Match token) => script.AsSpan(0, token.Index).Count('\n') + 1;
    }

    /// <summary>`other.require` is another function, and code after `and` or `or` may never run.</summary>
    private static bool IsPartOfMore(Match[] tokens, int i) => i > 0 && tokens[i - 1].Value is "." or ":" or "and" or "or";

    /// <summary>Returns the first argument of a call if it is a quoted text to which nothing is added.</summary>
    private static string? TextAfter(Match[] tokens, int call)
    {
        int at = call + 1;
        bool inBrackets = at < tokens.Length && tokens[at].Value == "(";
        if (inBrackets)
            at++;
        if (at >= tokens.Length || tokens[at].Value is not ['"' or '\'', .. var text, _])
            return null;
        return !inBrackets || at + 1 < tokens.Length && tokens[at + 1].Value is ")" or "," ? text : null;
    }

    // Matches comments, texts and words, and every other character separately.
    [GeneratedRegex("""--\[(=*)\[.*?\]\1\]|--[^\n]*|\[(=*)\[.*?\]\2\]|"(?:\\.|[^"\\])*"|'(?:\\.|[^'\\])*'|\w+|[^\s\w]""", RegexOptions.Singleline)]
    private static partial Regex Token();
}
