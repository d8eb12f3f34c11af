/*
 * Puts one abstract set of operations between the client and the platform it runs on, with a
 * single shared object behind Instance. Callers fetch that object, set the listener fields they
 * need and call an operation; most operations return nothing, so an outcome has to arrive later
 * through a listener or a script. Init sets up the receiver of those answers, and that step itself
 * reads Instance to call GetAArFlag. An edition that differs from the Android one therefore has to
 * be assigned before Init runs.
 */
namespace Client.Platform;

public delegate void LoginSucHandler(string json);

public delegate void LogoutHandler();

public delegate void SwitchLogoutHandler(string json);

public delegate void LoginErrorHandler(string json);

public delegate void CheckBindPhoneSucHandler(string str_result);

public delegate void GetVerificationCodeSucHandler();

public delegate void GetVerificationCodeFailHandler(string str_error_message);

public delegate void BindPhoneSucHandler();

public delegate void BindPhoneFailHandler(string str_error_message);

/// <summary>
/// What the publisher's kit on the platform offers: accounts, payment, sharing, trade. The answers come later, through
/// <see cref="SDKCallback"/>. Texts called "json" hold an object that the scripts build.
/// </summary>
public abstract class SDKInterface
{
    private static SDKInterface? _instance;

    // One listener each: the last one that joined.
    public LoginSucHandler? OnLoginSuc;
    /// <summary>
    /// Carries no text, unlike the listener for a switched account, which receives a json string.
    /// </summary>
    public LogoutHandler? OnLogout;
    public SwitchLogoutHandler? OnSwitchLogout;
    public LoginErrorHandler? OnLoginError;
    public CheckBindPhoneSucHandler? OnCheckBindPhoneSuc;
    public GetVerificationCodeSucHandler? OnGetVerificationCodeSuc;
    public GetVerificationCodeFailHandler? OnGetVerificationCodeFail;
    public BindPhoneSucHandler? OnBindPhoneSuc;
    public BindPhoneFailHandler? OnBindPhoneFail;

    /// <summary>The client's id at the push service.</summary>
    public string pushId = "";

    /// <summary>Another edition puts its own in place before the first use.</summary>
    public static SDKInterface Instance
    {
        // The object is built on the first read. If the constructor throws because there is no
        // activity, the field stays null and the next read tries again.
        get => _instance ??= new SDKInterfaceAndroid();
        // Affects later reads only. The listeners are fields of the object, so those set on the
        // earlier one do not move to the new one.
        set => _instance = value;
    }

    public virtual void Init()
    {
        // With the flag set, Init does nothing and the receiver has to come from another call of
        // InitCallback. Calling Init twice is no problem, since InitCallback returns early while
        // its receiver is alive.
        if (!Main.s_InitCallbackStartGame)
            SDKCallback.InitCallback();
    }

    public abstract void Login();
    /// <summary>
    /// The result tells whether the edition has a logout at all, not whether it worked: true on
    /// Android even after a failed call, false in the default edition.
    /// </summary>
    public abstract bool Logout();
    public abstract bool ShowAccountCenter();
    public abstract void SubmitGameData(string json);
    public abstract bool SDKExit();
    public abstract void Pay(string json);
    public abstract void OnRoleCreated(string json);
    public abstract void OnRoleEnterGame(string json);
    public abstract void OnRolePlayLog(string json);
    public abstract void OnRoleLevelUp(string json);
    /// <summary>
    /// In the second Android flavour the report is sent even when json cannot be read, filled with
    /// the role values remembered from earlier reports.
    /// </summary>
    public abstract void OnRoleFinishGuide(string json);
    public abstract void SwitchAccount();
    public abstract void ShowUAgreement();
    public abstract void ShowUAgreementOp(string optype);
    public abstract void ShowAppropriateIcon();
    public abstract void ShowAppConfig();
    public abstract void ShowAppropriateNotice();
    public abstract void OpenUrl(string url);
    public abstract void TakePhoto();
    public abstract void PickFromAlbum();
    public abstract bool InitCallbackStartGame();
    public abstract void OpenNotifyPermission();
    public abstract void SDKCheckBindPhoneState(string json);
    public abstract void SDKGetVerificationCode(string json);
    public abstract void SDKBindPhone(string json);
    public abstract void ATTTrigger(string eventName);
    public abstract void OpenScan();
    public abstract void OpenPaiLianTu(string json);
    public abstract void OpenLiveStream(string json);
    public abstract void PerformanceAnalysis(string eventName);
    public abstract void StoreReview();
    public abstract void RestartApp();
    public abstract void ShowPlatform(string json);
    public abstract void HidePlatform();
    public abstract void PassBackSDK(string json);
    public abstract void ProductDetail(string productId);
    public abstract void TrackEvent(string track_info);
    public abstract void ReportPurchase(string num);
    public abstract void ShowYinSi();
    public abstract string? GetChannelCode();
    public abstract void FacebookSharePhoto(string path);
    public abstract void LineSharePhoto(string path);
    public abstract void InstagramSharePhoto(string path);
    public abstract void DiscordSharePhoto(string path);
    public abstract bool SavePhoto2Album(string filePath, string fileName);
    public abstract void OpenKefu(string json);
    public abstract void CancelAccount();
    /// <summary>
    /// May be null when the kit is asked and the call fails; the default edition gives an empty
    /// text.
    /// </summary>
    public abstract string? GetChannelID();
    public abstract void PraiseStatus(string user_id);
    public abstract void PraiseLinkUrl();
    public abstract void UploadImage(string json);
    public abstract void GetAward(string json);
    public abstract void GetAArFlag();
    public abstract void InitTradeSDK(string app_id, string app_key, string app_json);
    public abstract void SetGameInfo(string gameInfoJson);
    public abstract void OpenTrade();
    public abstract void OpenBackToView();
    public abstract void CloseBackToView();
    public abstract void GetAppParams();
    public abstract void SendMsgToH5(string json, int window_type);
    /// <summary>
    /// Without the trade kit the text comes back unchanged, so a result equal to the input is no
    /// error. Null is possible on Android when the call fails.
    /// </summary>
    public abstract string? EncryptAES(string data);
    public abstract string? DecryptAES(string data);
    public abstract void ItemConfirm(string opCode, string orderId);
    public abstract void ItemReject(string opCode, string orderId);
    public abstract void TakeBackRole(string roleId);
    public abstract void TakeBackCommodity(string comId);
    public abstract void OpenActivityPur(string json);
}
