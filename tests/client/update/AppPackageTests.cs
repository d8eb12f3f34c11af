using Client.Platform.Desktop;
using Client.Update;
using Engine;
using Engine.Device;
using Sample.Server;

namespace Tests;

/// <summary>Application packages that are fetched while the game is played, over good and bad lines.</summary>
public sealed class AppPackageTests : IDisposable
{
    private const int Size = 300_000;

    private readonly TestClient _client = new();
    private readonly byte[] _content = new byte[Size];
    private readonly PublishServer _server;

    public AppPackageTests()
    {
        FrameLoop.Reset();
        DesktopPlatform.Install();
        Network.Pretended = NetworkKind.Local;
        new Random(1).NextBytes(_content);
        File.WriteAllBytes(Path.Combine(_client.Work, "game.apk"), _content);
        _server = PublishServer.Start(0, new Release { Folder = _client.Work });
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
    [InlineData(Size / 3, null)]
    [InlineData(Size / 3, WebFault.IgnoresRange)]
    [InlineData(Size, null)]
    [InlineData(Size + 1000, null)]
    public void APackageIsWholeWhereverItsDownloadGoesOn(int alreadyThere, WebFault? fault)
    {
        if (alreadyThere > 0)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Target)!);
            File.WriteAllBytes(Target, [.. _content.Concat(_content).Take(alreadyThere)]);
            Preferences.Write($"DownloadAppPos_{Product.Identifier}", alreadyThere);
        }
        if (fault is { } planned)
            _server.Faults.Plan("game.apk", planned, times: 1);

        Fetch();

        Assert.Equal(_content, File.ReadAllBytes(Target));
        Assert.True(UpdateAppController.CheckEnableInstallLatestApp(Url, checkDel: true));
        UpdateManager.GetInstance().realLatestAppVersion++;
        Assert.False(UpdateAppController.CheckEnableInstallLatestApp(Url, checkDel: false));
        Assert.False(File.Exists(Target));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAClosedGameHasFetchedIsKeptForTheSameVersionOnly(bool isOtherVersion)
    {
        UpdateAppController.s_MaxReadStreamSize = 1000;
        var controller = new SceneObject("package").AddComponent<UpdateAppController>();
        controller.StaBackgroundUpdateApp(Url, 1, () => { });
        RunUntil(() => controller.curDownloadAppPos > 2000);
        FrameLoop.Quit();
        FrameLoop.Reset();

        byte[] other = [.. _content.Reverse()];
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
        RunSeconds(5);
        Assert.Equal((false, 0L), (ended, controller.curDownloadAppPos));

        Network.Pretended = NetworkKind.Local;
        RunUntil(() => ended);
        Assert.True(File.Exists(Target));
    }

    [Fact]
    public void WhatGrowsBeyondTheAnnouncedSizeIsRefusedAndFetchedAnew()
    {
        ExpectError("larger than");
        _server.Faults.Plan("game.apk", WebFault.Endless);
        Fetch();
        Assert.Equal(0, new FileInfo(Target).Length);

        int? code = null;
        new SceneObject("changes").AddComponent<UpdatePackResController>().StartUpdateDiffPack(Url, 1 << 20, isCompressedFile: false, result => code = result);
        RunUntil(() => code != null);
        Assert.Equal(UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, code);
        Assert.Empty(Directory.GetFiles($"{ResourcePath.persistentBundlePath}/temp"));

        _server.Faults.Clear();
        Fetch();
        Assert.Equal(_content, File.ReadAllBytes(Target));
    }

    private void Fetch()
    {
        bool ended = false;
        new SceneObject("package").AddComponent<UpdateAppController>().StaBackgroundUpdateApp(Url, 1, () => ended = true);
        RunUntil(() => ended);
    }
}
