using System.Text;
using Engine.Pictures;

namespace Engine.Web;

/// <summary>
/// A web request that runs in the background. The caller checks in each frame whether it is done, or lets a routine wait for it. Local files can be
/// read in the same way.
/// </summary>
public sealed partial class WebRequest : IOperation, IDisposable
{
    /// <summary>The default for <see cref="LargestSize"/>. It is enough for a picture or a list of files.</summary>
    internal const long UsualLargestSize = 64L << 20;

    private const int BlockSize = 64 * 1024;

    private readonly string _address;
    private readonly HttpMethod _method;
    private readonly HttpContent? _body;
    private readonly string? _targetFile;
    private readonly CancellationTokenSource _cancel = new();
    private readonly ManualResetEventSlim _ended = new();
    private List<(string Name, string Value)>? _headers;
    private byte[] _bytes = [];
    private string? _text;
    private int _largestSide;
    private Picture? _picture;
    private long _received;
    private long _expected = -1;
    private volatile bool _sent, _aborted, _isDone;

    private WebRequest(HttpMethod method, string address, HttpContent? body = null, string? targetFile = null)
    {
        _method = method;
        _address = address;
        _body = body;
        _targetFile = targetFile;
    }

    public static WebRequest Get(string address, double timeout = 0) => new(HttpMethod.Get, address) { Timeout = timeout };

    /// <summary>
    /// Downloads a PNG, JPEG or WebP picture and decodes it in the background. Any other content results in <see cref="WebOutcome.DataError"/>.
    /// </summary>
    /// <param name="largestSide">In pixels. Larger pictures are reduced to this size.</param>
    public static WebRequest GetPicture(string address, double timeout = 0, int largestSide = Picture.LargestSide)
        => new(HttpMethod.Get, address) { Timeout = timeout, _largestSide = largestSide };

    /// <summary>
    /// Downloads directly into a file, with little memory. The file appears when it is complete; after a failure, an existing one stays as it was.
    /// </summary>
    public static WebRequest Download(string address, string file, double timeout = 0) =>
        new(HttpMethod.Get, address, targetFile: file) { Timeout = timeout };

    /// <summary>Sends fields as a URL-encoded form.</summary>
    public static WebRequest Post(string address, IEnumerable<KeyValuePair<string, string>> fields, double timeout = 0) =>
        new(HttpMethod.Post, address, new FormUrlEncodedContent(fields)) { Timeout = timeout };

    /// <summary>Sends fields and files as a multipart form.</summary>
    public static WebRequest Post(string address, IEnumerable<FormPart> parts, double timeout = 0)
    {
        var form = new MultipartFormDataContent();
        foreach (FormPart part in parts)
        {
            var content = new ByteArrayContent(part.Bytes);
            if (part.ContentType is not null)
                content.Headers.TryAddWithoutValidation("Content-Type", part.ContentType);
            if (part.FileName is null)
                form.Add(content, part.Name);
            else
                form.Add(content, part.Name, part.FileName);
        }
        return new WebRequest(HttpMethod.Post, address, form) { Timeout = timeout };
    }

    /// <summary>Within how many seconds the whole answer must arrive. With 0 the request may take any time, as long as data keeps arriving.</summary>
    public double Timeout { get; set; }

    /// <summary>A request without a <see cref="Timeout"/> fails when no data has arrived for this many seconds.</summary>
    public double LongestSilence { get; set; } = IdleTimeout.UsualSeconds;

    /// <summary>The greatest size of the answer in bytes. The request fails as soon as the server announces or sends more.</summary>
    public long LargestSize { get; set; } = UsualLargestSize;

    public string Address => _address;

    public bool IsDone => _isDone;

    public WebOutcome Outcome { get; private set; }

    public bool Succeeded => Outcome == WebOutcome.Success;

    /// <summary>The reason for the failure. Null while the request is running and after success.</summary>
    public string? Error { get; private set; }

    /// <summary>The HTTP status, or 0 before there is one. A missing local file gives 404.</summary>
    public int Status { get; private set; }

    public long ReceivedBytes => Interlocked.Read(ref _received);

    /// <summary>The length of the answer as announced by the server, or -1.</summary>
    public long ExpectedBytes => Interlocked.Read(ref _expected);

    /// <summary>From 0 to 1. It also grows if the length is unknown, so that callers can tell a slow transfer from one that has stopped.</summary>
    public float Progress
    {
        get
        {
            if (_isDone && Succeeded)
                return 1;
            double received = ReceivedBytes, expected = ExpectedBytes;
            return (float)(expected > 0 ? Math.Min(received / expected, 1) : received / (received + 1_000_000));
        }
    }

    /// <summary>The bytes of the complete answer, also those of an error page. Empty until then, and for downloads into a file.</summary>
    public byte[] Bytes => _isDone ? _bytes : [];

    public string Text => _text ??= _isDone ? WithoutMark(_bytes) : "";

    /// <summary>The picture from <see cref="GetPicture"/>. Null until it has arrived and after a failure.</summary>
    public Picture? Picture => _isDone ? _picture : null;

    public WebRequest SetHeader(string name, string value)
    {
        (_headers ??= []).Add((name, value));
        return this;
    }

    /// <summary>Starts the request. Can only be called once.</summary>
    public WebRequest Send()
    {
        if (_sent)
            throw new InvalidOperationException("A request is sent once");
        _sent = true;
        _cancel.CancelAfter(TimeSpan.FromSeconds(Math.Min(Timeout > 0 ? Timeout : LongestSilence, int.MaxValue / 1000)));
        _ = Task.Run(Run);
        return this;
    }

    /// <summary>Blocks the thread until the request has ended. Only for starting the program, when nothing can continue without the answer.</summary>
    public WebRequest WaitUntilDone()
    {
        _ended.Wait();
        return this;
    }

    /// <summary>Aborts the request and drops what it has received.</summary>
    public void Abort()
    {
        if (_isDone || _aborted)
            return;
        _aborted = true;
        _cancel.Cancel();
        if (!_sent)
            End(WebClient.Explain(new OperationCanceledException(), aborted: true));
    }

    public void Dispose() => Abort();

    private static string WithoutMark(byte[] bytes)
    {
        ReadOnlySpan<byte> text = bytes;
        return Encoding.UTF8.GetString(text.StartsWith(Encoding.UTF8.Preamble) ? text[3..] : text);
    }
}
