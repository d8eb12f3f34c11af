using System.Text;
using Client.Core;
using Client.Platform.Desktop;
using Client.Resource;
using Client.Update;
using Engine;
using Engine.Assets;
using Engine.Device;
using Sample;
using Tools.Builder;
using Sample.Server;

namespace Tests;

/// <summary>Starts of a client whose package, files or network are not as they should be.</summary>
public sealed class ContentUpdateTests : IDisposable
{
    private const string Kite = "prefab/normal/new_kite.bundle";
    private const string Notes = "conf_data/notes.bytes";

    private readonly TestClient _client = new();
    private readonly PublishServer _server;

    public ContentUpdateTests()
    {
        FrameLoop.Reset();
        SampleContent.Prepare();
        ContentClasses.Add(typeof(UpdateController).Assembly);
        DesktopPlatform.Install();
        _server = PublishServer.Start(0, SampleContent.Release);
        Publisher.Announce(_server.RootUrl);
        Start();
    }

    private List<string> Missing => ReleaseFolder.MissingAt(_server.Release, Folders.Persistent, Folders.Package);

    public void Dispose()
    {
        Network.Pretended = null;
        ResEncryptionConst.ResEncryptionEnable = false;
        SampleContent.Prepare();
        _server.Dispose();
        _client.Dispose();
    }

    [Fact]
    public void A_file_that_is_listed_as_the_packages_but_is_not_in_it_is_fetched()
    {
        Publish(Kite);
        Start();
        var list = UpdateManager.LoadLocalFileList()!;
        list.GetBundleInfo(Kite)!.stream = true;
        UpdateManager.SaveFileList(list, UpdateManager.localFileListPath);
        File.Delete(Own(Kite));

        Start();
        Assert.Empty(Missing);
    }

    [Fact]
    public void What_a_pack_of_changes_does_not_bring_is_fetched_and_what_a_stopped_download_left_goes()
    {
        Publish(Kite);
        Publish(Notes);
        Start();
        File.Delete(Own(Kite));
        File.Delete(Own(Notes));
        Directory.CreateDirectory(Own("temp"));
        File.WriteAllText(Own("temp/older.zip.part"), "half");

        Publish("prefab/normal/new_gate.bundle", packsChanges: true);
        Start();
        Assert.Empty(Missing);
        Assert.Empty(Directory.GetFiles(Own("temp")));
        Assert.Equal((_server.Release.ResVersion, _server.Release.ConfResVersion), (ClientVersion.resVersion, ClientVersion.confResVersion));
    }

    [Theory]
    [InlineData(NetworkKind.None, null, 0, 1)]
    [InlineData(NetworkKind.None, WebFault.Missing, UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK, 1)]
    [InlineData(NetworkKind.Local, WebFault.Missing, UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, 6)]
    public void The_network_is_blamed_only_after_a_failure(NetworkKind network, WebFault? fault, int code, int requests)
    {
        ExpectError("EmberWebRequest download");
        Publish(Kite);
        Network.Pretended = network;
        if (fault is { } planned)
            _server.Faults.Plan(Kite, planned);
        int asked = 0;
        _server.Asked += path => Interlocked.Add(ref asked, path.EndsWith(Kite, StringComparison.Ordinal) ? 1 : 0);

        int? ended = null;
        var listed = ReleaseFolder.ReadList(Path.Combine(_server.Release.Folder, "DataAndroid", "filelist"));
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
    public void What_a_scrambled_package_fails_to_bring_is_fetched(Damage damage, int? bundlesFetched)
    {
        ExpectError("as a bundle", "InvalidDataException");
        string package = Path.Combine(_client.Work, "scrambled");
        BuildSettings.ResourceKey = "seventeen letters";
        var list = ScrambledPackage.Make(Folders.Package, package);
        var victim = list.mList.First(info => info.src_file.StartsWith("prefab/", StringComparison.Ordinal));
        switch (damage)
        {
            case Damage.FileMissing: File.Delete(Path.Combine(package, "res", victim.file)); break;
            case Damage.NameLeadsOut: victim.src_file = "../outside"; ScrambledPackage.WriteList(package, list); break;
            case Damage.ListMissing: File.Delete(Path.Combine(package, "res", "res")); break;
            case Damage.OtherKey: BuildSettings.ResourceKey = "seventeen numbers"; break;
        }
        (Folders.Package, Folders.Persistent, ResEncryptionConst.ResEncryptionEnable) = (package, Path.Combine(_client.Work, "empty"), true);
        int fetched = 0;
        _server.Asked += path => Interlocked.Add(ref fetched, path.EndsWith(".bundle", StringComparison.Ordinal) ? 1 : 0);

        Start();
        Assert.Empty(Missing);
        if (bundlesFetched != null)
            Assert.Equal(bundlesFetched, fetched);
        Assert.True(File.Exists(Own("conf_data/config_dat/xml_config.dat")));
        Assert.False(File.Exists(Own("../outside")));
    }

    [Fact]
    public void A_list_may_begin_with_a_byte_order_mark()
    {
        File.WriteAllText(UpdateManager.localFileListPath, File.ReadAllText(UpdateManager.localFileListPath), Encoding.UTF8);
        Assert.NotNull(UpdateManager.LoadLocalFileList());
    }

    private static string Own(string name) => Path.Combine(ResourcePath.persistentBundlePath, name);

    private void Publish(string name, bool packsChanges = false)
        => _server.Release = ReleaseFolder.Next(_server.Release, Path.Combine(_client.Work, Path.GetFileName(name)),
            bundles => File.WriteAllText(Path.Combine(bundles, name), name), packsChanges);

    private static void Start()
    {
        bool hasBegun = false;
        ApplicationSetting.Init(() =>
        {
            UpdateController.BeginUpdate();
            hasBegun = true;
        });
        RunUntil(() => hasBegun && UpdateController.instance.isUpdateEnd);
    }
}
