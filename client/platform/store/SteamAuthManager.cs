/*
 * Keeps the store's operations callable without a store client. The methods ignore their
 * arguments, hold no state and return at once, so they may be called in any order. Success flags
 * are false, counts and ids are 0 and texts are mostly empty; the exceptions are the JSON answers,
 * the quota text and the size of a file. The queries for achievements and statistics share Unknown
 * for their out values.
 */
namespace Client.Platform;

/// <summary>What the desktop edition asks of its store. No store client stands behind it: each operation answers as if there were none.</summary>
public static class SteamAuthManager
{
    /// <summary>
    /// Sets a missing file apart from an empty one, whose size would be 0.
    /// </summary>
    private const int NoFile = -1;

    // The account
    public static bool IsLoggedOn => false;
    public static bool IsSteamConnected => false;
    public static ulong LocalSteamID => 0;
    public static string GetSteamIDString() => "";
    public static string GetSteamGameLanguage() => "";
    public static int GetPlayerSteamLevel() => 0;
    public static int GetSteamAppID() => 0;
    public static void OpenOverlay(string? url) { }

    // Tickets
    public static void RequestAuthTicket(string? identity) { }
    public static void CancelCurrentAuthTicket() { }
    /// <summary>
    /// Nothing is requested and no answer is raised here, so a caller mustn't wait for a ticket.
    /// </summary>
    public static void RequestEncryptedAppTicket(string? data) { }
    public static void RequestWebApiTicket(string? identity) { }
    public static string GetAuthTicketSync() => "";
    public static string GetWebApiTicketSync(int timeoutMs) => "";

    // Purchases and items
    public static ulong StartPurchase(string? itemDefs, string? quantities) => 0;
    public static uint GetNumItemsWithPrices() => 0;
    public static bool RequestPrices() => false;
    public static bool GetAllItems() => false;
    public static bool RequestEligiblePromoItems(ulong steamID) => false;
    public static string GetItemPriceString(int itemDef) => "";
    public static string GetItemDefinitionProperty(int itemDef, string? propertyName) => "";
    /// <summary>
    /// An empty JSON array, since an empty string isn't valid JSON and would fail in a parser.
    /// GetPurchaseMetadataJson answers with an empty object, which parses too.
    /// </summary>
    public static string GetResultItemsJson(int resultHandle) => "[]";
    public static string GetPurchaseMetadataJson() => "{}";
    public static void OpenStoreOverlay(int appID, int itemDefID) { }
    public static void DestroyResult(int resultHandle) { }
    public static void LoadItemDefinitions() { }
    public static void RequestStoreAuthURL(string? redirectURL) { }

    // Cloud files
    public static bool CloudFileWrite(string? fileName, string? content) => false;
    public static bool CloudFileExists(string? fileName) => false;
    public static bool CloudFileDelete(string? fileName) => false;
    /// <summary>
    /// False means that no write was started, so no completion will follow; the same goes for
    /// CloudFileReadAsync.
    /// </summary>
    public static bool CloudFileWriteAsync(string? fileName, string? content) => false;
    public static bool CloudFileReadAsync(string? fileName) => false;
    public static bool CloudIsEnabledForAccount() => false;
    public static bool CloudIsEnabledForApp() => false;
    public static bool CloudBeginWriteBatch() => false;
    public static bool CloudEndWriteBatch() => false;
    public static bool CloudSave(string? key, string? value) => false;
    public static bool CloudDelete(string? key) => false;
    public static bool CloudExists(string? key) => false;
    public static string CloudFileRead(string? fileName) => "";
    /// <summary>
    /// CloudFileCount is 0, so no index is valid and each one gets the empty text.
    /// </summary>
    public static string CloudFileNameAndSize(int index) => "";
    public static string CloudGetQuota() => "";
    public static string CloudLoad(string? key) => "";
    /// <summary>
    /// The text says that cloud storage isn't initialised. SteamScript.CloudGetQuotaStr passes it
    /// on, so a change shows there too.
    /// </summary>
    public static string CloudGetQuotaStr() => "云存储未初始化";
    public static int CloudFileCount() => 0;
    public static int CloudFileSize(string? fileName) => NoFile;
    public static void CloudSetEnabledForApp(bool enabled) { }

    // Achievements and statistics
    public static void RequestStats() { }
    public static bool SetAchievement(string? name) => false;
    public static bool UnlockAndStoreAchievement(string? name) => false;
    public static bool ClearAchievement(string? name) => false;
    public static bool IndicateAchievementProgress(string? name, int curProgress, int maxProgress) => false;
    public static bool SetStatInt(string? name, int value) => false;
    public static bool SetStatFloat(string? name, float value) => false;
    public static bool StoreStats() => false;
    public static bool ResetAllStats(bool achievementsToo) => false;
    public static bool GetAchievement(string? name, out bool achieved) => Unknown(out achieved);
    public static bool GetStatInt(string? name, out int value) => Unknown(out value);
    public static bool GetStatFloat(string? name, out float value) => Unknown(out value);

    /// <summary>
    /// The result says whether the value is known. GetStatInt gives false with value 0, and only
    /// the false tells this from a statistic that really is 0.
    /// </summary>
    private static bool Unknown<T>(out T value) where T : struct
    {
        value = default;
        return false;
    }
}
