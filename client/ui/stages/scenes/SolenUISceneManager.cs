/*
 * Answers requests for stages with false or null and otherwise does nothing, so callers have to
 * manage without a stage, a wardrobe scene or a weapon model.
 */
using PBProto;

namespace Client.UI;

/// <summary>The stages behind panels.</summary>
[Pending("ui/stages")]
public sealed partial class SolenUISceneManager : BaseSingle<SolenUISceneManager>
{
    public static bool s_DisablePreload;
    public static int MAXSCENE = 5;

    public override void OnInit() => isInited = true;

    /// <summary>
    /// The null result comes with miniResList left as the caller passed it.
    /// </summary>
    public CharacterInstance? CreateWeaponInstance(int weaponId, int style, int gender, int camp, List<PBFashionShowData>? roleFashionShow,
        CfgShenbing? shenbing, int spec, ref List<string>? miniResList, bool lock_status, bool show_status) => null;

    public UIWardrobeSceneBg? GetWardrobeScene() => null;

    public void PlaySpecialCameraEffect(int id) { }

    public void OnlySetJianpoEffect(int id) { }
}
