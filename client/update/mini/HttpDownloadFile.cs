using System.Net;
using Engine.Web;

namespace Client.Update;

/// <summary>
/// Downloads one file after the other on the calling thread. Only a limited amount of data is read in each frame, so that the game itself still has enough of
/// the connection. Each download thread has its own object of this class. The result is 0 for a complete file, <see cref="Stopped"/>, or a negative error code.
/// </summary>
public sealed class HttpDownloadFile
{
    /// <summary>The result when <see cref="s_ForceBreak"/> has ended the download.</summary>
    public const int Stopped = 1;

    private const int PaceSleep = 3;

    /// <summary>How many bytes are read at once, and how often data is read in a frame.</summary>
    public static volatile int s_MaxReadStreamSize = 512, s_MaxReadStreamInterval = 25;

    /// <summary>If false, there is no time limit for the server's answer, and other codes are reported.</summary>
    public static volatile bool s_UseWebRequestAsync = true;

    /// <summary>After how many milliseconds without progress a download fails.</summary>
    public static volatile int s_AsyncTimeout = 20000;

    private static readonly Codes s_AsyncCodes = new(NoAnswer: -2, NotFound: -4, Status: -5, Length: -6, Stalled: -8, CutShort: -9, File: -11, Writing: -11, Other: -11);
    private static readonly Codes s_BlockingCodes = new(NoAnswer: -15, NotFound: -5, Status: -6, Length: -9, Stalled: -14, CutShort: -13, File: -11, Writing: -14, Other: -15);
    private static volatile CancellationTokenSource? s_Break;

    private byte[] btArray = new byte[512];
    private volatile int mTick;
    private int mStartTick;
    private int mReadIndex;

    private sealed record Codes(int NoAnswer, int NotFound, int Status, int Length, int Stalled, int CutShort, int File, int Writing, int Other);

    /// <summary>When this is set to true, all downloads stop at once. New ones can't start until it is false again. Main thread only.</summary>
    public static bool s_ForceBreak
    {
        get => s_Break?.IsCancellationRequested == true;
        set
        {
            if (s_Break == null || (!value && s_ForceBreak))
                s_Break = new CancellationTokenSource();
            if (value)
                s_Break.Cancel();
        }
    }

    /// <summary>This token is cancelled when all downloads are stopped. It stays cancelled when downloads are allowed again.</summary>
    internal static CancellationToken BreakToken => s_Break?.Token ?? default;

    public static bool IsForceBreak()
    {
        if (s_ForceBreak)
            Log.Info("提前强制退出下载");
        return s_ForceBreak;
    }

    /// <summary>Called each frame on the main thread.</summary>
    public void Update() => mTick++;

    /// <param name="reLoad">Set to false when the server doesn't have the file. It makes no sense to request it again then.</param>
    /// <param name="limit">Whether the download pauses between frames to stay slow.</param>
    /// <param name="downloadingInfo">Its count of received bytes is kept up to date.</param>
    /// <param name="mustGiveWay">While it answers true, the download leaves the line to others. Asked on the calling thread.</param>
    public int Download(string url, string localfile, uint fileSize, out bool reLoad, bool limit, MiniUpdateDownloadingInfo? downloadingInfo,
        Func<bool>? mustGiveWay = null)
    {
        reLoad = true;
        var (codes, timeout) = s_UseWebRequestAsync ? (s_AsyncCodes, s_AsyncTimeout / 1000.0) : (s_BlockingCodes, 0);
        var stop = BreakToken;
        bool isAnswered = false;
        FileStream? file = null;
        try
        {
            try
            {
                while (WaitForWay(mustGiveWay, stop))
                {
                    using var answer = WebStream.Open(url, from: file?.Length ?? 0, timeout, stop);
                    if (answer.BodyLength < 0 || answer.Start + answer.BodyLength != fileSize)
                        return codes.Length;
                    answer.LargestSize = fileSize;

                    isAnswered = true;
                    Directory.CreateDirectory(Path.GetDirectoryName(localfile)!);
                    file ??= File.Create(localfile);

                    // A server that can't send parts begins anew.
                    file.SetLength(answer.Start);
                    if (Receive(answer, file, limit, downloadingInfo, mustGiveWay, stop))
                        return file.Length == fileSize ? 0 : codes.CutShort;
                }
                return Stop();
            }
            finally
            {
                // On a full disk this fails, too.
                file?.Dispose();
            }
        }
        catch (WebFailure) when (stop.IsCancellationRequested)
        {
            return Stop();
        }
        catch (WebFailure failure)
        {
            reLoad = failure.Status != (int)HttpStatusCode.NotFound;
            return CodeOf(failure, url, codes, isAnswered);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Download : {url}  Exception  {exception.Message}");
            return file != null ? codes.Writing : codes.File;
        }
    }

    private static int Stop()
    {
        IsForceBreak();
        return Stopped;
    }

    private static int CodeOf(WebFailure failure, string url, Codes codes, bool isAnswered)
    {
        if (failure.Status != 0)
            return failure.Status == (int)HttpStatusCode.NotFound ? codes.NotFound : codes.Status;
        if (failure.Outcome == WebOutcome.TimedOut)
            return isAnswered ? codes.Stalled : codes.NoAnswer;
        if (isAnswered)
            return codes.CutShort;
        Log.Error($"Download : {url}  Exception  {failure.Message}");
        return codes.Other;
    }

    /// <summary>
    /// Waits until the line may be used. Returns false if the download was stopped. No connection is open meanwhile: the system would go on filling
    /// its buffers, which takes many seconds on a slow line.
    /// </summary>
    private static bool WaitForWay(Func<bool>? mustGiveWay, CancellationToken stop)
    {
        while (mustGiveWay?.Invoke() == true && !stop.IsCancellationRequested)
            Thread.Sleep(PaceSleep);
        return !stop.IsCancellationRequested;
    }

    /// <summary>Adds the answer to the file. Returns false if it ended early, because the download was stopped or must give way.</summary>
    private bool Receive(WebStream answer, FileStream file, bool limit, MiniUpdateDownloadingInfo? progress, Func<bool>? mustGiveWay, CancellationToken stop)
    {
        int chunkSize = Math.Max(1, s_MaxReadStreamSize);
        if (btArray.Length != chunkSize)
            btArray = new byte[chunkSize];

        progress?.m_CurDownloadBundleSize = (uint)file.Length;
        for (int count; (count = answer.Read(btArray.AsMemory())) > 0;)
        {
            if (!WaitForTurn(limit, stop))
                return false;
            file.Write(btArray, 0, count);
            progress?.m_CurDownloadBundleSize += (uint)count;
            if (answer.Position < answer.BodyLength && mustGiveWay?.Invoke() == true)
                return false;
        }
        return true;
    }

    private bool WaitForTurn(bool limit, CancellationToken stop)
    {
        if (++mReadIndex > s_MaxReadStreamInterval)
        {
            while (limit && mTick == mStartTick && !stop.IsCancellationRequested)
                Thread.Sleep(PaceSleep);
            (mStartTick, mReadIndex) = (mTick, 0);
        }
        return !stop.IsCancellationRequested;
    }
}
