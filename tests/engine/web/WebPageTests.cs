/*
 * Loads small HTML files into a WebPage and checks the answers, messages, popups and text that
 * reach the game. What arrives is gathered in _heard in its order, and tests pump frames with
 * RunUntil until enough has come before they assert. Each test gets its own folder, which also
 * serves as the temporary folder until Dispose restores the former one. Pages run in a helper
 * program, so scripts that never end or exhaust their memory can be tried here.
 */
using Engine;
using Engine.Device;
using Engine.UI;
using Engine.Web;

namespace Tests;

public sealed class WebPageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("page").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so this still holds the value that the
    /// constructor is about to replace.
    /// </summary>
    private readonly string _temporaryBefore = Folders.Temporary;
    private readonly List<string> _heard = [];
    private readonly List<WebPage> _pages = [];

    public WebPageTests()
    {
        FrameLoop.Reset();
        Folders.Temporary = _folder;
    }

    public void Dispose()
    {
        // Pages go first, while their folder still exists.
        _pages.ForEach(page => page.Dispose());
        Folders.Temporary = _temporaryBefore;
        Directory.Delete(_folder, true);
    }

    private string Write(string name, string text)
    {
        string file = Path.Combine(_folder, name);
        File.WriteAllText(file, text);
        return "file://" + file;
    }

    [Fact]
    public void APageTalksToTheGameAndOpensAnother()
    {
        // The other two files must exist before the first page loads, because it names them
        // relative to its own address.
        Write("more.js", "function greet(name) { return 'hello ' + name; }");
        Write("second.html", "<p>second</p><script>close()</script>");
        string address = Write("first.html", """
            <title>Shop</title><style>p { color: red }</style>
            <h1>Wares</h1><p>One <b>sword</b>,
              two pills</p><p id="gold"></p>
            <script src="more.js"></script>
            <script>
              document.getElementById('gold').textContent = 'gold: ' + 2 * 3;
              window.postMessage(greet('game'));
              window.open('second.html');
            </script>
            """);

        WebView view = WebView.New();
        _pages.Add(view.Page);
        string? closed = null;
        view.Page.MessagePosted += _heard.Add;
        // The handler subscribes to the popup at once, because the second page closes itself as
        // soon as its script runs. The text is read at that moment to show that the content was
        // there by then.
        view.Page.PopupRequested += (opened, page) =>
        {
            _pages.Add(page);
            _heard.Add(Path.GetFileName(opened));
            page.CloseRequested += () => closed = page.Text;
        };
        view.Page.Load(address);
        // Run is called right after Load and must wait for the page, or the title would not yet be
        // "Shop".
        view.Page.Run("document.title + 1", _heard.Add);
        RunUntil(() => _heard.Count == 3 && closed != null);

        Assert.Equal(["hello game", "second.html", "Shop1"], _heard);
        Assert.Equal("second", closed);
        // Blocks begin new lines, while the bold word and the line break in the source melt into
        // the sentence. The last line was written by the script.
        Assert.Equal("Wares\nOne sword, two pills\ngold: 6", view.Page.Text);
        // The label is waited for separately, as the title may reach it later than the messages
        // arrive.
        RunUntil(() => view.Owner.GetComponentInChildren<Label>()!.Text.StartsWith("Shop"));
    }

    [Theory]
    [InlineData("while (true) {}")]
    [InlineData("function f() { f(); } f()")]
    [InlineData("var a = []; while (true) a.push(new Array(1000).join('x'));")]
    [InlineData("syntax error here")]
    [InlineData("document.GetType().Assembly.GetName().Name")]
    [InlineData("System.IO.File.ReadAllText('/etc/hostname')")]
    public void AHostileScriptEndsWithoutHarm(string code)
    {
        using var page = new WebPage();
        page.Load(Write("page.html", "<p>text</p>"));
        page.Run(code, answer => _heard.Add("answer " + answer));
        // A script that is stopped or fails answers with an empty text. The sum afterwards shows
        // that the same page still runs scripts.
        page.Run("1 + 1", _heard.Add);
        RunUntil(() => _heard.Count == 2);
        Assert.Equal(["answer ", "2"], _heard);
    }

    [Theory]
    [InlineData("var o = { toString() { return '' + o } }; '' + o")]
    [InlineData("var q = new Proxy({}, { get(t, k, r) { return r[k] } }); q.x")]
    [InlineData("var a = []; a[0] = a; a.flat(Infinity)")]
    public void AScriptCanEndItsPageAndNothingElse(string code)
    {
        using var page = new WebPage();
        page.Loaded += isRead => _heard.Add($"read {isRead}");
        // Each script recurses without end inside the engine: a conversion that needs itself, a
        // proxy that asks itself for the property, and an array that contains itself.
        page.Load(Write("broken.html", $"<p>before</p><script>{code}</script>"));
        page.Run("1 + 1", answer => _heard.Add("answer " + answer));
        // Here the page is lost: loading reports false and the waiting Run gets an empty answer
        // instead of 2. The text before the script remains.
        RunUntil(() => _heard.Count == 2);
        Assert.Equal("before", page.Text);

        // The same object must be able to load again and work as if new.
        page.Load(Write("whole.html", "<p>after</p>"));
        page.Run("1 + 1", _heard.Add);
        RunUntil(() => _heard.Count == 4);
        Assert.Equal(["read False", "answer ", "read True", "2"], _heard);
        Assert.Equal("after", page.Text);
    }

    [Fact]
    public void AFailedScriptLeavesTheOthers()
    {
        using var page = new WebPage();
        page.Loaded += isRead => _heard.Add($"read {isRead}");
        page.MessagePosted += _heard.Add;
        // "[[" is no valid selector and throws. The second script dies of it alone, and the third
        // catches it and reports before loading ends.
        page.Load(Write("page.html", """
            <script>syntax error</script>
            <script>document.querySelector('[[')</script>
            <script>try { document.querySelector('[[') } catch (e) { postMessage('caught') }</script>
            """));
        RunUntil(() => _heard.Count == 2);
        Assert.Equal(["caught", "read True"], _heard);
    }

    /// <summary>Whatever a page says or opens without end reaches the game in a measure that it bears within a frame.</summary>
    [Fact]
    public void APageCannotFloodTheGame()
    {
        using var page = new WebPage();
        int messages = 0;
        page.MessagePosted += _ => messages++;
        page.PopupRequested += Keep;
        string self = Write("self.html", $"<p>{new string('x', 3_000_000)}</p><script>while (true) open('self.html')</script>");
        page.Load(self);
        page.Run("while (true) postMessage('x')", _heard.Add);
        RunUntil(() => _heard.Count == 1);
        // Of three million characters only some ten thousand arrive. Messages and popups are
        // bounded likewise, and the lower bounds make sure that some do get through.
        Assert.InRange(page.Text.Length, 10_000, 30_000);
        Assert.InRange(messages, 1, 1000);
        Assert.InRange(_pages.Count, 1, 20);

        // Subscribes itself to every popup, so that pages opened by popups are counted and
        // disposed too.
        void Keep(string address, WebPage popup)
        {
            _pages.Add(popup);
            popup.PopupRequested += Keep;
        }
    }

    [Fact]
    public void AClosedPageLeavesNoProgram()
    {
        var page = new WebPage();
        page.Loaded += isRead => _heard.Add($"read {isRead}");
        page.Load(Write("page.html", "<p>text</p>"));
        RunUntil(() => _heard.Count == 1);
        // Shows that the helper is found by this name. Otherwise the wait for zero at the end
        // would prove nothing.
        Assert.NotEmpty(HelperPrograms.Named("WebPages"));
        // The page is kept busy, so that Dispose must end a program that would not finish by
        // itself.
        page.Run("while (true) {}");
        page.Dispose();
        RunUntil(() => HelperPrograms.Named("WebPages").Length == 0);
    }
}
