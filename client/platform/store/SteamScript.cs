/*
 * Offers preference, account, cloud and achievement calls as static methods in one place. The
 * preference calls go to SteamCloudPrefs and take effect in memory; nearly all the others answer
 * fixed values of their own and don't ask SteamAuthManager, so a change there doesn't show here.
 * When the component starts, OnStarted empties the preferences.
 */
namespace Client.Platform;

/// <summary>The short way to the store and to the preferences that it keeps for the player. No store client stands behind it.</summary>
public sealed class SteamScript : Component
{
    // Preferences
    public static void PrefsSetString(string key, string? value) => SteamCloudPrefs.SetString(key, value);
    public static void PrefsSetInt(string key, int value) => SteamCloudPrefs.SetInt(key, value);
    public static void PrefsSetFloat(string key, float value) => SteamCloudPrefs.SetFloat(key, value);
    /// <summary>
    /// A key that holds a number gives null, not defaultValue, which stands in only for a missing
    /// key.
    /// </summary>
    public static string? PrefsGetString(string key, string? defaultValue) => SteamCloudPrefs.GetString(key, defaultValue);
    public static int PrefsGetInt(string key, int defaultValue) => SteamCloudPrefs.GetInt(key, defaultValue);
    public static float PrefsGetFloat(string key, float defaultValue) => SteamCloudPrefs.GetFloat(key, defaultValue);
    public static bool PrefsHasKey(string key) => SteamCloudPrefs.HasKey(key);
    public static void PrefsDeleteKey(string key) => SteamCloudPrefs.DeleteKey(key);
    public static void PrefsDeleteAll() => SteamCloudPrefs.DeleteAll();
    public static void PrefsSave() => SteamCloudPrefs.Save();
    public static void PrefsReload() => SteamCloudPrefs.Reload();

    // The account
    public static bool IsSteamLoggedOn() => false;
    public static string GetSteamID() => "";
    public static string GetAuthTicketSync() => "";
    public static void CancelAuthTicket() { }
    public static void RequestEncryptedAppTicket(string? data) { }

    // Cloud files
    public static bool CloudSave(string? key, string? value) => false;
    public static bool CloudDelete(string? key) => false;
    public static bool CloudExists(string? key) => false;
    public static string CloudLoad(string? key) => "";
    public static int CloudFileCount() => 0;
    /// <summary>
    /// The one answer here that SteamAuthManager supplies, so both classes show the same text.
    /// </summary>
    public static string CloudGetQuotaStr() => SteamAuthManager.CloudGetQuotaStr();

    // Achievements and statistics
    public static void RequestSteamStats() { }
    public static bool IsSteamAchievementUnlocked(string? name) => false;
    public static bool UnlockSteamAchievement(string? name) => false;
    public static bool SetSteamAchievement(string? name) => false;
    public static bool ClearSteamAchievement(string? name) => false;
    public static bool IndicateSteamAchievementProgress(string? name, int curProgress, int maxProgress) => false;
    public static bool SetSteamStatInt(string? name, int value) => false;
    public static bool SetSteamStatFloat(string? name, float value) => false;
    public static bool StoreSteamStats() => false;
    public static bool ResetSteamStats(bool achievementsToo) => false;
    /// <summary>
    /// Gives the number without a success flag, so 0 can't be read as a known value;
    /// SteamAuthManager.GetStatInt returns a flag beside it.
    /// </summary>
    public static int GetSteamStatInt(string? name) => 0;
    public static float GetSteamStatFloat(string? name) => 0;

    protected override void OnStarted()
    {
        Log.Info("[SteamScript] SteamScript 已启动");
        // Drops whatever was set before this component started, so preferences that are to last
        // must be written afterwards. The start of another such component empties them again.
        SteamCloudPrefs.Reload();
    }
}
