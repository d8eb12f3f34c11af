/*
 * Runs the micro client's background download inside the test process against a PublishServer that
 * can be slowed or told to spoil answers. The constructor publishes five random bundles and
 * records them in a file list. List hands that list to the client, StartupUpdate begins the work,
 * and PauseUpdate(false) lets bundles come that nobody forced. Await registers for named bundles
 * and returns a list that later receives the outcome, while RunUntil carries the client on until a
 * condition holds. The managers are singletons with static settings, so tests set these before the
 * step that depends on them.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using Client.Platform.Desktop;
using Client.Scene;
using Client.Update;
using Engine;
using Engine.Device;
using Sample.Server;

namespace Tests;

/// <summary>The background download against a web server, with bundles of random bytes.</summary>
public sealed class MiniClientTests : IDisposable
{
    /// <summary>
    /// The order matters: it is the order of the file list, so a.bundle is its first entry, and
    /// tests expect bundles without priority to come in it.
    /// </summary>
    private static readonly string[] s_names = ["a.bundle", "deep/b.bundle", "c.bundle", "d.bundle", "e.bundle"];

    private readonly TestClient _client = new();
    /// <summary>
    /// Names in the order of the requests. The queue is a concurrent one because the server adds to
    /// it while the test runs.
    /// </summary>
    private readonly ConcurrentQueue<string> _asked = [];
    private readonly FileList _list = new();
    private readonly Random _random = new(3);
    private readonly PublishServer _server;

    public MiniClientTests()
    {
        Folders.Package = _client.PathOf("package");
        DesktopPlatform.Install();
        Network.Pretended = NetworkKind.Local;
        foreach (string name in s_names)
            Publish(name, 20_000);
        _server = PublishServer.Start(0, new Release { Folder = _client.PathOf("release") });
        // Folder and extension are dropped, so a request for deep/b.bundle is recorded as b.
        _server.Asked += path => _asked.Enqueue(Path.GetFileNameWithoutExtension(path));
        Mini.m_IsMiniClient = true;
    }

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    public void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        // The pretended network is static and would otherwise stay for later tests.
        Network.Pretended = null;
    }

    [Fact]
    public void ForcedBundlesComeEvenInAPauseThenRaisedOnesThenTheRest()
    {
        List();
        Mini.RaiseResPriority(["c.bundle", "e.bundle"]);
        Mini.ForceDownloadRes(["d.bundle"]);
        var forced = Await("d.bundle");
        Mini.StartupUpdate();
        RunUntil(() => forced.Count > 0);
        // The pause has not been lifted yet, so the forced bundle is the only one asked for.
        Assert.Equal(["d"], _asked);

        // One registration for three names gets one answer, even though d.bundle is already there.
        var all = Await("a.bundle", "c.bundle", "d.bundle");
        Mini.PauseUpdate(false);
        RunUntil(() => !Mini.isMiniClient);

        // After the forced d come the raised ones, e before c although c was named first, and then
        // a and b in list order.
        Assert.Equal(["d", "e", "c", "a", "b"], _asked);
        Assert.Equal([true], all);
        // The default of 1 shows that a 0 was really saved when the mode ended.
        Assert.Equal(0, Preferences.ReadInt(MiniClientManager.MiniClientKey, 1));
        Assert.Equal(s_names.Order(), UpdateManager.LoadLocalFileList()!.m_FileList.Select(info => info.bundleName).Order());
    }

    [Fact]
    public void WhileThePlayerWaitsForABundleTheOthersRestEvenThoseUnderWay()
    {
        const int Large = 2_000_000, Wanted = 400_000, OfAFewFrames = 100_000;
        Publish("a.bundle", Large);
        Publish("e.bundle", Wanted);
        // With two downloads at a time, a.bundle could go on beside the wanted one; a single one
        // would not show whether it rests.
        MiniUpdateController.s_DownloadThreadCount = 2;
        Start();
        RunUntil(() => Received() > 0);

        long before = Received();
        Mini.ForceDownloadRes(["e.bundle"]);
        var forced = Await("e.bundle");
        RunUntil(() => forced.Count > 0);
        // While the 400,000 bytes of e.bundle arrive, a.bundle may grow by at most 100,000. Were
        // the two to share the line evenly, it would gain about as much as e.bundle and break the
        // limit.
        Assert.InRange(Received() - before, 0, OfAFewFrames);
        RunUntil(() => !Mini.isMiniClient);

        long Received()
        {
            // The returned flag is ignored; the size tells how many bytes of the unfinished bundle
            // have come so far.
            Mini.IsMiniBundleDownloaded(_list.m_FileList[0], out long size);
            return size;
        }
    }

    [Theory]
    [InlineData(WebFault.Stalls, 1)]
    [InlineData(WebFault.CutShort, 3)]
    [InlineData(WebFault.OtherContent, 1)]
    [InlineData(WebFault.OtherContent, 3)]
    [InlineData(WebFault.NoLength, 3)]
    public void ASpoiltAnswerIsFetchedAgainAndNeverCounts(WebFault fault, int threads)
    {
        ExpectError("微端资源更新错误");
        MiniUpdateController.s_DownloadThreadCount = threads;
        // Only a stalled answer has to run into the timeout, so the others keep the usual one.
        HttpDownloadFile.s_AsyncTimeout = fault == WebFault.Stalls ? 1000 : HttpDownloadFile.s_AsyncTimeout;
        // The fault strikes once, so the next request for the bundle gets a whole answer and the
        // mode can end.
        _server.Faults.Plan("e.bundle", fault, times: 1);
        Start();
        RunUntil(() => !Mini.isMiniClient);

        Assert.All(s_names, name => Assert.Equal(File.ReadAllBytes(OnServer(name)), File.ReadAllBytes(OnDevice(name))));
        Assert.Contains(LoggedErrors, error => error.Contains("e.bundle_-"));
    }

    [Fact]
    public void ABundleThatTheServerLacksKeepsTheClientMicroAndFailsThoseWhoWait()
    {
        ExpectError("微端资源更新错误");
        // Without a number of times the fault stays until Faults.Clear, so retries can't succeed
        // before then.
        _server.Faults.Plan("c.bundle", WebFault.Missing);
        List();
        var early = Await(s_names);
        Mini.StartupUpdate();
        Mini.PauseUpdate(false);
        RunUntil(() => early.Count > 0);
        // Registered after the bundle has already failed, and it must still be answered instead of
        // waiting for ever.
        var late = Await("c.bundle");
        RunUntil(() => late.Count > 0);
        // Asking for the end of the mode has no effect while c.bundle is lacking, as the check of
        // isMiniClient below shows.
        Mini.SetMiniClientState(false);
        Assert.Equal([false, false], [.. early, .. late]);
        Assert.True(Mini.isMiniClient);

        _server.Faults.Clear();
        Mini.ForceDownloadRes(["c.bundle"]);
        RunUntil(() => !Mini.isMiniClient);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FetchingEverythingAtOnceTellsAllWhoWaitAndEndsTheMode(bool byTheUpdater)
    {
        UpdateManager.GetInstance().resUpdateUrl = $"{_server.Address}/files";
        UpdateController.instance.m_InitFileList = true;
        List();
        Mini.StartupUpdate();
        var told = Await("c.bundle");
        // The callback adds to the same list as the registration for c.bundle, so two successes
        // are expected: one for the waiting bundle, one for the whole download.
        Assert.True(Mini.ForceDownloadAllRes((isSuccess, _) => told.Add(isSuccess), byTheUpdater));
        RunUntil(() => !Mini.isMiniClient);

        Assert.Equal([true, true], told);
        Assert.All(s_names, name => Assert.Equal(File.ReadAllBytes(OnServer(name)), File.ReadAllBytes(OnDevice(name))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoReturnsToTheLoginHearsNothingOfTheWholeDownloadAndGoesOnWithIt(bool byTheUpdater)
    {
        UpdateManager.GetInstance().resUpdateUrl = $"{_server.Address}/files";
        UpdateController.instance.m_InitFileList = true;
        _server.BytesPerSecond = 40_000;
        if (byTheUpdater)
        {
            // So that it can't have ended before it is asked for again.
            ExpectError("b.bundle timeout");
            _server.Faults.Plan("b.bundle", WebFault.Stalls, times: 1);
        }
        List();
        Mini.StartupUpdate();
        // This callback must be dropped by Clear below; if it is called after all, the test fails.
        Assert.True(Mini.ForceDownloadAllRes(static (_, _) => Assert.Fail("nobody waits any more"), byTheUpdater));
        var screen = new SceneObject("Screen").AddComponent<UILoadingPanel>();
        screen.Show(0, pause: true);
        // Waiting for a.bundle to be in place makes sure that Clear strikes after one bundle is
        // done and, at the slow rate, before the rest are.
        RunUntil(() => File.Exists(OnDevice("a.bundle")));
        Mini.Clear();
        _server.BytesPerSecond = 0;
        List<bool> told = [];
        // Only the updater's download is asked for again. The other one has to finish unasked,
        // which is why no answer is expected for it.
        if (byTheUpdater)
            Assert.True(Mini.ForceDownloadAllRes((isSuccess, _) => told.Add(isSuccess), byTheUpdater));
        RunUntil(() => !Mini.isMiniClient && !screen.Owner.IsActive);

        Assert.Equal(byTheUpdater ? [true] : [], told);
        // A single request for a.bundle shows that going on did not start again from the
        // beginning.
        Assert.Single(_asked, "a");
        Assert.Equal(s_names.Order(), UpdateManager.LoadLocalFileList()!.m_FileList.Select(info => info.bundleName).Order());
    }

    [Fact]
    public void WhoeverWaitsForWhatTheServerLackedBeforeHearsThatTheUpdaterHasBroughtIt()
    {
        ExpectError("微端资源更新错误");
        _server.Faults.Plan("c.bundle", WebFault.Missing);
        UpdateManager.GetInstance().resUpdateUrl = $"{_server.Address}/files";
        UpdateController.instance.m_InitFileList = true;
        Start();
        var early = Await("c.bundle");
        RunUntil(() => early.Count > 0);

        _server.Faults.Clear();
        // Registered once the server has the bundle again but before the updater is asked, so its
        // success has to come by way of the updater, despite the earlier failure.
        var late = Await("c.bundle");
        Assert.True(Mini.ForceDownloadAllRes(null, updateResMode: true));
        RunUntil(() => !Mini.isMiniClient);
        Assert.Equal([false, true], [.. early, .. late]);
    }

    [Fact]
    public void OnlyAListThatIsEmptyMakesTheClientComplete()
    {
        // Between the lists the updater has ended, and so has no work to share.
        var controller = MiniUpdateController.instance;
        // No list at all is not an empty list: null must leave the client micro, while the empty
        // FileList further down ends the mode.
        controller.AnalysisDiffPackMiniResUpdate(null);
        List();
        new SceneObject("updater").AddComponent<UpdateResController>().OnSetBackgroundUpdate(forceUpdate: false);
        Assert.True(Mini.isMiniClient && MiniUpdateController.LacksBundles);

        controller.AnalysisDiffPackMiniResUpdate(new FileList());
        Assert.False(Mini.isMiniClient);
    }

    [Fact]
    public void AfterAFailedUpdateForcedBundlesComeEvenWhereRoomIsShort()
    {
        ExpectError("c.bundle", "left downloadRes count : 1");
        _server.Faults.Plan("c.bundle", WebFault.Missing);
        UpdateManager.GetInstance().resUpdateUrl = $"{_server.Address}/files";
        UpdateController.instance.m_InitFileList = true;
        List();
        Mini.StartupUpdate();
        List<bool> told = [];
        Assert.True(Mini.ForceDownloadAllRes((isSuccess, _) => told.Add(isSuccess), updateResMode: true));
        // No disk has this much room, so a check of free space must fail. Half the largest value
        // leaves space to add a bundle's size without overflow.
        MiniClientManager.s_NeedFreeSpaceSize = long.MaxValue / 2;
        RunUntil(() => told.Count > 0);

        _server.Faults.Clear();
        // Forcing has to get past the lack of room, so the second answer is a success where the
        // whole download before it failed.
        Mini.ForceDownloadRes(["c.bundle"]);
        var forced = Await("c.bundle");
        RunUntil(() => forced.Count > 0);
        Assert.Equal([false, true], [.. told, .. forced]);
    }

    /// <summary>
    /// Works on the queue alone, without server or client. Ten times the bundle is raised, taken
    /// and reported as failed; the next Take, with no raise before it, gives null although the
    /// queue still lacks the bundle. Force makes it available again.
    /// </summary>
    [Fact]
    public void ABundleThatKeepsFailingRestsUntilSomebodyWantsIt()
    {
        var queue = new MiniDownloadQueue();
        var bundle = _list.m_FileList[0];
        queue.Fill([bundle]);
        for (int failure = 0; failure < 10; failure++)
        {
            queue.Raise(bundle.bundleName);
            Assert.Same(bundle, queue.Take(onlyForced: false));
            queue.Failed(bundle, isWorthRetrying: true);
        }
        Assert.Null(queue.Take(onlyForced: false));
        Assert.True(queue.LacksBundles);
        queue.Force(bundle.bundleName);
        Assert.Same(bundle, queue.Take(onlyForced: false));
    }

    [Fact]
    public void AForcedBundleHasOneMoreTryBeforeItsFailureIsTold()
    {
        ExpectError("微端资源更新错误");
        // Every answer for c.bundle is wrong, so the number of requests shows how many tries a
        // forced bundle gets: the first and one more, with a single failure told at the end.
        _server.Faults.Plan("c.bundle", WebFault.OtherContent);
        List();
        Mini.ForceDownloadRes(["c.bundle"]);
        var told = Await("c.bundle");
        // The pause is left in place, which keeps the other four bundles out of the recorded
        // requests.
        Mini.StartupUpdate();
        RunUntil(() => told.Count > 0);

        Assert.Equal([false], told);
        Assert.Equal(["c", "c"], _asked);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ABundleUnderWayCanBeWaitedForAndAStopMovesNoFile(int threads)
    {
        MiniUpdateController.s_DownloadThreadCount = threads;
        var entry = _list.m_FileList[0];
        entry.md5 = "";
        _server.Faults.Plan("a.bundle", WebFault.Stalls, times: 1);
        Start();
        // Some bytes are there but the bundle is not whole, so the stop below hits a download
        // under way.
        RunUntil(() => !Mini.IsMiniBundleDownloaded(entry, out long size) && size > 0);
        var told = Await("a.bundle");

        // After the stop the unfinished bundle must not appear at its final path. The registration
        // outlives the stop and is answered once the download goes on.
        MiniUpdateController.instance.Dispose();
        Assert.False(File.Exists(OnDevice("a.bundle")));

        Mini.PauseUpdate(false);
        RunUntil(() => !Mini.isMiniClient);
        Assert.Equal([true], told);
    }

    [Fact]
    public void ACancelledRequestHearsNothingAndANameThatLeadsOutIsNotFetched()
    {
        ExpectError("微端资源更新错误", "../outside.bundle");
        // The entry leads out of the bundle folder, and its name must be refused before a request
        // is made.
        _list.AddBundleInfo("../outside.bundle", 0, 1, "");
        List();
        // Registers and cancels at once by the number that registering returns; the callback fails
        // the test if it is ever called.
        Mini.UnRegisterResUpdateDel(Mini.RegisterResUpdateDel(["a.bundle"], (_, _) => Assert.Fail("it was cancelled"), []));
        var told = Await("a.bundle", "../outside.bundle");
        Mini.StartupUpdate();
        Mini.PauseUpdate(false);
        RunUntil(() => told.Count > 0);

        // The outcome is false because one of the two names can't be fetched, whatever becomes of
        // a.bundle.
        Assert.Equal([false], told);
        Assert.DoesNotContain("outside", _asked);
    }

    [Fact]
    public void AScriptsFileIsFetchedUnlessItsVersionIsThere()
    {
        ExpectError("404");
        List<bool> results = [];
        // Waits for the answer before it returns, so the four calls can't overlap and the order of
        // requests is certain.
        void Fetch(string name, int version)
        {
            int before = results.Count;
            DownLoadMgr.instance.DownLoad(1, $"{_server.Address}/files/DataAndroid/{name}", version, results.Add);
            RunUntil(() => results.Count > before);
        }

        Fetch("a.bundle", 3);
        // The saved number 3 makes the second call succeed without a request, and version 4
        // differs from it and is fetched again. Four calls therefore lead to three requests.
        Client.Core.PrefsManager.SaveIntLocalDatabase("a.bundle", 3, inRole: false);
        Fetch("a.bundle", 3);
        Fetch("a.bundle", 4);
        Fetch("none.bundle", 1);

        Assert.Equal([true, true, true, false], results);
        Assert.Equal(["a", "a", "none"], _asked);
        Assert.Equal(File.ReadAllBytes(OnServer("a.bundle")), File.ReadAllBytes(Path.Combine(Folders.Persistent, "a.bundle")));
    }

    /// <summary>
    /// Writes random content to the server's folder and adds its size and MD5 to the list, so that
    /// the two agree unless a test plans a fault.
    /// </summary>
    private void Publish(string name, int size)
    {
        byte[] content = new byte[size];
        _random.NextBytes(content);
        FileUtils.WriteFile2DirSafely(OnServer(name), content);
        _list.AddBundleInfo(name, 0, (uint)size, Convert.ToHexString(MD5.HashData(content)));
    }

    /// <summary>
    /// Init gives the address and the target folder before the list is handed over. Nothing is
    /// fetched for a test until it calls StartupUpdate.
    /// </summary>
    private void List()
    {
        Mini.Init($"{_server.Address}/files", "", ResourcePath.persistentBundlePath, _ => { });
        MiniUpdateController.instance.AnalysisDiffPackMiniResUpdate(_list);

        // The first look at the network would end a pause.
        MiniUpdateController.s_CheckNetInterval = int.MaxValue;
    }

    private void Start()
    {
        List();
        Mini.StartupUpdate();
        Mini.PauseUpdate(false);
    }

    /// <summary>
    /// Returns at once with an empty list that gets one entry when the outcome for all the names is
    /// known, so a test can wait for its count. The number from registering must be above zero.
    /// </summary>
    private static List<bool> Await(params string[] names)
    {
        List<bool> told = [];
        Assert.True(Mini.RegisterResUpdateDel([.. names], (isSuccess, _) => told.Add(isSuccess), []) > 0);
        return told;
    }

    private string OnServer(string name) => _client.PathOf($"release/DataAndroid/{name}");

    private static string OnDevice(string name) => $"{ResourcePath.persistentBundlePath}/{name}";
}
