namespace Client.Resource;

/// <summary>How entries of two lists are compared. The update server decides that.</summary>
public static class FileListUtils
{
    public static BundleUpdateMode s_updateMode = BundleUpdateMode.Update_CRCANDMD5;
}
