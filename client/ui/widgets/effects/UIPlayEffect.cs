/*
 * A click that passes the checks overwrites the controller's own m_FxName with the name set here.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Plays an effect on a controller when its object is clicked.</summary>
public sealed class UIPlayEffect : Component, IPointerClickHandler
{
    public enum Trigger { OnClick = 0 }

    [Authored] public string mEffectName = "";
    [Authored] public Trigger trigger;
    [Authored] public UIFxController? mController;

    public void OnPointerClick(PointerEvent? e)
    {
        if (trigger != Trigger.OnClick || !mController.IsAlive() || mEffectName.Length == 0)
            return;
        // Unloading empties the held name, so Play reloads even the same effect instead of only
        // restarting it.
        mController.UnLoadFxRes();
        mController.Play(mEffectName, restart: true, lasts: false);
    }
}
