/*
 * Gives scripts access to functions of the device and to a few pure conversions. Permissions,
 * screenshots and the update check are handed to their managers, while time and text conversions
 * are computed here from the arguments or the clock. No state is kept in this part of the class.
 * The update check is the one method with conditions of its own.
 */
using System.Text;
using Engine.Scripting;

namespace Client.Script;

// Permissions, the incremental update and small conversions. The empty methods belong to other versions of the game.
public sealed partial class NetManagerToLua
{
    /// <summary>
    /// The value of SDKCallback._updateStatus with which StartLebianUpdate doesn't start the check.
    /// </summary>
    private const int IncrementalUpdateRefused = 4;

    public static void CheckMicPermission() => AndroidPermissionManager.GetInstance().RequestMicPermission();

    public static bool HasMicPermission() => AndroidPermissionManager.GetInstance().HasMicPermission();

    public static bool HasStorageWritePermission() => AndroidPermissionManager.GetInstance().HasStorageWritePermission();

    public static void CheckDesMicPermission() => AndroidPermissionManager.GetInstance().RequestDesMicPermission();

    public static void TakeScreenshot(string? panelName, string? index_str)
        => ScreenshotManager.GetInstance().CaptureShotPanel(panelName ?? "", index_str ?? "");

    public static void StartLebianUpdate()
    {
        // The mini client is ruled out first, so the update status matters just for the full
        // client. Each of the three outcomes leaves its own log line, since the script gets no
        // result.
        if (MiniClientManager.GetInstance().m_IsMiniClient)
        {
            Log.Info("[StartLebianUpdate] Fail isMiniClient");
        }
        else if (SDKCallback._updateStatus == IncrementalUpdateRefused)
        {
            Log.Info($"[StartLebianUpdate] Fail {SDKCallback._updateStatus}");
        }
        else
        {
            PluginTool.LebianCheck(1);
            Log.Info("[StartLebianUpdate] Start");
        }
    }

    /// <summary>
    /// Whole seconds since 1970 in UTC, at present a number of ten digits. OpenQuestion puts this
    /// value into its signed link, so the unit must stay seconds.
    /// </summary>
    public static long GetTime10() => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>
    /// The same clock in milliseconds, thus thirteen digits.
    /// </summary>
    public static long GetTime13() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <summary>
    /// The text is encoded as UTF-8 first, so "abc" gives "YWJj". Null is treated as empty text.
    /// </summary>
    public static string ToBase64String(string? s) => Convert.ToBase64String(Encoding.UTF8.GetBytes(s ?? ""));

    /// <summary>
    /// Escapes a single value and not a whole address, because separators are escaped too: "a
    /// b&amp;c" becomes "a%20b%26c".
    /// </summary>
    public static string UrlEncode(string? s) => Uri.EscapeDataString(s ?? "");

    public static void SetQiutFlag(bool flag) => LoginManager.SetQiutFlag(flag);

    public static ScriptResults getQQPCOpenID(ScriptStack stack)
    {
        // Room on the script stack must be ensured before the pushes. The count given to
        // ScriptResults must equal the number of pushed values, here two empty texts.
        stack.EnsureRoom();
        stack.PushText(""u8);
        stack.PushText(""u8);
        return new ScriptResults(2);
    }

    public static string getSHPCOpenID() => "";

    public static void OpenDawanka(string? caption, string? opType) { }

    public static void SetPCScreenMode(int mode_int) { }

    public static void SetPCScreenWindow(int wight, int height) { }
}
