/*
 * Asks the player, downloads a pack to a temporary folder and moves it to the bundles only after
 * the request has succeeded. StartUpdateDiffPack starts Run, which tries up to three times while
 * Show displays the progress of the current request. The callback gets 0 or an error code from
 * MoveIntoPlace, or an error code from Run if no attempt succeeded. The current request is kept in
 * a field so that OnDestroyed can abort it.
 */
using System.Collections;
using Engine.Device;
using Engine.Web;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>Downloads the pack with all changes since the installed version into the folder of the bundles.</summary>
public sealed class UpdatePackResController : Component
{
    private const int Attempts = 3;
    private const double SecondsAfterFailure = 1;

    private WebRequest? m_Request;

    internal static string TmpFolder => $"{ResourcePath.persistentBundlePath}/temp";

    /// <param name="updateSpaceSize">The size of the pack.</param>
    /// <param name="isCompressedFile">Whether the pack is unpacked later. That needs the same space once more.</param>
    public void StartUpdateDiffPack(string url, long updateSpaceSize, bool isCompressedFile, UpdateResComplete onUpdateResComplete)
    {
        StartupLogUtil.Log("进入差异包下载器", report_back: true);
        UpdateManager.GetInstance().ShowUIInfo(EUpdateType.EUpdate_UpdateDiffPack);
        StartRoutine(Run(url, updateSpaceSize, isCompressedFile, onUpdateResComplete));
    }

    protected override void OnDestroyed() => m_Request?.Abort();

    private IEnumerator Run(string url, long size, bool isCompressedFile, UpdateResComplete onUpdateResComplete)
    {
        // An interrupted run may have left a file as large as the pack. It is deleted before the free space is checked.
        ClearTmpFolder();
        // The first size is what the disk must hold, the second what is downloaded. A compressed
        // pack of 100 MB needs 200 MB of space, but is still a download of 100 MB.
        yield return DownloadQuestions.Ask(isCompressedFile ? size * 2 : size, size);

        // If this path is empty, the loop is skipped, and the run reports an error without sending
        // a request.
        string temporary = ResourcePath.PathInside(TmpFolder, FileUtils.GetFileNameWithSuffix(url));
        bool fetched = false, isWorthRetrying = true;
        for (int attempt = 1; attempt <= Attempts && isWorthRetrying && temporary.Length > 0; attempt++)
        {
            m_Request = WebRequest.Download(url, temporary);
            m_Request.LargestSize = AnnouncedSize.Largest(size);
            m_Request.Send();
            yield return Show(m_Request);
            fetched = m_Request.Succeeded;

            // An answer that is too large, or doesn't fit on the disk, isn't requested again.
            isWorthRetrying = m_Request.Outcome != WebOutcome.DataError;
            if (fetched)
                break;
            Log.Error($"下载{WebAddress.WithoutQuery(url)}过程中出现错误: {m_Request.Error}");
            // The wait grows with the attempts: 1 second after the first failure, 2 seconds after
            // the second. After the last attempt, or if a retry is pointless, the end is 0 and the
            // loop below doesn't wait.
            double end = isWorthRetrying && attempt < Attempts ? Time.RealSinceStart + SecondsAfterFailure * attempt : 0;
            while (Time.RealSinceStart < end)
                yield return null;
        }
        if (!fetched)
        {
            onUpdateResComplete(Network.Kind == NetworkKind.None ? ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK : ErrorMsgCodeDefine.ERR_DOWNLOAD_RES);
            yield break;
        }
        // The received size also serves as the total, so the display ends at full even if the
        // expected size was unknown.
        ShowDownloadDiffPackInfo(m_Request!.ReceivedBytes, m_Request.ReceivedBytes);
        onUpdateResComplete(MoveIntoPlace(temporary));
    }

    private static IEnumerator Show(WebRequest request)
    {
        // Ends after a failure as well as after a success. Run evaluates the result.
        for (long shown = 0; !request.IsDone;)
        {
            yield return null;
            if (request.ReceivedBytes == shown)
                continue;
            shown = request.ReceivedBytes;
            ShowDownloadDiffPackInfo(shown, Math.Max(request.ExpectedBytes, 0));
        }
    }

    /// <summary>
    /// A failure is only logged, so it doesn't keep Run from downloading.
    /// </summary>
    internal static void ClearTmpFolder()
    {
        try
        {
            FileUtils.DeleteOwnDirectory(TmpFolder);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{TmpFolder} could not be cleared: {exception.Message}");
        }
    }

    private static int MoveIntoPlace(string temporary)
    {
        try
        {
            // Replaces a pack of the same name. If the move fails, the callback gets an error
            // although the download succeeded.
            File.Move(temporary, $"{ResourcePath.persistentBundlePath}/{Path.GetFileName(temporary)}", overwrite: true);
            return 0;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"moving {temporary} into place");
            return ErrorMsgCodeDefine.ERR_DOWNLOAD_RES;
        }
    }
}
