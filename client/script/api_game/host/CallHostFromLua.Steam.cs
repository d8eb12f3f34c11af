/*
 * Offers scripts the Steam functions for login state, purchases, item prices, item definitions,
 * the store overlay, statistics and achievements. Each working method is a thin call to
 * SteamAuthManager, which holds the state, and null texts become empty ones before they are passed
 * on. Values that belong to a request are fetched by separate calls, so a script first asks, for
 * example with RequestSteamPrices, and reads afterwards. The callback and web ticket methods at
 * the end have empty bodies.
 */
using Engine.Scripting;

namespace Client.Script;

// The Steam functions of the PC version.
public sealed partial class CallHostFromLua
{
    public static string GetSteamID() => SteamAuthManager.GetSteamIDString();

    public static string GetAuthTicketSync() => SteamAuthManager.GetAuthTicketSync();

    public static void CancelAuthTicket() => SteamAuthManager.CancelCurrentAuthTicket();

    public static bool IsSteamLoggedOn() => SteamAuthManager.IsLoggedOn;

    public static bool IsSteamConnected() => SteamAuthManager.IsSteamConnected;

    public static ulong StartSteamPurchase(string? itemDefs, string? quantities) => SteamAuthManager.StartPurchase(itemDefs ?? "", quantities ?? "");

    public static bool RequestSteamPrices() => SteamAuthManager.RequestPrices();

    public static string GetSteamItemPrice(int itemDef) => SteamAuthManager.GetItemPriceString(itemDef);

    public static uint GetNumSteamItemsWithPrices() => SteamAuthManager.GetNumItemsWithPrices();

    public static bool GetSteamAllItems() => SteamAuthManager.GetAllItems();

    public static string GetSteamResultItems(int resultHandle) => SteamAuthManager.GetResultItemsJson(resultHandle);

    /// <summary>
    /// Takes the same handle as GetSteamResultItems, so a script must read the items before it
    /// destroys the result.
    /// </summary>
    public static void DestroySteamResult(int resultHandle) => SteamAuthManager.DestroyResult(resultHandle);

    public static void LoadSteamItemDefinitions() => SteamAuthManager.LoadItemDefinitions();

    public static string GetSteamItemDefProperty(int itemDef, string? propertyName)
        => SteamAuthManager.GetItemDefinitionProperty(itemDef, propertyName ?? "");

    public static void RequestSteamStoreAuthURL(string? redirectURL) => SteamAuthManager.RequestStoreAuthURL(redirectURL ?? "");

    public static void OpenSteamStoreOverlay(int appID, int itemDefID) => SteamAuthManager.OpenStoreOverlay(appID, itemDefID);

    public static string GetSteamGameLanguage() => SteamAuthManager.GetSteamGameLanguage();

    public static int GetSteamAppID() => SteamAuthManager.GetSteamAppID();

    public static string GetSteamPurchaseMeta() => SteamAuthManager.GetPurchaseMetadataJson();

    public static void RequestSteamStats() => SteamAuthManager.RequestStats();

    public static bool IsSteamAchievementUnlocked(string? name)
    {
        // The answer comes from the out flag alone. The script gets no separate sign of a lookup
        // that failed.
        SteamAuthManager.GetAchievement(name ?? "", out bool achieved);
        return achieved;
    }

    public static bool UnlockSteamAchievement(string? name) => SteamAuthManager.UnlockAndStoreAchievement(name ?? "");

    /// <summary>
    /// In Steam's own interface a changed achievement or statistic is sent when the statistics are
    /// stored, so a script that uses the setters should call StoreSteamStats after its last change.
    /// UnlockSteamAchievement goes through a call that combines both steps.
    /// </summary>
    public static bool SetSteamAchievement(string? name) => SteamAuthManager.SetAchievement(name ?? "");

    public static bool ClearSteamAchievement(string? name) => SteamAuthManager.ClearAchievement(name ?? "");

    /// <summary>
    /// Returns 0 when the statistic can't be read, which a script can't tell from a stored 0.
    /// GetSteamStatFloat follows the same rule.
    /// </summary>
    public static int GetSteamStatInt(string? name) => SteamAuthManager.GetStatInt(name ?? "", out int value) ? value : 0;

    public static bool SetSteamStatInt(string? name, int value) => SteamAuthManager.SetStatInt(name ?? "", value);

    public static float GetSteamStatFloat(string? name) => SteamAuthManager.GetStatFloat(name ?? "", out float value) ? value : 0;

    public static bool SetSteamStatFloat(string? name, float value) => SteamAuthManager.SetStatFloat(name ?? "", value);

    public static bool StoreSteamStats() => SteamAuthManager.StoreStats();

    /// <summary>
    /// Any number except 0 includes the achievements, so 2 and -1 count as yes here, unlike the
    /// switches elsewhere in this class that test for 1.
    /// </summary>
    public static bool ResetSteamStats(int achievementsToo) => SteamAuthManager.ResetAllStats(achievementsToo != 0);

    public static bool IndicateSteamAchievementProgress(string? name, int curProgress, int maxProgress)
        => SteamAuthManager.IndicateAchievementProgress(name ?? "", curProgress, maxProgress);

    // These do nothing, because the client isn't connected to Steam: the functions are never called and no ticket is issued.
    public static void RegisterSteamMicroTxnCallback(ScriptFunction? func) { }

    /// <summary>
    /// There is nothing to release, because the registering method keeps no reference to the
    /// function.
    /// </summary>
    public static void UnregisterSteamMicroTxnCallback() { }

    public static void RegisterSteamAchievementCallback(ScriptFunction? func) { }

    public static void UnregisterSteamAchievementCallback() { }

    public static void RequestWebApiTicket() { }

    public static void RemoveWebApiTicket() { }
}
