namespace Client.UI;

/// <summary>The stages behind panels.</summary>
[Pending("ui/stages")]
public sealed partial class SolenUISceneManager : BaseSingle<SolenUISceneManager>
{
    public static bool s_DisablePreload;
    public static int MAXSCENE = 5;

    public override void OnInit() => isInited = true;

    public void PlaySpecialCameraEffect(int id) { }
}
