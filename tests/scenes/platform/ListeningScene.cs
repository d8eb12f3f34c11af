using System.Collections;
using Engine;

namespace Watched;

/// <summary>Hears what the client tells the scripts.</summary>
public abstract class ListeningScene : ClientScene
{
    private const string Mark = "heard: ";

    private readonly List<string> _heard = [];

    public override void TidyUp()
    {
        Log.Line -= Hear;
        base.TidyUp();
    }

    /// <summary>Notes each call of these functions, with its texts and numbers.</summary>
    protected void ListenTo(params string[] functions)
    {
        Log.Line -= Hear;
        Log.Line += Hear;
        Script($$"""
            function Heard(...)
              local words = { ... }
              for i, word in ipairs(words) do words[i] = tostring(word) end
              Util.Log("{{Mark}}" .. table.concat(words, " "))
            end
            for _, name in ipairs { "{{string.Join("\", \"", functions)}}" } do
              CallMethodFromCS[name] = function(...) Heard(name, ...) end
            end
            """);
    }

    /// <summary>Waits for a line that begins so, forgets it and those before it, and gives its rest to <paramref name="read"/>.</summary>
    protected IEnumerator Expect(string start, Action<string>? read = null)
    {
        int place = -1;
        yield return Watch.Require(() => (place = _heard.FindIndex(line => line.StartsWith(start, StringComparison.Ordinal))) >= 0, $"the scripts should hear {start}");
        string rest = _heard[place][start.Length..];
        _heard.RemoveRange(0, place + 1);
        read?.Invoke(rest.Trim());
    }

    private void Hear(LogLine line)
    {
        if (line.Text.StartsWith(Mark, StringComparison.Ordinal))
            _heard.Add(line.Text[Mark.Length..]);
    }
}
