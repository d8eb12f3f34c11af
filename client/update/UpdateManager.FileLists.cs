using System.Text;
using System.Text.Json;

namespace Client.Update;

// The lists of this device's files.
public sealed partial class UpdateManager
{
    private static readonly JsonSerializerOptions s_ListOptions = new() { IncludeFields = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string localFileListPath => $"{ResourcePath.persistentBundlePath}/{ResourceConst.FileListName}.txt";

    public static string localConfFileListPath => $"{ResourcePath.persistentConfDataBundlePath}/{ResourceConst.ConfFileListName}.txt";

    public static string localMiniUpdateFileListPath => $"{ResourcePath.persistentBundlePath}/{ResourceConst.MiniUpdateFileListName}.txt";

    public static FileList? LoadLocalFileList()
    {
        Log.Info($"LoadLocalFileList path : {localFileListPath}");
        return LoadFileList(localFileListPath);
    }

    public static FileList? LoadLocalConfFileList()
    {
        Log.Info($"LoadLocalConfFileList path : {localConfFileListPath}");
        return LoadFileList(localConfFileListPath);
    }

    /// <summary>Reads a list. Returns null if the file is missing or can't be read.</summary>
    public static FileList? LoadFileList(string path)
    {
        if (!File.Exists(path))
        {
            Log.Info($"Load {path} is null!");
            return null;
        }
        try
        {
            // The file is read as a stream, because it may begin with a byte order mark: the publisher's tools write the lists in packs of changes.
            using var file = File.OpenRead(path);
            var list = JsonSerializer.Deserialize<FileList>(file, s_ListOptions);
            return list?.m_FileList == null ? null : list;
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"reading {path}");
            return null;
        }
    }

    /// <summary>Saves a list. The old file is only replaced when the new one is complete. Returns false if that fails.</summary>
    public static bool SaveFileList(FileList? list, string? path)
    {
        Log.Info($"SaveFileList {path} !");
        if (list == null || string.IsNullOrEmpty(path))
            return false;
        return FileUtils.WriteFile2DirSafely(path, JsonSerializer.SerializeToUtf8Bytes(list, s_ListOptions));
    }

    /// <summary>Returns the installed versions as a text, which the scripts show.</summary>
    public static string GetGitLogInfo()
    {
        var text = new StringBuilder($"client_version:{ClientVersion.clientVersionStr}\nres_version:{ClientVersion.resVersionStr}\noper_conf_version:{ClientVersion.operConfVersion}\n");
        string log = $"{ResourcePath.persistentBundlePath}/{ResourceConst.ResourceGitLogFiles}";
        try
        {
            if (File.Exists(log))
                text.Append(File.ReadAllText(log)).Append('\n');
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"GetGitLogInfo read logfile : {log} error  {exception}");
        }
        return text.ToString();
    }
}
