/*
 * Gives scripts members they can call without any effect: those with a result return 0, false or
 * the empty text, and the others do nothing. Nothing is stored between calls.
 */
namespace Client.Cinema;

// What scripts ask of motion capture.
public static partial class VizovaManager
{
    [Pending("cinema/motion")] public static float m_CurDownloadVideoProgress => 0;
    /// <summary>
    /// Returns without invoking done, so a caller must not make its next step depend on it.
    /// </summary>
    [Pending("cinema/motion")] public static void OnRequestUploadFile(string url, string fileKey, string path, string[]? key, string[]? value, Action<string> done) { }
    [Pending("cinema/motion")] public static float GetUploadFileProgress() => 0;
    [Pending("cinema/motion")] public static string RequestUploadFile(string url, string fileKey, string path, string[]? key, string[]? value) => "";
    [Pending("cinema/motion")] public static void StopUploadFile() { }
    [Pending("cinema/motion")] public static void RequestVizovaVideoStatus(string url, string[]? key, string[]? value, Action<string> done) { }
    [Pending("cinema/motion")] public static void OpenDialogSelVideo(string filter, string defExtension, Action<string> done) { }
    [Pending("cinema/motion")] public static void CheckVizovaAnimExit(string fileID, string animUrl, Action<bool, string> done) { }
    /// <summary>
    /// Answers false for any id, so callers see each video as absent.
    /// </summary>
    [Pending("cinema/motion")] public static bool CheckVizovaVideoExit(string fileID) => false;
    [Pending("cinema/motion")] public static string GetVizovaVideoSavePath(string fileID) => "";
    [Pending("cinema/motion")] public static void SaveVizovaVideo(string fileID) { }
    /// <summary>
    /// The callback isn't invoked here either. Its first argument is a bool, not a numeric code.
    /// </summary>
    [Pending("cinema/motion")] public static void DownloadVizovaVideo(string fileID, string resUrl, Action<bool, string> done) { }
    [Pending("cinema/motion")] public static void StopDownloadVizovaVideo(string fileID) { }
    [Pending("cinema/motion")] public static void ShareVizovaVideo(string fileID) { }
}
