using Engine.UI;

namespace Client.UI;

/// <summary>Writes each click to the log, for testing.</summary>
public sealed class ClickObject : Component, IPointerClickHandler
{
    public void OnPointerClick(PointerEvent? e) => Log.Info("OnClick" + new string('!', 33));
}
