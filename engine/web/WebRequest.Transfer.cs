/*
 * Carries one request from its start to its end on background threads, for local paths as well as
 * web addresses. Run picks the source, and either way the data passes through Receive into memory
 * or into the target file. The receiving loops report each piece to NoteReceived, which enforces
 * the size limit and postpones the timeout. Errors travel as exceptions up to Run, which converts
 * them and hands the result to End. Timeouts and aborts both arrive through the shared _cancel
 * token.
 */
using System.Buffers;
using Engine.Pictures;

namespace Engine.Web;

/// <summary>The part that sends the request and receives the answer, on other threads than the game.</summary>
public sealed partial class WebRequest
{
    /// <summary>
    /// Send doesn't await this task, so an exception that escaped would go unnoticed and leave the
    /// request pending.
    /// </summary>
    private async Task Run()
    {
        WebFailure? failure = null;
        try
        {
            if (WebAddress.LocalPath(_address) is { } path)
                await ReadFile(path);
            else
                await Exchange();
            // Only GetPicture sets a side above 0. Decoding here keeps that work off the game's
            // thread.
            if (_largestSide > 0)
                _picture = Picture.Decode(_bytes, _largestSide) ?? throw new WebFailure(WebOutcome.DataError, "The answer is no picture", Status);
        }
        catch (Exception e)
        {
            // A timeout and an abort cancel the same token; only _aborted tells them apart.
            failure = WebClient.Explain(e, _aborted);
        }
        End(failure);
    }

    // The flag is set last, so that other threads that see it also see the complete result.
    private void End(WebFailure? failure)
    {
        if (failure is not null)
        {
            Outcome = failure.Outcome;
            Error = failure.Message;
            // A failure without a status keeps the one already received: a timeout in the middle
            // of a 200 answer still reports 200.
            if (failure.Status != 0)
                Status = failure.Status;
        }
        else
        {
            Outcome = WebOutcome.Success;
        }
        _body?.Dispose();
        _cancel.CancelAfter(System.Threading.Timeout.Infinite);
        _isDone = true;
        // Comes after _isDone, so that a thread woken in WaitUntilDone finds the request done.
        _ended.Set();
    }

    private async Task ReadFile(string path)
    {
        if (_method != HttpMethod.Get)
            throw new WebFailure(WebOutcome.ProtocolError, "A local file can only be read", 405);
        await using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 1, FileOptions.SequentialScan);
        Status = 200;
        // With the length known, a file that is too large fails before its first byte is read.
        Interlocked.Exchange(ref _expected, file.Length);
        await Receive(file);
    }

    private async Task Exchange()
    {
        using var message = new HttpRequestMessage(_method, WebAddress.OnTheWeb(_address)) { Content = _body };
        foreach (var (name, value) in _headers ?? [])
            if (!message.Headers.TryAddWithoutValidation(name, value))
                _body?.Headers.TryAddWithoutValidation(name, value);

        using HttpResponseMessage answer = await WebClient.Send(message, _cancel.Token);
        Status = (int)answer.StatusCode;
        Interlocked.Exchange(ref _expected, answer.Content.Headers.ContentLength ?? -1);

        await using Stream body = await answer.Content.ReadAsStreamAsync(_cancel.Token);
        if (answer.IsSuccessStatusCode)
        {
            await Receive(body);
            return;
        }
        // An error page goes into memory even for a download, so the target file isn't touched.
        await ReceiveIntoMemory(body);
        throw new WebFailure(WebOutcome.ProtocolError, $"HTTP/1.1 {Status} {answer.ReasonPhrase}".TrimEnd(), Status);
    }

    private Task Receive(Stream source) => _targetFile is null ? ReceiveIntoMemory(source) : ReceiveIntoFile(source, _targetFile);

    /// <summary>Called whenever data has arrived, and with 0 for the headers. Checks the size limit and restarts the time limit.</summary>
    private void NoteReceived(int count)
    {
        // An announced length counts at once, while an unknown one is -1 and leaves the received
        // total to decide.
        if (Math.Max(Interlocked.Add(ref _received, count), ExpectedBytes) > LargestSize)
            throw WebFailure.TooLarge(LargestSize, Status);
        if (Timeout <= 0)
            _cancel.CancelAfter(TimeSpan.FromSeconds(LongestSilence));
    }

    private async Task ReceiveIntoMemory(Stream source)
    {
        NoteReceived(0);

        // The length that the server announces isn't trusted. The buffer only grows as data arrives, so that a false length can't use up the memory.
        byte[] buffer = new byte[Math.Clamp(ExpectedBytes, 512, 1024 * 1024)];
        int length = 0;
        while (true)
        {
            int count = await source.ReadAsync(buffer.AsMemory(length), _cancel.Token);
            if (count == 0)
                break;
            length += count;
            NoteReceived(count);
            if (length < buffer.Length)
                continue;
            // The buffer is full and nothing more is due, which saves enlarging it just to read
            // the end.
            if (length == ExpectedBytes)
                break;
            if (length == Array.MaxLength)
                throw new WebFailure(WebOutcome.DataError, "The answer is too long to be held in memory");
            // With 10 MiB announced the buffer grows from 1 to 4 to 10 MiB; with no length, from
            // 512 to 1024 to 2048 bytes. The long factors prevent an overflow.
            long wanted = ExpectedBytes > length ? Math.Min(ExpectedBytes, length * 4L) : length * 2L;
            Array.Resize(ref buffer, (int)Math.Min(wanted, Array.MaxLength));
        }
        if (length < buffer.Length)
            Array.Resize(ref buffer, length);
        _bytes = buffer;
    }

    private async Task ReceiveIntoFile(Stream source, string file)
    {
        NoteReceived(0);
        // Lies beside the target, so that the final move is a rename within one folder. The GUID
        // keeps simultaneous downloads apart.
        string unfinished = $"{file}.{Guid.NewGuid():N}.part";
        byte[] block = ArrayPool<byte>.Shared.Rent(BlockSize);
        try
        {
            if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
                Directory.CreateDirectory(folder);
            await using (var target = new FileStream(unfinished, FileMode.CreateNew, FileAccess.Write, FileShare.Read, 1))
            {
                int count;
                while ((count = await source.ReadAsync(block, _cancel.Token)) > 0)
                {
                    NoteReceived(count);
                    await target.WriteAsync(block.AsMemory(0, count), _cancel.Token);
                }
            }
            // An abort after the last read must still leave the existing file alone.
            _cancel.Token.ThrowIfCancellationRequested();
            File.Move(unfinished, file, overwrite: true);
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(block);
        }
    }
}
