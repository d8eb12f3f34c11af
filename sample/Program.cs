using Sample;
using Sample.Builder;
using Sample.Tools;
using Sample.Watched;

switch (args)
{
    case ["generate", ..]:
        RecordGenerator.Run(Directory.GetCurrentDirectory());
        SettingsGenerator.Run(Directory.GetCurrentDirectory());
        return 0;
    case ["build", .. var options]:
        return ContentBuilder.Run(Directory.GetCurrentDirectory(), all: options.Contains("--all"));
    case ["print", var file, .. var what]:
        return PrintCommand.Run(file, what);
    case ["--watch", var name, ..]:
        return WatchedScenes.RunInWindow(name);
    case []:
        return Game.Run();
    default:
        Console.Error.WriteLine("Usage: play [--watch SCENE]");
        return 1;
}
