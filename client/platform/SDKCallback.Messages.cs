using System.Globalization;

namespace Client.Platform;

// The messages, under the names that the platform knows.
public sealed partial class SDKCallback
{
    private const string NoData = "The data parse error.";

    private static SDKInterface Sdk => SDKInterface.Instance;

    [Callable] private void OnInitSuc(string other_ch_id) => StartGame("success", other_ch_id);

    [Callable] private void OnInitFail(string other_ch_id) => StartGame("fail", other_ch_id);

    [Callable]
    private void OnLoginSuc(string json)
        => Pass(json, "[SDKCallback] On login success", "[SDKCallback] On login success data parse error: ", () => Sdk.OnLoginSuc?.Invoke(json));

    [Callable]
    private void OnSwitchLogin(string json)
        => Pass(json, "[SDKCallback] On switch login", "On switch login data parse error: ", () => Sdk.OnSwitchLogout?.Invoke(json));

    [Callable] private void OnLoginCancel() => Log.Info("[SdkCallback] On login cancelled");

    [Callable]
    private void OnLoginError(string json)
        => Pass(json, "[SdkCallback] On login error", "[SdkCallback] On login error data parse error: ", () => Sdk.OnLoginError?.Invoke(json));

    [Callable]
    private void OnLogout()
    {
        Log.Info("[SdkCallback] On logout");
        Sdk.OnLogout?.Invoke();
    }

    [Callable] private void OnPaySuc(string json) => Log.Info("Callback->OnPaySuc");

    [Callable] private void OnAppropriateIcon(string url) => CallLuaMethodManager.ShowAppropriateIconUrl(url);

    [Callable] private void OnAppConfig(string text) => CallLuaMethodManager.OnAppConfig(text);

    [Callable] private void ProductDetail(string text) => CallLuaMethodManager.ProductDetail(text);

    [Callable]
    private void PicCallFunc(string path)
    {
        if (string.IsNullOrEmpty(path))
            return;
        Log.Info($"Video Path  **********  {path}");
        VizovaManager.OnSelUploadVideo(path);
    }

    /// <summary>An empty text tells that the new portrait lies ready.</summary>
    [Callable]
    private void HeadImageCallBack(string text)
    {
        if (string.IsNullOrEmpty(text))
            CustomHeadManager.GetInstance().UploadCustomHead();
    }

    [Callable]
    private void HeadImageUploadCallback(string text)
    {
        Log.Info($"HeadImageUploadCallback {text}");
        if (!string.IsNullOrEmpty(text))
            CallLuaMethodManager.OnCustomHeadUploaded();
    }

    [Callable]
    private void HeadImageDownloadCallback(string name)
    {
        Log.Info($"HeadImageDownloadCallback {name}");
        if (!string.IsNullOrEmpty(name))
            CustomHeadManager.GetInstance().DownLoadComplete(name, rename: false);
    }

    [Callable] private void OnGlobalLayout() { }

    [Callable] private void OnSavePhotoSuccess() => ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_SavePhotoSuccess, isImmediately: false, 0);

    [Callable] private void OnSavePhotoResult(string result) => ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_SavePhotoSuccess, isImmediately: true, 0, result);

    [Callable]
    private void LebianUpdateStatus(string status)
    {
        if (int.TryParse(status, NumberStyles.Integer, CultureInfo.InvariantCulture, out int code))
            _updateStatus = code;
        else
            Log.Error($"LebianUpdateStatus ++ \"{status}\" is no number");
    }

    [Callable] private void OnPraiseStatus(string json) => CallLuaMethodManager.OnPraiseStatus(json);

    [Callable] private void OnUpImage(string flag) => CallLuaMethodManager.OnUpImage(flag);

    [Callable] private void OnGetAward() => CallLuaMethodManager.OnGetAward();

    [Callable]
    private void SetSDKOpType(string flavour)
    {
        Log.Info($"aar_flag  + {flavour}");
        _aar = flavour == "1";
        _trade |= flavour == "2";
    }

    [Callable] private void OnVivoGameCenter() => CallLuaMethodManager.OnVivoGameCenter();

    [Callable] private void OnInitTradeSuc(string json) => CallLuaMethodManager.OnInitTradeSuc(json);

    [Callable] private void OnInitTradeFail(string json) => CallLuaMethodManager.OnInitTradeFail(json);

    [Callable] private void OnTradeSucInfo(string json) => CallLuaMethodManager.OnTradeSucInfo(json);

    [Callable] private void OnTradeFailInfo(string json) => CallLuaMethodManager.OnTradeFailInfo(json);

    [Callable] private void OnHandleReceiverData(string json) => CallLuaMethodManager.OnHandleReceiverData(json);

    [Callable] private void ConfirmItemSuc(string message) => CallLuaMethodManager.ConfirmItemSuc(message);

    [Callable] private void ConfirmItemFail(string message) => CallLuaMethodManager.ConfirmItemFail(message);

    // The scripts know rejecting as refusing.
    [Callable] private void RejectItemSuc(string message) => CallLuaMethodManager.RefuseItemSuc(message);

    [Callable] private void RejectItemFail(string message) => CallLuaMethodManager.RefuseItemFail(message);

    [Callable] private void TakeBackRoleSuc(string message) => CallLuaMethodManager.TakeBackRoleSuc(message);

    [Callable] private void TakeBackRoleFail(string message) => CallLuaMethodManager.TakeBackRoleFail(message);

    [Callable] private void TakeBackCommoditySuc(string message) => CallLuaMethodManager.TakeBackCommoditySuc(message);

    [Callable] private void TakeBackCommodityFail(string message) => CallLuaMethodManager.TakeBackCommodityFail(message);

    [Callable]
    private void OnCheckBindPhoneSuc(string result)
        => Pass(result, "Callback->OnCheckBindPhoneSuc", NoData, () => Sdk.OnCheckBindPhoneSuc?.Invoke(result));

    [Callable]
    private void OnGetVerificationCodeSuc()
    {
        Log.Info("Callback->OnGetVerificationCodeSuc");
        Sdk.OnGetVerificationCodeSuc?.Invoke();
    }

    [Callable]
    private void OnGetVerificationCodeFail(string message)
        => Pass(message, "Callback->OnGetVerificationCodeFail", NoData, () => Sdk.OnGetVerificationCodeFail?.Invoke(message));

    [Callable]
    private void OnBindPhoneSuc()
    {
        Log.Info("Callback->OnBindPhoneSuc");
        Sdk.OnBindPhoneSuc?.Invoke();
    }

    [Callable]
    private void OnBindPhoneFail(string message)
        => Pass(message, "Callback->OnBindPhoneFail", NoData, () => Sdk.OnBindPhoneFail?.Invoke(message));

    [Callable]
    private void OnCloseSDKWindows()
    {
        Log.Info("Callback->OnCloseSDKWindows");
        CallLuaMethodManager.OnCloseSDKWindows();
    }

    private static void StartGame(string result, string other_ch_id)
    {
        Log.Info($"[SDKCallback] On init {result}");
        if (Main.s_InitCallbackStartGame)
            Main.RealStart();
        Log.Info($"[SDKCallback] Game real start, other_ch_id = {other_ch_id}");
        s_OtherChId = other_ch_id;
    }

    /// <summary>An answer without content reaches nobody.</summary>
    private static void Pass(string text, string what, string whenEmpty, Action pass)
    {
        Log.Info(what);
        if (string.IsNullOrEmpty(text))
            Log.Error(whenEmpty);
        else
            pass();
    }
}
