using System.Text;
using Engine.Device;

namespace Client.Platform;

/// <summary>
/// Keeps the private talks of the player's role with other roles: a text file for each of them with the newest lines. What a
/// line holds is up to the scripts.
/// </summary>
public static class FileRWHelp
{
    public static void SaveChat(string? roleId, string? str)
    {
        if (str == null || FileOf(roleId) is not { } file)
            return;
        try
        {
            string[] lines = [.. ReadLines(file), .. str.Split('\n')];
            string kept = string.Join('\n', lines.TakeLast(SettingMgr.GetInstance().private_chat_num));
            FileUtils.Replace(file, Encoding.UTF8.GetBytes(kept));
        }
        catch (Exception e)
        {
            Log.Info("SaveChat ==== " + e.Message);
        }
    }

    /// <summary>The whole text; empty when there is none.</summary>
    public static string ReadChat(string? roleId)
    {
        if (FileOf(roleId) is not { } file)
            return "";
        try
        {
            Directory.CreateDirectory(GetDirectory()!);
            return File.Exists(file) ? File.ReadAllText(file) : "";
        }
        catch (Exception e)
        {
            if (e is IOException or UnauthorizedAccessException)
                Log.Error("ReadFileStr Not File  +++  " + e.Message);
            else
                Log.Info("ReadChat ==== " + e.Message);
            return "";
        }
    }

    public static void ClearChatInfo(string? roleId) => Change(roleId, file => File.WriteAllText(file, ""));

    public static void DeleteFile(string? roleId) => Change(roleId, File.Delete);

    /// <summary>The folder of the player's role; null before there is one.</summary>
    public static string? GetDirectory() =>
        EntityManager.GetInstance().userEntity is { } user ? $"{Folders.Persistent}/chatlog/ChatInfo/{user.roleID}" : null;

    /// <summary>Null without a role, and for a name that would lead elsewhere: it comes from other players' messages.</summary>
    private static string? FileOf(string? roleId) =>
        !string.IsNullOrEmpty(roleId) && GetDirectory() is { } folder ? Folders.FileInside(folder, $"{roleId}.txt") : null;

    /// <summary>Throws when they can't be read now: the talk must not be replaced by its newest line.</summary>
    private static string[] ReadLines(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllLines(file) : [];
        }
        catch (IOException e)
        {
            Log.Error("Not File  +++  " + e.Message);
            throw;
        }
    }

    private static void Change(string? roleId, Action<string> change)
    {
        if (FileOf(roleId) is not { } file || !File.Exists(file))
            return;
        try
        {
            change(file);
        }
        catch (Exception e)
        {
            Log.Info(e.Message);
        }
    }
}
