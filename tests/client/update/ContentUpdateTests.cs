/*
 * Puts a client through starts in which its package, its own files, the published release or the
 * network is damaged, and checks what it ends up with. UpdaterFixture owns the server, the folders
 * and the dialog. A test usually publishes a release, starts once to reach a good state, does some
 * harm and starts again. The usual proof is that Missing is empty and the client's versions equal
 * those of the release. Publish replaces the server's current release, so tests that need the
 * former one keep it in a variable first.
 */
using System.IO.Compression;
using System.Text;
using Client.Core;
using Client.Update;
using Engine.Device;
using Tools.Builder;
using Sample.Server;

namespace Tests;

/// <summary>Starts of a client whose package, files or network are not as they should be.</summary>
public sealed class ContentUpdateTests : IDisposable
{
    private const string Kite = "prefab/normal/new_kite.bundle";
    private const string Notes = "conf_data/notes.bytes";
    private const string LoginPanel = "prefab/ui/panel/loginpanel.bundle";

    private readonly UpdaterFixture _updater = new();
    private readonly PublishServer _server;

    public ContentUpdateTests() => _server = _updater.Server;

    private List<string> Missing => _updater.Missing;

    public void Dispose()
    {
        Network.Pretended = null;
        ResEncryptionConst.ResEncryptionEnable = false;
        _updater.Dispose();
    }

    [Fact]
    public void AFileThatIsListedAsThePackagesButIsNotInItIsFetched()
    {
        Publish(Kite);
        Start();
        var list = UpdateManager.LoadLocalFileList()!;
        // The list now claims that the package holds this bundle. The package doesn't, and the
        // client's own copy is deleted next, so only the server can supply it.
        list.GetBundleInfo(Kite)!.stream = true;
        UpdateManager.SaveFileList(list, UpdateManager.localFileListPath);
        File.Delete(Own(Kite));

        Start();
        Assert.Empty(Missing);
    }

    [Fact]
    public void WhatAPackOfChangesDoesNotBringIsFetchedAndWhatAStoppedDownloadLeftGoes()
    {
        Publish(Kite);
        Publish(Notes);
        Start();
        // The client's lists still name both files. The pack published below only carries the
        // changes of its own release, so these two have to be fetched singly.
        File.Delete(Own(Kite));
        File.Delete(Own(Notes));
        Directory.CreateDirectory(Own("temp"));
        // What a stopped download left in the temporary folder. Nothing will ask for it again, and
        // the next start has to remove it.
        File.WriteAllText(Own("temp/older.zip.part"), "half");

        Publish("prefab/normal/new_gate.bundle", packsChanges: true);
        Start();
        Assert.Empty(Missing);
        Assert.False(File.Exists(Own("temp/older.zip.part")));
        Assert.Equal((_server.Release.ResVersion, _server.Release.ConfResVersion), (ClientVersion.resVersion, ClientVersion.confResVersion));
    }

    [Theory]
    [InlineData(NetworkKind.None, null, 0, 1)]
    [InlineData(NetworkKind.None, WebFault.OtherContent, 0, 3, 2)]
    [InlineData(NetworkKind.None, WebFault.Missing, UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK, 1)]
    [InlineData(NetworkKind.Local, WebFault.Missing, UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, 6)]
    public void TheNetworkIsBlamedOnlyAfterAFailure(NetworkKind network, WebFault? fault, int code, int requests, int times = int.MaxValue)
    {
        ExpectError("EmberWebRequest download");
        Publish(Kite);
        Network.Pretended = network;
        if (fault is { } planned)
            _server.Faults.Plan(Kite, planned, times);
        int asked = 0;
        // Interlocked keeps the count right even if requests are served at the same time.
        _server.Asked += path => Interlocked.Add(ref asked, path.EndsWith(Kite, StringComparison.Ordinal) ? 1 : 0);

        int? ended = null;
        var listed = ReleaseFolder.ReadList(Path.Combine(_server.Release.Folder, "DataAndroid", "filelist"));
        // The entry comes from the published list, so this one bundle is downloaded without a
        // whole start around it.
        UpdateController.instance.ForceDownloadAllRes([listed.GetBundleInfo(Kite)!], UpdateManager.LoadLocalFileList(), result => ended = result, false);
        RunUntil(() => ended != null);
        Assert.Equal((code, requests), (ended, asked));
    }

    public enum Damage { None, FileMissing, NameLeadsOut, ListMissing, OtherKey }

    [Theory]
    [InlineData(Damage.None, 0)]
    [InlineData(Damage.FileMissing, 1)]
    [InlineData(Damage.NameLeadsOut, 1)]
    [InlineData(Damage.ListMissing, null)]
    [InlineData(Damage.OtherKey, null)]
    public void WhatAScrambledPackageFailsToBringIsFetched(Damage damage, int? bundlesFetched)
    {
        ExpectError("as a bundle", "InvalidDataException");
        string package = _updater.PathOf("scrambled");
        // The package is scrambled with this key. The last case changes the key afterwards to one
        // of the same length, so the package can no longer be read with it.
        BuildSettings.ResourceKey = "seventeen letters";
        var list = ScrambledPackage.Make(Folders.Package, package);
        var victim = list.mList.First(info => info.src_file.StartsWith("prefab/", StringComparison.Ordinal));
        switch (damage)
        {
            case Damage.FileMissing: File.Delete(Path.Combine(package, "res", victim.file)); break;
            // This name would lead out of the client's folder. The bundle must be fetched under
            // its proper name, and the last check makes sure that nothing was written outside.
            case Damage.NameLeadsOut: victim.src_file = "../outside"; ScrambledPackage.WriteList(package, list); break;
            case Damage.ListMissing: File.Delete(Path.Combine(package, "res", "res")); break;
            case Damage.OtherKey: BuildSettings.ResourceKey = "seventeen numbers"; break;
        }
        (Folders.Package, Folders.Persistent, ResEncryptionConst.ResEncryptionEnable) = (package, _updater.PathOf("empty"), true);
        // The client's own folder is now an empty one, so each bundle comes from the scrambled
        // package or is counted here.
        int fetched = 0;
        _server.Asked += path => Interlocked.Add(ref fetched, path.EndsWith(".bundle", StringComparison.Ordinal) ? 1 : 0);

        Start();
        Assert.Empty(Missing);
        if (bundlesFetched != null)
            Assert.Equal(bundlesFetched, fetched);
        Assert.True(File.Exists(Own("conf_data/config_dat/xml_config.dat")));
        Assert.False(File.Exists(Own("../outside")));
    }

    public enum Harm { Cut, Zeroed, Noise }

    [Theory]
    [InlineData(Harm.Cut)]
    [InlineData(Harm.Zeroed)]
    [InlineData(Harm.Noise)]
    public void EachInstalledFileIsWholeAgainAfterTheNextStart(Harm harm)
    {
        ExpectError("filelist.txt", "InvalidDataException");
        Publish(Notes);
        Start();
        // Keeps the content of each installed configuration file as the measure for its repair.
        // The list of these files is left out.
        var installed = Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories)
            .Where(file => file.StartsWith(ResourcePath.persistentConfDataBundlePath) || file.StartsWith(ResourcePath.persistentOperConfDataPath + "/"))
            .Where(file => file != UpdateManager.localConfFileListPath).ToDictionary(file => file, File.ReadAllBytes);
        // Without this the loop might run over too few files, or none, and prove nothing.
        Assert.Contains(Own("conf_data/config_dat/sheet_config.dat"), installed.Keys);

        foreach (var (file, content) in installed)
        {
            // Cut changes the length, while zeros and noise keep it, so comparing sizes alone
            // would not notice them.
            byte[] harmed = harm == Harm.Cut ? content[..(content.Length / 2)] : new byte[content.Length];
            if (harm == Harm.Noise)
                new Random(1).NextBytes(harmed);
            File.WriteAllBytes(file, harmed);
            // One file is harmed at a time and mended before the next, so a failure points to a
            // single file.
            Start();
            Assert.True(content.AsSpan().SequenceEqual(File.ReadAllBytes(file)), file);
        }
    }

    public enum PackFault { OtherContent, BrokenEntry, MissingEntry }

    /// <summary>
    /// Wrong or missing content is made good by a single download, and the start succeeds. An entry
    /// that can't be unpacked spoils the whole pack, and the client stays on the release it had.
    /// </summary>
    [Theory]
    [InlineData(PackFault.OtherContent, false)]
    [InlineData(PackFault.BrokenEntry, true)]
    [InlineData(PackFault.MissingEntry, false)]
    public void WhatIsWrongInAPackIsFetchedByItselfAndABrokenPackChangesNothing(PackFault fault, bool staysBehind)
    {
        ExpectError("ZipToFile Error");
        Publish(Notes);
        Start();
        var before = _server.Release;
        _server.Release = ReleaseFolder.Next(_server.Release, _updater.PathOf("next"), bundles =>
        {
            File.WriteAllText(Path.Combine(bundles, Kite), "kite");
            File.WriteAllText(Path.Combine(bundles, Notes), "the notes");
        }, packsChanges: true);
        string pack = Directory.GetFiles(_server.Release.Folder, "*.zip").Single(file => file.Contains("changes_"));
        using (var archive = ZipFile.Open(pack, ZipArchiveMode.Update))
        {
            archive.GetEntry(Notes)!.Delete();
            if (fault != PackFault.MissingEntry)
            {
                // Stored without compression, the text stands in the archive as it is and can be
                // found there below.
                using var entry = archive.CreateEntry(Notes, CompressionLevel.NoCompression).Open();
                // Both texts are nine bytes long, so only the content tells them apart.
                entry.Write(fault == PackFault.OtherContent ? "not notes"u8 : "the notes"u8);
            }
        }
        if (fault == PackFault.BrokenEntry)
        {
            byte[] bytes = File.ReadAllBytes(pack);
            // Changes one byte of the stored text but not the checksum recorded for it, so
            // unpacking the entry fails. The archive has to be closed before this, or it would be
            // written over the change.
            bytes[bytes.AsSpan().IndexOf("the notes"u8)]++;
            File.WriteAllBytes(pack, bytes);
        }
        // A broken pack leads to one question to the player. Neither changed bundle is then
        // installed, not even the intact one, and the version stays as it was.
        Assert.Equal(staysBehind ? 1 : 0, _updater.Start());
        Assert.Equal(staysBehind, !File.Exists(Own(Kite)));
        Assert.Equal((staysBehind ? before : _server.Release).ResVersion, ClientVersion.resVersion);
        Assert.Equal(staysBehind ? [Notes, Kite] : [], Missing.Order());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APackOfTheLastReleaseOrWithoutListsStillLeadsToTheNewOne(bool isOld)
    {
        Publish(Notes, packsChanges: true);
        // Read now, because Pack looks into the current release and will find another file after
        // the next one is published.
        byte[] older = File.ReadAllBytes(Pack());
        Start();
        _server.Release = ReleaseFolder.Next(_server.Release, _updater.PathOf("next"), bundles => File.WriteAllText(Path.Combine(bundles, Notes), "newer"), packsChanges: true);
        // Either the pack is exchanged for that of the release before, or it loses its lists. The
        // entries are copied to an array first, because deleting changes the collection that is
        // being walked.
        if (isOld)
            File.WriteAllBytes(Pack(), older);
        else
            using (var archive = ZipFile.Open(Pack(), ZipArchiveMode.Update))
                foreach (var list in archive.Entries.Where(entry => entry.Name.EndsWith("filelist.txt", StringComparison.Ordinal)).ToArray())
                    list.Delete();

        // The second start checks that the first left a state that holds, and not one that merely
        // looked right once.
        for (int start = 0; start < 2; start++)
        {
            Start();
            Assert.Empty(Missing);
            Assert.Equal((_server.Release.ResVersion, _server.Release.ConfResVersion), (ClientVersion.resVersion, ClientVersion.confResVersion));
        }

        string Pack() => Directory.GetFiles(_server.Release.Folder, "*.zip").Single(file => file.Contains("changes_"));
    }

    [Fact]
    public void AVersionCountsOnlyWithItsContent()
    {
        var before = _server.Release;
        Publish(Kite);
        var next = _server.Release;

        // A cache on the way still answers with the old lists.
        _server.Release = next with { Folder = before.Folder };
        Start();
        // The new version was announced but its content didn't come, so the client keeps the old
        // numbers. If it took the new ones, the next start would see nothing left to fetch.
        Assert.Equal((before.ResVersion, before.ConfResVersion), (ClientVersion.resVersion, ClientVersion.confResVersion));

        _server.Release = next;
        Start();
        Assert.Empty(Missing);
        Assert.Equal((next.ResVersion, next.ConfResVersion), (ClientVersion.resVersion, ClientVersion.confResVersion));
    }

    [Fact]
    public void TryingAgainAsksThePublisherThatFailedAtFirst()
    {
        ExpectError("OnPublishInfoResponse", "更新地址为空", "更新信息失败", "请求");
        // The publisher fails until the player is asked for the second time. Trying again after
        // the first question must therefore really ask it anew, and after the second it must
        // succeed.
        _server.Faults.Plan("/publish", WebFault.Missing);
        Publish(Kite);
        int questions = _updater.Start(asked =>
        {
            if (asked == 2)
                _server.Faults.Clear();
        });
        Assert.Equal(2, questions);
        Assert.Empty(Missing);
    }

    [Fact]
    public void NobodyGoesOnWithoutTheScripts()
    {
        const string Scripts = "conf_data/jit_64/logic.bundle";
        ExpectError("EmberWebRequest");
        // The script bundle is gone and the server doesn't have it either. The player must be
        // asked again rather than let in, until the second question brings the file back.
        File.Delete(Own(Scripts));
        _server.Faults.Plan(Scripts, WebFault.Missing);
        int questions = _updater.Start(asked =>
        {
            if (asked == 2)
                _server.Faults.Clear();
        });
        Assert.Equal(2, questions);
        Assert.Empty(Missing);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("conf_data/jit_64/logic.bundle")]
    [InlineData(LoginPanel)]
    public void WhatIsDamagedInThePackageOrItsListIsMendedInTheSameStart(string? damaged)
    {
        ExpectError("filelist.txt", "InvalidDataException", "unzip");
        Publish(Kite);
        Start();
        int fetched = 0;
        // The published kite is left out, as the package doesn't hold it and an empty folder needs
        // it in any case.
        _server.Asked += path => Interlocked.Add(ref fetched, path.EndsWith(".bundle", StringComparison.Ordinal) && !path.EndsWith(Kite, StringComparison.Ordinal) ? 1 : 0);
        if (damaged == null)
            File.WriteAllText(UpdateManager.localFileListPath, "{ no list");
        else
        {
            DamageInPackage(damaged);
            // With an empty folder of its own the client depends on the package and has to meet
            // the damaged bundle.
            Folders.Persistent = _updater.PathOf("empty");
        }
        Start();
        Assert.Empty(Missing);
        Assert.True(File.Exists(Own("conf_data/config_dat/sheet_config.dat")));
        Assert.Equal(damaged == null ? 0 : 1, fetched);
    }

    [Theory]
    [InlineData(ResourceConst.FileListName)]
    [InlineData($"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}")]
    public void AnEmptyListTakesNothingAway(string name)
    {
        ExpectError("FileList失败");
        Publish(Kite);
        Start();
        // A further release gives the next start something to fetch, so that it reads the
        // published lists.
        Publish(Notes);
        string folder = Path.Combine(_server.Release.Folder, "DataAndroid"), empty = _updater.PathOf("empty");
        // Listing an empty folder gives lists without entries. One of them then replaces its
        // counterpart in the release.
        FileListWriter.Write(Directory.CreateDirectory(empty).FullName);
        File.Copy(Path.Combine(empty, name), Path.Combine(folder, name), overwrite: true);
        // An empty list is treated as a failure that the player is asked about, and not as an
        // order to delete what is installed.
        Assert.Equal(1, _updater.Start());
        Assert.True(File.Exists(Own(Kite)) && File.Exists(Own("conf_data/config_dat/sheet_config.dat")));

        // Lists the real content again, after which the same client can finish the update.
        FileListWriter.Write(folder);
        Start();
        Assert.Empty(Missing);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MaintenanceWhileAReleaseIsFetchedCostsNothingThatHasCome(bool packsChanges)
    {
        Publish(Kite, packsChanges);
        var (release, before) = (_server.Release, ClientVersion.resVersion);
        // The release is withdrawn just when the client has asked for its resources, so the
        // download is already on its way.
        void Rest(string path)
        {
            if (path == "/resources")
                _server.Release = release with { ResVersion = 0 };
        }
        _server.Asked += Rest;
        Start();
        // The release may not count while it is withdrawn, even though its files may have come.
        Assert.Equal(before, ClientVersion.resVersion);

        _server.Asked -= Rest;
        _server.Release = release;
        // The pack or bundle can no longer be fetched. The start succeeds only if the one before
        // kept what it had downloaded.
        _server.Faults.Plan(packsChanges ? release.DiffPack : Kite, WebFault.Missing);
        Start();
        Assert.Empty(Missing);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NoStartPlaysThePackagesOlderContent(bool isListLost)
    {
        ExpectError("filelist.txt");
        // Without this file the package doesn't tell its version. In the other case the version is
        // known, but the client's own list is made unreadable further down.
        if (!isListLost)
            File.Delete(Path.Combine(Folders.Package, "res_version.xml"));
        // The package has a login panel as well, an older one. If a start took that for current,
        // Missing would name it.
        Publish(LoginPanel);
        Start();
        Assert.Empty(Missing);

        if (isListLost)
            File.WriteAllText(UpdateManager.localFileListPath, "{ no list");
        Start();
        Assert.Empty(Missing);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void APanelThatWasDamagedSinceTheStartIsFetchedWhileItIsLoaded(bool isOwnCopy, bool isPublisherDown)
    {
        ExpectError("can't be loaded", "EmberWebRequest", "which is not open");
        Publish(Kite);
        Start();
        string packaged = Path.Combine(Folders.Package, "DataAndroid", LoginPanel);
        byte[] whole = File.ReadAllBytes(packaged), damaged = [.. whole];
        // The first half stays good, so the file still begins like a proper bundle. It is a copy
        // that gets damaged, since the whole bytes are needed for the comparison.
        new Random(1).NextBytes(damaged.AsSpan(whole.Length / 2));
        Directory.CreateDirectory(Path.GetDirectoryName(Own(LoginPanel))!);
        File.WriteAllBytes(isOwnCopy ? Own(LoginPanel) : packaged, damaged);
        if (isPublisherDown)
            _server.Faults.Plan(LoginPanel, WebFault.Missing);

        var dialog = Dialog();
        int questions = 0;
        var resource = LoginPanelResource();
        Load(resource, dialog, () =>
        {
            // The server recovers before the second answer is given, so the try that this answer
            // starts succeeds and no third question follows.
            if (++questions == 2)
                _server.Faults.Clear();
            dialog.OnClickOKBtn();
        });
        Assert.Equal(isPublisherDown ? 2 : 0, questions);
        Assert.NotNull(resource.mainObject);
        // The mended bundle goes to the client's own folder, whichever copy was damaged.
        Assert.Equal(whole, File.ReadAllBytes(Own(LoginPanel)));

        Start();
        Assert.Empty(Missing);
    }

    [Fact]
    public void APanelThatThePlayerWentOnWithoutComesWhenItIsNextAskedFor()
    {
        ExpectError("as a bundle", "EmberWebRequest", "which is not open");
        Publish(Kite);
        Start();
        // With the packaged copy gone and its own copy damaged, the client has nothing to fall
        // back on but the server, which fails too.
        File.Delete(Path.Combine(Folders.Package, "DataAndroid", LoginPanel));
        PackageFiles.Forget();
        Directory.CreateDirectory(Path.GetDirectoryName(Own(LoginPanel))!);
        File.WriteAllText(Own(LoginPanel), "damaged");
        _server.Faults.Plan(LoginPanel, WebFault.Missing);
        ClientStateMgr.GetInstance().AddState(new InWorld());
        // The player is in the game by now, where cancelling means going on without the panel.
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);

        var dialog = Dialog();
        var resource = LoginPanelResource();
        Load(resource, dialog, dialog.OnClickCancelBtn);
        // The resource is marked as invalid, so it needs RetryWithNewFile before it can be loaded
        // again. The second load must then succeed without a question.
        Assert.True(resource.isInvalid);

        _server.Faults.Clear();
        resource.RetryWithNewFile();
        Load(resource, dialog, static () => Assert.Fail("a question without a cause"));
        Assert.NotNull(resource.mainObject);
    }

    [Fact]
    public void AskingThePublisherAgainInPlayStartsNothingAnew()
    {
        ExpectError("as a bundle", "which is not open");
        Publish(Kite);
        int starts = 0;
        // The callback stands for a complete start. Counting it shows whether a later question to
        // the publisher sets off another one.
        ApplicationSetting.Init(() =>
        {
            starts++;
            UpdateController.BeginUpdate();
        });
        RunUntil(() => starts > 0 && UpdateController.instance.IsUpdateEnd);
        Directory.CreateDirectory(Path.GetDirectoryName(Own(LoginPanel))!);
        File.WriteAllText(Own(LoginPanel), "damaged");
        (UpdateManager.GetInstance().hasGetUpdateResInfo, ApplicationSetting.platformInfo) = (false, null);

        // What the publisher had told was forgotten just above, so mending the panel has to ask it
        // again. Only the answer is wanted: the count stays 1 and the finished update stays
        // finished.
        var dialog = Dialog();
        var resource = LoginPanelResource();
        Load(resource, dialog, dialog.OnClickOKBtn);
        Assert.NotNull(resource.mainObject);
        Assert.Equal((1, true), (starts, UpdateController.instance.IsUpdateEnd));
    }

    [Theory]
    [InlineData("http://root", "http://files", false, true)]
    [InlineData("https://root", "https://files", false, true)]
    [InlineData("https://root", "http://files", false, false)]
    [InlineData("https://root", "http://files", true, true)]
    [InlineData("http://root", "file:///files", true, false)]
    [InlineData("http://root", "/files", true, false)]
    public void ContentComesOnlyByAWayAsSafeAsTheRoot(string root, string files, bool allowsPlain, bool isTaken)
    {
        ExpectError("is refused");
        (ApplicationSetting.rootUrlConfig!.RootURL, BuildSettings.AllowsPlainHttp) = (root, allowsPlain);
        var server = UpdateManager.GetInstance();
        // All addresses get the same value, so each of the eight that are read back must be either
        // that value or empty.
        server.OnSetResUpdateInfo(new()
        {
            res_url = files,
            standy_res_url = files,
            conf_res_url = files,
            standy_conf_res_url = files,
            oper_conf_res_url = files,
            standy_oper_conf_res_url = files,
        });
        server.OnSetAppUpdateInfo(new() { client_url = files, latest_client_url = files });
        string[] taken =
        [
            server.resUpdateUrl, server.standbyResUpdateUrl, server.confResUpdateUrl, server.standbyConfResUpdateUrl,
            server.operConfResUpdateUrl, server.standbyOperConfResUpdateUrl, server.updateAppUrl, server.backgroundUpdateAppUrl,
        ];
        Assert.All(taken, address => Assert.Equal(isTaken ? files : "", address));
    }

    [Fact]
    public void AListMayBeginWithAByteOrderMark()
    {
        // Naming the encoding makes the write put a byte order mark in front. The text is read
        // before the file is replaced.
        File.WriteAllText(UpdateManager.localFileListPath, File.ReadAllText(UpdateManager.localFileListPath), Encoding.UTF8);
        Assert.NotNull(UpdateManager.LoadLocalFileList());
    }

    /// <summary>
    /// Entering it only changes which state is current, without loading a world.
    /// </summary>
    private sealed class InWorld() : GameState(EGameStateType.Game)
    {
        public override void Enter(GameState? preState) { }

        public override void Leave(GameState nextState) { }
    }

    /// <summary>
    /// Each call makes a fresh resource, so a test has to keep the one it wants to ask again.
    /// </summary>
    private static AssetResource LoginPanelResource()
        => new(LoginPanel, "loginpanel", LoginPanel, EAssetType.EAsset_UI, default) { resStorageType = EResStorageType.EResStorage_Internal };

    /// <summary>
    /// Drives a loader by hand, one Update for each frame, until it is done. The answer must close
    /// the dialog, or it would be given again in the next frame.
    /// </summary>
    private static void Load(AssetResource resource, UpdateConfirmPanel dialog, Action answer)
    {
        var loader = new BundleLoader();
        loader.Init(resource);
        loader.StartLoad();
        RunUntil(() =>
        {
            loader.Update();
            if (dialog.Owner.IsActive)
                answer();
            return loader.isDone;
        });
    }

    private UpdateConfirmPanel Dialog() => _updater.Dialog;

    private static void DamageInPackage(string bundle) => File.WriteAllText(Path.Combine(Folders.Package, "DataAndroid", bundle), "damaged");

    private static string Own(string name) => Path.Combine(ResourcePath.persistentBundlePath, name);

    /// <summary>
    /// Makes the release that follows the current one, with a bundle whose content is its own name.
    /// The new folder is named after the file, so a test should publish different names.
    /// </summary>
    private void Publish(string name, bool packsChanges = false)
        => _server.Release = ReleaseFolder.Next(_server.Release, _updater.PathOf(Path.GetFileName(name)),
            bundles => File.WriteAllText(Path.Combine(bundles, name), name), packsChanges);

    /// <summary>The player is asked nothing.</summary>
    private void Start() => Assert.Equal(0, _updater.Start());
}
