namespace Client.UI;

public sealed partial class SolenUISceneManager
{
    /// <summary>Loads the stage of a panel. True when that has begun, false when it is there already or has no name.</summary>
    public bool LoadUISceneBg(UIPanelInfo? info, bool waitLoadUIScene, bool showTransition) => false;

    /// <summary>Shows or hides a stage. True when it is there.</summary>
    public bool SetSceneActive(string panelName, bool status, bool check_preview) => false;

    /// <summary>Removes the models from a stage.</summary>
    public void ClearUISceneEntity(string sceneName) { }

    public void ClearObj() { }

    /// <summary>The main camera rests while a stage is shown.</summary>
    public void SetTPCameraState() { }
}
