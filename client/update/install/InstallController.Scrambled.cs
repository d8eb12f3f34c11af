using System.Collections;
using Engine.Assets;

namespace Client.Update;

// Packages whose files are scrambled: all of them are copied out and restored, and the lists are read from there.
public sealed partial class InstallController
{
    private const string ScrambledFolder = ResEncryptionConst.ResEncryptionFolder;

    /// <summary>What the package fails to bring is logged and left to the update.</summary>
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

    /// <summary>Only the archive of the operation files belongs outside the folder of the bundles.</summary>
    private static string PlaceOf(ResEncryptionInfo info)
        => info.src_file == $"../{ResourceConst.ResourceOperConf}" ? CfgSaveMgr.OperArchive : ResourcePath.PathInside(ResourcePath.persistentBundlePath, info.src_file);

    private static void Restore(string asset, string target, bool isScrambled)
    {
        if (!PluginTool.instance.AssetFileExist(asset))
        {
            // An older copy would be taken for the listed one.
            CommonUtilities.LogDetailInfo($"{asset} is listed but not in the package");
            FileUtils.DeleteFile(target);
            return;
        }

        // Under another name until it is readable: a scrambled file must never be taken for a finished one.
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
