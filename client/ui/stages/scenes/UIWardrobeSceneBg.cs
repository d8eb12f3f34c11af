namespace Client.UI;

/// <summary>The stage of the wardrobe.</summary>
[Pending("ui/stages")]
public sealed partial class UIWardrobeSceneBg : Component
{
    public void ResetPlayerPos() { }
}
