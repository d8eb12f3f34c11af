using Engine.UI;

namespace Client.UI;

/// <summary>
/// Templates contain this component on labels. It only finds its label: all labels keep punctuation together with its word by themselves.
/// </summary>
public sealed class UITextPunctuation : Component
{
    [Authored] public Label? text;
    [Authored] public string mContent = "";
    [Authored] public string symbolArr = "!?.,():;！？。，《》；：）（…—";

    protected override void OnStarted() => text = GetComponent<Label>();
}
