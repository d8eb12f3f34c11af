namespace Client.Resource;

/// <summary>A list of files that is stored in a bundle.</summary>
public sealed class FileListScriptableObject : Asset
{
    [Authored] public List<BundleInfo> m_FileList = [];

    /// <summary>A list that shares the asset's entries.</summary>
    public static FileList? GetFileList(FileListScriptableObject? asset) => asset == null ? null : new FileList { m_FileList = asset.m_FileList };

    public static FileListScriptableObject? CreateNewFileList(FileList? list) => list == null ? null : new FileListScriptableObject { m_FileList = list.m_FileList };
}
