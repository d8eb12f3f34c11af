/*
 * Builds the payment orders and play reports of SDKInterfacePC. Pay and SubmitGameData read the
 * game's JSON, merge it into the remembered fields and hand a set of parameters to Send, which
 * signs and sends them. A key missing from the JSON falls back to its field, so what is sent can
 * depend on earlier calls. Only a payment listens for the answer, in OnPayAnswer, which passes the
 * payment page on to the scripts.
 */
using System.Globalization;
using QZGameMsg;

namespace Client.Platform;

// The signed requests. Who plays is remembered from one to the next; what is bought never is.
public sealed partial class SDKInterfacePC
{
    private const string PayPath = "/qzapi/microend/pay";
    private const string PlayedPath = "/qzapi/microend/played";
    private const int OwnGid = 1459;
    private const int TimeOutSeconds = 5;

    private string uid = "";
    private string openid = "";
    private string gameUserName = "";
    private string roleId = "";
    private string roleLevel = "";
    private string serverId = "";
    private string callbackUrl = "";
    private string from = "";
    private string adver_str = "";
    /// <summary>
    /// An order can replace this, and later orders then keep the new value; reports send OwnGid
    /// regardless.
    /// </summary>
    private int gid = OwnGid;

    /// <summary>Throws if a value that must be a number is none, before anything is sent.</summary>
    public override void Pay(string json)
    {
        if (SdkJson.ReadObject(json) is not { } order)
        {
            Log.Error("A payment order that cannot be read was refused");
            return;
        }
        // Orders call the level "level" and reports call it "roleLevel", yet both fill the same
        // field.
        RememberRole(order, levelKey: "level");
        uid = order.GetValueOrDefault("uid", uid);
        callbackUrl = order.GetValueOrDefault("callbackUrl", callbackUrl);
        from = order.GetValueOrDefault("from", from);
        gid = SdkJson.Number(order, "gid", gid);

        Send(PayPath, OnPayAnswer, new()
        {
            ["uid"] = Whole(uid),
            ["openid"] = openid,
            ["gid"] = gid,
            ["sid"] = Whole(serverId),
            ["money"] = order.Text("payRmb"),
            ["from"] = from,
            ["rid"] = roleId,
            ["rname"] = gameUserName,
            ["app_order_id"] = order.Text("extra"),
            ["product_id"] = order.Text("productId"),
            ["app_extra1"] = order.Text("extra1"),
            ["app_extra2"] = order.Text("extra2"),
            ["callback_url"] = callbackUrl,
            ["adver_str"] = adver_str,
            ["time"] = Whole(order.Text("time")),
        });
    }

    /// <summary>Throws if a value that must be a number is none, before anything is sent.</summary>
    public override void SubmitGameData(string json)
    {
        if (SdkJson.ReadObject(json) is not { } report)
            return;
        int opType = SdkJson.Number(report, "opType", 0);
        RememberRole(report, levelKey: "roleLevel");

        Send(PlayedPath, null, new()
        {
            ["uid"] = QZGameInfo.Instance.uid,
            ["openid"] = openid,
            ["rid"] = roleId,
            ["rname"] = gameUserName,
            ["level"] = Whole(roleLevel),
            ["type"] = opType,
            ["gid"] = OwnGid,
            ["sid"] = Whole(serverId),
            ["time"] = DateTimeOffset.UtcNow.ToUnixTimeSeconds(),
            ["token"] = QZGameInfo.Instance.token,
            ["adver_str"] = adver_str,
        });
    }

    public static string GenerateSignEx(IEnumerable<KeyValuePair<string, object>> parameters, string secretKey)
    {
        // Sorting by ordinal key makes the signature independent of culture and of the order in
        // which parameters were added. For b=2 and a="x y" the text is "a=x+y&b=2", and the secret
        // follows it without a separator before hashing.
        var pairs = parameters.OrderBy(pair => pair.Key, StringComparer.Ordinal).Select(pair => $"{pair.Key}={UrlEncodeRfc1738Ex(pair.Value)}");
        return CalculateMd5(string.Join('&', pairs) + secretKey);
    }

    public static string CalculateMd5(string input) => Util.md5(input);

    /// <summary>
    /// A space becomes "+", while a real plus is first escaped to "%2B", so the two stay distinct.
    /// Null gives empty text, and numbers are written the same in every culture.
    /// </summary>
    public static string UrlEncodeRfc1738Ex(object? value)
        => Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "").Replace("%20", "+");

    private void RememberRole(Dictionary<string, string> data, string levelKey)
    {
        openid = data.GetValueOrDefault("openid", openid);
        gameUserName = data.GetValueOrDefault("roleName", gameUserName);
        roleId = data.GetValueOrDefault("roleId", roleId);
        roleLevel = data.GetValueOrDefault(levelKey, roleLevel);
        serverId = data.GetValueOrDefault("serverId", serverId);
        adver_str = data.GetValueOrDefault("adver_str", adver_str);
    }

    /// <summary>
    /// Throws on text that is no whole number or does not fit a long. It also normalises: " 007" is
    /// signed and sent as 7.
    /// </summary>
    private static long Whole(string text) => long.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static void Send(string path, Action<Zk_Request_Result, string>? answered, OrderedDictionary<string, object> parameters)
    {
        // The signature is computed before the "sign" key is added, so it does not cover itself.
        // The values are then sent in the same encoding that was signed, and the secret is not
        // among them.
        parameters["sign"] = GenerateSignEx(parameters, BuildSettings.PcApiSecret);
        Zk_WebRequest.Request(BuildSettings.PcApiHost + path, [.. parameters.Keys], [.. parameters.Values.Select(UrlEncodeRfc1738Ex)], answered, TimeOutSeconds);
    }

    // An answer without a page opens none: the page of an earlier order would have the player pay for that one.
    private static void OnPayAnswer(Zk_Request_Result result, string answer)
    {
        Log.Info($"Pay ++++ {answer.Length} characters");
        // The text under "result" is itself JSON and is read a second time to reach "url".
        if (SdkJson.ReadObject(SdkJson.ReadObject(answer)?.Text("result"))?.Text("url") is { Length: > 0 } page)
            CallLuaMethodManager.OnSdkPayPC(page);
    }
}
