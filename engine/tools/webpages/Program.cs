using System.Collections.Concurrent;
using System.Text;
using Engine.Web;

namespace WebPages;

/// <summary>
/// Runs one web page for the game in a separate process, so that harmful scripts can't affect the game itself. The game sends its orders through the
/// standard input and receives the answers through the standard output.
/// </summary>
internal static class Program
{
    /// <summary>In bytes. Large enough for deeply nested calls, but small enough that endless recursion soon fails.</summary>
    private const int StackSize = 16 << 20;

    private static void Main()
    {
        using var orders = new BinaryReader(Console.OpenStandardInput());
        using var answers = new BinaryWriter(new BufferedStream(Console.OpenStandardOutput()), Encoding.UTF8);
        using var waiting = new BlockingCollection<(PageWord Word, string Text)>();
        var page = new Page(waiting.Take, answers);
        new Thread(() =>
        {
            Page.WarmUp();
            page.Work();
        }, StackSize)
        { IsBackground = true }.Start();
        try
        {
            while (true)
                waiting.Add(((PageWord)orders.ReadByte(), orders.ReadString()));
        }
        catch (EndOfStreamException)
        {
            // The game has closed the page or has ended. This also stops whatever the page is still doing.
        }
        Environment.Exit(0);
    }
}
