/*
 * Connects scripts with VizovaManager to upload files, and to choose, check, download, save and
 * share videos. Web addresses and file paths pass through ScriptReach before the manager gets
 * them. Longer work answers through a script function that is run by RunLogged, while progress is
 * not pushed: scripts have to ask for it through the out parameters.
 */
using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// File uploads, and the service that turns a video into an animation. Calls that need a file id do nothing without one.
public sealed partial class CallHostFromLua
{
    public static void OnRequestUploadFile(string? url, string? fileKey, string? filePath, string[]? key, string[]? value, ScriptFunction? luafunc)
        => VizovaManager.OnRequestUploadFile(ScriptReach.Web(url), fileKey ?? "", ScriptReach.File(filePath), key, value, TextTo(luafunc));

    public static void GetUploadFileProgress(out float progress) => progress = VizovaManager.GetUploadFileProgress();

    /// <summary>
    /// Hands its answer back in ret within the call, where OnRequestUploadFile answers through a
    /// script function.
    /// </summary>
    public static void RequestUploadFile(string? url, string? fileKey, string? filePath, string[]? key, string[]? value, out string ret)
        => ret = VizovaManager.RequestUploadFile(ScriptReach.Web(url), fileKey ?? "", ScriptReach.File(filePath), key, value);

    public static void StopUploadFile() => VizovaManager.StopUploadFile();

    public static void RequestVizovaVideoStatus(string? url, string[]? key, string[]? value, ScriptFunction? luafunc)
        => VizovaManager.RequestVizovaVideoStatus(ScriptReach.Web(url), key, value, TextTo(luafunc));

    public static void OpenDialogSelVideo(string? filter, string? defExtension, ScriptFunction? luafunc)
        => VizovaManager.OpenDialogSelVideo(TextTo(luafunc));

    public static void CheckVizovaAnimExit(string? fileID, string? animUrl, ScriptFunction? luafunc)
    {
        // Without an id the script function is not called either, so a script must not wait for an
        // answer in that case.
        if (!string.IsNullOrEmpty(fileID))
            VizovaManager.CheckVizovaAnimExit(fileID, ScriptReach.Web(animUrl), (result, id) => RunLogged(luafunc?.Call().With(result).With(id)));
    }

    /// <summary>
    /// The id is tested first, so an empty one never reaches the manager and is reported like a
    /// video that is not there.
    /// </summary>
    public static void CheckVizovaVideoExit(string? fileID, out int isExit)
        => isExit = Flag(!string.IsNullOrEmpty(fileID) && VizovaManager.CheckVizovaVideoExit(fileID));

    public static void GetVizovaVideoSavePath(string? fileID, out string filePath)
        => filePath = string.IsNullOrEmpty(fileID) ? "" : VizovaManager.GetVizovaVideoSavePath(fileID);

    public static void SaveVizovaVideo(string? fileID) => VizovaManager.SaveVizovaVideo(fileID ?? "");

    public static void DownloadVizovaVideo(string? fileID, string? resUrl, ScriptFunction? luafunc)
    {
        if (!string.IsNullOrEmpty(fileID))
            VizovaManager.DownloadVizovaVideo(fileID, ScriptReach.Web(resUrl), (result, id) => RunLogged(luafunc?.Call().With(result).With(id)));
    }

    public static void GetDownloadVizovaVideoProgress(out float progress) => progress = VizovaManager.GetCurDownloadVizovaVideoProgress();

    public static void StopDownloadVizovaVideo(string? fileID)
    {
        // The id only decides whether to act. It is not passed on, so the stop is not tied to one
        // particular file.
        if (!string.IsNullOrEmpty(fileID))
            VizovaManager.StopDownloadVizovaVideo();
    }

    public static void ShareVizovaVideo(string? fileID)
    {
        if (!string.IsNullOrEmpty(fileID))
            VizovaManager.ShareVizovaVideo(fileID);
    }

    /// <summary>
    /// Returns an action even when there is no function, so the manager can invoke it without a
    /// null check. The ?. then skips the whole chain and RunLogged receives null.
    /// </summary>
    private static Action<string> TextTo(ScriptFunction? function) => text => RunLogged(function?.Call().With(text));
}
