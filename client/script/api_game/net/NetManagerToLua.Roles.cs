/*
 * Lets scripts run the scenes for creating and selecting a character. Models being created are
 * addressed by their occupation number and handled by the creation manager, while existing
 * characters are addressed by an index and handled by the selection or login manager. The camera
 * calls go to CameraControl and do nothing while it has no instance. The methods convert script
 * values on the way, such as numbers to flags, channels to colours and null lists to empty ones,
 * and keep no state themselves.
 */
using Engine.Scripting;

namespace Client.Script;

// The scenes in which characters are created and selected. A number that stands for yes must be exactly 1. Colour channels go from 0 to 255.
public partial class NetManagerToLua
{
    /// <summary>
    /// The overload of PreLoadChuangjueRes with fashions has no gender parameter, so it passes this
    /// fixed value to the preloading.
    /// </summary>
    private const int PreloadGender = 1;

    private static CreateRoleManager Creation => CreateRoleManager.GetInstance();

    private static SelectRoleManager Selection => SelectRoleManager.GetInstance();

    public static void OnCreateRole(string roleName, int occu, int style) => LoginManager.GetInstance().OnCreateRole(roleName, occu, style);

    public static void OnCancelCreateRole() => LoginManager.GetInstance().OnCancelCreateRole();

    /// <summary>
    /// The fashion ids are copied into a new collection, and null becomes an empty one, so the
    /// preloading doesn't have to deal with a missing list.
    /// </summary>
    public static void PreLoadChuangjueRes(int occu, int weapon_id, int[]? fashions, int anim_id, string? sta_anim, int afx_id)
        => PreloadResManager.GetInstance().PreLoadCreateInfo(occu, PreloadGender, weapon_id, [.. fashions ?? []], anim_id, sta_anim, afx_id);

    /// <summary>
    /// The variant for a model that is described by a template name in place of a weapon and
    /// fashions. Scripts reach one or the other by the arguments they pass.
    /// </summary>
    public static void PreLoadChuangjueRes(int occu, string templateName, int anim_id, string? sta_anim, int afx_id)
        => PreloadResManager.GetInstance().PreLoadCreateInfo(occu, templateName, anim_id, sta_anim, afx_id);

    /// <summary>
    /// Unlike the preloading, this passes the fashion array on as it is, null included.
    /// </summary>
    public static void CreateChuangjueInstance(int occu, int gender, int[]? fashions, int weapon_id, int fsm_id, string? anim, int afx_id, bool keepPosition)
        => Creation.CreateChuangjueInstance(occu, gender, fashions, weapon_id, fsm_id, anim, afx_id, keepPosition);

    public static void CreateChuangjueInstance(int occu, int gender, string? templateName, int fsm_id, string? anim, int afx_id, bool keepPosition)
        => Creation.CreateChuangjueInstance(occu, templateName, fsm_id, anim, afx_id, keepPosition);

    public static void ClearAllCreateRoleInstance() => Creation.ClearAllCreateRoleInstance();

    /// <summary>
    /// Despite the name, the value is a switch and not a degree of transparency: 1 gives true, and
    /// 0, 2 or 255 give false.
    /// </summary>
    public static void SetChuangjueInstanceAlpha(int occu, int active) => Creation.SetChuangjueInstanceAlpha(occu, active == 1);

    public static void SetAllChuangjueInstanceActive(int active) => Creation.SetAllChuangjueInstanceActive(active == 1);

    public static void SetChuangjueInstanceActive(int occu, int active) => Creation.SetChuangjueInstanceActive(occu, active == 1);

    public static void PlayChuangjueInstanceAfx(int occu, int afx_id) => Creation.PlayChuangjueInstanceAfx(occu, afx_id);

    /// <summary>
    /// The element type is cast without a check, so a number outside the enum reaches the manager
    /// unchanged. The channels are scaled by ColorOf.
    /// </summary>
    public static void SetChuangjueElementMatColor(int occu, int elementType, float r, float g, float b)
        => Creation.SetChuangjueElementMatColor(occu, (EActorElementType)elementType, ColorOf(r, g, b));

    public static void PlayChuangjueSimpleFsm(int occu, int simpleFsmId) => Creation.PlayChuangjueSimpleFsm(occu, simpleFsmId);

    public static void SetChuangjuInstancePos(int occu, bool isLocal, float x, float y, float z, float r) => Creation.SetChuangjuInstancePos(occu, isLocal, x, y, z, r);

    public static void PlayChuangjueSimpleAni(int occu, string? ani) => Creation.PlayChuangjueSimpleAni(occu, ani);

    public static void SetChuangjueSceneObjActive(int active) => Creation.SetChuangjueSceneObjActive(active == 1);

    /// <summary>
    /// Takes a real bool, unlike the neighbouring switches, which take a number and compare it with
    /// 1.
    /// </summary>
    public static void SetAllGameObjActive(bool active) => Creation.SetAllGameObjActive(active);

    /// <summary>
    /// The script function runs when the manager reports the end of the timeline, thus outside the
    /// script call that started it. That is why it is wrapped in Guarded.Run with a text that names
    /// the work. Without a function the closure is still passed and does nothing.
    /// </summary>
    public static void PlayStaticDirector(int index, ScriptFunction? luaStopfunc)
        => Creation.PlayStaticDirector(index, () => Guarded.Run("the end of a timeline of the role scene", () => luaStopfunc?.Call().Run()));

    public static void StopStaticDirector(int index) => Creation.StopStaticDirector(index);

    /// <summary>
    /// CameraControl.instance may be null, for example when no such camera exists, and then this
    /// and the following camera calls have no effect.
    /// </summary>
    public static void SetCreateRoleCameraActive(int active) => CameraControl.instance?.SetCreateRoleCameraActive(active == 1);

    public static void RecoverCreateRoleCamera() => CameraControl.instance?.RecoverCreateRoleCamera();

    public static void SetCreateRoleCameraVolumeWeight(float weight) => CameraControl.instance?.SetCreateRoleCameraVolumeWeight(weight);

    public static void PlayCreateRoleCameraAni(string animation) => CameraControl.instance?.PlayCreateRoleCameraAni(animation);

    public static void SetCreateFaceSceneNodeActive(int active) => Creation.SetCreateFaceSceneNodeActive(active == 1);

    public static void EnterCreateFaceState() => Creation.EnterCreateFaceState();

    public static void LeaveCreateFaceState() => Creation.LeaveCreateFaceState();

    /// <summary>
    /// The flag canRotate is true for exactly 1. The effect id is the one argument that
    /// ChangeChuangjueFaceWeapon doesn't let scripts choose.
    /// </summary>
    public static void CreateChuangjueFaceModel(int occu, int gender, int[]? fashions, int weapon_id, int spec_id, int fsm_id, string? anim, int canRotate, int afx_id)
        => Creation.CreateChuangjueFaceModel(occu, gender, fashions, weapon_id, spec_id, fsm_id, anim, canRotate == 1, afx_id);

    /// <summary>
    /// A weapon is changed by asking for the whole face model again, so the script must repeat the
    /// complete description: fashions, animation and rotation as well as the weapon. The effect id
    /// is 0 here, so the effect given at the first creation isn't repeated.
    /// </summary>
    public static void ChangeChuangjueFaceWeapon(int occu, int gender, int[]? fashions, int weapon_id, int spec_id, int fsm_id, string? anim, int canRotate)
        => CreateChuangjueFaceModel(occu, gender, fashions, weapon_id, spec_id, fsm_id, anim, canRotate, afx_id: 0);

    /// <summary>
    /// In contrast to a weapon change, this names one fashion and an animation, and the rest of the
    /// description isn't needed.
    /// </summary>
    public static void ChangeChuangjueFaceElement(int fashion_id, string? anim) => Creation.ChangeChuangjueFaceInstanceElement(fashion_id, anim);

    /// <summary>
    /// Has no occupation parameter, since the call concerns the model of the face scene and not one
    /// of the models addressed by occupation.
    /// </summary>
    public static void SetChuangjueFaceElementMatColor(int elementType, float r, float g, float b)
        => Creation.SetChuangjueFaceElementMatColor((EActorElementType)elementType, ColorOf(r, g, b));

    public static void SetPartBoneScale(int partIndex, float scale) => Creation.SetPartBoneScale(partIndex, scale);

    public static void ChangeCreateFaceCamera2Target(float distance, float minDis, float maxDis, float pivotHeightOffset, float minPivotHeightOffset,
        float distanceSpeed, float pivotSpeed)
        => Creation.ChangeCreateFaceCamera2Target(distance, minDis, maxDis, pivotHeightOffset, minPivotHeightOffset, distanceSpeed, pivotSpeed);

    public static void ClearCreateFaceInstance() => Creation.ClearCreateFaceInstance();

    public static void PlayCreateFaceInstanceAfx(int afx_id) => Creation.PlayCreateFaceInstanceAfx(afx_id);

    /// <summary>
    /// The manager's method has "SelectRole" in its name, but the call goes to the creation
    /// manager, and Selection isn't touched.
    /// </summary>
    public static void SetCreateFaceRotateEnabled(int enabled) => Creation.SetSelectRoleRotateEnabled(enabled == 1);

    public static void OnSelectRole(int index) => LoginManager.GetInstance().OnSelectRoleNew(index);

    /// <summary>
    /// Goes through the login manager, whereas the state machine call below goes directly to the
    /// selection manager. Both use an index.
    /// </summary>
    public static void PlaySelectRoleAni(int index, string aniName) => LoginManager.GetInstance().PlaySelectRoleAni(index, aniName);

    public static void PlaySelectRoleSimpleFsm(int index, int simpleFsmId) => Selection.PlaySimpleFsm(index, simpleFsmId);

    /// <summary>
    /// The four numbers are passed on in this order, with r as the last one. The local variant
    /// below takes the same list but calls ChangeLocalPos, so the two must not be mixed up for one
    /// set of coordinates.
    /// </summary>
    public static void SetSelectRolePos(int index, float x, float y, float z, float r) => Selection.ChangePos(index, x, y, z, r);

    public static void SetSelectRoleLocalPos(int index, float x, float y, float z, float r) => Selection.ChangeLocalPos(index, x, y, z, r);

    public static void SetSelectRoleBoxCollider(int index, float sizeX, float sizeY, float sizeZ, float centerX, float centerY, float centerZ)
        => Selection.ChangeBoxCollider(index, sizeX, sizeY, sizeZ, centerX, centerY, centerZ);

    public static bool CheckInstanceIsComplete(int index) => Selection.CheckInstanceIsComplete(index);

    /// <summary>
    /// The result can be null, so a script must check it before it reads coordinates.
    /// </summary>
    public static float[]? GetInstacePosition(int index) => Selection.GetInstacePosition(index);

    /// <summary>
    /// Turns channels from 0 to 255 into the range 0 to 1 with full opacity: 255 gives 1 and 51
    /// gives 0.2. Values are not clamped, so 510 would give 2.
    /// </summary>
    private static Color ColorOf(float r, float g, float b) => new(r / 255, g / 255, b / 255, 1);
}
