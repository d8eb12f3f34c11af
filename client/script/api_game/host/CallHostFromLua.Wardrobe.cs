/*
 * Lets scripts build and dress the characters shown on the wardrobe stage, and move its cameras.
 * Every call looks up the stage through the Wardrobe property and forwards to it, so no reference
 * is kept between calls. A script typically creates the player or pet, changes single parts with
 * the OnWardrobe methods and finally calls the matching release method.
 */
using System.Numerics;

namespace Client.Script;

/// <summary>Controls the stage of the wardrobe. When it isn't loaded, nothing happens.</summary>
public sealed partial class CallHostFromLua
{
    /// <summary>
    /// Looked up on each use, since the stage can be loaded or unloaded between two script calls.
    /// It is null while there is no stage, which is why each use has a null check.
    /// </summary>
    private static UIWardrobeSceneBg? Wardrobe => SolenUISceneManager.GetInstance().GetWardrobeScene();

    /// <summary>
    /// Returns the result of the stage, or 0 when there is no stage, so a script should check for 0
    /// before it uses the value as an entity.
    /// </summary>
    public static int CreateWardrobePlayerEntity(int shenbingID, int[]? fashionIDs, int wingID, int fabaoID, int qihaiID, int jianpoID, int headdressID,
        int weaponSoulID, int facedressId, int taildressId)
        => Wardrobe?.CreatePlayerEntity(shenbingID, fashionIDs, wingID, qihaiID, jianpoID, headdressID, weaponSoulID, facedressId, taildressId) ?? 0;

    public static void CreateWardrobePetInstance(int petID, int skinIndex, int afxID) => Wardrobe?.CreatePetInstance(petID, skinIndex, afxID);

    /// <summary>
    /// Short form that shows the pet with skin index 1.
    /// </summary>
    public static void CreateWardrobePetInstance(int petID, int afxID) => CreateWardrobePetInstance(petID, skinIndex: 1, afxID);

    /// <summary>
    /// Short form with the camera's target at height 0.
    /// </summary>
    public static void AddCameraInfo(float distance, float targetX) => AddCameraInfo(distance, targetX, targetY: 0);

    public static void AddCameraInfo(float distance, float targetX, float targetY) => Wardrobe?.AddCameraInfo(distance, targetX, targetY);

    /// <summary>
    /// Returns 0 without a stage, so 0 alone doesn't prove that a camera is set.
    /// </summary>
    public static int GetSimpleCameraIndex() => Wardrobe?.GetSimpleCameraIndex() ?? 0;

    public static void SetWardrobeSceneCameraTween(string? pos, string? euler, float duration)
    {
        // PlaceOf turns the two texts into a position and a rotation. The pattern matches when it
        // returns a value, and otherwise the camera stays where it is.
        if (PanelManager.PlaceOf(pos, euler) is var (at, turn))
            Wardrobe?.SetCameraTween(at, turn, duration);
    }

    public static void SetWardrobeEffectID(bool is_pet, int effect_id)
    {
        // Player and pet have separate effects on the stage, so the flag decides which of the two
        // gets this one and leaves the other alone.
        if (is_pet)
            Wardrobe?.AttachPetEffectID(effect_id);
        else
            Wardrobe?.AttachPlayerEffectID(effect_id);
    }

    public static void SetWardrobeAfxId(int afxId) => Wardrobe?.SetWardrobeAfxId(afxId);

    public static void StartSimpleCamera(int index, bool smooth, bool distance) => Wardrobe?.StartSimpleCamera(index, smooth, distance);

    public static void SetWardrobeMountCameraParam(int cameraID, int mountId, int mountStage)
        => Wardrobe?.SetWardrobeMountCameraParam(cameraID, mountId, mountStage);

    public static void OnForceFreshFsm() => Wardrobe?.OnForceFreshFsm();

    public static void OnWardrobeShenbingChange(int shenbingID) => Wardrobe?.OnWardrobeShenbingChange(shenbingID);

    /// <summary>
    /// A null array is passed on as it is, not replaced by an empty one, so the stage decides what
    /// it means.
    /// </summary>
    public static void OnWardrobeFashionChange(int[]? fashionIDs) => Wardrobe?.OnWardrobeFashionChange(fashionIDs);

    public static void OnWardrobeHeadDressChange(int id) => Wardrobe?.OnWardrobeHeadDressChange(id);

    public static void OnWardrobePartDressChange(int partTypeIndex, int id) => Wardrobe?.OnWardrobePartDressChange(partTypeIndex, id);

    public static void OnWardrobeWingChange(int wingID) => Wardrobe?.OnWardrobeWingChange(wingID);

    public static void OnWardrobeWeaponSoulChange(int id) => Wardrobe?.OnWardrobeWeaponSoulChange(id);

    public static void OnWardrobeMountChange(int mountID, int stage_lv, bool silence) => Wardrobe?.OnWardrobeMountChange(mountID, stage_lv, silence);

    public static void OnWardrobeQihaiChange(int qihaiID) => Wardrobe?.OnWardrobeQihaiChange(qihaiID);

    public static void OnWardrobeJianpoChange(int jianpoID) => Wardrobe?.OnWardrobeJianpoChange(jianpoID);

    public static void SetWardrobePlayerFight(bool fight) => Wardrobe?.SetWardrobePlayerFight(fight);

    public static void InitDardrobeScene(bool isRealScene) => Wardrobe?.InitScene(isRealScene);

    public static void InitWardrobeLight(string? path) => Wardrobe?.InitLight(path);

    public static void SetWardrobeCameraParam(int cameraID, int occu) => Wardrobe?.SetCameraParam(cameraID, occu);

    /// <summary>
    /// Differs from CreateWardrobePlayerEntity in that the script names the occupation and specID
    /// itself. Nothing is returned, so a script that needs the entity's number must use the other
    /// method.
    /// </summary>
    public static void CreateWardrobePlayerEntityByOcc(int shenbingID, int[]? fashionIDs, int wingID, int fabaoID, int qihaiID, int jianpoID, int occ,
        int headdressID, int specID, int weaponSoul)
        => Wardrobe?.CreatePlayerEntityByOcc(shenbingID, fashionIDs, wingID, qihaiID, jianpoID, occ, headdressID, specID, weaponSoul);

    /// <summary>
    /// Ends what either of the two player creation methods started. The pet has its own counterpart
    /// in ReleaseWardrobePetInstance and is not released here.
    /// </summary>
    public static void ReleaseWardrobePlayerEntity() => Wardrobe?.ReleasePlayerEntity();

    public static void ChangeWeaponBySpecid(int specid) => Wardrobe?.ChangeWeaponBySpecID(specid);

    public static void ReleaseWardrobePetInstance() => Wardrobe?.ReleasePetInstance();

    public static void OnWardrobeFlyStateChange(int state, bool markServer, bool change) => Wardrobe?.SetFlyState(state, markServer, change);

    /// <summary>
    /// The same fxID must be given to OnWardrobeRemoveAttachFx to take the effect off again.
    /// </summary>
    public static void OnWardrobeAddAttachFx(int fxID) => Wardrobe?.AddAttachFx(fxID);

    public static void OnWardrobeRemoveAttachFx(int fxID) => Wardrobe?.RemoveAttachFxByID(fxID);

    /// <summary>
    /// Attaches to the wing and not to the player, through a separate stage method, so it isn't
    /// interchangeable with OnWardrobeAddAttachFx.
    /// </summary>
    public static void OnWardrobeWingAddAttachFx(int fxID) => Wardrobe?.AddWingAttachFx(fxID);

    /// <summary>
    /// The three centre values become one vector, while radius and height are passed on unchanged.
    /// OnWardrobeSetPetRotate does the same for the pet, so each of them can be set up on its own.
    /// </summary>
    public static void OnWardrobeSetPlayerRotate(float centerX, float centerY, float centerZ, float radius, float height)
        => Wardrobe?.SetPlayerRotate(new Vector3(centerX, centerY, centerZ), radius, height);

    public static void OnWardrobeSetPetRotate(float centerX, float centerY, float centerZ, float radius, float height)
        => Wardrobe?.SetPetRotate(new Vector3(centerX, centerY, centerZ), radius, height);

    /// <summary>
    /// Switches the player on the stage on or off without a release call, so a script can show him
    /// again without creating him anew.
    /// </summary>
    public static void SetWardrobePlayerActive(bool active) => Wardrobe?.SetPlayerActive(active);

    public static void SetWardrobePetActive(bool active) => Wardrobe?.SetPetActive(active);

    public static void SetWardrobePlayerScale(float value) => Wardrobe?.SetPlayerScale(value);

    public static void SetWardrobePlayerOffset(float x, float y, float z) => Wardrobe?.SetPlayerOffset(x, y, z);

    public static void SetWardrobePlayerForward(float x, float y, float z) => Wardrobe?.SetPlayerForward(x, y, z);

    public static void SetWardrobePlayerFsmID(int fsmID) => Wardrobe?.SetPlayerFsmID(fsmID);

    /// <summary>
    /// The element type is cast without a check, so the script must pass a valid EActorElementType
    /// number. ShowModels.Tint makes the colour from the three channels, and scripts can't give an
    /// alpha value.
    /// </summary>
    public static void SetWardrobeInstanceElementMatColor(int elementType, int prat, float r, float g, float b)
        => Wardrobe?.SetInstanceElementMatColor((EActorElementType)elementType, prat, ShowModels.Tint(r, g, b));
}
