using System.Text;
using Engine.Pictures;

namespace Engine.Web;

/// <summary>
/// One request whose caller looks every frame whether it has ended, or lets a routine wait for it. The transfer runs
/// beside the game. Local files are read the same way as web addresses.
/// </summary>
public sealed partial class WebRequest : IOperation, IDisposable
{
    /// <summary>What an answer may hold when nobody says otherwise: enough for a picture or a list of files.</summary>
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

    /// <summary>Fetches a PNG, JPEG or WebP file and decodes it beside the game. Anything else ends as a <see cref="WebOutcome.DataError"/>.</summary>
    /// <param name="largestSide">In pixels; a larger picture is made smaller.</param>
    public static WebRequest GetPicture(string address, double timeout = 0, int largestSide = Picture.LargestSide)
        => new(HttpMethod.Get, address) { Timeout = timeout, _largestSide = largestSide };

    /// <summary>
    /// Fetches straight into a file, holding no more than one block in memory. The file appears when it is complete;
    /// a transfer that fails leaves an older file as it was.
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

    /// <summary>Seconds from sending until the whole answer must be there; 0 gives it as long as bytes keep coming.</summary>
    public double Timeout { get; set; }

    /// <summary>Seconds without a byte after which a request without a <see cref="Timeout"/> is given up.</summary>
    public double LongestSilence { get; set; } = IdleTimeout.UsualSeconds;

    /// <summary>Bytes. A longer answer is refused, as soon as the server states its length or sends more.</summary>
    public long LargestSize { get; set; } = UsualLargestSize;

    public string Address => _address;

    public bool IsDone => _isDone;

    public WebOutcome Outcome { get; private set; }

    public bool Succeeded => Outcome == WebOutcome.Success;

    /// <summary>Why the request failed; null while it runs and after a success.</summary>
    public string? Error { get; private set; }

    /// <summary>The server's status, 0 before there is one. A local file that is missing gives 404.</summary>
    public int Status { get; private set; }

    public long ReceivedBytes => Interlocked.Read(ref _received);

    /// <summary>Length of the answer as the server stated it, -1 when it did not.</summary>
    public long ExpectedBytes => Interlocked.Read(ref _expected);

    /// <summary>
    /// From 0 to 1. Grows with everything that arrives, also when the length is unknown, so that a caller can tell a slow
    /// transfer from one that stands still.
    /// </summary>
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

    /// <summary>The answer's bytes once it is there, also those of an error page; empty before and for downloads to a file.</summary>
    public byte[] Bytes => _isDone ? _bytes : [];

    public string Text => _text ??= _isDone ? WithoutMark(_bytes) : "";

    /// <summary>What <see cref="GetPicture"/> has fetched; null before it is there and after a failure.</summary>
    public Picture? Picture => _isDone ? _picture : null;

    public WebRequest SetHeader(string name, string value)
    {
        (_headers ??= []).Add((name, value));
        return this;
    }

    /// <summary>Starts the transfer; once only.</summary>
    public WebRequest Send()
    {
        if (_sent)
            throw new InvalidOperationException("A request is sent once");
        _sent = true;
        _cancel.CancelAfter(TimeSpan.FromSeconds(Math.Min(Timeout > 0 ? Timeout : LongestSilence, int.MaxValue / 1000)));
        _ = Task.Run(Run);
        return this;
    }

    /// <summary>Blocks until the request has ended. Only for start-up steps that cannot go on without the answer.</summary>
    public WebRequest WaitUntilDone()
    {
        _ended.Wait();
        return this;
    }

    /// <summary>Ends a running request; what it had received is dropped.</summary>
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
