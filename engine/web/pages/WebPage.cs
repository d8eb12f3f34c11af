using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;
using Jint;
using Jint.Native;
using ScriptEngine = Jint.Engine;

namespace Engine.Web;

/// <summary>
/// A web page without pictures and styles: its title, its text, and its scripts, which may talk to the game with
/// "postMessage", open further pages and close their own. The page works beside the game; all events come on the main
/// thread.
/// </summary>
public sealed class WebPage : IDisposable
{
    private const double TimeOut = 15;
    private const int MostMemoryOfScripts = 64 << 20;

    private readonly Lock _gate = new();
    private readonly CancellationTokenSource _closed = new();
    private Task _work = Task.CompletedTask;
    private IHtmlDocument? _document;
    private ScriptEngine? _scripts;

    /// <summary>The page has read its document and run its scripts. With false it could not be read.</summary>
    public event Action<bool>? Loaded;

    /// <summary>The page says something to the game.</summary>
    public event Action<string>? MessagePosted;

    /// <summary>The page asks to be closed.</summary>
    public event Action? CloseRequested;

    /// <summary>The page wants another address opened in a page of its own, which is given and already loading.</summary>
    public event Action<string, WebPage>? PopupRequested;

    public string Address { get; private set; } = "";

    public string Title { get; private set; } = "";

    /// <summary>What the page says, in lines.</summary>
    public string Text { get; private set; } = "";

    public void Load(string address)
    {
        Address = address;
        Enqueue(() =>
        {
            WebRequest request = WebRequest.Get(address, TimeOut).Send().WaitUntilDone();
            if (request.Succeeded)
                Read(request.Text);
            else
                Log.Warning($"The page {address} cannot be read: {request.Error}");
            Tell(() => Loaded?.Invoke(request.Succeeded));
        });
    }

    /// <summary>Runs script code in the page, after all that was asked for earlier, and answers its value as text.</summary>
    public void Run(string code, Action<string>? answer = null) => Enqueue(() =>
    {
        string result = RunScript(code);
        if (answer is not null)
            Tell(() => answer(result));
    });

    public void Dispose() => _closed.Cancel();

    private void Enqueue(Action work)
    {
        lock (_gate)
            _work = _work.ContinueWith(_ => Guarded(work), TaskScheduler.Default);
    }

    private void Guarded(Action work)
    {
        try
        {
            if (!_closed.IsCancellationRequested)
                work();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"working on the page {Address}");
        }
    }

    private void Read(string text)
    {
        _document = new HtmlParser().ParseDocument(text);
        _scripts = NewScripts(new PageDocument(_document));

        // A script may close the page, and whoever hears of that reads what it said.
        Refresh();
        foreach (IElement script in _document.QuerySelectorAll("script").ToArray())
            RunScript(script.GetAttribute("src") is { Length: > 0 } source ? Fetch(source) : script.TextContent);
        Refresh();
    }

    private string Fetch(string source) =>
        Resolve(source) is { } address ? WebRequest.Get(address, TimeOut).Send().WaitUntilDone().Text : "";

    /// <summary>A link of this page as a full address. Pages of the web may not point at files of this machine.</summary>
    private string? Resolve(string link) =>
        Uri.TryCreate(Address, UriKind.Absolute, out Uri? page) && Uri.TryCreate(page, link, out Uri? full) && (page.IsFile || !full.IsFile)
            ? full.ToString()
            : null;

    private ScriptEngine NewScripts(PageDocument document)
    {
        // A page comes from outside: its scripts get time and memory by measure and see nothing of the game.
        var scripts = new ScriptEngine(options => options
            .TimeoutInterval(TimeSpan.FromSeconds(5))
            .LimitMemory(MostMemoryOfScripts)
            .LimitRecursion(200)
            .CancellationToken(_closed.Token));
        scripts.SetValue("window", scripts.Global);
        scripts.SetValue("document", document);
        scripts.SetValue("postMessage", (Action<JsValue>)(message => Post(message.ToString())));
        scripts.SetValue("close", (Action)(() => Tell(() => CloseRequested?.Invoke())));
        scripts.SetValue("open", (Action<string>)OpenPopup);
        return scripts;
    }

    private string RunScript(string code)
    {
        if (_scripts is null)
            return "";
        try
        {
            string result = _scripts.Evaluate(code).ToString();
            Refresh();
            return result;
        }
        catch (Exception e) when (e is JintException or TimeoutException or OperationCanceledException)
        {
            Log.Warning($"A script of the page {Address} failed: {e.Message}");
            return "";
        }
    }

    private void Refresh()
    {
        Title = _document?.Title ?? "";
        Text = PageText.Of(_document?.Body);
    }

    private void Post(string message) => Tell(() => MessagePosted?.Invoke(message));

    private void OpenPopup(string link)
    {
        if (Resolve(link) is not { } address)
            return;
        Tell(() =>
        {
            if (PopupRequested is not { } asked)
                return;
            var page = new WebPage();
            page.Load(address);
            asked(address, page);
        });
    }

    private void Tell(Action action) => MainThread.Post(() =>
    {
        if (!_closed.IsCancellationRequested)
            action();
    });
}
