using System.Diagnostics;
using Client.Update;
using Engine.Device;
using Sample.Server;

namespace Tests;

/// <summary>
/// Updates from a publisher whose answers go wrong at random, and who puts out the next release meanwhile, with kills in between. Set ROUNDS
/// and SEED to try more than a normal run of the tests does; answers that stall are only among those, for they take their time.
/// </summary>
public sealed class UnreliablePublisherTests : IDisposable
{
    private const int FewRounds = 3;
    private const int MostFaults = 6;
    private const int MostQuestions = 12;
    private const int LargeFile = 3 << 19;
    private const int Things = 10;
    private const double LongestRun = 5;

    private static readonly string[] s_places =
        ["/root", "/publish", "/resources", "/application", "/files/", "/standby/", "conf_filelist", "DataAndroid/filelist", ".bundle", ".bytes", "_dat.zip", "changes_"];

    private readonly UpdaterFixture _updater = new();
    private readonly PublishServer _server;
    private readonly List<Release> _releases;
    private Random _random = new();

    public UnreliablePublisherTests()
    {
        _server = _updater.Server;
        _releases = [_server.Release];

        // Where answers stall, the time limits are what is tried.
        if (Number("ROUNDS", 0) > 0)
            Zk_WebRequest.s_Patience = 1;
    }

    public void Dispose() => _updater.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EachStartPlaysOneWholeReleaseAndWithoutFaultsTheNewest(int seed)
    {
        ExpectAnyError();
        _random = new Random(seed + 1000 * Number("SEED", 0));
        for (int round = 0; round < Number("ROUNDS", FewRounds); round++)
        {
            Release();
            string what = $"round {round} with {PlanFaults()}";
            if (_random.Next(2) == 0)
                what += $", a kill after {KillUpdater():0.00} s";
            int release = _releases.Count;
            int questions = Start(releaseAfter: _random.Next(3) == 0 ? _random.Next(1, 12) : int.MaxValue);
            what += $" and {questions} questions";
            CheckWhole(what);
            if (questions == 0 && release == _releases.Count)
                CheckNewest(what);

            _server.Faults.Clear();
            Assert.True(_updater.Start() == 0, $"a question without a cause after {what}");
            CheckWhole($"the start after {what}");
            CheckNewest($"the start after {what}");
        }
    }

    private static int Number(string name, int missing) => int.TryParse(Environment.GetEnvironmentVariable(name), out int number) ? number : missing;

    private void Release()
    {
        int number = _releases.Count;
        _server.Release = ReleaseFolder.Next(_server.Release, _updater.PathOf($"release{number}"), bundles =>
        {
            for (int i = _random.Next(1, 6); i > 0; i--)
                File.WriteAllText(Path.Combine(bundles, $"prefab/normal/thing{_random.Next(Things)}.bundle"), $"{number} {i}");
            File.Delete(Path.Combine(bundles, $"prefab/normal/thing{_random.Next(Things)}.bundle"));
            File.WriteAllText(Path.Combine(bundles, "conf_data/notes.bytes"), $"{number / 2}");

            // Sizes are announced in whole megabytes, and only what is announced is limited tightly.
            byte[] large = new byte[LargeFile];
            _random.NextBytes(large);
            File.WriteAllBytes(Path.Combine(bundles, "prefab/normal/large.bundle"), large);
        }, packsChanges: _random.Next(2) == 0);
        _releases.Add(_server.Release);
    }

    private string PlanFaults()
    {
        var kinds = Enum.GetValues<WebFault>().Where(fault => fault != WebFault.Stalls || Number("ROUNDS", 0) > 0).ToArray();
        var planned = new List<string>();
        for (int i = _random.Next(1, MostFaults); i > 0; i--)
        {
            var (place, fault, times) = (s_places[_random.Next(s_places.Length)], kinds[_random.Next(kinds.Length)], _random.Next(1, 10));
            _server.Faults.Plan(place, fault, times);
            planned.Add($"{place} {fault} {times}");
        }
        return string.Join(", ", planned);
    }

    /// <summary>Runs the updater in a process of its own, on the same files, and kills it.</summary>
    private double KillUpdater()
    {
        double seconds = LongestRun * _random.NextDouble();
        string program = Path.Combine(AppContext.BaseDirectory, "Scenes.dll");
        using var process = Process.Start(new ProcessStartInfo("dotnet", [program, "update", Folders.Package, Folders.Persistent, Product.Version]) { RedirectStandardError = true })!;
        process.ErrorDataReceived += static (_, _) => { };
        process.BeginErrorReadLine();
        process.WaitForExit(TimeSpan.FromSeconds(seconds));
        process.Kill();
        process.WaitForExit();
        return seconds;
    }

    /// <summary>After some questions the publisher is well again.</summary>
    /// <param name="releaseAfter">So many requests later the next release is out.</param>
    private int Start(int releaseAfter)
    {
        int requests = 0;
        void Count(string _) => Interlocked.Increment(ref requests);
        _server.Asked += Count;
        int questions = _updater.Start(asked =>
        {
            if (Volatile.Read(ref requests) >= releaseAfter)
            {
                releaseAfter = int.MaxValue;
                Release();
            }
            if (asked >= MostQuestions)
                _server.Faults.Clear();
        });
        _server.Asked -= Count;
        return questions;
    }

    /// <summary>The versions name one of the releases, and its files are there, no others.</summary>
    private void CheckWhole(string when)
    {
        var release = _releases.Find(one => (one.ResVersion, one.ConfResVersion) == (ClientVersion.resVersion, ClientVersion.confResVersion));
        Assert.True(release != null, $"after {when} the versions are {ClientVersion.resVersion} and {ClientVersion.confResVersion}");
        var wrong = ReleaseFolder.MissingAt(release, Folders.Persistent, Folders.Package);
        wrong.AddRange(Enumerable.Range(0, Things).Select(static i => $"prefab/normal/thing{i}.bundle")
            .Where(name => FileList.FindLocalFile(name) && !File.Exists(Path.Combine(release.Folder, ResourceConst.PkgBundleFolder, name))));
        Assert.True(wrong.Count == 0, $"after {when} release {release.ResVersion} is not whole: {string.Join(", ", wrong)}");
    }

    private void CheckNewest(string when)
        => Assert.True(_server.Release.ResVersion == ClientVersion.resVersion, $"after {when} the release is still {ClientVersion.resVersion}, not {_server.Release.ResVersion}");
}
