/*
 * Prints a file's content as text on the console, choosing the reader by file name and arguments.
 * Run turns expected failures into an exit code; the Print overloads open the file, unpack a
 * package entry by entry and select the output. Sheet and document data is loaded into a database
 * object first and then formatted by RecordPrinter, while other files are read line by line as
 * recorded messages.
 */
using System.Globalization;
using System.IO.Compression;
using Client.Config;

namespace Tools.Printer;

/// <summary>Prints the content of a configuration database or of a recording of messages.</summary>
public static class PrintCommand
{
    private const string Usage = "print FILE | print sheet_config.dat ID [SHEET] | print xml_config.dat DOCUMENT";

    public static int Run(string file, params string[] what)
    {
        try
        {
            Print(file, what);
            return 0;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or FormatException or WireException)
        {
            // Whatever was printed before the failure stays on standard output; the message and
            // usage go to standard error.
            Console.Error.WriteLine($"{exception.Message}\nUsage: {Usage}");
            return 1;
        }
    }

    private static void Print(string file, string[] what)
    {
        using FileStream stream = File.OpenRead(file);
        if (Path.GetExtension(file) != ".zip")
        {
            Print(stream, Path.GetFileName(file), what);
            return;
        }

        // In a package, each database is in its own archive.
        using var archive = new ZipArchive(stream);
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            using var unpacked = new MemoryStream();
            using (Stream packed = entry.Open())
                packed.CopyTo(unpacked);
            // CopyTo leaves the position at the end, so without this reset the reader would find
            // no data.
            unpacked.Position = 0;
            // The same arguments apply to each entry, and an exception in one entry ends the whole
            // run.
            Print(unpacked, entry.Name, what);
        }
    }

    private static void Print(Stream stream, string fileName, string[] what)
    {
        switch (fileName, what)
        {
            case (GameConfigConst.SheetConfigFileName, []):
                PrintSheetNames(Open(stream));
                break;
            // With "12" alone, sheet is empty and IntSheetNameStr is used; with "12 A" the sheet
            // is A.
            case (GameConfigConst.SheetConfigFileName, [var id, .. var sheet]):
                PrintRows(Open(stream), int.Parse(id, CultureInfo.InvariantCulture), sheet is [var name] ? name : GameConfigConst.IntSheetNameStr);
                break;
            case (GameConfigConst.XmlConfigFileName, _):
                PrintDocuments(stream, what);
                break;
            default:
                // The arguments are ignored here. A line that doesn't parse, even an empty one,
                // throws after the lines before it have been printed.
                using (var lines = new StreamReader(stream))
                    while (lines.ReadLine() is { } line)
                        Console.WriteLine(RecordedMessage.Parse(line).Print());
                break;
        }
    }

    private static SheetDatabase Open(Stream stream)
    {
        var database = new SheetDatabase();
        database.Add2DatabaseFromStream(stream);
        return database;
    }

    private static void PrintSheetNames(SheetDatabase database)
    {
        List<string> names = [];
        database.GetAllSheets(names);
        foreach (string name in names)
            Console.WriteLine($"{name}: {string.Join(' ', database.GetSheetObjIDs(name).Distinct())}");
    }

    private static void PrintRows(SheetDatabase database, int id, string sheet)
    {
        bool isThere = false;
        // The ID is looked up under each type index, so one ID can print several rows, each with
        // the class of its own type.
        foreach ((ushort index, string type) in database.GetGroupDataInfo(GameConfigConst.SheetConfigFileName)!.TypeNames)
        {
            if (database.GetSheetBytes(sheet, index, id) is not { } row)
                continue;
            isThere = true;
            Console.WriteLine(RecordPrinter.Print(Schema.Shared.FindClass(type), row, id.ToString(CultureInfo.InvariantCulture)));
        }
        if (!isThere)
            throw new InvalidDataException($"There is no row {id} in {sheet}.");
    }

    private static void PrintDocuments(Stream stream, string[] names)
    {
        var database = new XmlDatabase();
        database.Add2DatabaseFromStream(stream);
        if (names.Length == 0)
            Console.WriteLine(string.Join('\n', database.GetAllXmlList()));

        foreach (string name in names)
        {
            // Documents are printed in the order of the arguments, so those before an unknown name
            // have already been written when this throws.
            if (database.GetXMLBytes(name, out string type) is not { } document)
                throw new InvalidDataException($"There is no document \"{name}\".");
            Console.WriteLine(RecordPrinter.Print(Schema.Shared.FindClass(type), document));
        }
    }
}
