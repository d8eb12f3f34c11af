/*
 * Offers two public settings and methods that change no panel when called; EscPopUI returns false,
 * so its caller sees nothing closed.
 */
namespace Client.UI;

public sealed partial class PanelCoreManager
{
    public static float s_unload_interval = 10;

    public bool m_EnableActiveUIRoot = true;

    public void ShowUIPanel(string panelName, bool active, string opener = "", string uiSceneName = "") { }

    public bool EscPopUI() => false;

    public void ChangeSceneCloseAllUI(bool force) { }

    public void CheckEnterMainUIActive() { }

    public void OnPcHudLayoutChange(bool immediately, bool value) { }
}
