using Client.Update;
using Sample.Server;

namespace Tests;

/// <summary>
/// Updates from a publisher whose answers go wrong at random, and who puts out the next release meanwhile. Set ROUNDS and SEED to try more
/// than a normal run of the tests does; answers that stall are only among those, for they take their time.
/// </summary>
public sealed class UnreliablePublisherTests : IDisposable
{
    private const int FewRounds = 4;
    private const int MostFaults = 6;
    private const int MostQuestions = 12;
    private const int LargeFile = 3 << 19;

    private static readonly string[] s_places =
        ["/root", "/publish", "/resources", "/application", "/files/", "/standby/", "conf_filelist", "DataAndroid/filelist", ".bundle", ".bytes", "_dat.zip", "changes_"];

    private readonly UpdaterFixture _updater = new();
    private readonly PublishServer _server;
    private readonly Random _random = new(Number("SEED", 1));
    private int _releases;

    public UnreliablePublisherTests()
    {
        _server = _updater.Server;

        // Where answers stall, the time limits are what is tried.
        if (Number("ROUNDS", 0) > 0)
            Zk_WebRequest.s_Patience = 1;
    }

    public void Dispose() => _updater.Dispose();

    [Fact]
    public void An_update_ends_in_the_whole_release_or_in_a_question_and_the_next_start_gets_there()
    {
        ExpectAnyError();
        for (int round = 0; round < Number("ROUNDS", FewRounds); round++)
        {
            Release();
            string faults = PlanFaults();
            int release = _releases;
            int questions = Start(releaseAfter: _random.Next(3) == 0 ? _random.Next(1, 12) : int.MaxValue);
            string what = $"round {round} with {faults} and {questions} questions";
            if (questions == 0 && (release == _releases || ClientVersion.resVersion == _server.Release.ResVersion))
                Check(what);

            _server.Faults.Clear();
            Assert.True(_updater.Start() == 0, $"a question without a cause after {what}");
            Check($"the start after {what}");
        }
    }

    private static int Number(string name, int missing) => int.TryParse(Environment.GetEnvironmentVariable(name), out int number) ? number : missing;

    private void Release()
    {
        string folder = _updater.PathOf($"release{++_releases}");
        _server.Release = ReleaseFolder.Next(_server.Release, folder, bundles =>
        {
            for (int i = _random.Next(1, 6); i > 0; i--)
                File.WriteAllText(Path.Combine(bundles, $"prefab/normal/thing{_random.Next(10)}.bundle"), $"{_releases} {i}");
            File.WriteAllText(Path.Combine(bundles, "conf_data/notes.bytes"), $"{_releases / 2}");

            // Sizes are announced in whole megabytes, and only what is announced is limited tightly.
            byte[] large = new byte[LargeFile];
            _random.NextBytes(large);
            File.WriteAllBytes(Path.Combine(bundles, "prefab/normal/large.bundle"), large);
        }, packsChanges: _random.Next(2) == 0);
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

    private void Check(string when)
    {
        var missing = _updater.Missing;
        Assert.True(missing.Count == 0, $"after {when} these are missing: {string.Join(", ", missing)}");
        Assert.True((_server.Release.ResVersion, _server.Release.ConfResVersion) == (ClientVersion.resVersion, ClientVersion.confResVersion),
            $"after {when} the versions are {ClientVersion.resVersion} and {ClientVersion.confResVersion} instead of {_server.Release.ResVersion}");
    }
}
