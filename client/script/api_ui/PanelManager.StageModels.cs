/*
 * Turns the scripts' flat lists of numbers into calls on the stage manager, which shows or clears
 * the models. The shorter overloads fill in defaults and call the longer ones, so that only the
 * longest reaches the manager. Lists of ids from scripts pass through Once, which removes
 * duplicates and replaces null by an empty list. Two methods work elsewhere: one clears a stage
 * through the panel manager, and one shows a model inside a panel.
 */
namespace Client.Script;

/// <summary>Sets which models are shown on the current stage.</summary>
public partial class PanelManager
{
    /// <summary>
    /// Asks for the instance on every use, so no reference to it is kept here.
    /// </summary>
    private static SolenUISceneManager Stages => SolenUISceneManager.GetInstance();

    /// <summary>
    /// Starts a chain in which each overload adds its own defaults. Show3DModel(2, 15, 0) reaches
    /// the manager as 2, 15, 0, true, 0, true, 1, 0.
    /// </summary>
    public static void Show3DModel(int entityEnum, int entityId, int attachFxId) => Show3DModel(entityEnum, entityId, attachFxId, isForce: true);

    public static void Show3DModel(int entityEnum, int entityId, int attachFxId, bool isForce)
        => Show3DModel(entityEnum, entityId, attachFxId, isForce, occu: 0);

    public static void Show3DModel(int entityEnum, int entityId, int attachFxId, bool isForce, int occu)
        => Show3DModel(entityEnum, entityId, attachFxId, isForce, occu, show_weapon: true);

    /// <summary>
    /// The gender 1 and camp 0 set here also apply to all shorter overloads, so a change here
    /// reaches their callers too.
    /// </summary>
    public static void Show3DModel(int entityEnum, int entityId, int attachFxId, bool isForce, int occu, bool show_weapon)
        => Show3DModel(entityEnum, entityId, attachFxId, isForce, occu, show_weapon, gender: 1, camp: 0);

    public static void Show3DModel(int entityEnum, int entityId, int attachFxId, bool isForce, int occu, bool show_weapon, int gender, int camp)
        => Stages.Show3DModel(entityEnum, entityId, attachFxId, isForce, occu, show_weapon, gender, camp);

    /// <summary>
    /// The named occu selects the overload below. Without it, the eight arguments would match this
    /// method best and it would call itself without end.
    /// </summary>
    public static void ShowPlayerModel(int weapon_id, int spec_id, int[]? fashions, int shenbingId, int style, bool canRotate, int gender, int camp)
        => ShowPlayerModel(weapon_id, spec_id, fashions, shenbingId, style, canRotate, gender, camp, occu: 0);

    /// <summary>
    /// The manager takes these values in another order: shenbingId comes first and weapon_id
    /// follows the fashions. Most are plain ints, so the compiler wouldn't notice two that are
    /// swapped.
    /// </summary>
    public static void ShowPlayerModel(int weapon_id, int spec_id, int[]? fashions, int shenbingId, int style, bool canRotate, int gender, int camp,
        int occu, int wing_id = 0, int qibao_id = 0, int[]? partDresses = null)
        => Stages.ShowPlayerModel(shenbingId, spec_id, style, Once(fashions), weapon_id, canRotate, gender, camp, occu, wing_id, qibao_id, Once(partDresses));

    /// <summary>
    /// Has its own fixed values for force, occupation and weapon, so changes to the defaults of the
    /// Show3DModel chain don't reach it.
    /// </summary>
    public static void Show3DModelByIndex(int index, int entityEnum, int entityId, int attachFxId)
        => Stages.Show3DModelByIndex(index, entityEnum, entityId, attachFxId, isForce: true, occupation: 0, show_weapon: true);

    public static void Show3DPetModel(int entityId, int skinIndex, int attachFxId) => Stages.Show3DPetModel(entityId, skinIndex, attachFxId);

    public static void Show3DPetModelByIndex(int index, int entityId, int skinIndex, int attachFxId)
        => Stages.Show3DPetModelByIndex(index, entityId, skinIndex, attachFxId);

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void Show3DTankModel(int bodyId, int mainWeaponId, int secondaryWeaponId) { }

    public static void ShowShenBingModel(int id, int attachFxId, int spec) => Stages.ShowShenBingModel(id, attachFxId, spec, isForce: true, occupation: 0);

    public static void ShowGodWeaponModel(int weaponId, float showtime, string? effect, bool statue, int ui_scene_id)
        => Stages.ShowGodWeaponModel(weaponId, showtime, effect, statue, ui_scene_id);

    /// <summary>
    /// The manager expects a list of dresses, so the single id is wrapped in a list of one.
    /// </summary>
    public static void ShowFashionModel(int weaponId, int dressId, int occupation)
        => Stages.ShowFashionModel(weaponId, [dressId], occupation, canRotate: true, anim: "");

    public static void ShowCreatureModel(int index, int sheetID, int modleEntityType) => Stages.ShowCreatureModel(index, sheetID, modleEntityType);

    public static void ShowMountModel(int sheetId, int stage_lv, int attachFxId) => Stages.ShowMountModel(sheetId, stage_lv, attachFxId, ignore_pos: false);

    /// <summary>
    /// Differs from ShowMountModel only in ignore_pos, which is true here.
    /// </summary>
    public static void ShowMountBornModel(int sheetId, int stage_lv, int attachFxId)
        => Stages.ShowMountModel(sheetId, stage_lv, attachFxId, ignore_pos: true);

    public static void ShowLockMountModel(int sheetId, int client_id, int attachFxId) => Stages.ShowLockMountModel(sheetId, client_id, attachFxId);

    public static void ShowPlayerWithWingModel(int weapon_id, int dress_id, int shenbingId, int style, int wingId, bool canRotate, int occu)
        => Stages.ShowPlayerWithWingModel(shenbingId, style, [dress_id], weapon_id, wingId, canRotate, occu);

    public static void ShowPlayerMechaModel(int occu, int gender, int camp, int style, int[]? fashions, int weapon_id, int mecha_afx_id, int wing_id,
        bool canRotate)
        => Stages.ShowPlayerMechaModel(occu, gender, camp, style, Once(fashions), weapon_id, mecha_afx_id, wing_id, canRotate);

    public static void ShowMultipModel(int weaponId, int style, int[]? fashions, int weaponType, int index, int wing_id = 0, int qibaoId = 0,
        int[]? partDresses = null)
        => Stages.ShowMultipModel(weaponId, style, Once(fashions), weaponType, index, wing_id, qibaoId, Once(partDresses));

    /// <summary>
    /// Gender is 0 when left out, unlike the 1 that the short Show3DModel overloads pass.
    /// </summary>
    public static void ShowMarryModel(int marryType, int weaponId, int style, int[]? fashions, int weaponType, int npciId, int wing_id = 0,
        int gender = 0, int camp = 0, int qibaoId = 0, int[]? partDresses = null)
        => Stages.ShowMarryModel(marryType, weaponId, style, Once(fashions), weaponType, npciId, wing_id, gender, camp, qibaoId, Once(partDresses));

    public static void ClearModel() => Stages.ClearModel();

    /// <summary>
    /// Calls ClearActorInstance, a different operation of the manager from the one behind
    /// ClearModel, so the two names aren't interchangeable.
    /// </summary>
    public static void Clear3DModel() => Stages.ClearActorInstance();

    public static void ClearMulPlayerByIndex(string? sceneName, int index) => Stages.ClearMulPlayerByIndex(sceneName, index);

    public static void ClearMulPlayerEntity(string? sceneName) => Stages.ClearUISceneEntity(sceneName);

    public static void SetActive3DModel(bool active) => Stages.SetActive3DModel(active);

    /// <summary>
    /// Takes the name of a panel, not of a stage, and therefore goes through the panel manager.
    /// </summary>
    public static void ClearUISceneEntityByPanelName(string? panelName) => Panels.ClearPanelUISceneEntity(panelName ?? "");

    /// <summary>
    /// Uses a model element that belongs to the panel, not the stage. Does nothing when the panel
    /// or the element is missing.
    /// </summary>
    public static void ShowUIModelByNpcID(int pid, int compid, int sheetID, string? anim, int afx_id)
        => new PanelAddress(pid).Behaviour?.GetUIModelById(compid)?.ShowModelByNpcID(sheetID, anim, afx_id);

    /// <summary>
    /// For example, 101, 102, 101 becomes 101, 102. The result is a new list, so the script's array
    /// isn't changed.
    /// </summary>
    private static List<int> Once(int[]? ids) => [.. (ids ?? []).Distinct()];
}
