/*
 * Sends one answer in two steps: Send settles the status, the first byte and the announced length,
 * then Copy writes the blocks at the permitted speed. The headers must be complete before Copy,
 * because the first write sends them. A planned fault changes single steps on this way. Exceptions
 * from a closed connection or a stopping server go to PublishServer, which aborts the response.
 */
using System.Globalization;
using System.Net;

namespace Sample.Server;

/// <summary>Sends an answer, starting at the requested byte, or with the planned error.</summary>
internal sealed class WebReply(PublishServer server, HttpListenerContext context, WebFault? fault, CancellationToken stop)
{
    private const int BlockSize = 64 << 10;

    private readonly HttpListenerResponse _response = context.Response;

    public async Task Send(Stream? body)
    {
        if (body == null || fault is WebFault.Missing or WebFault.Refused)
        {
            _response.StatusCode = (int)(fault == WebFault.Refused ? HttpStatusCode.InternalServerError : HttpStatusCode.NotFound);
            _response.Close();
            return;
        }

        long from = fault == WebFault.IgnoresRange ? 0 : RangeStart();
        // The check for a start above 0 lets an empty body through as a normal answer.
        if (from > 0 && from >= body.Length)
        {
            _response.StatusCode = (int)HttpStatusCode.RequestedRangeNotSatisfiable;
            _response.AddHeader("Content-Range", $"bytes */{body.Length}");
            _response.Close();
            return;
        }
        if (from > 0)
        {
            _response.StatusCode = (int)HttpStatusCode.PartialContent;
            _response.AddHeader("Content-Range", $"bytes {from}-{body.Length - 1}/{body.Length}");
        }
        // The end is a position in the body, not a count. For 1000 bytes from 400 it is 700: Half
        // announces the 300 bytes it sends, while Stalls and CutShort announce 600 and leave the
        // client waiting for the rest.
        long end = fault is WebFault.Stalls or WebFault.CutShort or WebFault.Half ? (from + body.Length) / 2 : body.Length;
        if (fault is WebFault.NoLength or WebFault.Endless)
            _response.SendChunked = true;
        else
            _response.ContentLength64 = (fault == WebFault.Half ? end : body.Length) - from;
        body.Position = from;
        await Copy(body, end);
        // The fault never changes, so only an exception ends this loop.
        while (fault == WebFault.Endless)
        {
            body.Position = 0;
            await Copy(body, body.Length);
        }
        if (fault == WebFault.Stalls)
            await Task.Delay(Timeout.Infinite, stop);
        if (fault == WebFault.CutShort)
            _response.Abort();
        else
            _response.Close();
    }

    private async Task Copy(Stream body, long end)
    {
        server.BeginSending();
        try
        {
            // A twentieth of the limit keeps pauses short: at 102,400 bytes a second, a block has
            // 5120 bytes and a lone answer waits 50 ms after each.
            byte[] block = new byte[server.BytesPerSecond > 0 ? Math.Clamp(server.BytesPerSecond / 20, 1, BlockSize) : BlockSize];
            while (body.Position < end)
            {
                int count = await body.ReadAsync(block.AsMemory(0, (int)Math.Min(block.Length, end - body.Position)), stop);
                if (fault == WebFault.OtherContent)
                    block.AsSpan(0, count).Reverse();
                await _response.OutputStream.WriteAsync(block.AsMemory(0, count), stop);
                if (server.CountSent(count) is { Ticks: > 0 } pause)
                    await Task.Delay(pause, stop);
            }
            await _response.OutputStream.FlushAsync(stop);
        }
        finally
        {
            // CountSent multiplies the pause by the number of active answers, so a failed one must
            // be taken off too, or the others would stay slowed.
            server.EndSending();
        }
    }

    /// <summary>
    /// Only the start counts: "bytes=400-499" gives 400 and the answer runs to the end of the body.
    /// "bytes=-500" has no start and gives 0.
    /// </summary>
    private long RangeStart()
        => context.Request.Headers["Range"] is { } range && range.StartsWith("bytes=", StringComparison.Ordinal)
            && long.TryParse(range["bytes=".Length..range.IndexOf('-')], CultureInfo.InvariantCulture, out long start) ? start : 0;
}
