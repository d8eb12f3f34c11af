using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>
/// Stands for the cloud store of the players' portraits: a folder on this machine, shared by all clients that run on it.
/// </summary>
public sealed class HeadImageStore
{
    private static string Root => Path.Combine(Folders.Temporary, "portraits");

    /// <summary>The folder needs no keys, so none are kept.</summary>
    public void InitCosXml(string region, string secretId, string secretKey, string applicationId)
    {
    }

    public void Upload(string bucket, string key, string sourcePath)
    {
        bool stored = Copy(sourcePath, Place(bucket, key));
        DesktopPlatform.Answer("HeadImageUploadCallback", stored ? key : "");
    }

    public void Download(string bucket, string key, string folder, string fileName)
    {
        bool fetched = Copy(Place(bucket, key), Folders.PathInside(folder, fileName));
        DesktopPlatform.Answer("HeadImageDownloadCallback", fetched ? fileName : "");
    }

    public void DeleteObject(string bucket, string key)
    {
        if (Place(bucket, key) is { } path && File.Exists(path))
            File.Delete(path);
    }

    private static string? Place(string bucket, string key) => Folders.PathInside(Root, bucket) is { } folder ? Folders.PathInside(folder, key) : null;

    private static bool Copy(string? from, string? to)
    {
        if (to is null || !File.Exists(from))
            return false;
        Directory.CreateDirectory(Path.GetDirectoryName(to)!);
        File.Copy(from, to, overwrite: true);
        return true;
    }
}
