using System.Net;
using System.Net.Http.Headers;

namespace Engine.Web;

/// <summary>
/// A stream that reads the body of an answer, for use on a worker thread. It fails if the server sends nothing for longer than the given time or
/// sends more than <see cref="LargestSize"/>. Every error is a <see cref="WebFailure"/>.
/// </summary>
public sealed class WebStream : Stream
{
    private readonly Stream _body;
    private readonly HttpResponseMessage? _answer;
    private readonly IdleTimeout _idleTimeout;
    private long _position;

    private WebStream(Stream body, IdleTimeout idleTimeout, long start, long length, HttpResponseMessage? answer = null)
    {
        _body = body;
        _idleTimeout = idleTimeout;
        _answer = answer;
        Start = start;
        BodyLength = length;
    }

    /// <summary>
    /// The position of this body within the whole file. It is 0 if the server can't send parts, even if a later start was requested.
    /// </summary>
    public long Start { get; }

    /// <summary>The length of this body as announced by the server, or -1.</summary>
    public long BodyLength { get; }

    /// <summary>The greatest size of this body in bytes. Reading more than this fails.</summary>
    public long LargestSize { get; set; } = WebRequest.UsualLargestSize;

    public override bool CanRead => true;

    public override bool CanSeek => false;

    public override bool CanWrite => false;

    public override long Length => BodyLength >= 0 ? BodyLength : throw new NotSupportedException("The server did not state a length");

    public override long Position
    {
        get => _position;
        set => throw new NotSupportedException();
    }

    /// <summary>
    /// Requests a file, starting from a given byte, and waits for the headers. The token aborts this call and all later reads, from any thread.
    /// </summary>
    public static WebStream Open(string address, long from = 0, double idleTimeout = IdleTimeout.UsualSeconds, CancellationToken abort = default)
    {
        var limit = new IdleTimeout(idleTimeout, abort);
        return Guarded(limit, () =>
        {
            if (WebAddress.LocalPath(address) is { } path)
                return OpenFile(path, from, limit);

            var message = new HttpRequestMessage(HttpMethod.Get, WebAddress.OnTheWeb(address));
            if (from > 0)
                message.Headers.Range = new RangeHeaderValue(from, null);
            return Exchange(message, from, limit);
        });
    }

    /// <summary>
    /// Sends a body that is written while it is being sent, so it can have any length. Returns when the headers of the answer have arrived.
    /// </summary>
    public static WebStream Post(string address, string contentType, Action<Stream> write, double idleTimeout = IdleTimeout.UsualSeconds, CancellationToken abort = default)
    {
        var limit = new IdleTimeout(idleTimeout, abort);
        return Guarded(limit, () =>
        {
            var message = new HttpRequestMessage(HttpMethod.Post, WebAddress.OnTheWeb(address)) { Content = new WrittenContent(write, limit) };
            message.Content.Headers.TryAddWithoutValidation("Content-Type", contentType);
            message.Headers.TransferEncodingChunked = true;
            return Exchange(message, 0, limit);
        });
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsMemory(offset, count));

    public int Read(Memory<byte> buffer)
    {
        try
        {
            _idleTimeout.Renew();
            ValueTask<int> reading = _body.ReadAsync(buffer, _idleTimeout.Token);
            int count = reading.IsCompletedSuccessfully ? reading.Result : reading.AsTask().GetAwaiter().GetResult();
            _idleTimeout.Rest();
            _position += count;
            return _position <= LargestSize ? count : throw WebFailure.TooLarge(LargestSize);
        }
        catch (Exception e)
        {
            throw WebClient.Explain(e, _idleTimeout.Aborted);
        }
    }

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            _body.Dispose();
            _answer?.Dispose();
            _idleTimeout.Dispose();
        }
        base.Dispose(disposing);
    }

    private static WebStream Guarded(IdleTimeout limit, Func<WebStream> open)
    {
        try
        {
            WebStream stream = open();
            limit.Rest();
            return stream;
        }
        catch (Exception e)
        {
            bool aborted = limit.Aborted;
            limit.Dispose();
            throw WebClient.Explain(e, aborted);
        }
    }

    private static WebStream OpenFile(string path, long from, IdleTimeout limit)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        file.Position = Math.Min(from, file.Length);
        return new WebStream(file, limit, file.Position, file.Length - file.Position);
    }

    private static WebStream Exchange(HttpRequestMessage message, long from, IdleTimeout limit)
    {
        limit.Renew();
        HttpResponseMessage answer = WebClient.Send(message, limit.Token).GetAwaiter().GetResult();
        try
        {
            // The request started exactly at the end of the file. This means that nothing is left to read, which isn't an error.
            if (answer.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable && answer.Content.Headers.ContentRange?.Length == from)
                return new WebStream(Null, limit, from, 0, answer);
            if (!answer.IsSuccessStatusCode)
                throw new WebFailure(WebOutcome.ProtocolError, $"HTTP/1.1 {(int)answer.StatusCode} {answer.ReasonPhrase}".TrimEnd(), (int)answer.StatusCode);

            long start = answer.StatusCode == HttpStatusCode.PartialContent ? answer.Content.Headers.ContentRange?.From ?? from : 0;
            return new WebStream(answer.Content.ReadAsStream(), limit, start, answer.Content.Headers.ContentLength ?? -1, answer);
        }
        catch
        {
            answer.Dispose();
            throw;
        }
    }
}
