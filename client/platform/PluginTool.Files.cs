namespace Client.Platform;

// The package's files and plain ones.
public sealed partial class PluginTool
{
    public bool HasDataFile(string FolderNamer) => obj_Activity.Call<bool>("DataExist", FolderNamer);

    /// <summary>Whether the package holds a file.</summary>
    public bool AssetFileExist(string srcPath) => obj_Activity.Call<bool>("FileExist", srcPath);

    /// <summary>How many files a folder of the package holds. Their names can be asked for afterwards.</summary>
    public int GetAssetFilesNumber(string assetDir) => obj_Activity.Call<int>("BeginCopyDataFiles", assetDir);

    public string GetAssetFileName(int index) => obj_Activity.Call<string>("GetNeedCopyFileName", index);

    public void CopyAFile(string srcFile, string destFile) => obj_Activity.Call("CopyAFile", srcFile, destFile);

    public void CopyAssets(string assetDir, string destDir) => obj_Activity.Call("CopyAssets", assetDir, destDir);

    public bool CopyFile(string srcPath, string destFile)
    {
        try
        {
            FileUtils.CreateDirectory(FileUtils.GetFileDir(destFile));
            File.Copy(srcPath, destFile, overwrite: true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"{srcPath} could not be copied to {destFile}: {exception.Message}");
            return false;
        }
    }

    /// <summary>Adds the files of a folder, then those of each folder in it.</summary>
    public static void GetAllFilesByRecursion(ref List<string>? filesList, string dirPath)
    {
        if (string.IsNullOrEmpty(dirPath))
            return;
        filesList ??= [];
        filesList.AddRange(Directory.GetFiles(dirPath));
        foreach (string folder in Directory.GetDirectories(dirPath))
            GetAllFilesByRecursion(ref filesList, folder);
    }

    public static void GetAllFilesByRecursion2(ref List<string>? filesList, string dirPath)
    {
        if (!string.IsNullOrEmpty(dirPath))
            (filesList ??= []).AddRange(Directory.GetFiles(dirPath, "*", SearchOption.AllDirectories));
    }
}
