/*
 * Brings the client's files, lists and versions in line with the package. InstallAsync either
 * restores the scrambled files or deletes replaced copies, and both ways fill the list fields.
 * BuildNewFileList merges the package's entries into the local lists, and ActionInstallComplete
 * saves them, installs the tables and stores the versions. Steps that write files run through
 * Insist, which repeats them until they succeed or the player quits.
 */
using System.Collections;
using Engine.Assets;

namespace Client.Update;

/// <summary>
/// Updates the client's own data after the package was installed or replaced. The package's version is stored last. So if the installation is interrupted, it
/// is done again at the next start.
/// </summary>
public sealed partial class InstallController : Component
{
    /// <summary>
    /// The part of the progress bar that the deletion of old files takes up. BuildNewFileList
    /// starts again at 0.
    /// </summary>
    private const float CHECK_DELFILE_PROGRESS = 0.5f;
    private const int COPY_FILE_NUM = 50;
    /// <summary>
    /// With this many files or fewer, the deletion shows no progress and doesn't pause between
    /// batches.
    /// </summary>
    private const int FilesWorthShowing = 1000;
    private const int DeletesPerFrame = 200;

    /// <summary>The system's error codes for a full disk.</summary>
    private const int NoSpaceOnUnix = 28, NoSpaceOnWindows = unchecked((int)0x80070070);

    /// <summary>
    /// These lists are null if they couldn't be read. After a scrambled installation both local
    /// lists are null, so the new ones are built from the package's lists alone.
    /// </summary>
    private FileList? m_LocalFileList;
    private FileList? m_StreamingFileList;
    private FileList? m_LocalConfFileList;
    private FileList? m_StreamingConfFileList;
    /// <summary>
    /// Set by the step that installs the tables and read by StoreVersions, which must therefore run
    /// after it.
    /// </summary>
    private bool m_HasTables;

    public Routine StartInstall(InstallComplete onInstallComplete)
    {
        StartupLogUtil.Log("开始安装", report_back: true, report_third: true);
        UpdateManager.ShowUpdateTip(ESystemTextType.ESystemText_Install);
        return StartRoutine(InstallAsync(onInstallComplete));
    }

    private IEnumerator InstallAsync(InstallComplete onInstallComplete)
    {
        // Must come before the first change to the files. The version stays 0 until StoreVersions
        // has run, and that is how the next start recognizes an unfinished installation.
        ClientVersion.clientVersion = 0;
        ClientVersion.DoubtsPackage = true;
        if (ResEncryptionConst.ResEncryptionEnable)
            yield return DecryptBundle();
        else
        {
            // The lists are loaded only after the deletion, so they are read from the files that
            // are left.
            yield return DeleteReplacedFiles();
            m_LocalFileList = UpdateManager.LoadLocalFileList();
            m_StreamingFileList = LoadStreamingFileList();
            m_LocalConfFileList = UpdateManager.LoadLocalConfFileList();
            m_StreamingConfFileList = LoadStreamingConfFileList();
        }
        yield return BuildNewFileList();
        ApplicationSetting.s_IsInstallApp = true;
        onInstallComplete();
    }

    /// <summary>Deletes copies of files that the package contains, because those in the package are newer.</summary>
    private static IEnumerator DeleteReplacedFiles()
    {
        StartupLogUtil.Log("开始安装", report_back: true);
        var files = Directory.Exists(ResourcePath.persistentBundlePath) ? FileUtils.GetAllFileList(ResourcePath.persistentBundlePath) : [];
        for (int i = 0; i < files.Count; i++)
        {
            string file = files[i];
            // The path is looked up in the package by exchanging the persistent folder for the
            // package's bundle folder. Files that only the client has, such as downloaded ones,
            // are kept.
            if (IsStreamingExits(file))
                yield return Insist(() => FileUtils.DeleteFile(file));
            // Pauses at the indexes 0, 200, 400 and so on. With 1500 files, index 600 gives 600 /
            // 1500 * 0.5 = 0.2.
            if (i % DeletesPerFrame != 0 || files.Count <= FilesWorthShowing)
                continue;
            UILoadingPanel.SetProgress((float)i / files.Count * CHECK_DELFILE_PROGRESS);
            yield return null;
        }
        if (files.Count > FilesWorthShowing)
            UILoadingPanel.SetProgress(CHECK_DELFILE_PROGRESS);
        StartupLogUtil.Log("旧端资源删除完成", report_back: true);
    }

    /// <summary>Whether the package contains the file whose copy has this path.</summary>
    public static bool IsStreamingExits(string localFilePath)
        => !string.IsNullOrEmpty(localFilePath)
            && PluginTool.instance.AssetFileExist(localFilePath.Replace(ResourcePath.persistentBundlePath, ResourceConst.PkgBundleFolder));

    private static FileList? LoadStreamingFileList()
    {
        StartupLogUtil.Log("加载包内FileList", report_back: true);
        return LoadFileList($"{ResourcePath.streamingBundlePath}/{ResourceConst.FileListName}", ResourceConst.FileListName);
    }

    private static FileList? LoadStreamingConfFileList()
    {
        StartupLogUtil.Log("加载包内Conf_FileList", report_back: true);
        return LoadFileList($"{ResourcePath.streamingBundlePath}/{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}", ResourceConst.ConfFileListName);
    }

    /// <summary>
    /// Logs whether the bundle couldn't be opened or held no readable list. Callers only get null
    /// and carry on without the list.
    /// </summary>
    private static FileList? LoadFileList(string path, string assetName)
    {
        var list = ReadFileList(path, assetName, out bool hasOpened);
        string problem = hasOpened ? "解析失败" : $"加载失败: {path}";
        if (list == null)
            StartupLogUtil.LogError($"包内FileList失败 {problem}", report_back: true, report_third: true);
        return list;
    }

    /// <summary>
    /// Also reads the restored lists of a scrambled installation. hasOpened lets callers tell a
    /// missing or unreadable bundle from one without a usable list.
    /// </summary>
    private static FileList? ReadFileList(string path, string assetName, out bool hasOpened)
    {
        var bundle = File.Exists(path) ? Bundle.Open(path) : null;
        hasOpened = bundle != null;
        var list = FileListScriptableObject.GetFileList(bundle?.Load<FileListScriptableObject>(assetName));
        // If a list was read, the bundle's assets stay loaded, because the list comes from one of
        // them. Otherwise they are released with the bundle.
        bundle?.Close(withAssets: list == null);
        return list;
    }

    private IEnumerator BuildNewFileList()
    {
        UILoadingPanel.SetProgress(0);
        yield return null;
        StartupLogUtil.Log("开始构建新FileList!", report_back: true);
        List<BundleInfo> update = [], confUpdate = [];
        // Collects the entries to take over in update, and may replace the local list through the
        // ref parameter. Only this call decides whether the client is a mini client. The result
        // for the tables' list is ignored.
        bool isMiniClient = FileList.GetStreamingAssetsDiff(update, ref m_LocalFileList, m_StreamingFileList);
        UILoadingPanel.SetProgress(0.1f);
        yield return null;
        FileList.GetStreamingAssetsDiff(confUpdate, ref m_LocalConfFileList, m_StreamingConfFileList);
        UILoadingPanel.SetProgress(0.2f);
        yield return null;
        // Even without differences the remaining steps must run, because they also install the
        // tables and store the versions.
        if (update.Count == 0 && confUpdate.Count == 0)
        {
            yield return ActionInstallComplete(isMiniClient, 0.2f);
            yield break;
        }
        Merge(m_LocalFileList ??= new FileList(), update);
        UILoadingPanel.SetProgress(0.3f);
        yield return null;
        Merge(m_LocalConfFileList ??= new FileList(), confUpdate);
        UILoadingPanel.SetProgress(0.4f);
        yield return null;
        yield return ActionInstallComplete(isMiniClient, 0.4f);
    }

    /// <summary>
    /// Overwrites entries of the same name and adds the others. Local entries that aren't in the
    /// update stay as they are.
    /// </summary>
    private static void Merge(FileList local, List<BundleInfo> update)
    {
        var byName = FileList.GetBundleInfoDic(local.m_FileList)!;
        foreach (var info in update)
        {
            // The new entry also goes into the dictionary, so if a name occurs twice in the
            // update, the second one changes the same entry instead of adding another.
            if (!byName.TryGetValue(info.bundleName, out var own))
                local.m_FileList.Add(byName[info.bundleName] = own = new BundleInfo { bundleName = info.bundleName });
            (own.crc, own.size, own.md5, own.stream) = (info.crc, info.size, info.md5, info.stream);
        }
    }

    /// <summary>
    /// The number beside each step is the part of the remaining progress that is reached after it.
    /// The versions come after all steps, so they are never stored for an installation with a
    /// failed step.
    /// </summary>
    private IEnumerator ActionInstallComplete(bool isMiniClient, float start_progress)
    {
        (Action Step, float Done)[] steps =
        [
            (() => Save(m_LocalFileList, UpdateManager.localFileListPath), 0.1f),
            (() => Save(m_LocalConfFileList, UpdateManager.localConfFileListPath), 0.2f),
            (() => m_HasTables = CfgSaveMgr.CfgC2Local(), 0.4f),
            (CfgSaveMgr.LuaC2Local, 0.5f),
            (CfgSaveMgr.OperCfgC2Local, 0.6f),
            (() => UpdateManager.LoadOperConfVersion(false), 1),
        ];
        UILoadingPanel.SetProgress(start_progress);
        yield return null;
        foreach (var (step, done) in steps)
        {
            // After a failure the whole step runs again, so each step must be repeatable.
            yield return Insist(step);
            // Starting from 0.4, a step with 0.5 ends at 0.4 + 0.6 * 0.5 = 0.7.
            UILoadingPanel.SetProgress(start_progress + (1 - start_progress) * done);
            yield return null;
        }
        StoreVersions(isMiniClient);
    }

    /// <summary>
    /// Turns a failed save into an exception that Try catches, so that Insist asks the player. A
    /// missing list is stored as an empty one.
    /// </summary>
    private static void Save(FileList? list, string path)
    {
        if (!UpdateManager.SaveFileList(list ?? new FileList(), path))
            throw new IOException($"{path} could not be written");
    }

    private void StoreVersions(bool isMiniClient)
    {
        StartupLogUtil.Log(isMiniClient ? "安装完成_MiniClient" : "安装完成_FullClient", report_back: true, report_third: true);
        int resources = ApplicationSetting.resVersion?.ResVersionInt ?? 0;
        // A mini client gets 0 whatever version the package has. An unknown package version also
        // counts as 0.
        ClientVersion.resVersion = isMiniClient ? 0 : resources;

        // If the list of the tables is missing, no tables were installed. The version must be 0 then, so that the update downloads them.
        ClientVersion.confResVersion = m_StreamingConfFileList == null || !m_HasTables ? 0 : resources;
        // Must remain the last assignment, because it replaces the 0 from InstallAsync and thereby
        // marks the installation as complete.
        ClientVersion.clientVersion = ApplicationSetting.resVersion?.AppVersionInt ?? 0;
    }

    /// <summary>Runs a step until it succeeds. After a failure the player is asked to make room or to try again.</summary>
    private static IEnumerator Insist(Action step)
    {
        while (Try(step) is { } failure)
        {
            // Each round needs a new answer, because the previous one has already been given.
            var again = new UpdateAnswer<bool>();
            // The code of a full disk may be in an inner exception, so the innermost one is
            // checked. The space check also catches a full disk that was reported with another
            // code.
            if (failure.GetBaseException().HResult is NoSpaceOnUnix or NoSpaceOnWindows || !UpdateManager.IsLocalSpaceEnough(0))
                UpdateManager.GetInstance().ShowCopyResSpaceNotEnoughPanel(again.Button(true), (Action)UpdateManager.QuitGame);
            else
                UpdateManager.GetInstance().ShowUpdateResFailPanel(UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, again.Button(true),
                    (Action)UpdateManager.QuitGame, ESystemTextType.ESystemText_Retry);
            yield return again;
        }
    }

    /// <summary>
    /// Returns the exception instead of handling it in Insist, because an iterator can't yield
    /// inside a catch block. Other kinds of exceptions aren't caught and end the installation
    /// routine, since trying again is only meant for problems with files or the platform.
    /// </summary>
    private static Exception? Try(Action step)
    {
        try
        {
            step();
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or Engine.Device.PlatformException)
        {
            StartupLogUtil.LogError($"installing: {exception}", report_back: true, report_third: true);
            return exception;
        }
    }
}
