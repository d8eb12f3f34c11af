using System.Collections.Concurrent;
using System.Security.Cryptography;
using Engine.Device;
using Engine.Web;

namespace Client.Update;

/// <summary>
/// Downloads files with four threads. Each file is first written with a temporary name. It replaces an older file when its size and its checksum are right.
/// If a download fails, it is tried again a little later, after the others.
/// </summary>
internal sealed class BundleDownloads
{
    private const int MAX_DOWNLOADING_COUNT = 4;
    private const int Attempts = 3;
    private const int BlockSize = 64 << 10;

    /// <summary>How many milliseconds pass before the second attempt. The pause doubles with each failure.</summary>
    private const int FirstPause = 500;

    private readonly string m_TargetFolder;
    private readonly string m_TmpFolder = UpdateResController.tmpCacheResPath;
    private readonly ConcurrentQueue<Wanted> m_Waiting;
    private readonly ConcurrentQueue<(BundleInfo Info, bool Succeeded)> m_Ended = [];
    private readonly CancellationTokenSource m_Stop = new();
    private readonly List<Thread> m_Workers = [];
    private int m_Working;
    private int m_Requests;
    private long m_Arriving;
    private volatile bool m_IsOffline;

    /// <param name="From">The file isn't requested before this time, in milliseconds of the system's clock.</param>
    private readonly record struct Wanted(BundleInfo Info, string Address, int Attempt, long From);

    /// <param name="root">The address of the folder on the server.</param>
    /// <param name="targetFolder">The folder in which the downloaded files are saved.</param>
    /// <param name="temporaries">The beginning of the temporary files' names. It must differ between downloads that run at the same time.</param>
    public BundleDownloads(string root, IEnumerable<BundleInfo> list, string targetFolder, string temporaries = "tmp")
    {
        m_TargetFolder = targetFolder;
        m_Waiting = new ConcurrentQueue<Wanted>(list.Select(info => new Wanted(info, $"{root}/{info.bundleName}", Attempt: 1, From: 0)));
        m_Working = Math.Min(MAX_DOWNLOADING_COUNT, m_Waiting.Count);
        for (int slot = m_Working - 1; slot >= 0; slot--)
        {
            string temporary = $"{m_TmpFolder}{temporaries}{slot}.r5";
            m_Workers.Add(new Thread(() => Work(temporary)) { IsBackground = true, Name = $"update {slot}" });
            m_Workers[^1].Start();
        }
    }

    /// <summary>True when all files have been downloaded or given up. Some outcomes may still wait for <see cref="TryTake"/>.</summary>
    public bool IsDone => Volatile.Read(ref m_Working) == 0;

    /// <summary>True when a file failed because the device had no network. The remaining files were not tried.</summary>
    public bool IsOffline => m_IsOffline;

    /// <summary>The received bytes of files whose outcome hasn't been taken yet.</summary>
    public long Arriving => Interlocked.Read(ref m_Arriving);

    /// <summary>Returns how many requests have ended since the last call. Each attempt to download a file counts.</summary>
    public int TakeRequestCount() => Interlocked.Exchange(ref m_Requests, 0);

    public bool TryTake(out BundleInfo info, out bool succeeded)
    {
        bool any = m_Ended.TryDequeue(out var ended);
        (info, succeeded) = ended;
        if (succeeded)
            Interlocked.Add(ref m_Arriving, -info.size);
        return any;
    }

    /// <summary>Returns when the threads have closed their temporary files, because the next downloads use the same ones, or after a second for each thread.</summary>
    public void Stop()
    {
        m_Stop.Cancel();
        m_Workers.ForEach(worker => worker.Join(TimeSpan.FromSeconds(1)));
    }

    private void Work(string temporary)
    {
        byte[] block = new byte[BlockSize];
        while (!m_Stop.IsCancellationRequested && m_Waiting.TryDequeue(out var wanted))
        {
            long pause = wanted.From - Environment.TickCount64;
            if (pause > 0)
                m_Stop.Token.WaitHandle.WaitOne((int)pause);
            Fetch(wanted, temporary, block);
        }
        try
        {
            if (File.Exists(temporary))
                File.Delete(temporary);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Info($"ClearTmpCacheRes error :{exception.Message}");
        }
        Interlocked.Decrement(ref m_Working);
    }

    /// <summary>Downloads a file and stores the result. After a failure, the file is put at the end of the queue.</summary>
    private void Fetch(Wanted wanted, string temporary, byte[] block)
    {
        var (info, address, attempt, _) = wanted;
        string target = ResourcePath.PathInside(m_TargetFolder, info.bundleName);
        bool succeeded = false;
        try
        {
            if (target.Length > 0)
            {
                FetchOnce(address, info, temporary, target, block);
                succeeded = true;
            }
        }
        catch (WebFailure failure)
        {
            if (GoesOn(failure))
                Report(failure, address, info, attempt);
            if (attempt < Attempts && !m_Stop.IsCancellationRequested)
            {
                // A cache may have answered with an older file of this name. The longer address avoids it.
                if (failure.Outcome == WebOutcome.DataError && attempt == 1)
                    address += $"?t={info.md5}";
                m_Waiting.Enqueue(new Wanted(info, address, attempt + 1, Environment.TickCount64 + (FirstPause << (attempt - 1))));
                return;
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"EmberWebRequest download write file :{temporary} error: {exception}!");
        }
        m_Ended.Enqueue((info, succeeded));
    }

    /// <summary>
    /// Whether to continue after a failure. The network is only checked after a failure, because a server on this computer can be reached without one. If there
    /// was an answer, even a wrong one, there is a network.
    /// </summary>
    private bool GoesOn(WebFailure failure)
    {
        if (failure.Outcome != WebOutcome.DataError && Network.Kind == NetworkKind.None)
        {
            m_IsOffline = true;
            m_Stop.Cancel();
        }
        return !m_Stop.IsCancellationRequested;
    }

    private static void Report(WebFailure failure, string address, BundleInfo info, int attempt)
    {
        if (failure.Outcome == WebOutcome.TimedOut)
            Log.Error($"EmberWebRequest download {address} timeout!");
        else if (failure.Outcome == WebOutcome.DataError)
            Log.Warning($"{address} is not the listed file: {failure.Message}");
        else
            Log.Error($"EmberWebRequest download {address} error: {failure.Message}!");
        if (attempt < Attempts)
            Log.Info($"EmberWebRequest download {info.bundleName} again, url:{address}, download count:{attempt}");
    }

    /// <summary>
    /// Downloads a file once. The received bytes are counted until the caller has taken the result. After a failure, they are subtracted at once.
    /// </summary>
    private void FetchOnce(string address, BundleInfo info, string temporary, string target, byte[] block)
    {
        long size = 0;
        try
        {
            Directory.CreateDirectory(m_TmpFolder);
            Receive(address, info, temporary, block, ref size);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(temporary, target, overwrite: true);
        }
        catch
        {
            Interlocked.Add(ref m_Arriving, -size);
            throw;
        }
        finally
        {
            Interlocked.Increment(ref m_Requests);
        }
    }

    private void Receive(string address, BundleInfo info, string temporary, byte[] block, ref long size)
    {
        using var answer = WebStream.Open(address, abort: m_Stop.Token);

        // An answer with more bytes than announced can't be the right file.
        answer.LargestSize = info.size;
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write, FileShare.None, 1))
            for (int count; (count = answer.Read(block)) > 0;)
            {
                file.Write(block, 0, count);
                sum.AppendData(block, 0, count);
                size += count;
                Interlocked.Add(ref m_Arriving, count);
            }
        if (size != info.size)
            throw new WebFailure(WebOutcome.DataError, $"{size} bytes instead of {info.size}");
        bool isRight = string.IsNullOrEmpty(info.md5)
            ? InstalledFiles.IsAsListed(temporary, info)
            : Convert.ToHexString(sum.GetHashAndReset()).Equals(info.md5, StringComparison.OrdinalIgnoreCase);
        if (!isRight)
            throw new WebFailure(WebOutcome.DataError, "another sum than listed");
    }
}
