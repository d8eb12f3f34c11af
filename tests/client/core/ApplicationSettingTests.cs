/*
 * Runs the start-up settings through ApplicationSetting: the signed root address, the files inside
 * the package, and the server's answers. Init takes a callback that marks the end of this phase,
 * and the tests call the response handlers directly with a result and a text instead of using a
 * network. What was read lands in static members of ApplicationSetting, ChannelSetting and
 * TAManager, so the tests depend on the clean-up between them. Each test starts with an empty
 * package folder and writes only the files it needs.
 */
using System.Security.Cryptography;
using System.Text;
using Client.Core;
using Client.Platform;
using Engine;
using Engine.Device;

namespace Tests;

public sealed class ApplicationSettingTests : IDisposable
{
    private readonly TestClient _client = new();

    public ApplicationSettingTests()
    {
        // These texts are announced before any call that could log them, since most tests here
        // take a path that ends in one of these errors.
        ExpectError("Could not find file", "no dialog to ask", "OnPublishInfoResponse Error", "更新信息失败");
        Folders.Package = Directory.CreateDirectory(_client.PathOf("package")).FullName;
    }

    public void Dispose()
    {
        // The settings are static and outlive the test object, so they are emptied here;
        // platformUrlConfig is emptied by the tests that set it.
        _client.Dispose();
        ApplicationSetting.rootUrlConfig = null;
        ApplicationSetting.platformInfo = null;
        ChannelSetting.channel_dic = [];
    }

    /// <summary>
    /// Writes into the folder the constructor created, so it has to run before Init reads the
    /// settings.
    /// </summary>
    private static void Package(string file, string text) => File.WriteAllText(Path.Combine(Folders.Package, file), text);

    [Fact]
    public void OnlyWhatThePublisherSignedCounts()
    {
        ExpectError("checking the signature");
        using var publisher = RSA.Create(2048);
        // Passing false exports the public half only, which is all that checking a signature
        // takes.
        BuildSettings.PublisherKey = publisher.ToXmlString(false);
        // The character outside ASCII makes the encoding matter: the signature is made over the
        // UTF-8 bytes and only matches if the check uses the same ones.
        string address = "http://example.org/根";
        string sign = Convert.ToBase64String(publisher.SignData(Encoding.UTF8.GetBytes(address), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1));

        Assert.True(ApplicationSetting.verifySign(address, sign));
        // The signature covers the exact text, so even one more slash at the end invalidates it. A
        // signature that is not base 64 gives false and a logged error, not an exception.
        Assert.False(ApplicationSetting.verifySign(address + "/", sign));
        Assert.False(ApplicationSetting.verifySign(address, "no base 64!"));
        BuildSettings.PublisherKey = "";
        Assert.False(ApplicationSetting.verifySign(address, sign));
    }

    [Fact]
    public void WithoutASignedAddressThePackagesOwnSettingsCount()
    {
        ExpectError("checking the signature", "not signed by the publisher");
        Package("root_url.xml", "<RootURLConfig RootURL='http://example.org' Sign='AAAA' />");
        // The key stands twice, with blanks and carriage returns around the values: the last one
        // counts, and it is trimmed to "second".
        Package("qv_developer_config.properties", "QV_Other=1\nQV_Channel= first \r\nQV_Channel=second \r\n");
        // Mixes values that can be read with ones that cannot. "many" is no number, so the
        // progress stays at its default of 10, while 55 is taken; "perhaps" is no truth value, so
        // zk_user stays true.
        Package("channel_setting.xml", "<a><PbCfgChannelInfoSetting ch_id='12' init_progress='many' conf_max_progress='55' show_law_tips='False' zk_user='perhaps' /></a>");
        Package("platform_setting_release.xml", "<PbCfgPublishPlatformSetting><platform_info platform_name='home' /></PbCfgPublishPlatformSetting>");

        bool ended = false;
        ApplicationSetting.Init(() => ended = true);

        // The callback has already run when Init returns, because the package's settings suffice
        // and nothing has to be waited for.
        Assert.True(ended);
        Assert.False(ApplicationSetting.IsVerifyed());
        // A root address whose signature fails is dropped entirely, not kept as unverified.
        Assert.Null(ApplicationSetting.rootUrlConfig);
        Assert.Equal(("second", "home", "12"), (ApplicationSetting.s_Channel, ApplicationSetting.platformInfo!.platform_name, ChannelSetting.ch_id));
        Assert.Equal((10, 55), (ChannelSetting.updateInitProgress, ChannelSetting.confUpdateMaxProgress));
        Assert.Equal((false, true, true), (ChannelSetting.show_law_tips, ChannelSetting.zk_user, ChannelSetting.open_all_data_report));
    }

    [Fact]
    public void WithoutAnySettingsTheStartWaitsForThePlayersAnswer()
    {
        bool ended = false;
        // With the package folder empty there is nothing to fall back on, so Init returns without
        // calling back.
        ApplicationSetting.Init(() => ended = true);
        Assert.False(ended);
    }

    /// <summary>
    /// The start goes on only if local settings are not forbidden and there is no notice of a move;
    /// either one alone stops it.
    /// </summary>
    [Theory]
    [InlineData(false, "", true)]
    [InlineData(true, "", false)]
    [InlineData(false, "We have moved", false)]
    public void ARefusedPublishRequestFallsBackOnlyWhereThatIsAllowed(bool forbidden, string moved, bool goesOn)
    {
        bool ended = false;
        // Init comes first because it hands over the callback that the response handler calls
        // later. The empty package keeps Init from calling it itself, so ended can only change
        // through the answer.
        ApplicationSetting.Init(() => ended = true);
        ApplicationSetting.rootUrlConfig = new() { ForbidUseLocal = forbidden };
        ApplicationSetting.platformUrlConfig = new() { QianYiInfo = moved };

        // Any return code other than 0 would do here; the request itself succeeded, but the server
        // refused it.
        ApplicationSetting.OnPublishInfoResponse(Zk_Request_Result.Succeed, """{ "return_code": 5 }""");

        Assert.Equal(goesOn, ended);
        ApplicationSetting.platformUrlConfig = null;
    }

    /// <summary>
    /// The first answer is broken XML and yields no object at all; the second parses but carries no
    /// address. Each must be told apart in the log.
    /// </summary>
    [Theory]
    [InlineData("<html", "OnPublishPlatformURLInfoResponse Error response is null")]
    [InlineData("<PlatFormURLConfig />", "OnPublishPlatformURLInfoResponse PlatformURL is null")]
    public void ARootAnswerWithoutAnAddressIsLoggedWithItsReason(string answer, string reason)
    {
        ExpectError("no dialog to ask", "PlatformURL is null");
        List<string> said = [];
        // The time at the end of a line varies, so it is cut off; Contains then compares whole
        // lines with the reason.
        void Listen(LogLine line) => said.Add(line.Text.Split(" --- time")[0]);
        Log.Line += Listen;
        ApplicationSetting.OnPublishPlatformURLInfoResponse(Zk_Request_Result.Succeed, answer);
        // The listener stays on for one more frame, so lines handed out during that frame are
        // heard as well.
        FrameLoop.RunFrame(0.1);
        Log.Line -= Listen;
        ApplicationSetting.platformUrlConfig = null;

        Assert.Contains(reason, said);
    }

    [Fact]
    public void ThePublishAnswerBringsThePlatformAndTheChannel()
    {
        int ended = 0;
        ApplicationSetting.Init(() => ended++);
        // The channel settings are JSON inside a JSON string and get parsed a second time; the
        // number 9 arrives as the text "9". Report points are split by their contains flag: "a"
        // has none and goes to the exact names, "b" to the partial ones.
        ApplicationSetting.OnPublishInfoResponse(Zk_Request_Result.Succeed, """
            { "return_code": 0, "client_setting_response": {
              "platform_info": { "platform_name": "far" }, "channel_info_json": "{\"ch_id\":9,\"debug_flag\":true,\"init_progress\":25}",
              "realtime_report": { "point": [{ "name": "a" }, { "name": "b", "contains": true }] } } }
            """);

        Assert.Equal((1, "far", "9", true, 25), (ended, ApplicationSetting.platformInfo!.platform_name, ChannelSetting.ch_id, ChannelSetting.debug_flag, ChannelSetting.updateInitProgress));
        Assert.Equal(["a"], TAManager.realtimeReportPointNameList!);
        Assert.Equal(["b"], TAManager.realtimeReportPointContainNameList!);

        // Settings that are no object count as none.
        ApplicationSetting.OnPublishInfoResponse(Zk_Request_Result.Succeed, """{ "client_setting_response": { "channel_info_json": "[1]" } }""");
        // The 25 from the first answer does not linger; the progress returns to its default of 10.
        Assert.Equal(10, ChannelSetting.updateInitProgress);
    }
}
