/*
 * Gives scripts the language, the version texts, the chosen server and the configuration files.
 * Version texts are read from ApplicationSetting and ClientVersion and returned through out
 * parameters. LoginSetServerInfo keeps the server choice both in memory and in the preferences,
 * and GetCurActiveGatewayID reads the copy in memory. GetAllLuaConfPath lists script names and
 * filters them by the current language with IsForThisLanguage.
 */
using Engine.Device;

namespace Client.Script;

// Language, versions, the chosen server and the configuration files.
public sealed partial class CallHostFromLua
{
    public static string CurLang() => LangManager.HomeLanguage;

    /// <summary>
    /// IsForThisLanguage compares paths with this value, so changing it also changes what
    /// GetAllLuaConfPath lists.
    /// </summary>
    public static void SetCurLang(string? lang) => LangManager.curLang = lang ?? "";

    public static void SetCurGameLang(string? lang) => GameLangResManager.curGameLang = lang ?? "";

    /// <summary>Lists the configuration scripts of a developer's installation, except those for other languages.</summary>
    public static void GetAllLuaConfPath(out string[] filePaths)
    {
        // Made absolute because the listed files begin with this text, and its length is later cut
        // off from each of them.
        string folder = Path.GetFullPath(LuaConst.luaConfDir);
        string[] files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.lua", SearchOption.AllDirectories) : [];
        // With the folder C:\game\lua\ the file C:\game\lua\conf\i18n\en\item.lua becomes
        // conf/i18n/en/item. Slashes are unified before the filter, which tests for forward ones.
        // The folder must end with a separator, or the names keep a leading slash and the language
        // test doesn't recognise them.
        filePaths = [.. files.Select(file => file[folder.Length..].Replace(".lua", "").Replace('\\', '/')).Where(IsForThisLanguage)];
    }

    // For tools that reload changed scripts. They don't exist in this client.
    public static void GetAllCanReloadLuaPath(out string[] filePaths) => filePaths = [];

    public static void ClearAllChangedLuaPath() { }

    public static void DecompressConf2Local() => CfgSaveMgr.CfgDecompress2Local();

    public static void DecompressOperConf2Local() => CfgSaveMgr.OperCfgDecompress2Local();

    public static void DecompressConf(string? filePath, int checkExist)
    {
        string file = ScriptReach.OwnData(filePath);
        // An empty path from OwnData ends the call. With checkExist below 1 the file is unpacked
        // even if it exists; with 1 or more, just when it is missing.
        if (file.Length > 0 && (checkExist < 1 || !File.Exists(file)))
            CfgSaveMgr.DecompressConf(file);
    }

    public static void GetGitLogInfo(out string info) => info = UpdateManager.GetGitLogInfo();

    /// <summary>
    /// Throws when there is no version record, while GetAppHotCodeVersionStr returns an empty text
    /// in that case.
    /// </summary>
    public static void GetAppVersionStr(out string appVersionStr)
        => appVersionStr = ApplicationSetting.resVersion?.AppVersionStr ?? throw new InvalidOperationException("the package has no version record");

    public static void GetAppHotCodeVersionStr(out string hotCodeVersionStr)
        => hotCodeVersionStr = ApplicationSetting.hotCodeVersion?.HotCodeVersionStr ?? "";

    public static void GetClientVersionStr(out string clientVersionStr) => clientVersionStr = ClientVersion.clientVersionStr;

    public static void GetHotCodeVersionStr(out string hotCodeVersionStr) => hotCodeVersionStr = ClientVersion.hotCodeVersionStr;

    public static void GetResVersionStr(out string resVersionStr) => resVersionStr = ClientVersion.resVersionStr;

    public static void GetConfResVersionStr(out string resVersionStr) => resVersionStr = ClientVersion.confResVersionStr;

    public static void GetOperConfVersion(out string operConfVersion) => operConfVersion = ClientVersion.operConfVersion;

    public static void SaveOperConfVersion(string? version) => ClientVersion.operConfVersion = version ?? "";

    public static void CheckOperConfUpdate(string? versionStr) => UpdateManager.GetInstance().CheckOperConfUpdate(versionStr ?? "");

    public static void LoginSetServerInfo(int server_id, int gateway_id)
    {
        ApplicationSetting.serverID = server_id;
        ApplicationSetting.gatewayID = gateway_id;
        Preferences.Write(ApplicationSetting.s_ServerIDKey, server_id);
        Preferences.Write(ApplicationSetting.s_GatewayIDKey, gateway_id);
        // One save after both writes, so that the server and its gateway are stored together.
        Preferences.Save();
    }

    public static void GetCurActiveGatewayID(out int activeGatewayID) => activeGatewayID = ApplicationSetting.gatewayID;

    public static void GetPlayerBornSceneID(out int sceneID) => sceneID = PlayerConfigManager.GetInstance().GetCfgPlayerBornSceneID();

    public static void SetChargeUrl(string? charge_server_ip, int charge_server_port)
        => ChargeManager.GetInstance().SetChargeUrl(charge_server_ip ?? "", charge_server_port);

    private static bool IsForThisLanguage(string path)
    {
        // Just these two folders hold files for single languages. Paths outside them are kept for
        // all languages.
        bool hasLanguage = path.StartsWith("conf/diff/", StringComparison.Ordinal) || path.StartsWith("conf/i18n/", StringComparison.Ordinal);
        // The language may stand anywhere in the path: for "en", conf/diff/en/item is kept and
        // conf/diff/de/item is dropped, while conf/item stays for both.
        return !hasLanguage || path.Contains(LangManager.curLang, StringComparison.Ordinal);
    }
}
