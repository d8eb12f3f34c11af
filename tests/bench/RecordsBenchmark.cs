/*
 * Compares the WireRecord classes with Google.Protobuf on equal bytes, and measures first uses of
 * record classes and reads from the sheet database. MeasureFirstUse comes first in Run, because
 * the comparisons would already have used some of the classes. Compare is run for four pairs of
 * classes, one from each library, and reports our time and its share of the other's.
 * MeasureDatabase writes a temporary file, times its opening and then reads rows through the
 * shared SheetDatabase instance.
 */
using System.Diagnostics;
using Bench.Compare;
using Client.Config;
using Google.Protobuf;
using Tools.Builder.Tables;
using Solen.Common.Config;

namespace Bench;

/// <summary>Records and messages against another library on the same bytes, the sheet database, and first uses of classes.</summary>
public sealed class RecordsBenchmark : IBenchmark
{
    private const int Calls = 200;

    public void Run(Figures figures)
    {
        MeasureFirstUse(figures);
        Compare(figures, PBFightReport.Parser, WireRecord.Decode<PBProto.PBFightReport>);
        Compare(figures, PBItemInfoList.Parser, WireRecord.Decode<PBProto.PBItemInfoList>);
        Compare(figures, PBEntityData.Parser, WireRecord.Decode<PBProto.PBEntityData>);
        Compare(figures, Bench.Compare.CfgSkillSheet.Parser, WireRecord.Decode<Solen.Common.Config.CfgSkillSheet>);
        MeasureDatabase(figures);
    }

    private delegate T Decoder<out T>(ReadOnlySpan<byte> bytes);

    private static void Compare<TOther, TOurs>(Figures figures, MessageParser<TOther> parser, Decoder<TOurs> decode)
        where TOther : IMessage<TOther>
        where TOurs : WireRecord
    {
        // Sample content made from our schema with a fixed seed. Both libraries decode these same
        // bytes, and the decoded objects are what gets encoded below.
        byte[] bytes = new SampleRecords(7).Fill(Schema.Shared.ClassOf(typeof(TOurs)));
        TOther other = parser.ParseFrom(bytes);
        TOurs ours = decode(bytes);
        var writer = new WireWriter();
        // Google.Protobuf wants a span of exactly the message's size, so the room is made to
        // CalculateSize and reused for each write.
        byte[] room = new byte[other.CalculateSize()];

        Action[] work =
        [
            () => { for (int i = 0; i < Calls; i++) parser.ParseFrom(bytes); },
            () => { for (int i = 0; i < Calls; i++) decode(bytes); },
            () => { for (int i = 0; i < Calls; i++) other.WriteTo(room.AsSpan()); },
            () =>
            {
                for (int i = 0; i < Calls; i++)
                {
                    // The writer is reused, so it has to be emptied before each record or the
                    // records would pile up in it.
                    writer.Clear();
                    ours.Write(writer);
                }
            },
        ];

        // The run time improves its code while it runs; only the last of its versions is worth comparing.
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 1;)
            Array.ForEach(work, one => one());

        // The times come in the order of work: the other's reading, ours, the other's writing,
        // ours. Changing one order means changing both.
        double[] times = [.. work.Select(one => Figures.Nanoseconds(Calls, one))];
        (double otherRead, double ourRead, double otherWrite, double ourWrite) = (times[0], times[1], times[2], times[3]);

        string name = $"{typeof(TOurs).Name} ({bytes.Length} bytes)";
        figures.Add($"{name}: decoding", ourRead, "ns");
        // Below 1 means ours is faster: 800 ns against 1000 ns gives 0.8.
        figures.Add($"{name}: decoding, share of the other's time", ourRead / otherRead, "", "<= 1");
        figures.Add($"{name}: encoding", ourWrite, "ns");
        figures.Add($"{name}: encoding, share of the other's time", ourWrite / otherWrite, "", "<= 1");
    }

    private static void MeasureFirstUse(Figures figures)
    {
        long start = Stopwatch.GetTimestamp();
        // Waits for the worker to finish, so the figure is the whole warm-up, and the first uses
        // below are measured after it.
        RecordWarmUp.Start().Wait();
        figures.Add("warm-up of all record classes (on a worker)", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        var samples = new SampleRecords(3);
        double longest = 0;
        string slowest = "";
        foreach (SchemaClass one in Schema.Shared.Classes)
        {
            byte[] bytes = samples.Fill(one);
            Type type = RecordClasses.Find(one.FullName)!;
            // A garbage collection may fall into the call, mostly for what the samples left behind.
            TimeSpan pauses = GC.GetTotalPauseDuration();
            start = Stopwatch.GetTimestamp();
            WireRecord.Decode(type, bytes).Encode();
            // Takes the collector's pauses out of the elapsed time: 1.4 ms with a pause of 0.9 ms
            // counts as 0.5 ms.
            double time = (Stopwatch.GetElapsedTime(start) - (GC.GetTotalPauseDuration() - pauses)).TotalMilliseconds;
            if (time > longest)
                (longest, slowest) = (time, one.Name);
        }

        figures.Add($"slowest first use of a class ({slowest})", longest, "ms", "< 1");
    }

    private static void MeasureDatabase(Figures figures)
    {
        const int rows = 100_000;
        // All rows share this one payload and differ only in their id, from 1 to 100,000.
        byte[] payload = new SampleRecords(5).Fill(Schema.Shared.FindClass("CfgPetSheet")!);
        var file = new MemoryStream();
        DatabaseWriter.WriteSheets(
            file,
            GameConfigConst.SheetConfigFileName,
            [(GameConfigConst.IntSheetNameStr, Enumerable.Range(1, rows).Select(id => (id, new PackedRecord(1, payload))))],
            [(1, "Solen.Common.Config.CfgPetSheet")]);

        string path = Path.GetTempFileName();
        File.WriteAllBytes(path, file.ToArray());
        figures.Add("opening a database of 100,000 rows", Figures.Milliseconds(() =>
        {
            using FileStream stream = File.OpenRead(path);
            new SheetDatabase().Add2DatabaseFromStream(stream);
        }), "ms", "< 30");

        using (FileStream stream = File.OpenRead(path))
        {
            // The reads below go through the shared instance, so it is emptied before and after.
            // The stream stays open until the reads are done.
            SheetDatabase.instance.ResetData();
            SheetDatabase.instance.Add2DatabaseFromStream(stream);
            var manager = new BinarySheetCfgManager();
            int id = 0;
            // The id keeps counting across repeated runs, so no row is asked for twice: the first
            // run reads 1 to 200, the next 201 to 400.
            figures.Add("first read of a row", Figures.Nanoseconds(Calls, () => { for (int i = 0; i < Calls; i++) manager.GetSheetConfigByID<CfgPetSheet>(++id); }), "ns");
            // Asks only for ids 1 to 200, which the first-read measurement has already fetched.
            figures.Add("cached row", Figures.Nanoseconds(Calls * 100, () => { for (int i = 0; i < Calls * 100; i++) manager.GetSheetConfigByID<CfgPetSheet>(i % Calls + 1); }), "ns", "< 60");
            SheetDatabase.instance.ResetData();
        }

        File.Delete(path);
    }
}
