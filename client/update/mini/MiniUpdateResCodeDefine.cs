namespace Client.Update;

/// <summary>How the fetching of one bundle ended, besides the codes of <see cref="HttpDownloadFile"/>.</summary>
public static class MiniUpdateResCodeDefine
{
    public const int MINI_UPDATERES_SUCCESS = 0;
    public const int MINI_UPDATERES_MOVE_ERROR = -116;

    /// <summary>The entry names no place in the bundle folder, or what arrived is not what it describes.</summary>
    public const int MINI_UPDATERES_INFO_ERROR = -117;
}
