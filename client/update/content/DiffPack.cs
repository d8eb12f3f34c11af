using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>Takes over a pack of changes: unpacked beside the files in use, checked against its lists, and only then moved into place.</summary>
internal static class DiffPack
{
    /// <summary>False when the pack is not what its lists say; nothing has changed then.</summary>
    public static bool Apply(string pack)
    {
        string staged = $"{UpdatePackResController.TmpFolder}/unpacked";
        try
        {
            FileUtils.DeleteOwnDirectory(staged);
            if (!CompressUtility.ZipToFile(pack, staged) || !IsSound(staged))
                return false;
            AddMissingLists(staged);
            MoveIntoPlace(staged);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"taking over {pack}");
            return false;
        }
        finally
        {
            UpdatePackResController.ClearTmpFolder();
        }
    }

    private static string[] Lists => [localFileListPath, localConfFileListPath, localMiniUpdateFileListPath];

    private static string Staged(string staged, string own) => Path.Combine(staged, Path.GetRelativePath(ResourcePath.persistentBundlePath, own));

    private static bool IsSound(string staged)
    {
        foreach (string own in Lists)
        {
            string path = Staged(staged, own);
            if (!File.Exists(path))
                continue;
            if (LoadFileList(path) is not { } list)
                return false;
            var before = MayLack(own) ? [] : FileList.GetBundleInfoDic(LoadFileList(own)?.m_FileList) ?? [];
            if (list.m_FileList.Find(info => info != null && IsWrong(staged, info, before)) is not { } wrong)
                continue;
            Log.Error($"{wrong.bundleName} of the pack is not the listed file");
            return false;
        }
        return true;
    }

    /// <summary>A micro client fetches in play what the pack leaves out.</summary>
    private static bool MayLack(string list) => list != localConfFileListPath && MiniClientManager.GetInstance().m_IsMiniClient;

    /// <summary>A listed file is in the pack, or it is still the one from before.</summary>
    private static bool IsWrong(string staged, BundleInfo info, Dictionary<string, BundleInfo> before)
    {
        string path = ResourcePath.PathInside(staged, info.bundleName);
        return File.Exists(path)
            ? !InstalledFiles.IsAsListed(path, info)
            : before.TryGetValue(info.bundleName, out var old) && !BundleInfo.Equals(FileListUtils.s_updateMode, old, info);
    }

    /// <summary>Enters what a pack without lists brings into those of the client. The next start would take it for damaged.</summary>
    private static void AddMissingLists(string staged)
    {
        string[] names = [.. Directory.GetFiles(staged, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(staged, file).Replace('\\', '/'))];
        foreach (string own in new[] { localFileListPath, localConfFileListPath })
        {
            string path = Staged(staged, own);
            if (File.Exists(path) || LoadFileList(own) is not { } list)
                continue;
            foreach (string name in names)
                if (name.StartsWith($"{ResourceConst.ConfDataFolder}/", StringComparison.Ordinal) == (own == localConfFileListPath))
                    InstalledFiles.Enter(list, name, $"{staged}/{name}");
            SaveFileList(list, path);
        }
    }

    /// <summary>The lists go last: till then they call the old files current, so a run that is stopped here takes the pack again.</summary>
    private static void MoveIntoPlace(string staged)
    {
        var lists = Lists.Select(own => Path.GetFullPath(Staged(staged, own))).ToHashSet();
        foreach (string file in Directory.GetFiles(staged, "*", SearchOption.AllDirectories).OrderBy(file => lists.Contains(Path.GetFullPath(file))))
        {
            string target = Path.Combine(ResourcePath.persistentBundlePath, Path.GetRelativePath(staged, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(file, target, overwrite: true);
        }
    }
}
