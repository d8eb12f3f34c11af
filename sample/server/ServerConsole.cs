/*
 * Runs the game server and its publisher from a terminal. Run prepares the content, starts both
 * and then reads lines until "quit" or the end of the input. Each line goes to the publishing
 * console first, and to Do when that one declines it. Do matches the words against patterns that
 * set the server's switches or act on the connected clients. Whatever matches none goes to the
 * server's modules, and what they decline is explained from the help texts.
 */
using System.Globalization;
using Tools.Builder.Text;

namespace Sample.Server;

/// <summary>Runs the server in a console. Commands can make it misbehave, to test the client.</summary>
public sealed class ServerConsole(GameServer server, TextWriter output)
{
    /// <summary>
    /// LineAbout finds a command by the first word of its line, so each line has to start with the
    /// command itself, without a space before it.
    /// </summary>
    private const string Help = """
        who            lists the players
        mute on|off    answers no heartbeats
        deaf on|off    answers nothing at all
        delay N [M]    messages take N milliseconds there and back, or up to M more or less
        bytes on|off   sends each byte by itself
        batch N        sends N messages at once
        close          closes every connection
        reset          breaks every connection off
        half           sends half a message, then closes
        length N       sends a message that claims to have N bytes
        unknown        sends a message that no client knows
        move           moves every player to another server
        quit           ends the server
        """;

    public static int Run()
    {
        // The exit code is 1 when the content or the ports aren't available, and 0 after a normal
        // end.
        if (!SampleContent.TryPrepare())
            return 1;
        var settings = ServerSettings.ReadForPlay();
        using var server = GameServer.StartUnlessRunning(settings);
        if (server == null)
        {
            Console.Error.WriteLine("The ports are taken: a game or a server is running already. End it first.");
            return 1;
        }
        server.Reported += Console.WriteLine;
        using var web = PublishServer.Start(settings.PublishPort, SampleContent.Release);
        Publisher.Announce(web.RootUrl);
        Console.WriteLine($"Login on port {server.LoginPort}, world on port {server.ScenePort}, publisher at {web.Address}. Type help for the commands.");
        var console = new ServerConsole(server, Console.Out);
        var publishing = new PublishConsole(web, Console.Out);
        // ReadLine returns null when the input ends, which stops the loop just as "quit" does.
        // Leaving the method then disposes the web server before the game server.
        while (Console.ReadLine() is { } line && line.Trim() != "quit")
            if (!publishing.Do(line))
                console.Do(line);
        return 0;
    }

    public void Do(string line)
    {
        // Empty entries are dropped, so "  delay   200 " still gives two words. A case that ends
        // with break prints "Done", one that returns doesn't. If a guard fails, as for "delay -5"
        // or "batch x", the words fall through to the last case, where the help line of the
        // command is printed unless a module takes it.
        switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case []: return;
            case ["who"]: ListPlayers(); return;
            // Any word other than "on" switches this off, here and in the other on|off commands.
            case ["mute", var value]: server.Switches.IgnoresHeartbeats = value == "on"; break;
            case ["deaf", var value]: server.Switches.IgnoresEverything = value == "on"; break;
            case ["delay", var value] when Number(value) is >= 0 and var delay: SetDelay(delay, 0); break;
            case ["delay", var value, var more] when Number(value) is >= 0 and var delay && Number(more) is >= 0 and var jitter: SetDelay(delay, jitter); break;
            case ["bytes", var value]: server.Switches.SingleBytes = value == "on"; break;
            case ["batch", var value] when Number(value) is > 0 and var count: server.Switches.FramesAtOnce = count; break;
            case ["close"]: ForEach(client => client.Close()); break;
            case ["reset"]: ForEach(client => client.Reset()); break;
            case ["half"]: ForEach(client => client.SendHalf()); break;
            case ["length", var value] when Number(value) is { } length: ForEach(client => client.SendFrame(length, 1, default)); break;
            case ["unknown"]: ForEach(client => client.SendFrame(8, int.MaxValue, default)); break;
            case ["move"]: server.World.MovePlayers(); break;
            case var words: AskModules(words); return;
        }
        output.WriteLine("Done");
    }

    /// <summary>
    /// The switches count in seconds. "delay 200 50" sets 0.2 and 0.05, so a message takes between
    /// 75 and 125 milliseconds in each direction.
    /// </summary>
    private void SetDelay(int milliseconds, int jitter)
        => (server.Switches.RoundTrip, server.Switches.Jitter) = (milliseconds / 1000.0, jitter / 1000.0);

    private void AskModules(string[] words)
    {
        // Modules rely on the server's lock. It is held until this method returns, so it also
        // covers Explain.
        using var held = server.Hold();
        try
        {
            // Any stops at the first module that returns true, so a command runs in one module at
            // most.
            if (!server.Modules.Any(module => module.Command(words, output)))
                Explain(words[0]);
        }
        catch (Exception exception) when (exception is ArgumentException or FormatException or OverflowException or SourceException)
        {
            // Bad arguments only cost a message, and the console goes on reading. Other kinds of
            // exceptions aren't caught here.
            output.WriteLine(exception.Message);
        }
    }

    private void Explain(string command)
    {
        // Modules without help are left out, so that they leave no blank lines.
        string inTheWorld = string.Join('\n', server.Modules.Select(module => module.Help).Where(help => help != ""));
        if (command == "help")
            output.WriteLine($"{Help}\nWith a player in the world:\n{inTheWorld}");
        else if (LineAbout(command, Help) is { } line)
            output.WriteLine(line);
        else if (LineAbout(command, inTheWorld) is { } other)
            output.WriteLine(server.World.PlayerCount == 0 ? "Nobody is in the world" : other);
        else
            output.WriteLine("There is no such command. Type help for the commands.");
    }

    /// <summary>Returns the line of a help text that describes a command. Shown when a part of the command is missing.</summary>
    internal static string? LineAbout(string command, string help) => Array.Find(help.Split('\n'), line => line.Split(' ')[0] == command);

    /// <summary>
    /// Null for text that is no whole number or doesn't fit an int. The comparisons in Do are false
    /// for null, so such input doesn't match.
    /// </summary>
    private static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;

    private void ForEach(Action<ClientConnection> action) => Array.ForEach(server.Clients, client => action(client));

    private void ListPlayers()
    {
        foreach (var client in server.Clients)
            output.WriteLine($"{client.Account?.Name ?? "?"} {client.Player?.Role.Name ?? "(not in the world)"}");
        output.WriteLine($"{server.Clients.Length} connected, {server.Accounts.Count} accounts, {server.ReceivedMessages} messages received");
    }
}
