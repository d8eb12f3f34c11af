/*
 * Tells scripts what the local player is doing, and starts or stops his automatic fight. The
 * yes-or-no questions about him give false while there is no player. SetUserAutoState is the
 * controlling path: it stores the wanted state first and then starts or stops the fight to match.
 * The preload calls pass their ids on to PreloadResManager.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Information about the local player, and the control of his automatic fight.
public sealed partial class CallHostFromLua
{
    public static bool IsAutoFight() => User?.IsAutoFight == true;

    public static bool IsUserJumping() => User?.moveModule.isJumping == true;

    public static bool IsUserQingGong() => User?.moveModule.isQingGong == true;

    public static bool UseQingGongUpToTarget(float x, float y, float z) => User?.moveModule.UseQingGongUpToTarget(x, y, z) == true;

    public static bool IsUserControlled() => User?.isControlled == true;

    /// <summary>
    /// An id of 0 answers false at once, without asking IsTransformNpc.
    /// </summary>
    public static bool IsUserTransNPC() => User is { transform_npc_id: not 0 } user && user.IsTransformNpc();

    public static bool IsUserInDoor() => User?.is_indoors == true;

    public static bool IsFindingPath() => User?.IsFindingPath() == true;

    /// <summary>
    /// Without a player the result is 0, which a script cannot tell from a state with that number.
    /// </summary>
    public static void GetUserAutoState(out int autoState) => autoState = (int?)User?.autoState ?? 0;

    public static void SetUserAutoState(int state)
    {
        if (User is not { } user)
            return;
        var wanted = (UserEntity.AutoState)state;
        // Stored for any value, but only AutoFight and None have further effects.
        user.autoState = wanted;
        if (wanted == UserEntity.AutoState.AutoFight)
        {
            user.StartAutoFight(fromManual: false);
        }
        else if (wanted == UserEntity.AutoState.None)
        {
            // Task tracking and the AI of user and pet end before the fight itself, so that
            // neither is still steering when StopAutoFight runs.
            CallLuaMethodManager.StopTaskAutoTrack();
            AIControllerManager.StopUserAndUserPetAI(code: default);
            user.StopAutoFight();
        }
    }

    /// <summary>
    /// The stored flag says that auto is closed, so it is inverted for the script.
    /// </summary>
    public static void EnableUserAuto(out int enable_auto) => enable_auto = Flag(!GameSceneManager.s_close_auto);

    public static void RefreshUserAutoFight() => Scenes.RefreshUserAutoFight();

    public static void SetUserGatherState(bool state) => User?.isGathering = state;

    public static void GatherPreloadRes(int gatherId)
    {
        // The animator comes from the gender data, so nothing is preloaded without a player or
        // that data.
        if (User?.cfgPlayerGenderInfo is { } body)
            PreloadResManager.GetInstance().OnGatherPreloadRes(gatherId, body.animator);
    }

    public static void PreloadSimpleAniFsmFx(int fsm_id) => PreloadResManager.GetInstance().PreloadSimpleAniFsmFx(fsm_id);

    public static void PreloadSimpleAniFsmRes(int creature_id, int fsm_id) => PreloadResManager.GetInstance().PreloadSimpleAniFsmRes(creature_id, fsm_id);
}
