/*
 * Reports client events such as start-up, updates, connection changes and panel requests to the
 * scripts, and reads a few settings back from them. Notices are one-way Util.Call calls, so a
 * caller learns nothing about what the script did with them. The few getters use Util.Invoke and
 * have nullable results, which callers must check before use. Arguments are passed by position, so
 * their order here has to match the parameter list of the script function.
 */
namespace Client.Script;

/// <summary>Calls about start-up, settings, updates, the connection and opened panels.</summary>
public static partial class CallLuaMethodManager
{
    /// <summary>
    /// The array is handed over as one argument after the panel name, not spread out: for three
    /// values the script function still gets two arguments.
    /// </summary>
    public static void SetUIPanelParams(string? panelName, string[] values) => Util.Call(Table + "SetUIPanelParams", panelName, values);

    /// <summary>
    /// Takes the number itself, not a bool. Lua counts 0 as true, so a script has to compare the
    /// value and can't just test it.
    /// </summary>
    public static void SetMainUIActive(int show) => Util.Call(Table + "SetMainUIActive", show);

    public static void AddUIPanelToBackspace(string? panelName, string[] closed) => Util.Call(Table + "AddUIPanelToBackspace", panelName, closed);

    public static void SetUIPanelActive(string? panelName, int active) => Util.Call(Table + "SetUIPanelActive", panelName, active);

    public static void OpenFunctionById(int functionId) => Util.Call(Table + "OpenFunctionById", functionId);

    public static void OpenRule(int ruleId, int picId) => Util.Call(Table + "OpenRule", ruleId, picId);

    /// <param name="direction">1 for a swipe to the right, 0 for one down.</param>
    public static void QuitChangeGodWeapon(int direction) => Util.Call(Table + "QuitChangeGodWeapon", direction);

    public static void UIClientEventTrigger(string? eventName, float x, float y) => Util.Call(Table + "UIClientEventTrigger", eventName, x, y);

    public static void ShowMiniClientUIResTips(string? panelName, int paused, int isWifi)
        => Util.Call(Table + "ShowMiniClientUIResTips", panelName, paused, isWifi);

    public static void LoadSceneFailed(int reason) => Util.Call(Table + "LoadSceneFailed", reason);

    public static void CheckOperConfUpdateEnd() => Util.Call(Table + "CheckOperConfUpdateEnd");

    public static void OperConfStartUpdate() => Util.Call(Table + "OperConfStartUpdate");

    public static void OperConfUpdateEnd(int success, string? version) => Util.Call(Table + "OperConfUpdateEnd", success, version);

    public static void OnQuitGame() => Util.Call(Table + "OnQuitGame");

    /// <summary>
    /// The elements are untyped, so a caller has to check for null first and then the type of each
    /// element before casting.
    /// </summary>
    public static object[]? GetGameModuleOptimize() => Util.Invoke<object[]>(Table + "GetGameModuleOptimize");

    public static object[]? GetGameModuleOptimize1() => Util.Invoke<object[]>(Table + "GetGameModuleOptimize1");

    /// <summary>
    /// Four ints in a row follow the id, client versions before resource versions and minimum
    /// before maximum. Swapping two of them still compiles, so check the order against the script
    /// when changing this.
    /// </summary>
    public static void SetServerLimit(string? id, int minClientVersion, int maxClientVersion, int minResVersion, int maxResVersion)
        => Util.Call(Table + "SetServerLimit", id, minClientVersion, maxClientVersion, minResVersion, maxResVersion);

    public static void OnMiniClientInit(bool isMiniClient) => Util.Call(Table + "OnMiniClientInit", isMiniClient);

    /// <summary>
    /// The event's own arguments stay together in one array as the fourth argument. With args
    /// holding 5 and 7, the script gets four arguments, the last of which holds both numbers.
    /// </summary>
    public static void PushClientEvent(int eventId, bool isImmediately, float timeLock, object?[] args)
        => Util.Call(Table + "PushClientEvent", eventId, isImmediately, timeLock, args);

    public static void ExecuteEvent(string? eventConf) => Util.Call(Table + "ExecuteEvent", eventConf);

    public static void OnTryConnectGameService() => Util.Call(Table + "OnTryConnectGameService");

    public static object[]? GetAutoConnectSocketErrors() => Util.Invoke<object[]>(Table + "GetAutoConnectSocketErrors");

    public static void SetServerTime(int timeStamp) => Util.Call(Table + "SetServerTime", timeStamp);

    public static void SilentlyLower() => Util.Call(Table + "SilentlyLower");

    public static void RecoverSetting() => Util.Call(Table + "RecoverSetting");

    public static string? GetColorGrading(int index) => Util.Invoke<int, string>(Table + "GetColorGrading", index);

    public static string? GetDefaultBloom() => Util.Invoke<string>(Table + "GetDefaultBloom");

    public static void OnClickObjectEvent(string kind, int number) => Util.Call(Table + "OnClickObjectEvent", kind, number);

    public static void InitSelectRole(int index) => Util.Call(Table + "InitSelectRole", index);

    public static void OnMiniClientNetStateChange(int netState) => Util.Call(Table + "OnMiniClientNetStateChange", netState);

    /// <summary>
    /// Sends 1 or 0 in place of the bool, unlike OnMiniClientInit, which passes its bool unchanged.
    /// The script has to compare with 1, since 0 is true in Lua.
    /// </summary>
    public static void MiniClientLocalSpaceNotEnough(bool resuming) => Util.Call(Table + "MiniClientLocalSpaceNotEnough", resuming ? 1 : 0);

    public static void OnMiniClientUpdateEnd() => Util.Call(Table + "OnMiniClientUpdateEnd");
}
