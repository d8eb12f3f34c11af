/*
 * Relays results from the SDK and the platform to the scripts, in one direction only. Each method
 * is a Util.Call that returns nothing, so the caller can't tell from here how the script reacted.
 * Text, including JSON, is forwarded as it came, without being parsed or tested for null, which
 * leaves that work to the script function. Success and failure mostly have separate methods, and
 * the caller picks the one that fits the result.
 */
namespace Client.Script;

/// <summary>Calls that pass results from the publisher's SDK and the platform to the scripts.</summary>
public static partial class CallLuaMethodManager
{
    public static void ShowAppropriateIconUrl(string? url) => Util.Call(Table + "ShowAppropriateIconUrl", url);

    public static void OnAppConfig(string? text) => Util.Call(Table + "OnAppConfig", text);

    public static void ProductDetail(string? text) => Util.Call(Table + "ProductDetail", text);

    public static void TakePhotoSuc() => Util.Call(Table + "TakePhotoSuc");

    public static void OnSdkPayPC(string url) => Util.Call(Table + "OnSdkPayPC", url);

    public static void BeginRecording() => Util.Call(Table + "BeginRecording");

    /// <summary>
    /// The four values are matched by position: state, file id, seconds, then text. The state goes
    /// first so that the script can look at it before using the rest.
    /// </summary>
    public static void OnSpeechToText(int state, string fileId, int seconds, string text) => Util.Call(Table + "OnSpeechToText", state, fileId, seconds, text);

    public static void OnPlayRecordFilComplete(string fileId) => Util.Call(Table + "OnPlayRecordFilComplete", fileId);

    /// <summary>
    /// Five strings in a row, so a swapped pair compiles without a warning; keep the order id,
    /// name, head, room, about.
    /// </summary>
    public static void AnchorDataCallBack(string id, string name, string head, string room, string about)
        => Util.Call(Table + "AnchorDataCallBack", id, name, head, room, about);

    public static void AllSpeakAnchorListCallBack(string text) => Util.Call(Table + "AllSpeakAnchorListCallBack", text);

    public static void OnCustomHeadUploaded() => Util.Call(Table + "OnCustomHeadUploaded");

    public static void OnPraiseStatus(string? json) => Util.Call(Table + "OnPraiseStatus", json);

    public static void OnUpImage(string? flag) => Util.Call(Table + "OnUpImage", flag);

    public static void OnGetAward() => Util.Call(Table + "OnGetAward");

    public static void OnVivoGameCenter() => Util.Call(Table + "OnVivoGameCenter");

    /// <summary>
    /// Belongs with OnInitTradeFail: both take the same kind of text, so only the choice of method
    /// tells the script how it went.
    /// </summary>
    public static void OnInitTradeSuc(string? json) => Util.Call(Table + "OnInitTradeSuc", json);

    public static void OnInitTradeFail(string? json) => Util.Call(Table + "OnInitTradeFail", json);

    /// <summary>
    /// Reports to another script function than OnInitTradeSuc, so the two steps can be handled
    /// apart.
    /// </summary>
    public static void OnTradeSucInfo(string? json) => Util.Call(Table + "OnTradeSucInfo", json);

    public static void OnTradeFailInfo(string? json) => Util.Call(Table + "OnTradeFailInfo", json);

    public static void OnHandleReceiverData(string? json) => Util.Call(Table + "OnHandleReceiverData", json);

    public static void ConfirmItemSuc(string? message) => Util.Call(Table + "ConfirmItemSuc", message);

    public static void ConfirmItemFail(string? message) => Util.Call(Table + "ConfirmItemFail", message);

    public static void RefuseItemSuc(string? message) => Util.Call(Table + "RefuseItemSuc", message);

    public static void RefuseItemFail(string? message) => Util.Call(Table + "RefuseItemFail", message);

    public static void TakeBackRoleSuc(string? message) => Util.Call(Table + "TakeBackRoleSuc", message);

    public static void TakeBackRoleFail(string? message) => Util.Call(Table + "TakeBackRoleFail", message);

    public static void TakeBackCommoditySuc(string? message) => Util.Call(Table + "TakeBackCommoditySuc", message);

    public static void TakeBackCommodityFail(string? message) => Util.Call(Table + "TakeBackCommodityFail", message);

    /// <summary>
    /// One method covers the different login results here, with the number passed on unchanged, in
    /// contrast to the Suc and Fail pairs above.
    /// </summary>
    public static void SetSDKLoginState(int state) => Util.Call(Table + "SetSDKLoginState", state);
}
