/*
 * Forwards loading, scene, dungeon and settings events to script functions and asks the scripts
 * for values. Each method appends a function name to Table and uses Util.Call to notify or
 * Util.Invoke to get an answer; no state is kept here. Without a script host, a notification is
 * dropped and an answer is the default of its type, which looks the same as a real 0, false or
 * null.
 */
namespace Client.Script;

/// <summary>Calls about the loading screen, scenes, downloads and settings.</summary>
public static partial class CallLuaMethodManager
{
    public static string? GetRandomLoadingTip() => Util.Invoke<string>(Table + "GetRandomLoadingTip");

    /// <summary>
    /// The flags travel as numbers, so (true, false, 5) arrives as 1, 0, 5. In Lua 0 counts as
    /// true, so the script has to compare with 1.
    /// </summary>
    public static void UILoadingStateChange(bool active, bool really, int sceneId) =>
        Util.Call(Table + "UILoadingStateChange", active ? 1 : 0, really ? 1 : 0, sceneId);

    /// <summary>
    /// Only exactly 1 means open; 0, which also stands for no scripts, and any other number give
    /// false.
    /// </summary>
    public static bool IsAutoFightTriggerOpen() => Util.Invoke<int>(Table + "IsAutoFightTriggerOpen") == 1;

    public static void OnSceneTriggerMax(int id) => Util.Call(Table + "OnSceneTriggerMax", id);

    /// <summary>
    /// The script function has a different name here, GetSceneSpawnId.
    /// </summary>
    public static int GetSceneSpawnPointId() => Util.Invoke<int>(Table + "GetSceneSpawnId");

    public static int IsCinemaPlayed(int id) => Util.Invoke<int, int>(Table + "IsCinemaPlayed", id);

    public static string? GetMiniDownloadAllTip() => Util.Invoke<string>(Table + "GetMiniDownloadAllTip");

    public static string? GetMiniDownloadSceneTip() => Util.Invoke<string>(Table + "GetMiniDownloadSceneTip");

    public static void SystemSettingInitFixed(int g_lvl, int p_max, int p_cur, int p_min) =>
        Util.Call(Table + "SystemSettingInitFixed", g_lvl, p_max, p_cur, p_min);

    public static void SystemSettingInitBloomLimitByLevel(int level) => Util.Call(Table + "SystemSettingInitBloomLimitByLevel", level);

    /// <summary>
    /// Asks the script function IsSongshenServerEx, so renaming either side means changing this
    /// string too.
    /// </summary>
    public static bool IsSelfSongshenServer() => Util.Invoke<bool>(Table + "IsSongshenServerEx");

    /// <summary>
    /// The flag is sent as a bool, not as 1 or 0 like the flags of UILoadingStateChange.
    /// </summary>
    public static void LostConnectionPrompt(bool check_update) => Util.Call(Table + "LostConnectionPrompt", check_update);

    public static float GetSameSceneChangeTransitionTime() => Util.Invoke<float>(Table + "GetSameSceneChangeTransitionTime");

    public static void OnEnterDungeon(int sceneID) => Util.Call(Table + "OnEnterDungeon", sceneID);

    public static void StartDungeonGame(int id) => Util.Call(Table + "StartDungeonGame", id);

    public static void RecoverCurColorGrading() => Util.Call(Table + "RecoverCurColorGrading");

    public static void RecoverCurMotionBlur() => Util.Call(Table + "RecoverCurMotionBlur");

    public static double GetMemoryCount() => Util.Invoke<double>(Table + "GetMemoryCount");

    public static bool GMConsoleIsActive() => Util.Invoke<bool>(Table + "GMConsoleIsActive");

    public static void KeyControllerGM(string inputString) => Util.Call(Table + "KeyControllerGM", inputString);
}
