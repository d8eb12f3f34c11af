namespace Client.Resource;

/// <summary>How updates compare lists. The update server chooses.</summary>
public static class FileListUtils
{
    public static BundleUpdateMode s_updateMode = BundleUpdateMode.Update_CRCANDMD5;
}
