/*
 * Changes how a portrait looks, moves or is filmed once a panel contains it. Each method finds the
 * portrait anew from the numbers of the script and forwards the call to it; when there is none,
 * nothing happens. Some methods take a ready WidgetAddress, and the others take a panel id and a
 * component id, which AvatarAt turns into such an address. Which model is shown is decided by the
 * Show and Add methods of this class, not here.
 */
namespace Client.Script;

/// <summary>The appearance of the models shown in portraits. Colour channels go from 0 to 255.</summary>
public partial class PanelManager
{
    public static void SetAvatarAlpha(WidgetAddress avatar, float alpha) => avatar.Avatar?.SetAlpha(alpha);

    public static void SetAvatarGray(WidgetAddress avatar, bool gray) => avatar.Avatar?.SetGray(gray);

    /// <summary>
    /// The instance is passed as null, since a script can only name the avatar by its id. The flag
    /// player is false unless the script sets it.
    /// </summary>
    public static void SetAvatarProperty(WidgetAddress avatar, int avatarID, bool player = false)
        => avatar.Avatar?.SetAvatarProperty(avatarID, instance: null, player);

    public static void AddAvatarAfxID(WidgetAddress avatar, int afxID) => avatar.Avatar?.AddAfxID(afxID);

    public static void AddAvatarAfxIDNotClear(WidgetAddress avatar, int afxID) => avatar.Avatar?.AddAfxIDNotClear(afxID);

    public static void AddWingAvatarAfxID(WidgetAddress avatar, int afxID) => avatar.Avatar?.AddWingAvatarAfxID(afxID);

    public static void ChangeAvatarInstanceMaterial(WidgetAddress avatar, string? matName) => avatar.Avatar?.ChangeActorInstanceMaterial(matName);

    /// <summary>
    /// Calls the clearing with destroy set to false. Keep the named argument, as it is the one
    /// choice this method makes.
    /// </summary>
    public static void RecoverActorInstanceMaterial(WidgetAddress avatar) => avatar.Avatar?.ClearActorInstanceMaterial(destroy: false);

    /// <summary>
    /// ShowModels.Tint makes the colour from the three channels, so they must be passed in the
    /// scale that the class comment gives. The part number selects within the element type.
    /// </summary>
    public static void SetAvatarInstanceElementMatColor(int pid, int compid, int elementType, int part, float r, float g, float b)
        => AvatarAt(pid, compid)?.SetInstanceElementMatColor(elementType, part, ShowModels.Tint(r, g, b));

    public static void SetAvatarPartBoneScale(int pid, int compid, int partIndex, float partScale)
        => AvatarAt(pid, compid)?.SetAvatarPartBoneScale(partIndex, partScale);

    /// <summary>
    /// Differs from the root variant below in the method of the portrait that it calls; the
    /// arguments are the same. Both take whole numbers for rotation and time.
    /// </summary>
    public static void SetAvatarYRotation(int pid, int compid, int rotation, int time) => AvatarAt(pid, compid)?.SetAngleYRotation(rotation, time);

    public static void SetAvatarRootYRotation(int pid, int compid, int rotation, int time) => AvatarAt(pid, compid)?.SetRootAngleYRotation(rotation, time);

    public static void SetAvatarRotate(int pid, int compid, bool rotate) => AvatarAt(pid, compid)?.SetRotate(rotate);

    public static void SetCameraType(WidgetAddress avatar, string? cameraTypeStr) => avatar.Avatar?.SetCameraType(cameraTypeStr);

    /// <summary>
    /// Takes two state machine ids in one call, one of them for the wings. Mount and fabao have
    /// separate methods below.
    /// </summary>
    public static void SetAvatarAniFsm(WidgetAddress avatar, int fsmID, int wingFsmID) => avatar.Avatar?.SetAniFsm(fsmID, wingFsmID);

    public static void SetMountAvatarAniFsm(int pid, int compid, int mountFsmID) => AvatarAt(pid, compid)?.SetMountAniFsm(mountFsmID);

    public static void SetFabaoAvatarAniFsm(int pid, int compid, int fabaoFsmID) => AvatarAt(pid, compid)?.SetFabaoAvatarAniFsm(fabaoFsmID);

    public static void ShowAvatarAin(int pid, int compid, int aniId) => AvatarAt(pid, compid)?.ShowAnim(aniId);

    public static void ClearSimpleAniFsm(int pid, int compid) => AvatarAt(pid, compid)?.ClearSimpleAniFsm();

    public static void ShowAvatarVizovaAnim(int pid, int compid, int animFsmID, string? animName)
        => AvatarAt(pid, compid)?.ShowVizovaAnim(animFsmID, animName);

    /// <summary>
    /// A missing portrait and a portrait whose camera type is null both give an empty string, so a
    /// script can't tell the two apart but never gets null.
    /// </summary>
    public static string GetCameraType(WidgetAddress avatar) => avatar.Avatar?.getCameraType() ?? "";
}
