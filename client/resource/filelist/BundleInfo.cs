namespace Client.Resource;

/// <summary>One bundle in a list of files.</summary>
[Authored]
public sealed class BundleInfo
{
    /// <summary>
    /// The path of the bundle in the folder for bundles. It can come from a server, so paths are made with <see cref="ResourcePath.PathInside"/>.
    /// </summary>
    public string bundleName = "";
    public uint crc;
    public uint size;
    public string? md5 = "";

    /// <summary>True when the bundle is read from the package, and not from the client's own data folder.</summary>
    public bool stream;

    /// <summary>Whether two entries describe the same content. If one of them is null, they count as equal.</summary>
    public static bool Equals(BundleUpdateMode mode, BundleInfo? left, BundleInfo? right)
    {
        if (left == null || right == null)
            return true;
        bool sameCrc = left.crc == right.crc, sameMd5 = left.md5 == right.md5;
        return mode switch
        {
            BundleUpdateMode.Update_CRC => sameCrc,
            BundleUpdateMode.Update_MD5 => sameMd5,
            BundleUpdateMode.Update_CRCANDMD5 => sameCrc || sameMd5,
            BundleUpdateMode.Update_CRCORMD5 => sameCrc && sameMd5,
            _ => true,
        };
    }
}
