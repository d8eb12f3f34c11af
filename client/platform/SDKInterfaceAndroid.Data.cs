using static Client.Platform.SdkJson;

namespace Client.Platform;

// Operations whose data the standard flavour takes as it is, and the other one as single texts in a fixed order.
public sealed partial class SDKInterfaceAndroid
{
    private enum ERoleReport
    {
        Created = 1,
        Entered = 2,
        Changed = 3,
    }

    private static readonly string[] s_Role = ["gid", "serverId", "roleId", "roleName", "serverName", "roleLevel", "balance", "partyName", "vipLevel", "power", "createTime", "levelTime"];
    private static readonly string[] s_RoleReport = [.. s_Role, "itemId", "ext1"];
    private static readonly string[] s_GuideReport = [.. s_RoleReport.Select(key => key == "roleLevel" ? "level" : key)];
    private static readonly string[] s_Caller = ["gid", "serverId", "roleId", "roleName"];
    private static readonly string[] s_CallerInHelp = ["gid", "sid", "roleId", "roleName"];
    private static readonly string[] s_Order = ["payRmb", "uid", "roleName", "productId", "productName", "roleId", "serverId", "extra", "callbackUrl", "extra1",
        "extra2", "serverName", "level", "purchaseType"];
    private static readonly string[] s_Praise = ["uid", "token", "userName", "serverId", "serverName", "roleId", "roleName"];

    /// <summary>What was reported of the role so far. A later report may leave out what has not changed.</summary>
    private readonly Dictionary<string, string> m_Reported = new() { ["ext1"] = "", ["itemId"] = "" };
    private int m_RoleSum;
    private int m_ItemType;

    public override void SubmitGameData(string json)
    {
        if (!SDKCallback._aar)
        {
            SDKCall("sdkRoleInfoUpdate", json);
            return;
        }
        if (ReadObject(json) is not { } data)
            return;
        var report = (ERoleReport)Number(data, "opType", 0);
        RememberRole(data, s_RoleReport);
        object?[] role = Texts(m_Reported, s_Role);
        if (report == ERoleReport.Created)
            SDKCall("SDKCreateRole", [.. role, m_RoleSum, m_Reported["ext1"]]);
        else if (report == ERoleReport.Entered)
            SDKCall("SDKLoginGame", role);
        else if (report == ERoleReport.Changed)
            SDKCall("SDKPlayerInfo", [.. role, m_ItemType, m_Reported["itemId"], m_Reported["ext1"]]);
    }

    /// <summary>An order holds only what its own data says. Data that cannot be read is no order.</summary>
    public override void Pay(string json)
    {
        if (!SDKCallback._aar)
            SDKCall("sdkPay", json);
        else if (ReadObject(json) is { } order)
            SDKCall("SDKPay", Texts(order, s_Order));
        else
            Log.Error("A payment order that cannot be read was refused");
    }

    public override void OnRoleFinishGuide(string json)
    {
        if (!SDKCallback._aar)
        {
            SDKCall("sdkGameTutorial", json);
            return;
        }
        if (ReadObject(json) is { } data)
            RememberRole(data, s_GuideReport);
        SDKCall("gameTutorial", Texts(m_Reported, s_Role));
    }

    public override void OpenKefu(string json)
    {
        if (!SDKCallback._aar)
        {
            SDKCall("CustomerService", json);
            return;
        }
        if (ReadObject(json) is { } data)
            Remember(data, s_CallerInHelp, s_Caller);
        SDKCall("helpService", Texts(m_Reported, s_Caller));
    }

    public override void UploadImage(string json) => CallForPraise("submitPraiseImage", json);

    public override void GetAward(string json) => CallForPraise("getPraiseGift", json);

    private void CallForPraise(string method, string json)
    {
        if (!SDKCallback._aar || ReadObject(json) is not { } data)
            return;
        Remember(data, s_Praise, s_Praise);
        SDKCall(method, Texts(m_Reported, s_Praise));
    }

    /// <summary>The numbers first: a wrong one throws, and then nothing of the report counts.</summary>
    private void RememberRole(Dictionary<string, string> data, string[] keys)
    {
        (m_RoleSum, m_ItemType) = (Number(data, "roleSum", m_RoleSum), Number(data, "itemType", m_ItemType));
        Remember(data, keys, s_RoleReport);
    }

    /// <param name="names">The names under which the values are remembered. Some reports have other keys for the same values.</param>
    private void Remember(Dictionary<string, string> data, string[] keys, string[] names)
    {
        foreach (var (key, name) in keys.Zip(names))
            if (data.TryGetValue(key, out string? value))
                m_Reported[name] = value;
    }

    private static object?[] Texts(Dictionary<string, string> data, string[] keys) => [.. keys.Select(data.GetValueOrDefault)];
}
