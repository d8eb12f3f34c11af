namespace Client.Resource;

/// <summary>What must differ between two entries for the bundle to be fetched anew.</summary>
public enum BundleUpdateMode
{
    Update_CRC = 1,
    Update_MD5 = 2,

    /// <summary>Both sums.</summary>
    Update_CRCANDMD5 = 3,

    /// <summary>Either sum.</summary>
    Update_CRCORMD5 = 4,
    Update_End = 5,
}
