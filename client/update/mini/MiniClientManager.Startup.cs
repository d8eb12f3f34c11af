/*
 * Keeps download settings in public fields, which are false or 0 until other code assigns them;
 * the methods here change none of them.
 */
namespace Client.Update;

public sealed partial class MiniClientManager
{
    public static bool s_IsCheckLocalSpace;
    public static long s_NeedFreeSpaceSize;
    public static int s_TryReDownloadCnt;
    public static bool s_ForceReloadAllRes;

    /// <summary>The player wants the rest fetched at once.</summary>
    public bool m_IsSelUpdateDirect;

    public void InitSetting(CfgAdapterMiniSetting setting) { }

    public void StartupUpdate() { }

    public void ClearForceDownloadInfo() { }
}
