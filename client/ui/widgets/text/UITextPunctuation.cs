using Engine.UI;

namespace Client.UI;

/// <summary>Templates put this on labels. It only knows its label; rich texts mind their punctuation themselves.</summary>
public sealed class UITextPunctuation : Component
{
    [Authored] public Label? text;
    [Authored] public string mContent = "";
    [Authored] public string symbolArr = "!?.,():;！？。，《》；：）（…—";

    protected override void OnStarted() => text = GetComponent<Label>();
}
