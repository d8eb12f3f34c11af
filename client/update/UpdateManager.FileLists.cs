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

    /// <summary>Null when there is none, or none that can be read.</summary>
    public static FileList? LoadFileList(string path)
    {
        if (!File.Exists(path))
        {
            Log.Info($"Load {path} is null!");
            return null;
        }
        try
        {
            // Read as a stream, which may begin with a byte order mark: the lists in a pack of changes are written by the publisher's tools.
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

    /// <summary>The new list takes the old one's place only when it is complete. False when the disk refuses.</summary>
    public static bool SaveFileList(FileList? list, string? path)
    {
        Log.Info($"SaveFileList {path} !");
        if (list == null || string.IsNullOrEmpty(path))
            return false;
        return FileUtils.WriteFile2DirSafely(path, JsonSerializer.SerializeToUtf8Bytes(list, s_ListOptions));
    }

    /// <summary>Which versions run here, for the scripts.</summary>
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
