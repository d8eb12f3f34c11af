using Sample;
using Sample.Builder;
using Sample.Server;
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
    case ["script-api", ..]:
        var list = new ScriptApiList("client/script/script_api.txt");
        list.Missing.ForEach(operation => Console.WriteLine($"{(list.Gaps.Contains(operation) ? "gap        " : "missing    ")}{operation}"));
        list.Different.ForEach(operation => Console.WriteLine($"different  {operation}"));
        return 0;
    case ["update", var package, var home, var version]:
        return UpdateCommand.Run(package, home, version);
    case ["serve"]:
        return ServerConsole.Run();
    case ["load", .. var count]:
        return LoadRun.Run(count is [var text] && int.TryParse(text, out int players) ? players : 1000, Console.Out);
    case ["--watch", var name, ..]:
        return WatchedScenes.RunInWindow(name);
    case ["--check", var name, var pictures]:
        return WatchedScenes.CheckAlone(name, pictures);
    case []:
        return Game.Run();
    default:
        Console.Error.WriteLine("Usage: play [--watch SCENE | serve | load [PLAYERS]]");
        return 1;
}
