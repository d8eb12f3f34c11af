/*
 * Passes script requests for configuration on to the managers that hold it and hands back
 * undecoded bytes through out parameters. A payload that a manager reports as null becomes an
 * empty array, so scripts test the length and not for null. Clear runs through the subsystems and
 * has each drop its own configuration state; the operations files have a separate call for that.
 */
using Engine.Scripting;
using Portal;

namespace Client.Config;

/// <summary>The scripts' door to the configuration: raw payloads, which the scripts decode themselves.</summary>
[ScriptClass("GameConfigManager")]
public sealed class GameConfigManager
{
    private static GameConfigManager? s_Instance;

    [ScriptHidden]
    public static GameConfigManager GetInstance() => s_Instance ??= new GameConfigManager();

    /// <summary>Drops what the subsystems have derived from the configuration. The records themselves stay.</summary>
    public static void Clear()
    {
        XmlCfgManager.GetInstance().ClearConfig();
        SheetCfgManager.GetInstance().ClearConfig();
        UIPanelConfigManager.GetInstance().ClearConfig();
        PortalManager.GetInstance().ClearConfig();
        ShenbingAttachManager.GetInstance().ClearConfig();
        MiniClientResManager.GetInstance().ClearConfig();

        PlayerConfigManager.GetInstance().ClearConfig();
        AdapterConfigManager.GetInstance().ClearConfig();
        SettingMgr.GetInstance().ClearConfig();
        foreach (var manager in SolenGame.managerList)
            manager.ClearConfig();
        BaseManager.ClearAllConfig();

        // Drops the merged state machines, which the next GetConFsmInfo builds again. If the sheet
        // cache then returns a row that was merged before, its inherited states are already in it,
        // and the merge skips state types that are present.
        ConfFSMUtils.ClearConfig();
        GameLangResManager.ClearConfig();
    }

    /// <summary>
    /// Clear does not reach the operations files, so a caller that wants both dropped must call
    /// both.
    /// </summary>
    public static void ClearOperConfig() => OperCfgManager.GetInstance().ClearConfig();

    public static void GetXMLData(string name, out string typeName, out byte[] buffer)
        => buffer = XmlCfgManager.GetInstance().GetXMLBytesByName(name, out typeName) ?? [];

    public static void GetISheetData(int typeIndex, int id, out byte[] buffer)
        => buffer = GetSheetBytes(GameConfigConst.IntSheetNameStr, typeIndex, id);

    public static void GetISheetDataByGroup(string sheetName, int typeIndex, int id, out byte[] buffer)
        => buffer = GetSheetBytes(sheetName, typeIndex, id);

    /// <summary>The type index of a message code is the code's type.</summary>
    public static void GetMessageCodeData(int codeType, int code, out byte[] buffer)
        => buffer = GetSheetBytes(GameConfigConst.MsgCodeSheetNameStr, codeType, code);

    /// <summary>
    /// A null name is passed on as an empty one, since the manager's parameter does not allow null.
    /// </summary>
    public static void GetOperXMLData(string? name, out string typeName, out byte[] buffer)
        => buffer = OperCfgManager.GetInstance().GetXMLBytesByName(name ?? "", out typeName) ?? [];

    public static void GetOperSheetData(string? sheetName, int typeIndex, int id, out byte[] buffer)
        => buffer = OperCfgManager.GetInstance().GetSheetBytesByID(sheetName ?? "", typeIndex, id) ?? [];

    /// <summary>
    /// Shared by the lookups in the common sheet, a named sheet and the message codes, so that they
    /// treat a missing row alike.
    /// </summary>
    private static byte[] GetSheetBytes(string sheetName, int typeIndex, int id)
        => SheetCfgManager.GetInstance().GetSheetBytesByID(sheetName, typeIndex, id) ?? [];
}
