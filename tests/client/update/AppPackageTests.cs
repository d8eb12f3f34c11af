/*
 * Downloads a package from a local publishing server through UpdateAppController and compares the
 * file on disk with what was published. The constructor sets the static limits and the version and
 * puts the package into the server's folder, and Fetch then runs one whole download. Between
 * downloads the tests change what is on disk, on the server or in the network, to see what a later
 * download makes of it. Progress lives in two places, the target file and a preference with the
 * position.
 */
using Client.Platform.Desktop;
using Client.Update;
using Engine;
using Engine.Device;
using Sample.Server;
using Tools.Builder;

namespace Tests;

/// <summary>Application packages that are fetched while the game is played, over good and bad lines.</summary>
public sealed class AppPackageTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly byte[] _content = Package(seed: 1);
    private readonly PublishServer _server;

    public AppPackageTests()
    {
        FrameLoop.Reset();
        DesktopPlatform.Install();
        Network.Pretended = NetworkKind.Local;
        File.WriteAllBytes(Path.Combine(_client.Work, "game.apk"), _content);
        _server = PublishServer.Start(0, new Release { Folder = _client.Work });
        // A package of about 300,000 bytes needs several reads of this size, so a download can
        // stop in the middle.
        UpdateAppController.s_MaxReadStreamSize = 100_000;
        UpdateAppController.s_TryRequestHttpMaxCnt = 2;
        UpdateAppController.s_NeedExtraSpaceSize = 0;
        UpdateManager.GetInstance().realLatestAppVersion = 10203;
    }

    private string Url => $"{_server.Address}/files/game.apk";

    private static string Target => Path.Combine(Folders.Persistent, "App", "game.apk");

    public void Dispose()
    {
        _server.Dispose();
        FrameLoop.Reset();
        Network.Pretended = null;
        _client.Dispose();
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(0, WebFault.CutShort)]
    [InlineData(0, WebFault.Half)]
    [InlineData(0.3, null)]
    [InlineData(0.3, WebFault.IgnoresRange)]
    [InlineData(0.3, WebFault.Half)]
    [InlineData(1, null)]
    [InlineData(1.1, null)]
    public void APackageIsWholeWhereverItsDownloadGoesOn(double partThere, WebFault? fault)
    {
        // 0.3 leaves the true first 30 percent on disk. 1.1 leaves the whole package with a tenth
        // of it once more behind, which is longer than the package.
        int alreadyThere = (int)(partThere * _content.Length);
        if (alreadyThere > 0)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Target)!);
            File.WriteAllBytes(Target, [.. _content.Concat(_content).Take(alreadyThere)]);
            // The saved position has to agree with the length of the file for the part to look
            // like an earlier download.
            Preferences.Write($"DownloadAppPos_{Product.Identifier}", alreadyThere);
        }
        // The fault strikes once, and two tries are allowed, so the second can finish the work.
        if (fault is { } planned)
            _server.Faults.Plan("game.apk", planned, times: 1);

        Fetch();

        Assert.Equal(_content, File.ReadAllBytes(Target));
        Assert.True(UpdateAppController.CheckEnableInstallLatestApp(Url, checkDel: true));
        // The file belongs to one version. As soon as a newer one is announced it may not be
        // installed and is removed, even though checkDel is false.
        UpdateManager.GetInstance().realLatestAppVersion++;
        Assert.False(UpdateAppController.CheckEnableInstallLatestApp(Url, checkDel: false));
        Assert.False(File.Exists(Target));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAClosedGameHasFetchedIsKeptForTheSameVersionOnly(bool isOtherVersion)
    {
        // Small reads let the game quit after some 2,000 bytes, with most of the package still to
        // come.
        UpdateAppController.s_MaxReadStreamSize = 1000;
        var controller = new SceneObject("package").AddComponent<UpdateAppController>();
        controller.StaBackgroundUpdateApp(Url, 1, () => { });
        RunUntil(() => controller.curDownloadAppPos > 2000);
        FrameLoop.Quit();
        FrameLoop.Reset();

        byte[] other = Package(seed: 2);
        // For the same version, the expected file is the old start followed by the rest of the
        // other package. Such a mixture can only come from going on where the download stopped. It
        // is worked out before Fetch changes the target.
        byte[] expected = isOtherVersion ? other : [.. File.ReadAllBytes(Target), .. other.Skip((int)new FileInfo(Target).Length)];
        File.Delete(Path.Combine(_client.Work, "game.apk"));
        File.WriteAllBytes(Path.Combine(_client.Work, "game.apk"), other);
        UpdateManager.GetInstance().realLatestAppVersion += isOtherVersion ? 1 : 0;
        UpdateAppController.s_MaxReadStreamSize = 100_000;
        Fetch();
        Assert.Equal(expected, File.ReadAllBytes(Target));
    }

    [Fact]
    public void AMobileNetworkIsNotUsed()
    {
        Network.Pretended = NetworkKind.Carrier;
        bool ended = false;
        var controller = new SceneObject("package").AddComponent<UpdateAppController>();
        controller.StaBackgroundUpdateApp(Url, 1, () => ended = true);
        // Five seconds are given to a download that must not begin. The same controller then has
        // to start by itself once the network changes.
        RunSeconds(5);
        Assert.Equal((false, 0L), (ended, controller.curDownloadAppPos));

        Network.Pretended = NetworkKind.Local;
        RunUntil(() => ended);
        Assert.True(File.Exists(Target));
    }

    [Fact]
    public void APageOfTheNetworkIsNotTakenForThePackage()
    {
        int alreadyThere = _content.Length / 3;
        string published = Path.Combine(_client.Work, "game.apk");
        FileUtils.WriteFile2DirSafely(Target, _content[..alreadyThere]);
        Preferences.Write($"DownloadAppPos_{Product.Identifier}", alreadyThere);
        // A login page stands in the place of the package. The part already fetched must keep its
        // length, so that the next Fetch can complete it.
        File.WriteAllText(published, "<html>Log in to this network</html>");
        Fetch();
        Assert.Equal(alreadyThere, new FileInfo(Target).Length);

        File.WriteAllBytes(published, _content);
        Fetch();
        Assert.Equal(_content, File.ReadAllBytes(Target));
    }

    [Fact]
    public void WhatGrowsBeyondTheAnnouncedSizeIsRefusedAndFetchedAnew()
    {
        ExpectError("larger than");
        _server.Faults.Plan("game.apk", WebFault.Endless);
        Fetch();
        // The refused file is emptied, not deleted: asking for the length of a missing file would
        // throw.
        Assert.Equal(0, new FileInfo(Target).Length);

        int? code = null;
        // The download of changes meets the same endless answer. It must end with an error code
        // and leave nothing in its temporary folder.
        new SceneObject("changes").AddComponent<UpdatePackResController>().StartUpdateDiffPack(Url, 1 << 20, isCompressedFile: false, result => code = result);
        RunUntil(() => code != null);
        Assert.Equal(UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, code);
        Assert.Empty(Directory.GetFiles($"{ResourcePath.persistentBundlePath}/temp"));

        _server.Faults.Clear();
        Fetch();
        Assert.Equal(_content, File.ReadAllBytes(Target));
    }

    private static byte[] Package(int seed)
    {
        byte[] content = new byte[300_000];
        // Random bytes hardly compress, so the archive stays large, and the same seed gives the
        // same package again.
        new Random(seed).NextBytes(content);
        return Archive.Pack([("game", content)]);
    }

    private void Fetch()
    {
        bool ended = false;
        new SceneObject("package").AddComponent<UpdateAppController>().StaBackgroundUpdateApp(Url, 1, () => ended = true);
        // The callback also comes when a download fails, so the tests look at the file and not at
        // the fact that it ended.
        RunUntil(() => ended);
    }
}
