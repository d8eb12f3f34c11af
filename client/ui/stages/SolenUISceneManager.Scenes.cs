namespace Client.UI;

public sealed partial class SolenUISceneManager
{
    public void ClearObj() { }

    /// <summary>The main camera rests while a stage is shown.</summary>
    public void SetTPCameraState() { }
}
