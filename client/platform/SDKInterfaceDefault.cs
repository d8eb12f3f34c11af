/*
 * Lets the client run without a kit by answering each operation at once with a neutral result.
 * Operations that return nothing mostly have empty bodies, bool results are false, and channel
 * texts are empty. No listener of the base class is called from here, so code that waits for one,
 * such as OnLoginSuc after Login, gets no answer from this class. The methods are open to
 * override, so an edition replaces just what it supports.
 */
using Engine.Device;

namespace Client.Platform;

/// <summary>Stands in where there is no publisher's kit. Does nothing; the PC editions override the few operations that they have.</summary>
public class SDKInterfaceDefault : SDKInterface
{
    /// <summary>
    /// Leaves a trace in the log but reports neither success nor error to the listeners.
    /// </summary>
    public override void Login() => Log.Info("Default LoginLoginLoginLogin  ====");
    /// <summary>
    /// False, where Android returns true, lets a caller see that no logout was started.
    /// </summary>
    public override bool Logout() => false;
    public override bool ShowAccountCenter() => false;
    /// <summary>
    /// The text is not parsed, so malformed json passes unnoticed here, while the second Android
    /// flavour throws for a number it cannot read.
    /// </summary>
    public override void SubmitGameData(string json) { }
    public override bool SDKExit() => false;
    public override void Pay(string json) { }
    public override void OnRoleCreated(string json) { }
    public override void OnRoleEnterGame(string json) { }
    public override void OnRolePlayLog(string json) { }
    public override void OnRoleLevelUp(string json) { }
    public override void OnRoleFinishGuide(string json) { }
    public override void SwitchAccount() { }
    public override void ShowUAgreement() { }
    public override void ShowUAgreementOp(string optype) { }
    public override void ShowAppropriateIcon() { }
    public override void ShowAppConfig() { }
    public override void ShowAppropriateNotice() => Log.Info("Notice");
    /// <summary>
    /// Needs no kit, so it really opens the address.
    /// </summary>
    public override void OpenUrl(string url) => Browser.Open(url);
    public override void TakePhoto() { }
    public override void PickFromAlbum() { }
    public override bool InitCallbackStartGame() => false;
    public override void OpenNotifyPermission() { }
    public override void SDKCheckBindPhoneState(string json) { }
    public override void SDKGetVerificationCode(string json) { }
    public override void SDKBindPhone(string json) { }
    public override void ATTTrigger(string eventName) { }
    public override void OpenScan() { }
    public override void OpenPaiLianTu(string json) { }
    public override void OpenLiveStream(string json) { }
    public override void PerformanceAnalysis(string eventName) { }
    public override void StoreReview() { }
    /// <summary>
    /// Has no effect here, unlike on Android, so code after the call must expect to keep running.
    /// </summary>
    public override void RestartApp() { }
    public override void ShowPlatform(string json) { }
    public override void HidePlatform() { }
    public override void PassBackSDK(string json) { }
    public override void ProductDetail(string productId) { }
    public override void TrackEvent(string track_info) { }
    public override void ReportPurchase(string num) { }
    public override void ShowYinSi() { }
    /// <summary>
    /// Returns an empty text rather than null, and the return type is narrowed to say so; callers
    /// that hold this type need no null check.
    /// </summary>
    public override string GetChannelCode() => "";
    public override void FacebookSharePhoto(string path) { }
    public override void LineSharePhoto(string path) { }
    public override void InstagramSharePhoto(string path) { }
    public override void DiscordSharePhoto(string path) { }
    public override bool SavePhoto2Album(string filePath, string fileName) => false;
    public override void OpenKefu(string json) { }
    public override void CancelAccount() { }
    public override string GetChannelID() => "";
    public override void PraiseStatus(string user_id) { }
    public override void PraiseLinkUrl() { }
    public override void UploadImage(string json) { }
    public override void GetAward(string json) { }
    /// <summary>
    /// InitCallback calls this right after it has made the receiver, so it has to return quietly.
    /// The flavour flag is left as it was.
    /// </summary>
    public override void GetAArFlag() { }
    public override void InitTradeSDK(string app_id, string app_key, string app_json) { }
    public override void SetGameInfo(string gameInfoJson) { }
    public override void OpenTrade() { }
    public override void OpenBackToView() { }
    public override void CloseBackToView() { }
    public override void GetAppParams() { }
    public override void SendMsgToH5(string json, int window_type) { }
    /// <summary>
    /// Hands the text back as it is, and DecryptAES mirrors it, so a text that goes through both
    /// arrives unchanged.
    /// </summary>
    public override string EncryptAES(string data) => data;
    public override string DecryptAES(string data) => data;
    public override void ItemConfirm(string opCode, string orderId) { }
    public override void ItemReject(string opCode, string orderId) { }
    public override void TakeBackRole(string roleId) { }
    public override void TakeBackCommodity(string comId) { }
    public override void OpenActivityPur(string json) { }
}
