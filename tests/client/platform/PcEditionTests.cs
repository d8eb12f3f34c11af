/*
 * Runs the desktop's editions of the publisher's kit, and some neighbouring helpers, against a
 * local web server, and checks what leaves the client: requests, script calls, callbacks and log
 * text. A fixture is built for each test before its body runs, because the server's address has to
 * be known when the build settings are filled in. Choose then writes those settings, lets
 * PcEditions pick the edition and hands back the kit. The remaining tests cover queued callbacks,
 * payment reports, converted preferences and the text cipher without choosing an edition.
 */
using System.Text.Json.Nodes;
using Client.Core;
using Client.Platform;
using Client.Platform.Desktop;
using Engine;
using Engine.Device;
using PBProto;
using QZGameMsg;

namespace Tests;

public sealed class PcEditionTests : IDisposable
{
    private const string Secret = "0123456789abcdef0123456789abcdef";

    /// <summary>
    /// Mixes quoted and bare numbers, and the role's name holds a multi-byte letter, a space, an
    /// ampersand and an equals sign, so a value that is put into the address unescaped would break
    /// the expected request.
    /// </summary>
    private const string Order = """
        {"payRmb":6,"uid":"12","openid":"o","roleName":"茶 a&b=c","productId":"tea","roleId":77,"serverId":3,"extra":"A1","extra1":"x","time":1700000000}
        """;

    private readonly PlatformFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The settings are written before PcEditions.Choose runs, and the instance is read after it,
    /// so the caller gets the kit of this edition and not one set earlier.
    /// </summary>
    private SDKInterface Choose(string edition)
    {
        (BuildSettings.PcEdition, BuildSettings.PcApiHost, BuildSettings.PcApiSecret) = (edition, _fixture.Web.Address, Secret);
        PcEditions.Choose();
        return SDKInterface.Instance;
    }

    /// <summary>
    /// Expected values are uid, openid, token and ext. Pairs may be split by ampersands or come as
    /// separate arguments, and the later uid wins. An empty uid stays empty, while an absent one
    /// falls back to the 9 of the settings. Names are case-sensitive, so UID is passed over, and a
    /// token with a second equals sign is not taken either, which leaves "usual".
    /// </summary>
    [Theory]
    [InlineData("uid=1&openid=7&token=t0k3n&adv=a", "1 7 t0k3n a")]
    [InlineData("uid=1 uid=2 token=t0k3n", "2  t0k3n ")]
    [InlineData("uid=&openid=7", " 7 usual ")]
    [InlineData("UID=5 token=t0k3n=b", "9  usual ")]
    public void TheLauncherLogsThePlayerInAndTheLogLacksTheToken(string commandLine, string expected)
    {
        (BuildSettings.LauncherUid, BuildSettings.LauncherToken) = ("9", "usual");
        var kit = Choose(PcEditions.Launcher);
        new QZMsgHandler(commandLine.Split(' ')).debug();
        JsonNode? login = null;
        kit.OnLoginSuc = json => login = JsonNode.Parse(json);

        // The answer has to come within this call: no frame runs before login is read, and it
        // would still be null.
        kit.Login();

        Assert.Equal(expected, $"{login!["uid"]} {login["openid"]} {login["token"]} {login["ext"]}");
        Assert.DoesNotContain("t0k3n", _fixture.WholeLog);
    }

    [Fact]
    public void AnOrderIsSignedAndItsPageReachesTheScripts()
    {
        Choose(PcEditions.Launcher).Pay(Order);

        // The gid is not in the order and comes from the edition; extra turns into app_order_id,
        // and fields the order lacks stay in the address with empty values. The order brings its
        // own time, so the expected address can be written out in full.
        Assert.Equal("/qzapi/microend/pay?uid=12&openid=o&gid=1459&sid=3&money=6&from=&rid=77&rname=%E8%8C%B6+a%26b%3Dc&app_order_id=A1&product_id=tea"
            + "&app_extra1=x&app_extra2=&callback_url=&adver_str=&time=1700000000&sign=d917719af02c5bd98922a727f800ac4d", _fixture.Request());
        Assert.Equal($"OnSdkPayPC {_fixture.Web.Address}/checkout", PlatformFixture.Heard());
        Assert.DoesNotContain(Secret, _fixture.WholeLog);
    }

    [Fact]
    public void ALaterOrderKeepsTheRoleAndNothingOfWhatWasBought()
    {
        ExpectError("cannot be read");
        var kit = Choose(PcEditions.Launcher);
        kit.Pay(Order);
        // Takes the first order's request off the queue, so that the next call to Request returns
        // the later one.
        _fixture.Request();

        // An array is logged as unreadable and dropped, while the order without a time throws.
        // Neither may leave a trace: money is empty in the next request although the failed order
        // held payRmb 1.
        kit.Pay("[1]");
        Assert.Throws<FormatException>(() => kit.Pay("""{"payRmb":1}"""));
        kit.Pay("""{"time":5,"gid":2}""");
        Assert.Matches("gid=2&sid=3&money=&from=&rid=77&.*app_order_id=&product_id=&app_extra1=&.*time=5&", _fixture.Request());

        // The role's openid and rid survive from the first order, but its uid is gone, and gid is
        // 1459 again instead of the 2 that the last order named.
        kit.SubmitGameData("""{"opType":2,"roleLevel":9}""");
        Assert.Matches(@"played\?uid=&openid=o&rid=77&rname=.*&level=9&type=2&gid=1459&sid=3&time=\d+&token=&adver_str=&sign=\w{32}$", _fixture.Request());
    }

    [Fact]
    public void TheLibraryLogsInBindsAPhoneAndGetsEachValueInItsPlace()
    {
        DesktopPlatform.Account = "雀";
        var kit = Choose(PcEditions.Library);
        List<string> answers = [];
        kit.OnLoginSuc = json => answers.Add(string.Join(' ', JsonNode.Parse(json)!.AsObject().Select(field => $"{field.Key}={field.Value}")));
        (kit.OnBindPhoneSuc, kit.OnBindPhoneFail, kit.OnCheckBindPhoneSuc) = (() => answers.Add("bound"), answers.Add, answers.Add);

        kit.Login();
        kit.SDKBindPhone("""{"phoneNum":"1"}""");
        // The same request without a verification code fails just before this, so the answers show
        // "Nothing was entered" ahead of "bound".
        kit.SDKBindPhone("""{"phoneNum":"1","verificationCode":"2"}""");
        kit.SDKCheckBindPhoneState("");
        kit.PassBackSDK("""{"userId":"u","accessToken":"t0k3n"}""");
        kit.SubmitGameData("""{"opType":1,"serverId":3,"roleId":77,"roleName":"茶","roleLevel":9}""");
        // Each field gets its own letter, so two arguments that change places show up as letters
        // out of order in the game log.
        kit.Pay("""
            {"payType":2,"productId":"a","amount":"b","p_code":"c","productName":"d","productDesc":"e","extra":"f","serverId":"g",
             "serverName":"h","roleId":"i","roleName":"j","roleLevel":"k","vipLevel":"l"}
            """);
        // Answers are delivered by frames and not inside the calls, hence the wait for all four
        // before they are compared.
        Assert.Empty(answers);
        Frames.RunUntil(() => answers.Count == 4);

        Assert.Equal(["session_token=雀 loginType=0 game_code=kuvamhezd", "Nothing was entered", "bound", "1"], answers);
        string gameLog = File.ReadAllText(Assert.Single(Directory.GetFiles(Folders.Persistent + "/Logs")));
        // The user id u in the CreateRole line was given by PassBackSDK, so that call has to come
        // before the role is submitted.
        Assert.Matches("(?s)^=== 游戏日志 .*] CreateRole u 3 77 茶 9\n.*] Pay 2 a b c d e f g h i j k l\n$", gameLog);
        Assert.DoesNotContain("t0k3n", gameLog + _fixture.WholeLog);
    }

    [Fact]
    public void TenGameLogsAreKeptAndAMissingLibraryOnlyFailsPayments()
    {
        ExpectError("failed: ");
        var folder = Directory.CreateDirectory(Folders.Persistent + "/Logs");
        // Twelve old logs are more than the ten files that may be left once the edition has
        // started.
        for (int i = 0; i < 12; i++)
            File.WriteAllText($"{folder}/old{i}.txt", "");
        // Has to be gone before the edition is chosen, because choosing it is what tries the
        // library. That failure is merely logged; the exception comes with the first payment.
        PlatformServices.PublisherLibrary = null;

        var kit = Choose(PcEditions.Library);

        Assert.Equal(10, folder.GetFiles().Length);
        Assert.Contains("Init failed: ", _fixture.WholeLog);
        Assert.Throws<DllNotFoundException>(() => kit.Pay("{}"));
    }

    [Fact]
    public void AQueuedActionCanWaitForAThreadThatCallsBackAndAFailureStopsNoOther()
    {
        ExpectError("Exception in callback");
        _ = NativeDllCallbackHelper.Instance;
        List<int> ran = [];
        // Queues from a second thread while the queue is being worked off, and waits for that
        // thread. A queue that stayed locked during its actions would block the thread until the
        // join times out.
        NativeDllCallbackHelper.ExecuteOnMainThread(() =>
        {
            var library = new Thread(() => NativeDllCallbackHelper.ExecuteOnMainThread(() => ran.Add(2)));
            library.Start();
            Assert.True(library.Join(TimeSpan.FromMinutes(1)));
            throw new InvalidOperationException("on purpose");
        });
        NativeDllCallbackHelper.ExecuteOnMainThread(() => ran.Add(1));

        // One frame is enough for all of it: the first action adds 2 behind the waiting 1 and then
        // throws, and both still run, which gives 1, 2.
        FrameLoop.RunFrame(0.01);

        Assert.Equal([1, 2], ran);
    }

    [Fact]
    public void APaymentIsToldInCentsAndItsDetailsAreNotLogged()
    {
        BuildSettings.ChargeSign = Secret;
        (ApplicationSetting.gameId, ApplicationSetting.gatewayID) = (uint.MaxValue, 4);
        ApplicationSetting.platformInfo = new PbCfgPlatformInfo { charge_push_url_tpl = ChargeManager.charge_pus_format };
        ChargeManager.GetInstance().SetChargeUrl("127.0.0.1", new Uri(_fixture.Web.Address).Port);

        // The amount 0.07 is sent as money=7. The largest unsigned game id is sent as -1, since it
        // is written as a signed number.
        ChargeManager.GetInstance().Paymentoff(5, 0.07, "a&b");

        Assert.Matches(@"^/eu_charge_push\?productID=5&orderId=[\d.]+&userID=1&channelID=0&gameID=-1&serverID=4&money=7&currency=RMB"
            + $"&extension=a%26b&roleID=77&signType=MD5&sign={Secret}$", _fixture.Request());
        Assert.DoesNotContain(Secret, _fixture.WholeLog);
        // The role's id is part of the address that was sent, so its absence shows that the log
        // leaves the details out.
        Assert.DoesNotContain("roleID", _fixture.WholeLog);
    }

    [Fact]
    public void TheStoresPreferencesConvertBetweenNumbersOnly()
    {
        SteamScript.PrefsSetFloat("float", -2.9f);
        SteamScript.PrefsSetInt("int", 3);
        SteamScript.PrefsSetString("text", "7");

        // -2.9 loses its fraction towards zero and gives -2. A text read as a number gives 0, even
        // though it says 7, and the default 5 is used just for a key that does not exist.
        Assert.Equal((-2, 0, 5), (SteamScript.PrefsGetInt("float", 5), SteamScript.PrefsGetInt("text", 5), SteamScript.PrefsGetInt("none", 5)));
        Assert.Equal(3, SteamScript.PrefsGetFloat("int", 5));
        // A number read as a text gives null and not the default.
        Assert.Null(SteamScript.PrefsGetString("int", "usual"));
    }

    [Fact]
    public void TextsAreEncipheredWithTheFirstEightLettersOfTheKey()
    {
        // Two letters longer than the cipher's key, so the tests below also show that the rest is
        // ignored.
        BuildSettings.DesKey = "abcdefgh12";

        Assert.Equal("JoUbHx8tiE3gXR35n76m/w==", DES.EncryptDES("12345678"));
        Assert.Equal("茶", DES.DecryptDES(DES.EncryptDES("茶")));
        // Text that is not valid Base64 comes back unchanged instead of failing.
        Assert.Equal("no cipher!", DES.DecryptDES("no cipher!"));
        // Nine zero bytes come out as the eight letters and then the first one again, so the key
        // repeats after eight and not after ten.
        Assert.Equal("abcdefgha"u8, DES.EncryptBytes(new byte[9])!);
    }
}
