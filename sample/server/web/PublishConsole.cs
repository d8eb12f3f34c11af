/*
 * Changes a running PublishServer by typed commands. Do splits the line and sets the server's
 * release, speed or planned faults, which PublishAnswers and WebReply read while they answer, so
 * no restart is needed. It returns true once a command has been dealt with, but false after help,
 * although that prints its text.
 */
using System.Globalization;
using Engine.Device;

namespace Sample.Server;

/// <summary>Console commands for the web server. They publish new releases and cause errors, to test the client.</summary>
public sealed class PublishConsole(PublishServer server, TextWriter output)
{
    private const string Help = """
        release [MB] [pack] publishes what was last built as a newer release, with so much new content, which may also travel as one pack
        speed KB            sends so much a second; 0 sends all it can
        micro on|off        lets clients play while they fetch what their package lacks
        fail TEXT KIND [N]  lets the next N answers at addresses with this text fail: missing, refused, stalls, cutshort, half, othercontent, ignoresrange
        heal                ends all failures
        """;

    private const int Megabyte = 1 << 20;

    /// <summary>Runs a command. Returns false if this console doesn't know it.</summary>
    public bool Do(string line)
    {
        switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The size is read from the first option and "pack" only counts as the last: "release
            // 5 pack" adds 5 MB, while "release pack" falls back to 1 MB.
            case ["release", .. var options]: Release(Number(options, 1), packsChanges: options is [.., "pack"]); return true;
            case ["speed", var speed]:
                // Number gives 0 for anything but plain digits, so a mistyped speed removes the
                // limit just as 0 does.
                server.BytesPerSecond = Number([speed], 0) * 1024;
                return Answer(server.BytesPerSecond == 0 ? "It sends all it can" : $"It sends {server.BytesPerSecond / 1024} KB a second");
            case ["micro", ("on" or "off") and var value]:
                server.Release = server.Release with { Application = new() { enable_mini = value == "on" } };
                return Answer(value == "on" ? "Clients that start now play while they fetch" : "Clients that start now fetch all before they play");
            case ["fail", var text, var kind, .. var times] when Enum.TryParse(kind, ignoreCase: true, out WebFault fault):
                server.Faults.Plan(text, fault, Number(times, int.MaxValue));
                return Answer($"Answers at {text} will fail");
            case ["heal"]:
                server.Faults.Clear();
                return Answer("All answers are right again");
            case ["help"]: output.WriteLine(Help); return false;
            // This must stay below the real commands, as it takes any first word: a known command
            // with wrong options gets its line of the help.
            case [var command, ..] when ServerConsole.LineAbout(command, Help) is { } usage: return Answer(usage);
            default: return false;
        }
    }

    private bool Answer(string text)
    {
        output.WriteLine(text);
        return true;
    }

    private void Release(int megabytes, bool packsChanges)
    {
        string folder = Directory.CreateTempSubdirectory("release").FullName;
        // The files come from the package, but the version counts on from the current release.
        // Requests see the old release until Next has returned, and the new folder leaves files
        // that are still being sent untouched.
        server.Release = ReleaseFolder.Next(server.Release with { Folder = Folders.Package }, folder, bundles =>
        {
            byte[] news = new byte[megabytes * Megabyte];
            // Random content gives the bundle a new checksum in each release, so clients have to
            // fetch it again.
            Random.Shared.NextBytes(news);
            File.WriteAllBytes(Path.Combine(bundles, "news.bundle"), news);
        }, packsChanges);
        output.WriteLine($"Released {server.Release.ResVersion}");
    }

    private static int Number(string[] words, int missing)
        => words is [var word, ..] && int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : missing;
}
