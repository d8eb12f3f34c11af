using Engine;
using Engine.UI;
using Engine.Web;

namespace Tests;

public sealed class WebPageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("page").FullName;
    private readonly List<string> _heard = [];

    public WebPageTests() => FrameLoop.Reset();

    public void Dispose() => Directory.Delete(_folder, true);

    private string Write(string name, string text)
    {
        string file = Path.Combine(_folder, name);
        File.WriteAllText(file, text);
        return "file://" + file;
    }

    [Fact]
    public void APageTalksToTheGameAndOpensAnother()
    {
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
        string? closed = null;
        view.Page.MessagePosted += _heard.Add;
        view.Page.PopupRequested += (opened, page) =>
        {
            _heard.Add(Path.GetFileName(opened));
            page.CloseRequested += () => closed = page.Text;
        };
        view.Page.Load(address);
        view.Page.Run("document.title + 1", _heard.Add);
        RunUntil(() => _heard.Count == 3 && closed != null);

        Assert.Equal(["hello game", "second.html", "Shop1"], _heard);
        Assert.Equal("second", closed);
        Assert.Equal("Wares\nOne sword, two pills\ngold: 6", view.Page.Text);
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
        page.Run("1 + 1", _heard.Add);
        RunUntil(() => _heard.Count == 2);
        Assert.Equal(["answer ", "2"], _heard);
    }
}
