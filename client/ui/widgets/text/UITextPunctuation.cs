using Engine.UI;

namespace Client.UI;

/// <summary>
/// Templates contain this component on labels. It only finds its label; line breaks at punctuation are handled by <see cref="YuloRichText"/>.
/// </summary>
public sealed class UITextPunctuation : Component
{
    [Authored] public Label? text;
    [Authored] public string mContent = "";
    [Authored] public string symbolArr = "!?.,():;！？。，《》；：）（…—";

    protected override void OnStarted() => text = GetComponent<Label>();
}
