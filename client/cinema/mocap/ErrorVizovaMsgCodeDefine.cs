namespace Client.Cinema;

/// <summary>How the download of a motion or of its video ended.</summary>
public static class ErrorVizovaMsgCodeDefine
{
    public const int SUCCESS = 0;
    public const int ERR_DOWNLOAD_NETWORK = -1;
    public const int ERR_DOWNLOAD_URL = -2;
    public const int ERR_DOWNLOAD_RES = -3;
    public const int ERR_WRITE_RES = -4;
    public const int ERR_DELETE_RES = -5;
    public const int ERR_MOVE_RES = -6;
}
