using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Device;

namespace Engine.Web;

/// <summary>
/// The program that holds one page and runs its scripts, so that no script can harm the game. It watches its memory itself;
/// here it gets its time. Used by one thread at a time.
/// </summary>
internal sealed class PageProgram : HelperProgram
{
    /// <summary>
    /// The program ends a script by itself before that, unless it hangs. The work is counted in the processor's time, for on a busy
    /// machine even the start may take long.
    /// </summary>
    private static readonly TimeSpan s_longestWork = TimeSpan.FromSeconds(30), s_longestSilence = TimeSpan.FromMinutes(5);

    private static readonly TimeSpan s_look = TimeSpan.FromSeconds(1);

    private readonly BinaryWriter _orders;
    private readonly BinaryReader _answers;
    private readonly System.Threading.Timer _watch;
    private readonly Stopwatch _silence = new();
    private TimeSpan _workedBefore;
    private volatile bool _hangs;

    public PageProgram() : base(NewStart())
    {
        _orders = new BinaryWriter(new BufferedStream(Input), Encoding.UTF8);
        _answers = new BinaryReader(new BufferedStream(Output), Encoding.UTF8);
        _watch = new System.Threading.Timer(_ =>
        {
            if (WorkedFor() - _workedBefore < s_longestWork && _silence.Elapsed < s_longestSilence)
                return;
            _hangs = true;
            End();
        });
    }

    /// <summary>Throws an <see cref="IOException"/> when the program has ended.</summary>
    public void Say(PageWord word, string text)
    {
        _orders.Write((byte)word);
        _orders.Write(text);
        _orders.Flush();
    }

    /// <summary>Waits for the next word. Throws an <see cref="IOException"/> when the program has ended.</summary>
    public (PageWord Word, string Text) Hear()
    {
        _workedBefore = WorkedFor();
        _silence.Restart();
        _watch.Change(s_look, s_look);
        try
        {
            return ((PageWord)_answers.ReadByte(), _answers.ReadString());
        }
        finally
        {
            _watch.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        }
    }

    public string WhyEnded() => _hangs ? "it took too long" : Failure() ?? "it ended by itself";

    private static ProcessStartInfo NewStart()
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "WebPages"));

        // The game may run by a runtime that stands where other programs don't look for it.
        start.Environment["DOTNET_ROOT"] = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../.."));
        return start;
    }
}
