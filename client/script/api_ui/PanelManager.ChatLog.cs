namespace Client.Script;

/// <summary>Private chats with other players, which are saved in files.</summary>
public partial class PanelManager
{
    public static void SaveChatLog(string? roleId, string? str) => FileRWHelp.SaveChat(roleId, str);

    public static void ReadChatLog(string? roleId, out string str) => str = FileRWHelp.ReadChat(roleId);

    public static void ClearChatLog(string? roleId) => FileRWHelp.ClearChatInfo(roleId);

    public static void DeleteFile(string? roleId) => FileRWHelp.DeleteFile(roleId);
}
