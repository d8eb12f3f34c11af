using System.Collections;
using Engine.Assets;

namespace Client.Update;

// Installs packages with scrambled files. All these files are copied and restored. The lists are read from the copies.
public sealed partial class InstallController
{
    private const string ScrambledFolder = ResEncryptionConst.ResEncryptionFolder;

    /// <summary>
    /// Copies and restores all scrambled files. If one is missing in the package, that is written to the log, and the update downloads the file.
    /// </summary>
    private IEnumerator DecryptBundle()
    {
        CommonUtilities.LogDetailInfo("Install DecryptBundle start!");
        yield return CopyAndDecrypt();
        m_LocalFileList = m_LocalConfFileList = null;
        m_StreamingFileList = LoadRestoredList("LoadDecryptStreamingFileList", ResourcePath.persistentBundlePath, ResourceConst.FileListName);
        m_StreamingConfFileList = LoadRestoredList("LoadDecryptStreamingConfFileList", ResourcePath.persistentConfDataBundlePath, ResourceConst.ConfFileListName);
    }

    private static IEnumerator CopyAndDecrypt()
    {
        CommonUtilities.LogDetailInfo("Install CopyAndDecrypt start!");
        var files = LoadScrambledList($"{ResourcePath.wwwStreamingAssetsPath}{ScrambledFolder}/{ScrambledFolder}", ScrambledFolder);
        for (int i = 0; i < files.Count; i++)
        {
            var info = files[i];
            if (PlaceOf(info) is { Length: > 0 } target)
                yield return Insist(() => Restore($"{ScrambledFolder}/{info.file}", target, info.encryption));
            if ((i + 1) % COPY_FILE_NUM != 0)
                continue;
            UILoadingPanel.SetProgress((float)(i + 1) / files.Count);
            yield return null;
        }
    }

    /// <summary>
    /// Returns the path to which a file is copied. All files except the archive with the data of events are copied to the folder for bundles.
    /// </summary>
    private static string PlaceOf(ResEncryptionInfo info)
        => info.src_file == $"../{ResourceConst.ResourceOperConf}" ? CfgSaveMgr.OperArchive : ResourcePath.PathInside(ResourcePath.persistentBundlePath, info.src_file);

    private static void Restore(string asset, string target, bool isScrambled)
    {
        if (!PluginTool.instance.AssetFileExist(asset))
        {
            // An old copy is deleted, because it would otherwise be used instead of the listed file.
            CommonUtilities.LogDetailInfo($"{asset} is listed but not in the package");
            FileUtils.DeleteFile(target);
            return;
        }

        // The file has a different name until it is restored, so that a scrambled file is never used.
        string unfinished = target + ".scrambled";
        PluginTool.instance.CopyAFile(asset, unfinished);
        if (isScrambled)
            ResEncryptionRuntime.DecryptBytes(unfinished);
        File.Move(unfinished, target, overwrite: true);
    }

    private static FileList? LoadRestoredList(string step, string folder, string name)
    {
        CommonUtilities.LogDetailInfo($"Install {step} start!");
        string path = $"{folder}/{name}";
        var list = ReadFileList(path, name, out bool hasOpened);
        if (list == null)
            CommonUtilities.LogDetailInfo(hasOpened ? $"{path}  TextAsset is null !!!" : $"{step} Failed  {path}");
        return list;
    }

    private static List<ResEncryptionInfo> LoadScrambledList(string path, string assetName)
    {
        var bundle = File.Exists(path) ? Bundle.Open(path) : null;
        string? text = bundle?.Load<TextAsset>(assetName)?.Text;
        bundle?.Close(withAssets: false);
        string problem = bundle == null ? "  assetbundle is null !!!" : "  TextAsset is null !!!";
        if (!string.IsNullOrEmpty(text))
            try
            {
                if (ResEncryptionList.Read(text)?.mList is { Count: > 0 } list)
                    return list;
                problem = "  ResEncryptionList is null !!!";
            }
            catch (System.Text.Json.JsonException exception)
            {
                problem = $"  {exception.Message}";
            }
        CommonUtilities.LogDetailInfo(path + problem);
        return [];
    }
}
