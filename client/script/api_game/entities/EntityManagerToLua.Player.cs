/*
 * Reads and changes the state of the local player and his pet, and tells scripts what is near him.
 * Calls that go through User do nothing, or return a neutral value such as 0, when there is no
 * local player. The others ask Entities, the scene, the pet manager or the creature table
 * directly.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Settings and surroundings of the local player.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// The limit is inclusive: a distance of exactly 1 still counts as in range.
    /// </summary>
    private const float DigRange = 1;

    public static void SetUserGameState(int state) => User?.userGameState = (UserEntity.UserGameState)state;

    /// <summary>
    /// Changes the name only in the entity data held by the client. If any link of the chain is
    /// missing, nothing is written; a null name is stored as an empty string.
    /// </summary>
    public static void ChangeUserName(string? roleName) => User?.pbEntityData?.role_main_data?.role_name = roleName ?? "";

    public static void CheckUserBattle2Ground() => User?.moveModule.CheckBattle2Ground();

    public static void IsEnableManualOperation(out int enableManualOperation) => enableManualOperation = Flag(User?.enableManualOperation);

    public static void EnableManualOperation(bool active) => User?.enableManualOperation = active;

    public static void ShieldClickSelectTarget(bool active) => User?.shieldClickSelectTraget = active;

    public static void SetUserInDialog(bool active)
    {
        if (User is not { } user)
            return;
        user.userInDialog = active;
        // Followers are stopped only when a dialog begins. Ending it clears the flag but does not
        // set them going again.
        if (active)
            ClientEntities.SetFollowEntityStop();
    }

    public static int GetUserPetEntityId() => UserPetManager.GetInstance().m_UserPetEntityID;

    public static void CheckResetUserInstance() => User?.CheckResetInstance();

    public static void SetUserPetActive(int active, int isImmediately) => Entities.SetPetActive(active == 1, isImmediately == 1, entityId: 0);

    public static void SetUserCompaionActive(int active, int isImmediately) => Entities.SetUserCompaionActive(active == 1, isImmediately == 1);

    public static int GetUserSceneId() => Scenes.scene_id;

    public static void UserJump() => User?.userController?.OnJump();

    public static int IsUserClientMoving() => Flag(User?.moveModule.IsClientMoving());

    public static void SetEnableAutoTaskTrack(bool active) => User?.enableAutoTaskTrack = active;

    public static void SetUserEntityFollowNpc(int followNpc) => User?.isFollowNpc = followNpc == 1;

    public static void ChangeUserWeaponBySpec(int spec) => User?.ChangeWeaponBySpecid(spec);

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void ChangeUserTankInstance(int bodyId, int mainWeaponId, int secondaryWeaponId) { }

    public static void SetUserReadyMount(bool readyActive) => User?.ReadyMount = readyActive;

    public static void SetUserReadyUnMount(bool readyActive) => User?.ReadyUnmount = readyActive;

    /// <summary>
    /// Returns 0 both for a kart that stands still and when there is no local player.
    /// </summary>
    public static float GetUserKartMoveSpeed() => User?.KartMoveModule.KartSpeed ?? 0;

    public static float GetUserKartMaxSpeed() => User?.KartMoveModule.CurrentMaxSpeed ?? 0;

    public static int[] GetNearbyPlayerRoleId() => [.. Entities.GetNearbyPlayerEntities().Select(player => player.roleID)];

    public static int GetNeaybyNpcEntityID() => Entities.GetNeaybyNpcEntityID();

    /// <summary>
    /// The list stays null when Entities returns null, so a script must be ready for null as well
    /// as for an empty array.
    /// </summary>
    public static void UpdateUserEntityGatherNearby(out int[]? gatherList)
        => gatherList = Entities.UpdateUserEntityGatherNearby(Settings.def_gather_radius, inradius: 0)?.ToArray();

    /// <summary>
    /// Compares x and z only, so a difference in height does not matter. The distance is
    /// approximate, and without a local player the result is 0.
    /// </summary>
    public static int InNearestDigRange(float posX, float posZ)
        => Flag(User is { position: var place } && Zk_Utils.fastApproxDistance(posX, posZ, place.X, place.Z) <= DigRange);

    /// <summary>
    /// A missing row, missing client_info and a missing name all give an empty string, never null.
    /// </summary>
    public static string GetNpcShowName(int sheetID) => Fight.Row<CfgCreatureSheet>(sheetID)?.client_info?.show_name ?? "";
}
