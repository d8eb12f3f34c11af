namespace Client.Update;

/// <summary>Downloads in the background.</summary>
[Pending("update")]
public partial class MiniUpdateController
{
    public static bool s_UseGraceBreakThread = true;

    public bool m_IsMiniClientReady;
    public long m_NeedDownloadSize;

    public static MiniUpdateController? instance => null;

    public void CheckMiniUpdateEx(FileList? localFileList, Action onListed) => onListed();

    public void CheckMiniUpdateUseLocalMiniFileList() { }

    public void AnalysisDiffPackMiniResUpdate(FileList? list) { }

    public void RemoveMiniUpdateRes(List<BundleInfo> downloadList) { }

    public void Clear() { }
}
