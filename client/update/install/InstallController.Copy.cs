/*
 * Collects the bundles that are in the package's two lists but not yet in the persistent folder,
 * checks the space for all of them, and then copies them one by one. GetCopyStreamingFilelist
 * fills m_BackupFilePaths, and CopyMissing works through it. Only when all copies exist does
 * TakeFromOwnData change the stored lists, so an interrupted run leaves them as they were.
 */
using System.Collections;

namespace Client.Update;

// Copies files that only the package holds to the client's own folder, before another package replaces it.
public sealed partial class InstallController
{
    /// <summary>
    /// Maps the path in the package to the target path. A bundle that is in both lists gets one
    /// entry.
    /// </summary>
    private readonly Dictionary<string, string> m_BackupFilePaths = [];

    /// <summary>
    /// With scrambled files there is nothing to copy, because the installation has already restored
    /// them to the client's own folders.
    /// </summary>
    public void CopyStreamingFileToLocal(InstallComplete onCopyResComplete)
    {
        StartupLogUtil.Log("拷贝旧端资源", report_back: true);
        if (ResEncryptionConst.ResEncryptionEnable)
            onCopyResComplete();
        else
            StartRoutine(CopyMissing(onCopyResComplete));
    }

    private IEnumerator CopyMissing(InstallComplete onCopyResComplete)
    {
        Log.Info("CheckNeedCopyFiles start!");
        m_BackupFilePaths.Clear();
        long needed = GetCopyStreamingFilelist(LoadStreamingFileList()) + GetCopyStreamingFilelist(LoadStreamingConfFileList());
        if (!UpdateManager.IsLocalSpaceEnough(needed))
        {
            var copies = new UpdateAnswer<bool>();
            UpdateManager.GetInstance().ShowCopyResSpaceNotEnoughPanel(copies.Button(true), (Action)UpdateManager.QuitGame);
            // Waits until the player chooses to continue. The space isn't checked again here. If
            // the disk does fill up, Insist asks again at the file concerned.
            yield return copies;
        }

        Log.Info("ActionCopyRes start!");
        int copied = 0;
        foreach (var (asset, target) in m_BackupFilePaths)
        {
            yield return Insist(() => PluginTool.instance.CopyAFile(asset, target));
            // With 120 files, progress is shown after 50 and 100 files, and is set to 1 after the
            // loop.
            if (++copied % COPY_FILE_NUM != 0)
                continue;
            UILoadingPanel.SetProgress((float)copied / m_BackupFilePaths.Count);
            yield return null;
        }
        UILoadingPanel.SetProgress(1);
        TakeFromOwnData(UpdateManager.localFileListPath);
        TakeFromOwnData(UpdateManager.localConfFileListPath);
        onCopyResComplete();
    }

    /// <summary>Finds out which files of a list must be copied, and returns their total size.</summary>
    private long GetCopyStreamingFilelist(FileList? list)
    {
        long size = 0;
        foreach (var info in list?.m_FileList ?? [])
        {
            string asset = $"{ResourceConst.PkgBundleFolder}/{info.bundleName}", own = ResourcePath.PathInside(ResourcePath.persistentBundlePath, info.bundleName);
            // Skips names for which there is no path inside the folder, files that already have a
            // copy, and files that the package lacks. They don't count towards the needed space
            // either.
            if (own.Length == 0 || File.Exists(own) || !PluginTool.instance.AssetFileExist(asset))
                continue;
            m_BackupFilePaths[asset] = own;
            size += info.size;
        }
        return size;
    }

    private static void TakeFromOwnData(string listPath)
    {
        if (UpdateManager.LoadFileList(listPath) is not { } list)
            return;
        // Clears the mark on all entries, because the next package may no longer contain these
        // files.
        list.m_FileList.ForEach(info => info.stream = false);
        UpdateManager.SaveFileList(list, listPath);
    }
}
