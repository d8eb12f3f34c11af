/*
 * Checks the schema, the generated code and the record classes against each other, looping over
 * the classes of the schema so that a new class is covered without a new test. SampleRecords fills
 * payloads from the schema alone, and these go through decoding, encoding and printing. Seeds are
 * fixed, so a failure comes back on the next run. One test starts the generators as a process of
 * their own and needs their release build.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Client.Config;
using PBProto;
using Sample;
using Tools.Builder.Tables;
using Tools.Printer;

namespace Tests;

/// <summary>What holds for every record and message class alike.</summary>
public partial class SchemaTests
{
    [Fact]
    public void GeneratedFilesAreUpToDate()
    {
        // The generators write below their working directory, so they get a copy holding only the
        // sources and leave the project untouched.
        string copy = Directory.CreateTempSubdirectory().FullName;
        string[] sources = [.. Directory.GetFiles(Path.Combine(ProjectFolder.Root, "client"), "*.*", SearchOption.AllDirectories)
            .Where(file => file.EndsWith(".schema") || file.EndsWith("client_settings.txt"))];
        foreach (string source in sources)
        {
            string target = Path.Combine(copy, Path.GetRelativePath(ProjectFolder.Root, source));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(source, target);
        }

        string generators = Path.Combine(AppContext.BaseDirectory, "../../generators/release/Generators.dll");
        using var run = Process.Start(new ProcessStartInfo("dotnet", [generators]) { WorkingDirectory = copy })!;
        run.WaitForExit();
        Assert.Equal(0, run.ExitCode);

        // Whatever lies in the copy and was not put there as a source must have been generated.
        string[] generated = [.. Directory.GetFiles(copy, "*.*", SearchOption.AllDirectories).Select(made => Path.GetRelativePath(copy, made))
            .Except(sources.Select(source => Path.GetRelativePath(ProjectFolder.Root, source)))];
        // Guards the loop below, which would pass without a single check if the generators had
        // written nothing.
        Assert.Contains("sample/scripts/Tables/Names.lua", generated);
        // The comparison is exact, so a difference in line endings also counts as old.
        foreach (string name in generated)
            Assert.True(File.ReadAllText(Path.Combine(copy, name)) == File.ReadAllText(Path.Combine(ProjectFolder.Root, name)), $"{name} is old: run the generator.");

        Directory.Delete(copy, true);
    }

    /// <summary>Whoever writes a document is told by the schema how its file must be called.</summary>
    [Fact]
    public void DocumentsHaveTheNamesThatTheClientAsksFor()
    {
        var asked = Directory.EnumerateFiles(Path.Combine(ProjectFolder.Root, "client"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => DocumentInCode().Matches(File.ReadAllText(file))).ToArray();
        // Without this, a pattern that no longer fits the client's code would let the test pass
        // with nothing compared.
        Assert.NotEmpty(asked);
        Assert.All(asked, one => Assert.Equal(one.Groups[2].Value, Schema.Shared.FindClass(one.Groups[1].Value)?.Attributes["document"]));
    }

    [Fact]
    public void EveryClassReadsWhatItWrites()
    {
        var samples = new SampleRecords(11);
        foreach (SchemaClass one in Schema.Shared.Classes)
        {
            byte[] payload = samples.Fill(one);
            byte[] written = WireRecord.Decode(RecordClasses.Find(one.FullName)!, payload).Encode();
            // The printed forms are compared first because their difference can be read; the bytes
            // are the stricter check, covering field order and number encoding too.
            Assert.Equal(RecordPrinter.Print(one, payload), RecordPrinter.Print(one, written));
            Assert.Equal(payload, written);
        }
    }

    [Fact]
    public void PrintedRecordsAreTablesAgain()
    {
        var samples = new SampleRecords(12);
        foreach (SchemaClass one in Schema.Shared.Classes.Where(one => one.Namespace == Schema.RecordNamespace))
        {
            byte[] payload = samples.Fill(one);
            // Single also demands that the printed text holds exactly one row.
            Assert.Equal(payload, TableReader.Read(one.Name, RecordPrinter.Print(one, payload)).Rows.Single().Payload);
        }
    }

    /// <summary>A server may send anything: a message decodes or is refused, quickly, and nothing else happens.</summary>
    [Fact]
    public void DamagedMessagesAreReadOrRefused()
    {
        var samples = new SampleRecords(13);
        var random = new Random(14);
        // Processor time and not clock time, so that waiting on a busy machine does not count
        // against the limit.
        TimeSpan start = Environment.CpuUsage.TotalTime;
        int refused = 0;

        foreach (SchemaClass one in Schema.Shared.Classes.Where(one => one.Namespace == Schema.MessageNamespace))
        {
            Type type = RecordClasses.Find(one.FullName)!;
            for (int round = 0; round < 30; round++)
            {
                // One stray byte is added, then up to three bytes are overwritten, and the decoder
                // gets a cut of random length. The upper bound of Next is exclusive, so the + 1
                // allows the whole payload as well.
                byte[] payload = [.. samples.Fill(one), (byte)random.Next(256)];
                for (int damage = random.Next(4); damage > 0; damage--)
                    payload[random.Next(payload.Length)] = (byte)random.Next(256);

                try
                {
                    WireRecord.Decode(type, payload.AsSpan(0, random.Next(payload.Length + 1))).Encode();
                }
                catch (WireException)
                {
                    // Only WireException counts as a refusal; any other exception ends the test as
                    // a failure.
                    refused++;
                }
            }
        }

        // Shows that the damage really reached the decoder, since harmless payloads alone would
        // prove little.
        Assert.True(refused > 1000);
        Assert.True((Environment.CpuUsage.TotalTime - start).TotalSeconds < 20);
    }

    [Fact]
    public void ARecordedLoginIsReadableBothWays()
    {
        // Goes through the text form and back, so the printed result below also covers ToString
        // and Parse.
        RecordedMessage sent = RecordedMessage.Parse(new RecordedMessage(true, 0x10021, new PBMsgLoginDataRequest { user_name = "ann", password = "hidden" }.Encode()).ToString());
        var received = new RecordedMessage(false, 0x10022, new PBMsgLoginDataResponse { return_code = -11428 }.Encode());
        var scripted = new RecordedMessage(false, 0x10030, Convert.FromHexString("08051202686910ffffffffffffffffff01"));

        Assert.Equal("sent 0x10021 MSGID_CORE_LOGIN_DATA_REQUEST\nPBMsgLoginDataRequest {\n  user_name: \"ann\"\n  password: \"***\"\n}\n", sent.Print());
        Assert.Equal("received 0x10022 MSGID_CORE_LOGIN_DATA_RESPONSE\nPBMsgLoginDataResponse {\n  return_code: -11428\n}\n", received.Print());
        // Fields are printed by number here, as comments, and field 2 appears twice with different
        // kinds of value without either being lost.
        Assert.Contains("// field_1: 5\n  // field_2: \"hi\"\n  // field_2: -1\n", scripted.Print());
    }

    /// <summary>
    /// Group 1 is the class and group 2 the document name. Only calls with the name as a literal
    /// are matched.
    /// </summary>
    [GeneratedRegex("""GetXmlConfigByName<(\w+)>\("(\w+)"\)""")]
    private static partial Regex DocumentInCode();
}
