/*
 * Installs a package with scrambled files by copying its files into the persistent folder and
 * unscrambling those that need it. CopyAndDecrypt gets the entries from LoadScrambledList, passes
 * them one by one to Restore, and reads the file lists last, because the loop has to put the files
 * in place first. It is a routine, so it spreads the work over several frames.
 */
using System.Collections;
using Client.Platform;
using Client.Scene;
using Engine.Assets;

namespace Client.Update;

// Packages whose files are scrambled: all of them are copied out and restored, and the lists are read from there.
public sealed partial class InstallController
{
    private IEnumerator CopyAndDecrypt()
    {
        CommonUtilities.LogDetailInfo("Install DecryptBundle start!");
        const string Folder = ResEncryptionConst.ResEncryptionFolder;
        var files = LoadScrambledList($"{ResourcePath.wwwStreamingAssetsPath}{Folder}/{Folder}", Folder);
        for (int i = 0; i < files.Count; i++)
        {
            var info = files[i];
            string target = ResourcePath.PathInside(ResourcePath.persistentBundlePath, info.src_file);
            if (target.Length > 0)
                yield return Insist(() => Restore($"{Folder}/{info.file}", target, info.encryption));
            // The step runs on between frames until a multiple of COPY_FILE_NUM is reached.
            // Entries skipped for an empty target count too, so the progress still matches the
            // position in the list.
            if ((i + 1) % COPY_FILE_NUM != 0)
                continue;
            UILoadingPanel.SetProgress((float)(i + 1) / files.Count);
            yield return null;
        }

        m_LocalFileList = m_LocalConfFileList = null;
        m_StreamingFileList = LoadFileList($"{ResourcePath.persistentBundlePath}/{ResourceConst.FileListName}", ResourceConst.FileListName);
        m_StreamingConfFileList = LoadFileList($"{ResourcePath.persistentConfDataBundlePath}/{ResourceConst.ConfFileListName}", ResourceConst.ConfFileListName);
    }

    private static void Restore(string asset, string target, bool isScrambled)
    {
        // Under another name until it is readable: a scrambled file must never be taken for a finished one.
        string unfinished = target + ".scrambled";
        PluginTool.instance.CopyAFile(asset, unfinished);
        if (isScrambled)
            ResEncryptionRuntime.DecryptBytes(unfinished);
        // Overwriting lets a repeated installation replace a target that already exists, where
        // File.Move would otherwise throw.
        File.Move(unfinished, target, overwrite: true);
    }

    /// <summary>
    /// A missing bundle, missing or empty text, an empty list and malformed JSON all end in a
    /// logged problem and an empty list, never null. The caller's loop then copies nothing.
    /// </summary>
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
