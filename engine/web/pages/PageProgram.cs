using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Device;

namespace Engine.Web;

/// <summary>
/// The separate program that runs the scripts of one web page, so that they can't harm the game. The program limits its memory itself; its time is
/// limited here. Only one thread may use it at a time.
/// </summary>
internal sealed class PageProgram : HelperProgram
{
    /// <summary>
    /// The limits for one order, after which the program counts as hanging. Normally it stops long-running scripts itself before that. The first
    /// limit is processor time, because on a busy computer even the start may take long.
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

    /// <summary>Sends an order with a text. Throws <see cref="IOException"/> if the program has ended.</summary>
    public void Say(PageWord word, string text)
    {
        _orders.Write((byte)word);
        _orders.Write(text);
        _orders.Flush();
    }

    /// <summary>Waits for the next message. Throws <see cref="IOException"/> if the program has ended.</summary>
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

        // The game's .NET runtime may be in a place where other programs don't look for it.
        start.Environment["DOTNET_ROOT"] = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../.."));
        return start;
    }
}
