/*
 * Chooses what the process does from its arguments, and the chosen branch's result becomes the
 * exit code.
 */
using Engine;
using Sample;
using Sample.Server;
using Tools.Builder;

FaultyOutput.Tolerate();
switch (args)
{
    case ["build", .. var options]:
        return ContentBuilder.Run(SampleContent.Source, all: options.Contains("--all"));

    case ["serve"]:
        return ServerConsole.Run();

    case ["serve", var sources, var package]:
        SampleContent.Use(sources, package);
        return ServerConsole.Run();

    // `load 50` passes 50; a missing count, a non-number or extra words give 1000.
    case ["load", .. var count]:
        return LoadRun.Run(count is [var text] && int.TryParse(text, out int players) ? players : 1000, Console.Out);

    case []:
        return Game.Run();

    default:
        Console.Error.WriteLine("Unknown arguments. `./play --help` lists what there is.");
        return 1;
}
