/*
 * Lets a callback produce a request body piece by piece. HttpClient calls SerializeToStreamAsync,
 * which hands the callback a write-only stream, and each write there blocks until the connection
 * has taken the bytes.
 */
using System.Net;

namespace Engine.Web;

/// <summary>A request body that is written while it is being sent, so that it is never completely in memory.</summary>
internal sealed class WrittenContent(Action<Stream> write, IdleTimeout idleTimeout) : HttpContent
{
    protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context)
    {
        write(new Sending(stream, idleTimeout));
        // The last write started the idle time, so it is renewed here to give the server a full
        // period to answer.
        idleTimeout.Renew();
        return Task.CompletedTask;
    }

    protected override bool TryComputeLength(out long length)
    {
        // False leaves the length unknown, so no Content-Length is sent and the body goes out in
        // chunks.
        length = 0;
        return false;
    }

    private sealed class Sending(Stream target, IdleTimeout idleTimeout) : Stream
    {
        public override bool CanRead => false;

        public override bool CanSeek => false;

        public override bool CanWrite => true;

        public override long Length => throw new NotSupportedException();

        public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

        public override void Write(byte[] buffer, int offset, int count)
        {
            // Renewing per write limits each pause, not the whole upload, so a long body may
            // exceed the idle time in total.
            idleTimeout.Renew();
            target.WriteAsync(buffer.AsMemory(offset, count), idleTimeout.Token).AsTask().GetAwaiter().GetResult();
        }

        public override void Flush() => target.Flush();

        public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();

        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

        public override void SetLength(long value) => throw new NotSupportedException();
    }
}
