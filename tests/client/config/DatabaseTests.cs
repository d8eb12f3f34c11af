/*
 * Packs small text tables into the sheet and document databases and reads them back through the
 * managers, the script functions and the print command. The constructor writes the files and then
 * opens them, since OnInit reads what is on disk. The managers are shared by the whole process, so
 * Dispose empties them before the next test. Tests that need other content write over the files or
 * build a database of their own in memory.
 */
using System.IO.Compression;
using Client.Config;
using Sample;
using Tools.Builder.Tables;
using Tools.Builder.Text;
using Tools.Printer;
using Solen.Common.Config;

namespace Tests;

/// <summary>Tables on the whole road: authored as text, packed, opened and read by the managers.</summary>
public sealed class DatabaseTests : IDisposable
{
    /// <summary>
    /// The ids are picked for their edge cases: 7 is shared by two classes, so an id alone does not
    /// name a row; -3 is negative; 9000 is first asked for only after a Clear in one test. In a raw
    /// string the backslashes stay, so the table reader gets the escaped quotes.
    /// </summary>
    private const string Rows = """
        // Two classes share the id 7.
        CfgSkillSheet 7 {
          skill_type: 2
          area: [1, 2, 3]
          skill_tag: ESkillTag_Normal
          ui_info { skillName: "Slash \"one\"" }
          target_action_info { delay_ms: 100 }
          target_action_info { delay_ms: -300 }
        }
        CfgPetSheet 7 { }
        CfgSkillSheet -3 { }
        CfgSkillSheet 9000 { priority: 5 }
        """;

    /// <summary>
    /// A field initializer runs before the constructor body, so the client exists by the time the
    /// tables are written.
    /// </summary>
    private readonly TestClient _client = new();

    public DatabaseTests()
    {
        Write(Rows);
        XmlCfgManager.GetInstance().OnInit();
        SheetCfgManager.GetInstance().OnInit();
    }

    /// <summary>
    /// The managers let go of their data first, while the client that the files were written for
    /// still exists.
    /// </summary>
    public void Dispose()
    {
        XmlCfgManager.GetInstance().Clear();
        SheetCfgManager.GetInstance().Clear();
        _client.Dispose();
    }

    [Fact]
    public void RowsAreFoundByIdAndClassAndKept()
    {
        var sheets = new BinarySheetCfgManager();

        var skill = sheets.GetSheetConfigByID<CfgSkillSheet>(7)!;
        Assert.Equal((7, 2, "Slash \"one\""), (skill.id, skill.skill_type, skill.ui_info!.skillName));
        Assert.Equal([1, 2, 3], skill.area);
        Assert.Equal([100, -300], skill.target_action_info.Select(action => action.delay_ms));

        Assert.NotNull(sheets.GetSheetConfigByID<CfgPetSheet>(7));
        // The lookup without a sheet name means the sheet IntSheetNameStr, so both ways must lead
        // to the same kept object and not to a second decoded copy.
        Assert.Same(skill, sheets.GetSheetConfigByID(7, GameConfigConst.IntSheetNameStr, typeof(CfgSkillSheet)));
        Assert.NotNull(sheets.GetSheetConfigByID<CfgSkillSheet>(-3));
        // Id 7 exists, but not for this class, and id 8 does not exist for a class that has rows;
        // both give null and no exception.
        Assert.Null(sheets.GetSheetConfigByID<CfgMountSheet>(7));
        Assert.Null(sheets.GetSheetConfigByID<CfgSkillSheet>(8));

        // Emptying the shared manager shows what this instance keeps itself: row 7 was read before
        // and is still the same object, while 9000 was not, so it is gone. Asking for 9000 earlier
        // in this test would spoil the last check.
        SheetCfgManager.GetInstance().Clear();
        Assert.Same(skill, sheets.GetSheetConfigByID<CfgSkillSheet>(7));
        Assert.Null(sheets.GetSheetConfigByID<CfgSkillSheet>(9000));
    }

    [Fact]
    public void EqualIdsOfTwoSheetsStayApart()
    {
        var sheets = new BinarySheetCfgManager();

        // Row 7 of the common sheet sets no priority and reads 0; the row in "other" has 44. Rows
        // kept by id and class alone would give 0 twice.
        Assert.Equal(0, sheets.GetSheetConfigByID<CfgSkillSheet>(7)!.priority);
        Assert.Equal(44, sheets.GetSheetConfigByID<CfgSkillSheet>(7, "other")!.priority);
    }

    [Fact]
    public void ScriptsGetPayloadsByTypeIndexAndName()
    {
        // Scripts name a class by its index in the type table; a message code is found by the type
        // number 3 and the id -11428, as written in codes.txt.
        GameConfigManager.GetISheetData(ConfigTables.TypeIndexOf("CfgSkillSheet"), 7, out byte[] row);
        GameConfigManager.GetMessageCodeData(3, -11428, out byte[] code);
        GameConfigManager.GetXMLData("preload_sheet_cfg", out string type, out byte[] document);
        // Index 1 has no row 7, which gives an empty array and not null.
        GameConfigManager.GetISheetData(1, 7, out byte[] unknown);

        Assert.Equal(2, WireRecord.Decode<CfgSkillSheet>(row).skill_type);
        Assert.Equal("too many", WireRecord.Decode<CfgNameInfo>(code).text[0]);
        Assert.Equal("Solen.Common.Config.CfgPreloadSheetConfig", type);
        Assert.Equal(7, WireRecord.Decode<CfgPreloadSheetConfig>(document).sheet_info[0].sheet_id);
        Assert.Empty(unknown);
    }

    [Fact]
    public void AScriptReadsRowsAndDocumentsAsBytes()
    {
        using var world = new ScriptWorld();
        // The trailing zeros only fill the places of the out parameters; their values come back to
        // the script as results, so GetXMLData returns class and bytes together.
        ScriptWorld.State.RunText("""
            function Row(index, id) return GameConfigManager.GetISheetData(index, id, 0) end
            function Document(name) local class, bytes = GameConfigManager.GetXMLData(name, 0, 0) return class .. '=' .. #bytes end
            """, "reads");

        byte[] row = ScriptWorld.State.Call("Row").With(ConfigTables.TypeIndexOf("CfgSkillSheet")).With(9000).Run<byte[]>()!;
        Assert.Equal(5, WireRecord.Decode<CfgSkillSheet>(row).priority);
        Assert.Empty(ScriptWorld.State.Call("Row").With(1).With(9000).Run<byte[]>()!);
        // The length 17 is sheet_id with 2 bytes, sheet_type with 2 and 11 letters, and 2 more for
        // the tag and length of the sheet_info around them. It changes with the document in Write.
        Assert.Equal("Solen.Common.Config.CfgPreloadSheetConfig=17", ScriptWorld.State.Call("Document").With("preload_sheet_cfg").Run<string>());
        Assert.Equal("=0", ScriptWorld.State.Call("Document").With("missing").Run<string>());
    }

    [Fact]
    public void DocumentsAreFoundByNameAndClass()
    {
        IFileCfgManager files = XmlCfgManager.GetInstance();

        var list = files.GetXmlConfigByName<CfgPreloadSheetConfig>("preload_sheet_cfg");
        Assert.Equal("[CfgPreloadSheetConfig]{sheet_info:[[CfgSheetInfo]{sheet_id:7, sheet_type:CfgPetSheet, sheet_name:}]}", list!.ToString());
        // The second request returns the object of the first, so a caller that changed it would
        // change it for others too.
        Assert.Same(list, files.GetXmlConfigByName<CfgPreloadSheetConfig>("preload_sheet_cfg"));
        // A document that exists but is asked for as another class counts as not found.
        Assert.Null(files.GetXmlConfigByName<CfgSkillSheet>("preload_sheet_cfg"));
        Assert.Null(files.GetXmlConfigByName<CfgSkillSheet>("missing"));
    }

    [Fact]
    public void ADatabaseIsPrintedFromTheArchiveOfAPackageToo()
    {
        string database = Path.Combine(ResourcePath.persistentConfPath, GameConfigConst.XmlConfigFileName), archive = $"{database}.zip";
        // The entry has the plain file name of the database, and the archive must be closed before
        // the command opens it, hence the block.
        using (var packed = ZipFile.Open(archive, ZipArchiveMode.Create))
            packed.CreateEntryFromFile(database, GameConfigConst.XmlConfigFileName);

        TextWriter console = Console.Out;
        var printed = new StringWriter();
        Console.SetOut(printed);
        int result = PrintCommand.Run(archive, "preload_sheet_cfg");
        // Console.Out belongs to the whole process, so it is put back before the checks, and a
        // failed check does not leave later output in the writer.
        Console.SetOut(console);
        Assert.Equal(0, result);
        Assert.Contains("CfgPetSheet", printed.ToString());
        Assert.Equal(1, PrintCommand.Run(archive, "missing"));
    }

    [Theory]
    [InlineData(GameConfigConst.SheetConfigFileName)]
    [InlineData(GameConfigConst.XmlConfigFileName)]
    public void ADamagedDatabaseGivesItsRowsOrNothing(string fileName)
    {
        ExpectAnyError();
        string path = Path.Combine(ResourcePath.persistentConfPath, fileName);
        byte[] whole = File.ReadAllBytes(path);
        // The fixed seed repeats the same damage on each run, so a failing round can be found
        // again.
        var random = new Random(5);
        TextWriter log = Console.Error;
        Console.SetError(TextWriter.Null);

        for (int round = 0; round < 400; round++)
        {
            // Even rounds cut the file to a random length, from 0 to one byte less than the whole;
            // odd rounds keep the length and change one byte.
            bool isCut = round % 2 == 0;
            byte[] damaged = whole[..(isCut ? random.Next(whole.Length) : whole.Length)];
            // The mask is 1 to 255 and never 0, so the byte surely changes.
            if (!isCut)
                damaged[random.Next(damaged.Length)] ^= (byte)random.Next(1, 256);
            File.WriteAllBytes(path, damaged);

            XmlCfgManager.GetInstance().OnInit();
            SheetCfgManager.GetInstance().OnInit();
            // A new manager for each round, because one that had kept row 9000 would answer
            // without looking at the damaged file.
            var skill = new BinarySheetCfgManager().GetSheetConfigByID<CfgSkillSheet>(9000);
            var list = XmlCfgManager.GetInstance().GetXmlConfigByName<CfgPreloadSheetConfig>("preload_sheet_cfg");
            // A cut file may lose a row but must not give a wrong one. A changed byte can lie
            // inside a value, so those rounds only check that nothing throws.
            Assert.True(!isCut || skill is null or { id: 9000, priority: 5 });
            Assert.True(!isCut || list is null || list.sheet_info[0].sheet_id == 7);
            XmlCfgManager.GetInstance().Clear();
        }

        Console.SetError(log);
    }

    [Fact]
    public void ASheetOfADoubledNameIsSteppedOver()
    {
        ExpectError("twice is already existed");
        var file = new MemoryStream();
        // The 1 in a record points to the class list given to WriteSheets, where 1 stands for
        // CfgSkillSheet.
        var record = new PackedRecord(1, new CfgSkillSheet { priority = 3 }.Encode());
        var other = new PackedRecord(1, new CfgSkillSheet { priority = 4 }.Encode());
        DatabaseWriter.WriteSheets(file, "config_dat/more.dat", [("twice", [(1, record)]), ("twice", [(1, other), (2, other)])], [(1, "Solen.Common.Config.CfgSkillSheet")]);

        var database = new SheetDatabase();
        // The database is known by its file name without the folder, and adding that name a second
        // time is refused with null.
        Assert.Equal("more.dat", database.Add2DatabaseFromStream(file));
        Assert.Null(database.Add2DatabaseFromStream(file));
        // The first sheet of the name wins as a whole: id 1 has priority 3 and not 4, and id 2 of
        // the second sheet is not merged in.
        Assert.Equal(3, database.GetSheetObj<CfgSkillSheet>("twice", 1)!.priority);
        Assert.Equal([1], database.GetSheetObjIDs("twice"));
        // Removing a database hands its stream back to the caller and takes its sheets along.
        Assert.Same(file, database.RemoveFromDatabase("more.dat"));
        Assert.Empty(database.GetSheetObjIDs("twice"));
    }

    [Fact]
    public void OperationFilesStayInTheirFolder()
    {
        ExpectError("outside its folder", "already existed", "OperXmlConfigInfo is null");
        string folder = ResourcePath.persistentOperConfDataPath;
        Directory.CreateDirectory(folder);
        File.WriteAllText($"{folder}/feast.bin", "feast");
        File.WriteAllText($"{folder}/../secret.bin", "secret");
        // A line holds a file and its class, and further words are passed over. The list also has
        // an empty line, a file without a class, a path that leaves the folder and a second file
        // called feast.
        File.WriteAllText($"{folder}/oper_conf_files.txt", "feast.bin CfgFeast more\n\nalone\n../secret.bin CfgSecret\nsub/feast.bin Later\n");

        var manager = new OperBinaryCfgManager();
        manager.OnInit();

        Assert.Equal("feast"u8, manager.GetXMLBytesByName("feast", out string type)!);
        // The later line for sub/feast.bin does not replace the entry, so the class is still
        // CfgFeast.
        Assert.Equal("CfgFeast", type);
        Assert.Equal("feast"u8, manager.GetSheetBytesByID("feast", 12, 34)!);
        Assert.Null(manager.GetXMLBytesByName("secret", out _));
        Assert.Null(manager.GetXMLBytesByName("alone", out _));
    }

    [Fact]
    public void TheSampleTablesPackAndOpen()
    {
        var tables = new ConfigTables();
        tables.AddFolder(Path.Combine(ProjectFolder.Root, "sample/tables"));
        // What the constructor opened is dropped first, so that the rows below come from the
        // sample tables.
        XmlCfgManager.GetInstance().Clear();
        SheetCfgManager.GetInstance().Clear();
        tables.Write(ResourcePath.persistentConfPath);
        XmlCfgManager.GetInstance().OnInit();
        var sheets = new BinarySheetCfgManager();
        sheets.OnInit();

        // Each preload entry names a row by id, sheet and class, so a renamed or deleted sample
        // row shows up here as null.
        foreach (CfgSheetInfo row in XmlCfgManager.GetInstance().GetXmlConfigByName<CfgPreloadSheetConfig>("preload_sheet_cfg")!.sheet_info)
            Assert.NotNull(sheets.GetSheetConfigByID(row.sheet_id, row.sheet_name!, RecordClasses.Find(row.sheet_type!)!));
    }

    /// <summary>
    /// The number in brackets is the line within the text: skil_type stands on the second, hence
    /// (2). 1e39 is a proper number but beyond the float range of about 3.4e38. A part is not yet
    /// known inside its own body, so it cannot copy itself.
    /// </summary>
    [Theory]
    [InlineData("CfgSkillSheet 1 {\n  skil_type: 2 }", "(2): CfgSkillSheet has no member skil_type")]
    [InlineData("CfgSkillSheet 1 { skill_type: two }", "(1): two is no value of skill_type (int32)")]
    [InlineData("CfgSkillSheet 1 { max_range: 1e39 }", "(1): 1e39 is no value of max_range")]
    [InlineData("CfgNoSheet 1 { }", "(1): there is no class CfgNoSheet")]
    [InlineData("CfgSkillSheet 1 {", "(1): a member or '}' is missing before ''")]
    [InlineData("part blow {\n copy blow }\nCfgSkillSheet 1 { copy blow }", "(2): there is no part blow above")]
    public void MistakesInTablesNameTheirPlace(string text, string message)
        => Assert.EndsWith(message, Assert.Throws<SourceException>(() => new ConfigTables().AddSheetText("rows.txt", text)).Message);

    private static void Write(string rows)
    {
        var tables = new ConfigTables();
        tables.AddSheetText("rows.txt", rows);
        tables.AddSheetText("codes.txt", """@sheet sheet_name_message_code @type 3 CfgNameInfo -11428 { text: ["too many"] }""");
        tables.AddSheetText("other.txt", "@sheet other CfgSkillSheet 7 { priority: 44 }");
        tables.AddDocumentText("preload_sheet_cfg.txt", """CfgPreloadSheetConfig { sheet_info { sheet_id: 7 sheet_type: "CfgPetSheet" } }""");
        tables.Write(ResourcePath.persistentConfPath);
    }
}
