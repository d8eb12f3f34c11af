using System.Diagnostics;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;
using Engine.Web;
using Jint;
using Jint.Native;
using ScriptEngine = Jint.Engine;

namespace WebPages;

/// <summary>A web page: its document, its scripts, and the functions through which scripts can talk to the game.</summary>
internal sealed class Page(Func<(PageWord Word, string Text)> next, BinaryWriter answers)
{
    private const int MostMemoryOfScripts = 64 << 20;
    private const int LongestTitle = 200, LongestComplaint = 500;

    /// <summary>How often scripts may call the game during one order, and how many characters each call may have.</summary>
    private const int MostCalls = 100, LongestCall = 1 << 16;

    /// <summary>After this many failed scripts during one order, the others aren't run.</summary>
    private const int MostFailures = 50;

    /// <summary>Limited because the game may have to download each of them, one after the other.</summary>
    private const int MostScripts = 200;

    /// <summary>Time limits for a single script and for all scripts of one order.</summary>
    private static readonly TimeSpan s_longestScript = TimeSpan.FromSeconds(5), s_longestOrder = TimeSpan.FromSeconds(10);

    private readonly Stopwatch _busy = new();
    private IHtmlDocument? _document;
    private ScriptEngine? _scripts;
    private string _title = "", _text = "";
    private int _calls, _failures;

    /// <summary>Reads a small page, so that .NET compiles the code that every page needs while the game is still downloading the document.</summary>
    public static void WarmUp() =>
        new Page(() => default, new BinaryWriter(Stream.Null)).Read("<title>page</title><p id=\"a\">text</p><script>document.getElementById('a').textContent = 1 + 1</script>");

    /// <summary>Carries out the orders of the game, one after the other.</summary>
    public void Work()
    {
        while (true)
        {
            var (word, text) = next();
            _calls = _failures = 0;
            _busy.Reset();
            string answer = "";
            if (word == PageWord.Read)
                Read(text);
            else
                answer = Run(text);
            Say(PageWord.Done, answer);
            answers.Flush();
        }
    }

    private void Read(string text)
    {
        _document = new HtmlParser().ParseDocument(text);
        _scripts = NewScripts(new PageDocument(_document));

        // Sends the title and text before any script runs. A script may close the page, and the game then uses what it has received.
        Refresh();
        foreach (IElement script in _document.QuerySelectorAll("script").Take(MostScripts).ToArray())
            Run(script.GetAttribute("src") is { Length: > 0 } source ? Fetch(source) : script.TextContent);
    }

    private string Fetch(string source)
    {
        Say(PageWord.Fetch, source);
        answers.Flush();
        return next().Text;
    }

    private ScriptEngine NewScripts(PageDocument document)
    {
        // Pages come from the internet. So their scripts are limited in time and memory and have no access to this program.
        var scripts = new ScriptEngine(options => options
            .TimeoutInterval(s_longestScript)
            .LimitMemory(MostMemoryOfScripts)
            .LimitRecursion(200)
            .CatchClrExceptions());
        scripts.SetValue("window", scripts.Global);
        scripts.SetValue("document", document);
        scripts.SetValue("postMessage", (Action<JsValue>)(message => Call(PageWord.Post, message.ToString())));
        scripts.SetValue("close", (Action)(() => Call(PageWord.Close, "")));
        scripts.SetValue("open", (Action<string>)(link => Call(PageWord.Open, link)));
        return scripts;
    }

    /// <summary>Runs a script and returns its value as text, or an empty text when it fails. The page's other scripts still run.</summary>
    private string Run(string code)
    {
        if (_failures >= MostFailures || _busy.Elapsed > s_longestOrder)
            return "";
        _busy.Start();
        string result = "";
        try
        {
            result = _scripts?.Evaluate(code).ToString() ?? "";
            if (result.Length > LongestCall)
                throw new InvalidOperationException("its value is too long");
        }
        catch (Exception e)
        {
            _failures++;
            Say(PageWord.Complaint, PageText.Cut(e.Message, LongestComplaint));
            result = "";
        }
        Refresh();
        _busy.Stop();
        return result;
    }

    private void Refresh()
    {
        Tell(PageWord.Title, PageText.Cut(_document?.Title ?? "", LongestTitle), ref _title);
        Tell(PageWord.Text, PageText.Of(_document?.Body), ref _text);
        answers.Flush();
    }

    private void Tell(PageWord word, string text, ref string told)
    {
        if (text == told)
            return;
        told = text;
        Say(word, text);
    }

    private void Call(PageWord word, string text)
    {
        if (++_calls > MostCalls || text.Length > LongestCall)
            throw new InvalidOperationException("the page says too much to the game");
        Say(word, text);
    }

    private void Say(PageWord word, string text)
    {
        answers.Write((byte)word);
        answers.Write(text);
    }
}
