using Engine.Device;
using static System.FormattableString;

namespace Client.Platform;

// The library's output, in a file for each day. A run keeps to the file of the day on which it began.
public sealed partial class SDKInterfacePC_Lumo
{
    private const int MAX_LOG_FILES = 10;

    private static string logFilePath = "";

    private static void OpenGameLog()
    {
        var now = DateTime.Now;
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Logs"));
        logFilePath = Path.Combine(folder.FullName, Invariant($"game_log_{now:yyyy-MM-dd}.txt"));
        Log.Info("日志文件路径: " + logFilePath);
        if (File.Exists(logFilePath))
            return;

        DeleteOldLogs(folder);
        File.WriteAllText(logFilePath, Invariant($"=== 游戏日志 {now:yyyy-MM-dd} ===\n")
            + $"游戏: {Product.Name}\n版本: {Product.Version}\n"
            + Invariant($"创建时间: {now:yyyy-MM-dd HH:mm:ss}\n")
            + "==============================\n\n");
    }

    /// <summary>Deletes the oldest logs, so that there is room for today's.</summary>
    private static void DeleteOldLogs(DirectoryInfo folder)
    {
        try
        {
            foreach (var file in folder.GetFiles("*.txt").OrderByDescending(file => file.CreationTimeUtc).Skip(MAX_LOG_FILES - 1))
                file.Delete();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning("清理旧日志失败: " + exception.Message);
        }
    }

    private static void AppendToGameLog(string? message) => File.AppendAllText(logFilePath, Invariant($"[{DateTime.Now:HH:mm:ss}] {message}\n"));
}
