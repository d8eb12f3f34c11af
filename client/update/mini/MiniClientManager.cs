namespace Client.Update;

/// <summary>Fetches content in the background while the game is played.</summary>
[Pending("update")]
public sealed partial class MiniClientManager : BaseSingle<MiniClientManager>
{
    /// <summary>Missing panels are fetched at once instead of sooner.</summary>
    public static bool s_ForceDownloadUIRes;

    /// <summary>The client was installed without its whole content.</summary>
    public bool m_IsMiniClient;

    /// <summary>Whether the bundle is on this device; adds what is missing to the list.</summary>
    public bool CheckResExistByPath(string resPath, ref List<string>? miniResList, bool checkDep) => true;

    public bool IsPauseUpdate() => true;

    public void ForceDownloadRes(List<string> resPathList) { }

    public void RaiseResPriority(List<string> resPathList) { }
}
