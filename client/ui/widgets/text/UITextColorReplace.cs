using Engine.UI;

namespace Client.UI;

/// <summary>Replaces colour codes in its label's text, so that the text is readable on its background. Scripts define the replacements.</summary>
public sealed class UITextColorReplace : Component
{
    public enum EColorReplaceType { Dark, Light, Tips }

    public const int COLOR_CODE_LENGTH = 6;
    public const int MAX_COLOR_REPLACE = 5;
    public const EColorReplaceType DefaultReplaceType = EColorReplaceType.Light;

    /// <summary>For each colour code, its replacement for each type of background.</summary>
    private static readonly Dictionary<string, string?[]> ColorReplaceList = new(StringComparer.OrdinalIgnoreCase);

    [Authored] public EColorReplaceType replaceType = DefaultReplaceType;

    public static void ClearColorReplaceSet() => ColorReplaceList.Clear();

    /// <summary>Adds replacements for a colour code. Codes have six digits, without "#". A replacement of another length is ignored.</summary>
    public static bool AddColorReplace(string? code, string?[]? replacements)
    {
        if (code is not { Length: COLOR_CODE_LENGTH } || replacements == null)
            return false;
        if (!ColorReplaceList.TryGetValue(code, out var slots))
            ColorReplaceList[code] = slots = new string?[MAX_COLOR_REPLACE];
        for (int i = 0; i < Math.Min(replacements.Length, MAX_COLOR_REPLACE); i++)
            if (replacements[i] is { Length: COLOR_CODE_LENGTH })
                slots[i] = replacements[i];
        return true;
    }

    public void OnTextChange(ref string text)
    {
        char[]? changed = null;
        for (int at = text.IndexOf('#') + 1; at > 0 && at + COLOR_CODE_LENGTH <= text.Length; at = text.IndexOf('#', at) + 1)
            if (Find(text.AsSpan(at, COLOR_CODE_LENGTH)) is { } replacement)
                replacement.AsSpan().ToLowerInvariant((changed ??= text.ToCharArray()).AsSpan(at));
        if (changed != null)
            text = new string(changed);
    }

    public void OnGetReplaceColor(ref string color) => color = Find(color) ?? color;

    protected override void OnCreated()
    {
        if (GetComponent<Label>() is not { } label)
            return;
        label.onTextChange += OnTextChange;
        label.onGetReplaceColor = OnGetReplaceColor;
        label.RefreshTextChange();

        // The text's links may have been coloured before the function above was set, so the text is built again.
        (label as YuloRichText)?.ChangeOutputText(label.Text);
    }

    private string? Find(ReadOnlySpan<char> code) =>
        ColorReplaceList.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(code, out var slots) ? slots.ElementAtOrDefault((int)replaceType) : null;
}
