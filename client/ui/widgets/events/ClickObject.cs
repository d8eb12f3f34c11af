using Engine.UI;

namespace Client.UI;

/// <summary>Shows in the log that clicks arrive.</summary>
public sealed class ClickObject : Component, IPointerClickHandler
{
    public void OnPointerClick(PointerEvent? e) => Log.Info("OnClick" + new string('!', 33));
}
