/*
 * Follows reports from scripts and client code to the files that the desktop's analytics and crash
 * services write, and to the web server's requests. Sent reads the analytics lines in order, so a
 * test compares the whole sequence of events, property changes and flushes. Settings such as the
 * channel's switch, the urgent names or the root address are set before the call that reads them.
 * The push service is driven by frames, like the rest of the client.
 */
using System.Numerics;
using Client.Core;
using Client.Platform;
using Client.Platform.Desktop;
using Engine;

namespace Tests;

/// <summary>Analytics, crash reports, remote log lines and the push service.</summary>
public sealed class PlatformReportTests : IDisposable
{
    private readonly PlatformFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// Leaves out the two lines that are in the file before a test reports anything.
    /// </summary>
    private static string[] Sent => [.. File.ReadLines(((AnalyticsSink)PlatformServices.Analytics!).Lines.FilePath).Skip(2)];

    [Fact]
    public void ReportsOfScriptsWaitUntilTheChannelOpensAndTheirValuesAreJson()
    {
        TAManager.Init("game", "http://host", 0);
        // Values are parsed as JSON: "1" becomes a number, the bracketed text an array, and "no
        // json" null. An empty key is renamed to EMPTYKEY. Two keys with one value are logged as
        // an error and never sent.
        _fixture.Script("""
            TAManagerToLua.TAReport("first", { "a", "", "b", "c" }, { "1", '["x",true]', "no json", 2.5 })
            TAManagerToLua.TAReport("uneven", { "a", "b" }, { "1" })
            """);
        Assert.Empty(Sent);

        // Opening the channel lets the waiting report out ahead of the one that follows, so their
        // order is kept.
        ChannelSetting.channel_dic!["open_data_report"] = true;
        _fixture.Script("""TAManagerToLua.TAReport("last", nil, nil)""");

        Assert.Equal(["""event first Plain {"a":1,"EMPTYKEY":["x",true],"b":null,"c":2.5}""", "event last Plain {}"], Sent);
        Assert.Contains("Error TAEvent Param [uneven]", _fixture.WholeLog);
    }

    [Fact]
    public void ThePlayersPlaceIsRenewedAfterFiveUnitsAndUrgentEventsAreFlushed()
    {
        TAManager.Init("game", "http://host", 0);
        // The empty entry is contained in every name. It has to be passed over, or the mild error
        // would be followed by a flush too.
        TAManager.realtimeReportPointContainNameList = ["", "urgent"];

        // 4.9 on two axes is about 6.9 in a straight line and still renews nothing, so each axis
        // is compared with the five units by itself. The -5 further down reaches the limit and is
        // sent just before the next event.
        EntityFixture.Entities.userEntity!.SetPosition(new Vector3(4.9f, 0, -4.9f));
        UmengDataManager.OnEvent("click_key_ui", null, null);
        // Two keys and one value do not match, and the event goes out with the default pair. The
        // click_key_ui event before it is not sent at all.
        UmengDataManager.OnEvent("near", ["a", "b"], [null]);
        EntityFixture.Entities.userEntity!.SetPosition(new Vector3(0.5f, 0, -5));
        TAManager.T7BaseErrorLog("mild");
        TAManager.TAFirstEvent("very_urgent", []);

        Assert.Equal(
        [
            """event near Plain {"default":"default"}""",
            """super Set {"role_pos":"0.5,0,-5"}""",
            """event error_log Plain {"role_pos":"0.5,0,-5","lerror_log_process":"mild"}""",
            """event very_urgent First {"role_pos":"0.5,0,-5"}""",
            "flush",
        ], Sent);
    }

    [Fact]
    public void WhatScriptsPutIntoAWebAddressStaysOutOfTheLog()
    {
        _fixture.Script($"""CallHostFromLua.SendWebRequest("{_fixture.Web.Address}/login?token=hush", "", nil, 5, 0)""");
        // Waits until the answer has been handled, so that the check for the secret word also
        // covers what is logged at the end of a request.
        Frames.RunUntil(() => _fixture.WholeLog.Contains("ActionTextCallback"));

        Assert.Contains($"url request: {_fixture.Web.Address}/login", _fixture.WholeLog);
        Assert.DoesNotContain("hush", _fixture.WholeLog);
    }

    [Fact]
    public void AnErrorReachesTheCrashReporterAndTheLogService()
    {
        ExpectError("broken");
        BuglyManager.GetInstance().OnInit();
        FrameLoop.RunFrame(0.01);
        ZkLogReport.Init(report_client_log: true, _fixture.Web.Address + "/log");

        Log.Error("broken");

        // The parameters are appended straight to the given address, without a question mark, so a
        // caller has to supply the separator.
        Assert.Matches(@"^/logdevIdentity=.+&logInfo=%5BError%5D\+broken&timestamp=\d{13}$", _fixture.Request());
        Assert.Contains("report broken {\"ScreenSolution\"", File.ReadAllText(((CrashSink)PlatformServices.CrashReporter!).Lines.FilePath));
    }

    [Fact]
    public void TheLogIsNotSentUnprotectedBelowAProtectedRoot()
    {
        ExpectError("is refused");
        // The root uses https and the log's address does not; the root has to be set before Init,
        // which compares them.
        ApplicationSetting.rootUrlConfig = new() { RootURL = "https://root" };

        ZkLogReport.Init(report_client_log: true, _fixture.Web.Address + "/log");

        Assert.Contains(LoggedErrors, error => error.Contains($"{_fixture.Web.Address}/log is refused"));
    }

    [Fact]
    public void ThePushServiceGivesTheClientItsId()
    {
        // The component must exist and have seen a frame before the service is started; its id
        // arrives some frames later.
        new SceneObject("Push").AddComponent<GetuiPush>();
        FrameLoop.RunFrame(0.01);

        GetuiPush.initPush();

        Frames.RunUntil(() => SDKInterface.Instance.pushId.Length > 0);
        Assert.Contains("ge,tui", _fixture.WholeLog);
    }
}
