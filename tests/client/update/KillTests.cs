/*
 * Runs the updater as a separate process, kills it after a random share of a full run's time, then
 * starts it again unhindered and compares the device folder with the published release. A test
 * copies the sample package into a temporary folder, points the static Folders.Package there and
 * serves releases through a PublishServer. Start launches, kills and judges the process, Change
 * makes the bundles and the table that tell releases apart, and IsComplete looks for what the
 * device still lacks. Package, device and random source are shared by the helpers of one test, and
 * Dispose restores the static path.
 */
using System.Diagnostics;
using System.IO.Compression;
using Engine.Device;
using Sample;
using Tools.Builder;
using Sample.Server;

namespace Tests;

/// <summary>
/// Kills the updater at random moments of installing, updating and unpacking. Set KILLS to kill it more often than a normal run of the tests does.
/// </summary>
public sealed class KillTests : IDisposable
{
    private const int FewKills = 6;
    /// <summary>
    /// How many thing bundles Change writes, and so the number against which the tests hold the
    /// requests they count.
    /// </summary>
    private const int ChangedBundles = 30;
    private const int ShownLogLines = 40;

    /// <summary>Bundles that arrive between two saves of the list, and those that three threads had just asked for.</summary>
    private const int MostUnsaved = 6 + 3;
    private const string Tables = "conf_data/config_dat";

    private readonly string _work = Directory.CreateTempSubdirectory("kills").FullName;
    /// <summary>
    /// Read before a test redirects the static Folders.Package, so that Dispose can put it back for
    /// other tests.
    /// </summary>
    private readonly string _packageBefore = Folders.Package;
    /// <summary>
    /// The fixed seed repeats the bundle bytes and the shares of time, but the moment of a kill
    /// still varies with the measured run.
    /// </summary>
    private readonly Random _random = new(5);

    private string Package => Path.Combine(_work, "package");

    private string Device => Path.Combine(_work, "device");

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task TheStartAfterAKillHasEverything(bool isScrambled)
    {
        SampleContent.Prepare();
        ServerSettings.Read().ApplyToClient();
        if (isScrambled)
            ScrambledPackage.Make(Folders.Package, Package);
        else
            FileUtils.CopyDirectory(Folders.Package, Package);
        var releases = MakeReleases(SampleContent.Release);
        Folders.Package = Package;
        using var server = PublishServer.Start(0, releases[0]);
        Publisher.Announce(server.RootUrl);

        // The first, undisturbed install is timed, because the delays before a kill are shares of
        // it and so suit slow and fast machines alike.
        var watch = Stopwatch.StartNew();
        Assert.Equal(0, await Start());
        double whole = watch.Elapsed.TotalSeconds;

        for (int kill = 0; kill < Kills; kill++)
        {
            // The three releases take turns, and the device is emptied at the start of every other
            // turn. Kills 0, 6 and 12 hit a fresh install, while kill 3 goes from the third
            // release back to the first on a device that is kept.
            server.Release = releases[kill % releases.Length];
            if (kill % releases.Length == 0 && kill / releases.Length % 2 == 0)
                Directory.Delete(Device, recursive: true);

            // The delay lies between 0.2 and 1.2 of the full time: with a run of 5 seconds, from 1
            // to just under 6. The process may thus end before its kill, and its exit code is
            // ignored here unless it is 1.
            await Start(killAfter: whole * (0.2 + _random.NextDouble()));
            Assert.Equal(0, await Start());
            Assert.True(IsComplete(server.Release, out string lacks), $"after kill {kill}: {lacks}");
        }
    }

    [Fact]
    public async Task OfGamesThatStartTogetherOneFetchesWhatIsNew()
    {
        SampleContent.Prepare();
        ServerSettings.Read().ApplyToClient();
        FileUtils.CopyDirectory(Folders.Package, Package);
        var releases = MakeReleases(SampleContent.Release);
        Folders.Package = Package;
        using var server = PublishServer.Start(0, releases[0]);
        Publisher.Announce(server.RootUrl);
        int asked = 0;
        // Counts requests for thing bundles alone; the interlocked addition keeps the sum exact if
        // requests overlap.
        server.Asked += path => Interlocked.Add(ref asked, path.Contains("/thing") ? 1 : 0);
        foreach (var release in releases)
        {
            server.Release = release;

            // Slow enough that they meet.
            server.BytesPerSecond = 1_000_000;
            // Both processes work on the same package and device folders, and both must end with
            // 0, including the one that finds the other at work.
            int[] codes = await Task.WhenAll(Start(), Start());
            Assert.All(codes, static code => Assert.Equal(0, code));
            Assert.True(IsComplete(release, out string lacks), lacks);
        }
        // Only the second release is fetched file by file, so 30 requests are expected over all
        // three. If both processes fetched it, there would be 60.
        Assert.Equal(ChangedBundles, asked);
    }

    [Fact]
    public async Task AKilledMicroClientCountsNoBundleThatIsNotWhole()
    {
        SampleContent.Prepare();
        var release = SampleContent.Release with { Folder = Path.Combine(_work, "whole"), Application = new() { enable_mini = true } };
        FileUtils.CopyDirectory(Folders.Package, release.Folder);
        Change(Path.Combine(release.Folder, "DataAndroid"), 1);
        // The list is written after Change, so that it is made from the new bundles.
        FileListWriter.Write(Path.Combine(release.Folder, "DataAndroid"));
        ThinPackage.Make(release.Folder, Package, "prefab/normal/thing");
        Folders.Package = Package;
        using var server = PublishServer.Start(0, release);
        Publisher.Announce(server.RootUrl);
        var watch = Stopwatch.StartNew();
        Assert.Equal(0, await Start());
        double whole = watch.Elapsed.TotalSeconds;

        for (int kill = 0; kill < Kills / 2; kill++)
        {
            // An empty device makes the files counted below the work of this round's killed run
            // alone.
            Directory.Delete(Device, recursive: true);
            await Start(killAfter: whole * (0.4 + 0.7 * _random.NextDouble()));
            // Files under temp don't count as arrived. The folder may be absent altogether if the
            // kill came early.
            int arrived = Directory.Exists(Device) ? Directory.GetFiles(Device, "thing*", SearchOption.AllDirectories).Count(file => !file.Contains("/temp/")) : 0;
            int asked = 0;
            // A named local function, so that the same handler can be removed again and the count
            // covers just the second start.
            void Count(string path) => Interlocked.Add(ref asked, path.Contains("/thing") ? 1 : 0);
            server.Asked += Count;
            Assert.Equal(0, await Start());
            server.Asked -= Count;

            Assert.True(IsComplete(release, out string lacks), $"after kill {kill}: {lacks}");
            // With 12 bundles arrived, 18 to 27 requests pass. Fewer would mean that a bundle
            // which never arrived was taken for present; the 9 on top allow for bundles that
            // arrived but were not yet saved in the list.
            Assert.InRange(asked, ChangedBundles - arrived, ChangedBundles - arrived + MostUnsaved);
        }
    }

    /// <summary>
    /// An unset or unreadable KILLS gives 6. The micro client test halves the number, so KILLS=1
    /// leaves it no round.
    /// </summary>
    private static int Kills => int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out int wanted) ? wanted : FewKills;

    public void Dispose()
    {
        Folders.Package = _packageBefore;
        Directory.Delete(_work, recursive: true);
    }

    /// <summary>The package itself, one that is fetched file by file, and one that comes as a pack of changes.</summary>
    private Release[] MakeReleases(Release first)
    {
        // Each release builds on the one before. The numbers 1 and 2 end up in the table, so its
        // content differs between the second and the third.
        var second = ReleaseFolder.Next(first, Path.Combine(_work, "second"), bundles => Change(bundles, 1));
        var third = ReleaseFolder.Next(second, Path.Combine(_work, "third"), bundles => Change(bundles, 2), packsChanges: true);
        return [first, second, third];
    }

    private void Change(string bundles, int number)
    {
        byte[] content = new byte[200_000];
        for (int file = 0; file < ChangedBundles; file++)
        {
            _random.NextBytes(content);
            File.WriteAllBytes(Path.Combine(bundles, $"prefab/normal/thing{file}.bundle"), content);
        }
        // The entry's stream is disposed before the archive, in reverse order of declaration; the
        // archive writes its directory only when it is disposed.
        using var tables = new ZipArchive(File.Create(Path.Combine(bundles, Tables, "extra_table_dat.zip")), ZipArchiveMode.Create);
        using var table = tables.CreateEntry("extra_table.dat").Open();
        table.Write(new byte[1_000_000]);
        // Only this last byte differs between releases. The table is 1,000,001 bytes long each
        // time, so an old one can't be told by its size or its beginning.
        table.WriteByte((byte)number);
    }

    /// <summary>
    /// Runs the updater to its end, or kills it after the given seconds; the infinite default means
    /// no kill. Exit code 1 fails the test with the end of the error log, even in a run that was to
    /// be killed, and other codes go to the caller.
    /// </summary>
    private async Task<int> Start(double killAfter = double.PositiveInfinity)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Scenes.dll");
        using var process = Process.Start(new ProcessStartInfo("dotnet", [program, "update", Package, Device, "1.0.0"]) { RedirectStandardError = true })!;
        // Reading starts before the wait, since a process that fills the error pipe would block
        // and never exit.
        var errors = process.StandardError.ReadToEndAsync();
        if (double.IsFinite(killAfter))
        {
            // Whichever comes first ends the wait, so a run that finishes early doesn't sit out
            // its delay.
            await Task.WhenAny(process.WaitForExitAsync(), Task.Delay(TimeSpan.FromSeconds(killAfter)));
            process.Kill();
        }
        await process.WaitForExitAsync();
        if (process.ExitCode == 1)
            Assert.Fail(string.Join('\n', (await errors).Split('\n').TakeLast(ShownLogLines)));
        return process.ExitCode;
    }

    /// <summary>
    /// Adds two checks to what ReleaseFolder.MissingAt reports: the unpacked tables and the
    /// oper_conf.gitlog file. The missing paths are joined in lacks for the failure message.
    /// </summary>
    private bool IsComplete(Release release, out string lacks)
    {
        var missing = ReleaseFolder.MissingAt(release, Device, Package);
        foreach (string archive in Directory.GetFiles(Path.Combine(release.Folder, "DataAndroid", Tables), "*.zip"))
        {
            using var packed = ZipFile.OpenRead(archive);
            using var content = new MemoryStream();
            packed.Entries[0].Open().CopyTo(content);
            string unpacked = Path.Combine(Device, "DataAndroid", Tables, packed.Entries[0].Name);
            // Compares the unpacked file byte by byte with the archive's first entry, so one that
            // a kill cut short counts as missing.
            if (!File.Exists(unpacked) || !File.ReadAllBytes(unpacked).AsSpan().SequenceEqual(content.ToArray()))
                missing.Add(unpacked);
        }
        if (!File.Exists(Path.Combine(Device, "oper_dat", "oper_conf.gitlog")))
            missing.Add("oper_dat");
        lacks = string.Join(", ", missing);
        return missing.Count == 0;
    }
}
