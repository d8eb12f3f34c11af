using System.Collections.Concurrent;
using System.Text;
using Engine.Web;

namespace WebPages;

/// <summary>
/// Holds one web page for the game, which gives its orders through the pipe of this program's input and hears the page through
/// that of its output. What a page's script can do to a program, it does to this one.
/// </summary>
internal static class Program
{
    /// <summary>Bytes. Scripts may call deeply, and whoever calls for ever should soon be at the end.</summary>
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
            // The game has closed the page, or has ended. Whatever the page is doing ends with this thread.
        }
        Environment.Exit(0);
    }
}
