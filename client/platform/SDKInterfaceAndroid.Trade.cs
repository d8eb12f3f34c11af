/*
 * Forwards the operations of the trade between players to the kit, provided that HasTrade holds at
 * the moment of the call. Operations without a result go through Trade, which drops them silently
 * otherwise. The two text conversions check the flag themselves, because they must return
 * something.
 */
namespace Client.Platform;

// The trade between players, which only the standard flavour has, and not always.
public sealed partial class SDKInterfaceAndroid
{
    /// <summary>
    /// Computed anew at each use, so a change of either flag counts from the next call on.
    /// </summary>
    private static bool HasTrade => !SDKCallback._aar && SDKCallback._trade;

    public override void InitTradeSDK(string app_id, string app_key, string app_json) => Trade("InitTradeSDK", app_id, app_key, app_json);

    public override void SetGameInfo(string gameInfoJson) => Trade("SetGameInfo", gameInfoJson);

    public override void OpenTrade() => Trade("OpenTrade");

    public override void OpenBackToView() => Trade("OpenBackToView");

    public override void CloseBackToView() => Trade("CloseBackToView");

    public override void GetAppParams() => Trade("GetAppParams");

    public override void SendMsgToH5(string json, int window_type) => Trade("SendMsgToH5", json, window_type);

    /// <summary>
    /// Falls back to the plain text, and DecryptAES does the same, so a round trip still gives the
    /// input.
    /// </summary>
    public override string? EncryptAES(string data) => HasTrade ? SDKCall<string?>("EncryptAES", data) : data;

    public override string? DecryptAES(string data) => HasTrade ? SDKCall<string?>("DecryptAES", data) : data;

    public override void ItemConfirm(string opCode, string orderId) => Trade("ConfirmItem", opCode, orderId);

    public override void ItemReject(string opCode, string orderId) => Trade("RejectItem", opCode, orderId);

    public override void TakeBackRole(string roleId) => Trade("TakeBackRole", roleId);

    public override void TakeBackCommodity(string comId) => Trade("TakeBackCommodity", comId);

    private void Trade(string method, params object?[] param)
    {
        if (HasTrade)
            SDKCall(method, param);
    }
}
