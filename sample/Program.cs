using Sample.Tools;
using Sample.Watched;

switch (args)
{
    case ["generate", ..]:
        RecordGenerator.Run(Directory.GetCurrentDirectory());
        return 0;
    case ["--watch", var name, ..]:
        return WatchedScenes.RunInWindow(name);
    default:
        Console.Error.WriteLine("Usage: play [--watch SCENE]");
        return 1;
}
