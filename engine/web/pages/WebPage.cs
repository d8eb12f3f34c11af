using Engine.Device;

namespace Engine.Web;

/// <summary>
/// A web page without pictures and styles. It has a title, a text and scripts. The scripts can send messages to the game with "postMessage", open
/// further pages and close their own. Each page runs in a separate program, so its scripts can't harm the game. All events are raised on the main
/// thread.
/// </summary>
public sealed class WebPage : IDisposable
{
    private const double TimeOut = 15;

    /// <summary>The greatest size of a document or script, in bytes.</summary>
    private const long LargestFile = 8 << 20;

    /// <summary>
    /// How many further pages may be opened by a page and by the pages that it has opened. The count starts again when the game calls
    /// <see cref="Load"/> or <see cref="Run"/>.
    /// </summary>
    private const int MostPopups = 8;

    private sealed class Allowance
    {
        public int Popups = MostPopups;
    }

    private readonly Lock _gate = new();
    private Task _work = Task.CompletedTask;
    private PageProgram? _program;
    private Allowance _allowance = new();
    private volatile bool _closed;

    /// <summary>Called when the page has read its document and run its scripts. False means that it couldn't be read.</summary>
    public event Action<bool>? Loaded;

    /// <summary>Called with a message from the page's scripts.</summary>
    public event Action<string>? MessagePosted;

    /// <summary>Called when the page wants to be closed.</summary>
    public event Action? CloseRequested;

    /// <summary>Called when the page has opened another address. The new page is passed too and is already loading.</summary>
    public event Action<string, WebPage>? PopupRequested;

    public string Address { get; private set; } = "";

    private string LoggedAddress => WebAddress.WithoutQuery(Address);

    public string Title { get; private set; } = "";

    /// <summary>The visible text of the page, in lines. Very long texts are cut off.</summary>
    public string Text { get; private set; } = "";

    public void Load(string address)
    {
        _allowance = new Allowance();
        Begin(address);
    }

    /// <summary>Runs a script in the page, after all earlier requests. The result is passed as text.</summary>
    public void Run(string code, Action<string>? answer = null)
    {
        _allowance = new Allowance();
        Enqueue(() =>
        {
            string result = Order(PageWord.Run, code) ?? "";
            if (answer is not null)
                Tell(() => answer(result));
        });
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _closed = true;
            _program?.Dispose();
        }
    }

    private void Begin(string address)
    {
        Address = address;
        Enqueue(() =>
        {
            using WebRequest request = Request(address);
            StartProgram();
            bool isRead = request.WaitUntilDone().Succeeded;
            if (!isRead)
                Log.Warning($"The page {WebAddress.WithoutQuery(address)} cannot be read: {request.Error}");
            isRead = isRead && Order(PageWord.Read, request.Text) is not null;
            Tell(() => Loaded?.Invoke(isRead));
        });
    }

    private static WebRequest Request(string address)
    {
        WebRequest request = WebRequest.Get(address, TimeOut);
        request.LargestSize = LargestFile;
        return request.Send();
    }

    private void Enqueue(Action work)
    {
        lock (_gate)
            _work = _work.ContinueWith(_ => Guarded(work), TaskScheduler.Default);
    }

    private void Guarded(Action work)
    {
        try
        {
            if (!_closed)
                work();
        }
        catch (Exception e)
        {
            if (!_closed)
                Log.Exception(e, $"working on the page {LoggedAddress}");
        }
    }

    private void StartProgram()
    {
        if (_program is not null)
            return;
        Title = Text = "";
        try
        {
            var program = new PageProgram();
            lock (_gate)
            {
                _program = program;
                if (_closed)
                    program.Dispose();
            }
        }
        catch (InvalidDataException e)
        {
            Log.Warning($"No page can be shown: {e.Message}");
        }
    }

    /// <summary>Sends an order to the program and handles all messages until the order is done. Returns null if the program has ended.</summary>
    private string? Order(PageWord order, string text)
    {
        if (_program is not { } program)
            return null;
        try
        {
            program.Say(order, text);
            while (true)
            {
                var (word, said) = program.Hear();
                if (word == PageWord.Done)
                    return said;
                Take(program, word, said);
            }
        }
        catch (IOException) when (!_closed)
        {
            Log.Warning($"The page {LoggedAddress} has ended: {program.WhyEnded()}");
            lock (_gate)
                _program = null;
            program.Dispose();
            return null;
        }
    }

    private void Take(PageProgram program, PageWord word, string said)
    {
        switch (word)
        {
            case PageWord.Title:
                Title = said;
                break;
            case PageWord.Text:
                Text = said;
                break;
            case PageWord.Fetch:
                program.Say(PageWord.Fetched, Fetch(said));
                break;
            case PageWord.Post:
                Tell(() => MessagePosted?.Invoke(said));
                break;
            case PageWord.Open:
                OpenPopup(said);
                break;
            case PageWord.Close:
                Tell(() => CloseRequested?.Invoke());
                break;
            case PageWord.Complaint:
                Log.Warning($"A script of the page {LoggedAddress} failed: {said}");
                break;
        }
    }

    private string Fetch(string source)
    {
        if (Resolve(source) is not { } address)
            return "";
        if (IsByHttps(Address) && !IsByHttps(address))
        {
            // Whoever can change an unprotected script on its way would control the protected page with it.
            Log.Warning($"The page {LoggedAddress} may not run the unprotected script {WebAddress.WithoutQuery(address)}");
            return "";
        }
        using WebRequest request = Request(address);
        return request.WaitUntilDone().Text;
    }

    private static bool IsByHttps(string address) => address.StartsWith("https:", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Converts a link of this page to a complete address. Web pages can't link to files on this computer, and the game's own pages only to the
    /// game's own files.
    /// </summary>
    private string? Resolve(string link) =>
        Uri.TryCreate(Address, UriKind.Absolute, out Uri? page) && Uri.TryCreate(page, link, out Uri? full)
        && (full.IsFile ? page.IsFile && Folders.IsOwn(full.LocalPath) : WebAddress.IsOnTheWeb(full.ToString()))
            ? full.ToString()
            : null;

    private void OpenPopup(string link)
    {
        if (Resolve(link) is not { } address)
            return;
        Tell(() =>
        {
            if (PopupRequested is not { } asked)
                return;
            if (--_allowance.Popups < 0)
            {
                Log.Warning($"The page {LoggedAddress} opens too many others");
                return;
            }
            var page = new WebPage { _allowance = _allowance };
            page.Begin(address);
            asked(address, page);
        });
    }

    private void Tell(Action action) => MainThread.Post(() =>
    {
        if (!_closed)
            action();
    });
}
