/*
 * Picks a command by the shape of the argument list and returns the exit code, so a known command
 * with too few paths also ends at the usage text with 1.
 */
using Client.Resource;
using Tools.Builder;
using Tools.Printer;
using Tools.ScriptApi;

switch (args)
{
    case ["build", var source, var package]:
        return ContentBuilder.Run(new ContentSource(Path.GetFullPath(source), Path.GetFullPath(package)), all: true);

    // The paths in later are optional: "thin A B" matches with an empty list.
    case ["thin", var whole, var thin, .. var later]:
        try
        {
            ThinPackage.Make(whole, thin, later);
            Console.WriteLine($"{whole} has a new list of what {thin} lacks. A web server needs its folder {ResourceConst.PkgBundleFolder} anew.");
            return 0;
        }
        catch (ArgumentException mistake)
        {
            Console.Error.WriteLine(mistake.Message);
            return 1;
        }

    case ["print", var file, .. var what]:
        return PrintCommand.Run(file, what);

    case ["script-api"]:
        // The path is relative to the current folder. Differences are only printed: the exit code
        // is 0 with or without them.
        foreach (string difference in new ScriptApiList("client/script/script_api.txt").Differences)
            Console.WriteLine(difference);
        return 0;

    default:
        Console.Error.WriteLine("Usage: tools build SOURCES PACKAGE | thin PACKAGE THIN_PACKAGE PATH... | print FILE | script-api");
        return 1;
}
