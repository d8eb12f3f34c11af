namespace Client.Update;

/// <summary>The results of one bundle's download, besides the codes of <see cref="HttpDownloadFile"/>.</summary>
public static class MiniUpdateResCodeDefine
{
    public const int MINI_UPDATERES_SUCCESS = 0;
    public const int MINI_UPDATERES_MOVE_ERROR = -116;

    /// <summary>The path in the list leads out of the folder for bundles, or the file differs from the list.</summary>
    public const int MINI_UPDATERES_INFO_ERROR = -117;
}
