/*
 * Sends messages by name to the callback object, as the platform does, and checks which listeners
 * and flags of the kit they reach. The constructor installs the desktop platform and the callback
 * object and lets a frame pass; Send then runs one more frame for each message, because delivery
 * happens in the frame loop. Kit and flags are static, so Dispose puts them back for later tests.
 */
using Client.Platform;
using Client.Platform.Desktop;
using Engine;
using Engine.Device;

namespace Tests;

/// <summary>What the platform answers, as it arrives by name.</summary>
public sealed class PlatformAnswersTests : IDisposable
{
    public PlatformAnswersTests()
    {
        FrameLoop.Reset();
        DesktopPlatform.Install();
        SDKCallback.InitCallback();
        FrameLoop.RunFrame(0.01);
    }

    public void Dispose()
    {
        SDKInterface.Instance.OnLoginSuc = null;
        SDKCallback._aar = SDKCallback._trade = false;
        FrameLoop.Reset();
    }

    private static void Send(string message, string text)
    {
        PlatformBridge.Send("(sdk_callback)", message, text);
        FrameLoop.RunFrame(0.01);
    }

    [Fact]
    public void ALoginReachesItsListenerAndAnEmptyOneNobody()
    {
        ExpectError("data parse error");
        var logins = new List<string>();
        SDKInterface.Instance.OnLoginSuc = logins.Add;
        // The empty text is logged as a parse error and must not reach the listener, so the single
        // login counted below is the one that Login asks for.
        Send("OnLoginSuc", "");
        SDKInterface.Instance.Login();
        FrameLoop.RunFrame(0.01);
        Assert.Contains("token", Assert.Single(logins));
        Assert.DoesNotContain(DeviceFacts.UniqueId, logins[0]);
    }

    [Fact]
    public void RequestsAboutAPhoneAreAnswered()
    {
        var (sdk, answers) = (SDKInterface.Instance, new List<string>());
        sdk.OnCheckBindPhoneSuc = _ => answers.Add("state");
        sdk.OnGetVerificationCodeFail = _ => answers.Add("no code");
        sdk.OnBindPhoneFail = _ => answers.Add("not bound");
        sdk.SDKCheckBindPhoneState("{}");
        sdk.SDKGetVerificationCode("{}");
        sdk.SDKBindPhone("{}");
        FrameLoop.RunFrame(0.01);
        // All three are answered in one frame and in the order of asking. The desktop knows a
        // state but offers neither codes nor binding, hence the two failures.
        Assert.Equal(["state", "no code", "not bound"], answers);
    }

    [Theory]
    [InlineData("1 2", false, true)]
    [InlineData("2 1", true, true)]
    [InlineData("1 0", false, false)]
    public void TheKitTellsItsFlavour(string answers, bool aar, bool trade)
    {
        // The last answer decides in each row: 1 sets both flags, 2 sets trade alone and 0 clears
        // both. After "1 2", aar is therefore false again.
        foreach (string answer in answers.Split(' '))
            Send("SetSDKOpType", answer);
        Assert.Equal((aar, trade), (SDKCallback._aar, SDKCallback._trade));
    }
}
