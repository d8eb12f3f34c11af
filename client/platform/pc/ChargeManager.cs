/*
 * Fills the platform's two address templates with the charge server's host and port, and reports
 * payments to the second address. SetChargeUrl has to run while platform info is there; until then
 * both addresses are empty. Paymentoff puts the payment into a query and sends it off, and the
 * answer is only judged for the log, so its caller learns no outcome.
 */
using System.Globalization;
using Engine.Web;

namespace Client.Platform;

/// <summary>Keeps the two addresses of the charge server and tells it of payments.</summary>
public sealed class ChargeManager : SingletonBase<ChargeManager>
{
    public const string charge_format = "http://{0}:{1}/charge_new_bill";
    public const string charge_pus_format = "http://{0}:{1}/eu_charge_push";

    /// <summary>
    /// G15 rounds away the noise of binary fractions: 19.99 * 100 is 1998.9999999999998 as a
    /// double, and is written as 1999.
    /// </summary>
    private const string Notification = "productID={0}&orderId={1:G15}&userID={2}&channelID={3}&gameID={4}&serverID={5}&money={6:G15}"
        + "&currency=RMB&extension={7}&roleID={8}&signType=MD5&sign=";

    private const int TimeOutSeconds = 10;
    private const int CentsPerUnit = 100;

    private string ChargeUrl = "";
    private string ChargePushUrl = "";

    public void SetChargeUrl(string? charge_server_ip, int charge_server_port)
    {
        // Without platform info both addresses keep the values they had.
        if (ApplicationSetting.platformInfo is not { } platform)
            return;
        ChargeUrl = string.Format(CultureInfo.InvariantCulture, platform.new_bill_url_tpl, charge_server_ip, charge_server_port);
        ChargePushUrl = string.Format(CultureInfo.InvariantCulture, platform.charge_push_url_tpl, charge_server_ip, charge_server_port);
    }

    /// <summary>The address that is asked for new bills.</summary>
    public string GetChargeUrl() => ChargeUrl;

    /// <summary>The address that is told of payments.</summary>
    public string GetLocalChargeUrl() => ChargePushUrl;

    public void Paymentoff(int chargeId, double price, string? extension)
    {
        if (chargeId == 0)
        {
            Log.Info($"chargeId ++++++++++++  {chargeId}");
            return;
        }
        if (EntityManager.GetInstance().userEntity is not { } user)
            return;

        // The invariant culture keeps a point as the decimal sign on every machine. The extension
        // is free text, so it is escaped: "a=1&b=2" becomes "a%3D1%26b%3D2" and remains one value.
        string query = string.Format(CultureInfo.InvariantCulture, Notification, chargeId, TimeManager.cur_time_seconds, user.entityID,
            ChannelSetting.Read("ch_id", 0), unchecked((int)ApplicationSetting.gameId), ApplicationSetting.gatewayID, price * CentsPerUnit,
            Uri.EscapeDataString(extension ?? ""), user.roleID);
        Log.Info("Local url ++++ :" + WebAddress.WithoutQuery(ChargePushUrl));
        Zk_WebRequest.Request($"{ChargePushUrl}?{query}{BuildSettings.ChargeSign}", OnChargeSucResponse, TimeOutSeconds, retry_time: 1);
    }

    private static void OnChargeSucResponse(Zk_Request_Result result, string answer)
    {
        // Counts as failed for any result below Succeed, an empty answer, or one with FAIL in
        // capitals.
        if (result < Zk_Request_Result.Succeed || answer.Length == 0 || answer.Contains("FAIL", StringComparison.Ordinal))
            Log.Info("OnChargeSucResponse FAIL ! ");
    }
}
