/*
 * Forwards payment, trading, web page and statistics calls of scripts to the SDK through Kit, the
 * accessor that the account methods also use. In the plain forwards a null string becomes an empty
 * one, and numbers pass unchanged. Most of these calls return nothing to the script; the AES
 * methods hand back the SDK's text directly. The questionnaire is the exception in this group,
 * because its address is built and signed here before it is opened.
 */
using Engine.Web;

namespace Client.Script;

// The publisher's SDK: payment, trading and its web pages.
public sealed partial class NetManagerToLua
{
    public static void SDKPay(string? json) => Kit.Pay(json ?? "");

    public static void ProductDetail(string? productId) => Kit.ProductDetail(productId ?? "");

    /// <summary>
    /// Each of the three values is replaced separately, so one missing value doesn't keep the
    /// others from being passed.
    /// </summary>
    public static void InitTradeSDK(string? app_id, string? app_key, string? app_json) => Kit.InitTradeSDK(app_id ?? "", app_key ?? "", app_json ?? "");

    public static void SetGameInfo(string? gameInfoJson) => Kit.SetGameInfo(gameInfoJson ?? "");

    public static void OpenTrade() => Kit.OpenTrade();

    public static void OpenBackToView() => Kit.OpenBackToView();

    public static void CloseBackToView() => Kit.CloseBackToView();

    public static void GetAppParams() => Kit.GetAppParams();

    /// <summary>
    /// The window type is not checked here; the SDK gets the number as the script gave it.
    /// </summary>
    public static void SendMsgToH5(string? json, int window_type) => Kit.SendMsgToH5(json ?? "", window_type);

    public static void ItemConfirm(string? opCode, string? orderId) => Kit.ItemConfirm(opCode ?? "", orderId ?? "");

    public static void ItemReject(string? opCode, string? orderId) => Kit.ItemReject(opCode ?? "", orderId ?? "");

    public static void TakeBackRole(string? roleId) => Kit.TakeBackRole(roleId ?? "");

    public static void TakeBackCommodity(string? comId) => Kit.TakeBackCommodity(comId ?? "");

    public static void OpenActivityPur(string? json) => Kit.OpenActivityPur(json ?? "");

    /// <summary>
    /// The replacement by an empty string concerns the input. The result may still be null, and the
    /// script receives it like that.
    /// </summary>
    public static string? EncryptAES(string? data) => Kit.EncryptAES(data ?? "");

    public static string? DecryptAES(string? data) => Kit.DecryptAES(data ?? "");

    public static void OpenKefu(string? json) => Kit.OpenKefu(json ?? "");

    /// <summary>
    /// Opens the address as given, and OpenQuestion below ends in the same SDK method with an
    /// address it has built itself.
    /// </summary>
    public static void OpenUrl(string? url) => Kit.OpenUrl(url ?? "");

    public static void PraiseStatus(string? userId) => Kit.PraiseStatus(userId ?? "");

    public static void PraiseLinkUrl() => Kit.PraiseLinkUrl();

    public static void UploadImage(string? json) => Kit.UploadImage(json ?? "");

    public static void GetAward(string? json) => Kit.GetAward(json ?? "");

    public static void OpenScan() => Kit.OpenScan();

    public static void OpenPaiLianTu(string? json) => Kit.OpenPaiLianTu(json ?? "");

    public static void OpenLiveStream(string? json) => Kit.OpenLiveStream(json ?? "");

    public static void PerformanceAnalysis(string? eventName) => Kit.PerformanceAnalysis(eventName ?? "");

    public static void ATTTrigger(string? eventName) => Kit.ATTTrigger(eventName ?? "");

    public static void StoreReview() => Kit.StoreReview();

    public static void RestartApp() => Kit.RestartApp();

    public static void Exit() => Kit.SDKExit();

    public static void PassBackSDK(string? json) => Kit.PassBackSDK(json ?? "");

    public static void ShowPlatform(string? json) => Kit.ShowPlatform(json ?? "");

    public static void HidePlatform() => Kit.HidePlatform();

    public static void TrackEvent(string? track_info) => Kit.TrackEvent(track_info ?? "");

    public static void OpenQuestion(string? wjid, int pid, int gid, string? uid, string? dsid, int drid, string? url)
    {
        // Only the address without its query is logged: with the signed link, anybody could answer in this player's name.
        Log.Info("question ++ " + WebAddress.WithoutQuery(url));
        // The time is read once and passed to Make, which uses it both in the signature and in the
        // link, so the two agree. Make appends the values to url, separated by bars: drid 7, dsid
        // "s1", gid 2 and pid 3 give the url followed by "7|s1|2|3|", then the signature, time,
        // uid and wjid. GetTime10 supplies seconds.
        Kit.OpenUrl(QuestionnaireLink.Make(wjid, pid, gid, uid, dsid, drid, url, GetTime10()));
    }
}
