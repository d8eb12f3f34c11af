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
            FileUtils.DeleteDirectory(staged);
            if (!CompressUtility.ZipToFile(pack, staged) || !IsSound(staged))
                return false;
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
        foreach (string path in Lists.Select(own => Staged(staged, own)).Where(File.Exists))
        {
            if (LoadFileList(path) is not { } list)
                return false;
            if (list.m_FileList.Find(info => info != null && IsWrong(staged, info)) is not { } wrong)
                continue;
            Log.Error($"{wrong.bundleName} of the pack is not the listed file");
            return false;
        }
        return true;
    }

    private static bool IsWrong(string staged, BundleInfo info)
        => ResourcePath.PathInside(staged, info.bundleName) is var path && File.Exists(path) && !InstalledFiles.IsAsListed(path, info);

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
