using System.IO.Compression;
using System.Net;
using Engine.Web;

namespace Client.Update;

/// <summary>
/// Downloads an application package into its file, on a thread of its own. If the file already has a part of the package, only the rest is requested.
/// If the server can't send just the rest, the download starts from the beginning.
/// </summary>
/// <param name="blockSize">How many bytes are read between two pauses. Called before each read, because scripts change the value.</param>
/// <param name="rest">The pause after each block in milliseconds. It leaves network and processor to the game.</param>
/// <param name="tries">How many requests may be sent.</param>
internal sealed class AppDownload(string url, string file, long position, Func<int> blockSize, int rest, int tries)
{
    private const int PauseMilliseconds = 1000;

    private readonly CancellationTokenSource m_Stop = new();
    private readonly ManualResetEventSlim m_MayRun = new(true);
    private long m_Position = position;
    private long m_Total;
    private volatile bool m_HasAnswer;
    private volatile Outcome? m_Outcome;
    private Thread? m_Thread;
    private byte[] m_Block = [];

    /// <summary>How the download ended, with the reason if it failed.</summary>
    public sealed record Outcome(int Code, string Problem = "", bool IsTimeout = false);

    /// <summary>The number of bytes in the file.</summary>
    public long Position => Interlocked.Read(ref m_Position);

    /// <summary>The size of the whole package; 0 until the server has told it.</summary>
    public long Total => Interlocked.Read(ref m_Total);

    /// <summary>True when the server has begun to answer.</summary>
    public bool HasAnswer => m_HasAnswer;

    /// <summary>If true, the download pauses as soon as the size is known, before anything is written.</summary>
    public bool PausesAtAnswer { get; init; }

    /// <summary>The size in bytes that the publisher has announced. If the server's answer has no length, the package is checked against this.</summary>
    public long Announced { get; init; }

    /// <summary>How the download has ended; null while it is running.</summary>
    public Outcome? Ended => m_Outcome;

    public bool IsPaused
    {
        get => !m_MayRun.IsSet;
        set
        {
            if (value)
                m_MayRun.Reset();
            else
                m_MayRun.Set();
        }
    }

    public void Start()
    {
        m_Thread = new Thread(Run) { IsBackground = true, Name = "application package" };
        m_Thread.Start();
    }

    /// <summary>Stops the download and waits until nothing more is written. Then <see cref="Position"/> is the length of the file.</summary>
    public void Stop()
    {
        m_Stop.Cancel();
        m_Thread?.Join(PauseMilliseconds);
    }

    private void Run()
    {
        try
        {
            m_Outcome = Fetch();
        }
        catch (OperationCanceledException)
        {
            m_Outcome = new Outcome(UpdateAppController.ERR_DOWNLOAD_APP, "stopped");
        }
    }

    private Outcome Fetch()
    {
        var last = new Outcome(UpdateAppController.ERR_HTTP_REQUEST, "no request left");
        for (int left = Math.Max(tries, 1); left > 0; left--)
        {
            m_MayRun.Wait(m_Stop.Token);
            bool isAnswered = false;
            try
            {
                using var answer = Open();
                isAnswered = true;
                Interlocked.Exchange(ref m_Total, answer.BodyLength < 0 ? 0 : answer.Start + answer.BodyLength);
                if (PausesAtAnswer)
                    IsPaused = true;
                m_HasAnswer = true;
                m_MayRun.Wait(m_Stop.Token);
                if (Receive(answer))
                    return new Outcome(0);
                last = new Outcome(UpdateAppController.ERR_DOWNLOAD_APP, "the answer was cut short");
            }
            catch (WebFailure failure)
            {
                m_Stop.Token.ThrowIfCancellationRequested();
                Log.Warning($"{(isAnswered ? "DownloadApp" : "StaHttpWebDownload")} {failure.Message}");
                int code = isAnswered ? UpdateAppController.ERR_DOWNLOAD_APP : UpdateAppController.ERR_HTTP_REQUEST;
                last = new Outcome(code, failure.Message, failure.Outcome == WebOutcome.TimedOut);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"FileStream write {exception}");
                return new Outcome(UpdateAppController.ERR_WRITE_APP, exception.Message);
            }
            if (rest > 0 && left > 1)
                m_Stop.Token.WaitHandle.WaitOne(PauseMilliseconds);
        }
        return last;
    }

    /// <summary>Asks for the rest of the file, or for the whole package if the server can't continue there.</summary>
    private WebStream Open() => (Position > 0 ? OpenRest() : null) ?? WebStream.Open(url, abort: m_Stop.Token);

    private WebStream? OpenRest()
    {
        try
        {
            var answer = WebStream.Open(url, Position, abort: m_Stop.Token);
            if (answer.Start == Position)
                return answer;
            answer.Dispose();
        }
        catch (WebFailure failure) when (failure.Status == (int)HttpStatusCode.RequestedRangeNotSatisfiable)
        {
            Log.Info($"{file} is longer than the server's package");
        }
        return null;
    }

    /// <summary>Writes the answer to the file. Returns true when the package is complete.</summary>
    private bool Receive(WebStream answer)
    {
        answer.LargestSize = answer.BodyLength >= 0 ? answer.BodyLength : AnnouncedSize.Largest(Announced) - answer.Start;

        // A package is an archive. Some networks answer with their own web page instead, which must not be written to the file.
        int first = answer.ReadAtLeast(NextBlock(), "PK"u8.Length, throwOnEndOfStream: false);
        if (answer.Start == 0 && !m_Block.AsSpan(0, first).StartsWith("PK"u8))
            throw new WebFailure(WebOutcome.DataError, "the answer is no application package");

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var target = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read, 1);
        Interlocked.Exchange(ref m_Position, answer.Start);
        target.SetLength(Position);
        target.Position = Position;
        try
        {
            Copy(answer, first, target);
            bool isWhole = Total > 0 ? Position == Total : Position > 0 && Position >= AnnouncedSize.Least(Announced);
            if (!isWhole || IsArchive(target))
                return isWhole;

            // A cache may have only a part of the package, and send the length of this part. The next request asks for the rest.
            return first > 0 ? false : throw new WebFailure(WebOutcome.DataError, "the file is no application package");
        }
        catch (IOException failure)
        {
            // The answer is larger than the package can be, so the next try starts from the beginning.
            if (failure is WebFailure { Outcome: WebOutcome.DataError })
                Interlocked.Exchange(ref m_Position, 0);

            // When the disk is full, only a part of the last block is written.
            target.SetLength(Position);
            throw;
        }
    }

    /// <summary>Whether the file is a complete archive. Its directory is at the end.</summary>
    private static bool IsArchive(FileStream file)
    {
        try
        {
            using var archive = new ZipArchive(file, ZipArchiveMode.Read, leaveOpen: true);
            return archive.Entries.Count > 0;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    /// <param name="first">The size of the first block, which has already been read.</param>
    private void Copy(WebStream answer, int first, FileStream target)
    {
        for (int count = first; count > 0; count = answer.Read(NextBlock()))
        {
            target.Write(m_Block, 0, count);
            Interlocked.Add(ref m_Position, count);
            if (rest > 0)
                m_Stop.Token.WaitHandle.WaitOne(rest);
            m_MayRun.Wait(m_Stop.Token);
        }
    }

    private byte[] NextBlock()
    {
        int size = Math.Max(blockSize(), 2);
        return m_Block.Length == size ? m_Block : m_Block = new byte[size];
    }
}
