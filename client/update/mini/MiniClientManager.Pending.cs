/*
 * Answers as a client that already has all content: existence checks return true, sizes are 0 and
 * registering yields −1, so a caller finds nothing to download or wait for.
 */
namespace Client.Update;

public sealed partial class MiniClientManager
{
    [Pending("update/mini")] public static bool s_ForceDownloadSceneRes = true;
    /// <summary>
    /// The list stays as it was passed, even null, so check it before reading.
    /// </summary>
    [Pending("update/mini")] public bool CheckAllResExistByPaths(string[]? resPaths, ref List<string>? miniResList) => true;
    [Pending("update/mini")] public long GetMiniBundleSizeByPaths(List<string>? miniResList) => 0;
    [Pending("update/mini")] public long GetMiniBundleSizeByPaths(List<string>? miniResList, ref List<BundleInfo>? miniBundleInfoList) => 0;
    [Pending("update/mini")] public bool CheckLocalSpaceEnough(long size, bool resetSize) => true;
    [Pending("update/mini")] public void SetForceDownloadInfo(List<BundleInfo> forceDownloadResList, long size, string miniDownloadTip) { }
    /// <summary>
    /// The callback is never invoked, so a caller that gets −1 must go on by itself.
    /// </summary>
    [Pending("update/mini")] public long RegisterResUpdateDel(List<string>? resPathList, MiniUpdateDelegate.ResUpdateComplete callback, object?[]? args) => -1;
    [Pending("update/mini")] public void UnRegisterResUpdateDel(long id) { }
    [Pending("update/mini")] public bool CheckResExistByName(string? bundleName, int bundleType, ref List<string>? miniResList, bool checkDep) => true;
}
