namespace Client.UI;

/// <summary>Plays an effect of the interface by its name.</summary>
[Authored, Pending("ui/widgets")]
public sealed partial class UIFxController : Component
{
    [Authored] public string m_FxName = "";

    public float duration => 0;

    public bool Play(string fxName, bool restart) => false;

    public bool Play(bool isClear, bool restart) => false;

    public void UnLoadFxRes() { }

    public void SetDepth(int depth) { }

    public void Stop() { }
}
