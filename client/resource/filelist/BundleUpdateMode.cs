namespace Client.Resource;

/// <summary>Which checksums of two entries must differ for the bundle to be downloaded again.</summary>
public enum BundleUpdateMode
{
    Update_CRC = 1,
    Update_MD5 = 2,

    /// <summary>Both checksums must differ.</summary>
    Update_CRCANDMD5 = 3,

    /// <summary>At least one checksum must differ.</summary>
    Update_CRCORMD5 = 4,
    Update_End = 5,
}
