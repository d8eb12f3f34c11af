using Engine.UI;

namespace Client.UI;

/// <summary>Shows a text in capital letters on a row of split-flap displays.</summary>
public sealed class FlipSentence : Component
{
    [Authored] public FlipBase?[] countText = [];
    [Authored] public InputField? inputText;

    [Callable]
    public void SetText() => SetText(inputText.OrNull()?.Text ?? "");

    public void SetText(string text)
    {
        string letters = text.PadRight(countText.Length).ToUpperInvariant();
        for (int i = 0; i < countText.Length; i++)
            countText[i].OrNull()?.ChangeToCountText(letters[i].ToString(), isFastSpeed: false);
    }
}
