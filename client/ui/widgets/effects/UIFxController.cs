namespace Client.UI;

/// <summary>Plays an effect of the interface by its name.</summary>
[Authored, Pending("ui/widgets")]
public sealed partial class UIFxController : Component
{
    public void Play(string name, bool loop) { }

    public bool Play(bool isClear, bool restart) => false;

    public void UnLoadFxRes() { }
}
