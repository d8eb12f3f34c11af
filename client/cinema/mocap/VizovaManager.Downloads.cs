/*
 * Downloads motions and videos into memory and moves them to their final place through a temporary
 * file. WWWDownloadRes drives it: it checks address and path, tries up to three times, lets Store
 * write the bytes, and then calls the callback with one final code. Videos share one routine and
 * one progress value, so a new video replaces the one before; motions aren't tracked and may run
 * side by side.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Engine.Device;
using Engine.Web;
using static Client.Cinema.ErrorVizovaMsgCodeDefine;

namespace Client.Cinema;

// Fetching motions and processed videos. Callbacks get a code of ErrorVizovaMsgCodeDefine and the file's id.
public static partial class VizovaManager
{
    private const int Attempts = 3;
    /// <summary>
    /// 512 shifted by 20 bits is 536,870,912 bytes, or 512 MiB.
    /// </summary>
    private const long LargestFile = 512L << 20;
    /// <summary>
    /// The transfer covers progress up to 0.8; 0.9 means all bytes have arrived and 1 that the file
    /// is in place.
    /// </summary>
    private const float ShareOfTransfer = 0.8f, ShareWhenReceived = 0.9f;

    private static Routine? m_CurDownloadVideoCo;
    private static float m_CurDownloadVideoProgress;

    public static string tmpCacheResPath => $"{Folders.Persistent}/temp/";

    /// <summary>Fetches a motion unless it is there already.</summary>
    public static void CheckVizovaAnimExit(string? fileID, string? animUrl, Action<int, string>? callback)
    {
        // An id that isn't plain leaves the path empty. No file exists there, and the download
        // then ends with ERR_DOWNLOAD_URL before any request.
        string path = IsPlainName(fileID) ? ResourceConst.GetVizovaAnimPath(fileID) : "";
        // For a file that is already there, the callback runs before this method returns.
        if (File.Exists(path))
            ResDownloaded(SUCCESS, fileID, callback);
        else
            Start(WWWDownloadRes(fileID, animUrl, path, callback, progress: null));
    }

    public static bool CheckVizovaVideoExit(string? fileID) => File.Exists(GetVizovaVideoSavePath(fileID));

    /// <summary>Empty for a name that leads elsewhere.</summary>
    public static string GetVizovaVideoSavePath(string? name)
        => IsPlainName(name) ? ResourcePath.PathInside($"{ResourcePath.persistentBundlePath}/vizova", $"{name}.mp4") : "";

    /// <summary>Downloads a video. One that is still being downloaded is given up.</summary>
    public static void DownloadVizovaVideo(string? fileID, string? url, Action<int, string>? callback)
    {
        StopDownloadVizovaVideo();
        m_CurDownloadVideoProgress = 0;
        var download = Start(WWWDownloadRes(fileID, url, GetVizovaVideoSavePath(fileID), callback, OnDownloadVizovaVideoProgress));

        // A download that fails at once has called its callback already, which may have begun the next download. That one must stay the current one.
        if (!download.IsDone)
            m_CurDownloadVideoCo = download;
    }

    public static float GetCurDownloadVizovaVideoProgress() => m_CurDownloadVideoProgress;

    public static void StopDownloadVizovaVideo()
    {
        // The progress value is left as it is; the next download resets it.
        m_CurDownloadVideoCo?.Stop();
        m_CurDownloadVideoCo = null;
    }

    public static void ResDownloaded(int code, string? fileID, Action<int, string>? callback) => callback?.Invoke(code, fileID ?? "");

    private static void OnDownloadVizovaVideoProgress(float progress) => m_CurDownloadVideoProgress = progress;

    // Ids come from the service and from other players, and become parts of several file names.
    private static bool IsPlainName([NotNullWhen(true)] string? id) => !string.IsNullOrEmpty(id) && !id.AsSpan().ContainsAny('/', '\\', '\0');

    private static IEnumerator WWWDownloadRes(string? fileID, string? url, string savePath, Action<int, string>? callback, Action<float>? progress)
    {
        if (string.IsNullOrEmpty(url) || savePath.Length == 0)
        {
            ResDownloaded(ERR_DOWNLOAD_URL, fileID, callback);
            yield break;
        }
        // Null means undecided and keeps the loop going; success or a final error ends it.
        int? code = null;
        for (int attempt = 1; code == null; attempt++)
        {
            // Only the first attempt reports, so a retry doesn't throw the progress back to 0.
            var report = attempt == 1 ? progress : null;
            // Disposed at the end of each round, so its bytes have to be stored within the same
            // round.
            using var request = WebRequest.Get(url);
            request.LargestSize = LargestFile;
            request.Send();
            while (!request.IsDone)
            {
                report?.Invoke(request.Progress * ShareOfTransfer);
                yield return null;
            }
            code = request.Succeeded ? Store(request.Bytes, fileID, savePath, report) : GiveUpOrRetry(request, fileID, attempt);
        }
        ResDownloaded(code.Value, fileID, callback);
    }

    /// <summary>Null asks for another attempt.</summary>
    private static int? GiveUpOrRetry(WebRequest request, string? fileID, int attempt)
    {
        // Without a network another attempt is pointless, so this ends at once, whatever the
        // attempt.
        if (Network.Kind == NetworkKind.None)
            return ERR_DOWNLOAD_NETWORK;
        Log.Warning($"Downloading {WebAddress.WithoutQuery(request.Address)} failed: {request.Error}");
        // Attempts count from 1: failures 1 and 2 ask for another try, the third is final.
        if (attempt >= Attempts)
            return ERR_DOWNLOAD_RES;
        Log.Info($"Downloading {fileID} from {WebAddress.WithoutQuery(request.Address)} again after attempt {attempt}");
        return null;
    }

    private static int Store(byte[] bytes, string? fileID, string savePath, Action<float>? progress)
    {
        progress?.Invoke(ShareWhenReceived);
        string temporary = $"{tmpCacheResPath}tmp{fileID}.r5";
        // Names the step about to run and is changed before the next one, so the handler returns
        // the code of the step that threw.
        int failure = ERR_WRITE_RES;
        try
        {
            Directory.CreateDirectory(tmpCacheResPath);
            // Writes beside the target first, so a failed write leaves an earlier file at savePath
            // untouched.
            File.WriteAllBytes(temporary, bytes);
            // Also covers creating the target folder, so a failure there is reported as
            // ERR_DELETE_RES.
            failure = ERR_DELETE_RES;
            Directory.CreateDirectory(Path.GetDirectoryName(savePath)!);
            // Needed because this form of File.Move throws when the target exists. Deleting a file
            // that isn't there is no error, as long as its folder exists.
            File.Delete(savePath);
            failure = ERR_MOVE_RES;
            File.Move(temporary, savePath);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Storing {temporary} as {savePath} failed: {exception.Message}");
            return failure;
        }
        progress?.Invoke(1);
        return SUCCESS;
    }
}
