/*
 * Turns operations into calls by method name on the activity object. Where the two flavours differ
 * in name, Call picks one by SDKCallback._aar and hands it to SDKCall; where they agree, the
 * operation uses SDKCall directly. Both forms of SDKCall catch PlatformException and log it, so a
 * caller learns of a failure only through a default result, if there is one. The method names are
 * plain strings that the compiler cannot check against the kit.
 */
using Engine.Device;

namespace Client.Platform;

/// <summary>
/// Passes each operation on to the game's activity, which hosts the publisher's kit. The kit comes in two flavours whose methods differ,
/// and tells after the start which one it is. A call that it doesn't take is logged, and the game goes on.
/// </summary>
public sealed partial class SDKInterfaceAndroid : SDKInterface
{
    /// <summary>
    /// Runs while the object is built, outside the catch blocks below, so a missing activity
    /// surfaces at the first read of SDKInterface.Instance.
    /// </summary>
    private readonly PlatformObject _javaObj = PlatformBridge.Activity ?? throw new PlatformException("The game has no activity");

    public override void Login() => Call("sdkLogin", "SDKLogin");

    public override bool Logout()
    {
        Call("sdkLogout", "SDKLogout");
        // Says only that the request was passed on. A failed call has been logged by then and
        // still ends in true.
        return true;
    }

    public override bool ShowAccountCenter()
    {
        SDKCall("showAccountCenter");
        return true;
    }

    public override bool SDKExit()
    {
        SDKCall("sdkExit");
        return true;
    }

    /// <summary>
    /// The null means that the second flavour gets no call and no log entry here. There a new role
    /// is reported through SubmitGameData, whose opType 1 leads to SDKCreateRole.
    /// </summary>
    public override void OnRoleCreated(string json) => Call("sdkCreateRole", null, json);

    public override void OnRoleEnterGame(string json) => Call("sdkEnterGame", null, json);

    public override void OnRolePlayLog(string json) => Call("sdkPlayLog", null, json);

    public override void OnRoleLevelUp(string json) => Call("sdkRoleLevelUp", null, json);

    public override void SwitchAccount() => Call("SDKChangeAccount", null);

    public override void ShowUAgreement() => Call("SDKShowUAgreement", "showUserAgrement");

    /// <summary>
    /// The reverse case: the standard flavour lacks it. In the second flavour this and
    /// ShowUAgreement reach the same kit method, once with optype and once without a parameter.
    /// </summary>
    public override void ShowUAgreementOp(string optype) => Call(null, "showUserAgrement", optype);

    public override void ShowAppropriateIcon() => Call("SDKAppropriateIcon", null);

    public override void ShowAppConfig() => Call("SDKAppConfig", null);

    public override void ShowAppropriateNotice() => Call("SDKAppropriateNotice", null);

    public override void OpenUrl(string url) => SDKCall("SDKOpenUrl", url);

    public override void TakePhoto() => SDKCall("TakePhoto");

    public override void PickFromAlbum() => SDKCall("PickFromAlbum");

    /// <summary>
    /// The flag is tested first, so the second flavour is never asked. False also comes back when
    /// the call fails.
    /// </summary>
    public override bool InitCallbackStartGame() => !SDKCallback._aar && SDKCall<bool>("initCallbackStartGame");

    public override void OpenNotifyPermission() => Call("openNotifyPermission", null);

    public override void SDKCheckBindPhoneState(string json) => SDKCall("SDKCheckBindPhoneState", json);

    public override void SDKGetVerificationCode(string json) => SDKCall("SDKGetVerificationCode", json);

    public override void SDKBindPhone(string json) => SDKCall("SDKBindPhone", json);

    public override void ATTTrigger(string eventName) { }

    public override void OpenScan() => SDKCall("OpenScan");

    public override void OpenPaiLianTu(string json) => SDKCall("OpenPaiLianTu", json);

    public override void OpenLiveStream(string json) => SDKCall("OpenLiveStream", json);

    public override void PerformanceAnalysis(string eventName) => SDKCall("PerformanceAnalysis", eventName);

    public override void StoreReview() { }

    /// <summary>
    /// Does not go through the kit, so it works alike in both flavours.
    /// </summary>
    public override void RestartApp() => ApplicationRestart.Run();

    public override void ShowPlatform(string json) => Call("showPlatform", null, json);

    public override void HidePlatform() => Call("hidePlatform", null);

    public override void PassBackSDK(string json) => Call("passBackSDK", null, json);

    public override void ProductDetail(string productId) => Call("productDetail", null, productId);

    public override void TrackEvent(string track_info) => Call("trackEvent", null, track_info);

    public override void ReportPurchase(string num) => Call("reportPurchase", null, num);

    public override void ShowYinSi() => Call("showYinSi", null);

    public override string? GetChannelCode() => SDKCall<string?>("getChannelCode");

    public override void FacebookSharePhoto(string path) => SDKCall("FacebookSharePhoto", path);

    public override void LineSharePhoto(string path) => SDKCall("LineSharePhoto", path);

    public override void InstagramSharePhoto(string path) => SDKCall("InstagramSharePhoto", path);

    public override void DiscordSharePhoto(string path) => SDKCall("DiscordSharePhoto", path);

    /// <summary>
    /// False can mean that the kit answered so or that the call itself failed; only the log tells
    /// them apart.
    /// </summary>
    public override bool SavePhoto2Album(string filePath, string fileName) => SDKCall<bool>("savePhoto", filePath, fileName);

    public override void CancelAccount() => Call(null, "SDKShowCancelAccount");

    /// <summary>
    /// Only the second flavour is asked. For the standard one the id comes from the client's own
    /// setting, without a platform call.
    /// </summary>
    public override string? GetChannelID() => SDKCallback._aar ? SDKCall<string?>("SDKChannelId") : ChannelSetting.ch_id;

    public override void PraiseStatus(string user_id) => Call(null, "getPraiseStatus", user_id);

    public override void PraiseLinkUrl() => Call(null, "getPraiseLinkUrl");

    /// <summary>
    /// Uses one name for both flavours, because the flag that Call would choose by is the very
    /// thing being asked for.
    /// </summary>
    public override void GetAArFlag() => SDKCall("GetAArFlag");

    public override void OpenActivityPur(string json) => SDKCall("OpenActivityPur");

    /// <summary>Calls the method of the flavour that is there. Null stands for an operation that it lacks.</summary>
    private void Call(string? standard, string? aar, params object?[] param)
    {
        // The flag is read at each call and starts as false, so anything called before it is set
        // uses the standard name: Login then calls sdkLogin, and SDKLogin once the flag is true.
        if ((SDKCallback._aar ? aar : standard) is { } method)
            SDKCall(method, param);
    }

    private void SDKCall(string method, params object?[] param)
    {
        try
        {
            _javaObj.Call(method, param);
        }
        catch (PlatformException exception)
        {
            // Other exception types are not caught and reach the caller.
            Log.Exception(exception, $"calling {method} of the publisher's kit");
        }
    }

    private T? SDKCall<T>(string method, params object?[] param)
    {
        try
        {
            return _javaObj.Call<T>(method, param);
        }
        catch (PlatformException exception)
        {
            Log.Exception(exception, $"calling {method} of the publisher's kit");
            // Gives null for a text and false for a bool, which is why the text operations are
            // declared as nullable.
            return default;
        }
    }
}
