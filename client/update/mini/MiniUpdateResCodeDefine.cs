namespace Client.Update;

/// <summary>The results of one bundle's download, besides the codes of <see cref="HttpDownloadFile"/>.</summary>
public static class MiniUpdateResCodeDefine
{
    public const int MINI_UPDATERES_SUCCESS = 0;
    public const int MINI_UPDATERES_MOVE_ERROR = -116;

    /// <summary>The entry's path leads out of the bundle folder, or the file isn't the listed one.</summary>
    public const int MINI_UPDATERES_INFO_ERROR = -117;
}
