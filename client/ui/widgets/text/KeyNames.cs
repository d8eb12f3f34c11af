using System.Text.RegularExpressions;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

/// <summary>
/// Names keys in its label's text as they are printed on the player's keyboard: "{W}" is shown as Z on a French one. Keys are bound to places, which suit
/// the hand on every keyboard, and in braces stand the names of these places.
/// </summary>
public sealed partial class KeyNames : Component
{
    private string m_Text = "";
    private string m_ShownText = "";

    protected override void OnCreated()
    {
        Keyboard.LayoutChanged += ShowNewNames;
        if (GetComponent<Label>() is not { } label)
            return;
        label.onTextChange += OnTextChange;
        label.RefreshTextChange();
    }

    protected override void OnDestroyed() => Keyboard.LayoutChanged -= ShowNewNames;

    [GeneratedRegex(@"\{([A-Z]\w*)\}")]
    private static partial Regex KeyInBraces();

    private static string NameOf(Match place) => Enum.TryParse(place.Groups[1].ValueSpan, out Key key) ? Keyboard.NameOf(key) : place.Value;

    private void OnTextChange(ref string text)
    {
        m_Text = text;
        text = m_ShownText = KeyInBraces().Replace(text, NameOf);
    }

    private void ShowNewNames()
    {
        if (GetComponent<Label>() is { } label && label.Text == m_ShownText)
            label.Text = m_Text;
    }
}
