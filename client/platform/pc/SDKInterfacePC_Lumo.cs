/*
 * Translates the game's requests, mostly JSON, into calls of NativeDllInterface. PcEditions.Choose
 * installs the object and at once calls InitCallbackStartGame, which has to come before the other
 * operations because it opens the log and starts the library. PassBackSDK then supplies the user
 * id that later role reports and tracked events carry. Logins, payments and phone binding return
 * before their outcome is known; the answers come in through the static callbacks of this class.
 */
using Engine.Device;
using Engine.Window;

namespace Client.Platform;

/// <summary>The kit of the PC publisher's edition: passes the operations to the publisher's library. JSON that is no object does nothing.</summary>
public sealed partial class SDKInterfacePC_Lumo : SDKInterfaceDefault
{
    private const string LoginBrowser = "LumoWebBrowser/lumo_webbrowser.exe";
    private const int RoleCreated = 1;
    private const int RoleEntered = 2;

    /// <summary>
    /// Set by PassBackSDK and sent with role reports and tracked events. JSON without a "userId"
    /// keeps the earlier one.
    /// </summary>
    private string lumo_userId = "";

    // The library's threads can't make the component that runs their answers.
    public SDKInterfacePC_Lumo() => _ = NativeDllCallbackHelper.Instance;

    public override bool InitCallbackStartGame()
    {
        // The order matters: a message from the library is appended to the file whose path is set
        // here, and the callback is registered before Init so that output during the start is kept
        // too.
        OpenGameLog();
        NativeDllInterface.SetOutputCallback(OnOutputMessage);
        string gclid = Environment.GetCommandLineArgs().FirstOrDefault("");
        Log.Info($"gameVersion:{Product.Version}  gclid:{gclid}");
        NativeDllInterface.Init(Product.Version, gclid, userId: "", sign: "", timestamp: "", accessToken: "", eventType: "");
        return false;
    }

    /// <summary>
    /// The library gets the path of the browser program inside the game's package. The login itself
    /// is reported later, to OnLoginCallback.
    /// </summary>
    public override void Login() => NativeDllInterface.ShowLoginWeb(Path.Combine(Folders.Package, LoginBrowser), OnLoginCallback);

    public override bool Logout()
    {
        // The library gives no answer to a logout, so the event is raised right after the call. A
        // failure of the call is logged and not thrown, so the game still hears of the logout.
        NativeDllInterface.Logout();
        OnLogout?.Invoke();
        return true;
    }

    public override bool SDKExit() => true;

    public override void ShowAppropriateNotice() { }

    public override void RestartApp()
    {
        Log.Info("[SDK-PC] Call RestartApp");
        GameHost.Quit();
    }

    public override void PassBackSDK(string json)
    {
        if (SdkJson.ReadObject(json) is not { } data)
            return;
        lumo_userId = data.GetValueOrDefault("userId", lumo_userId);
        NativeDllInterface.SecurityPassBack(lumo_userId, data.Text("sign"), data.Text("timestamp"), data.Text("accessToken"), data.Text("event"));
    }

    public override void SubmitGameData(string json)
    {
        if (SdkJson.ReadObject(json) is not { } role)
            return;
        // Just two reports concern the library: 1 announces a new role and 2 a role entering the
        // game. Another value, or the default 0 when there is none, sends nothing.
        int opType = SdkJson.Number(role, "opType", 0);
        if (opType == RoleCreated)
            NativeDllInterface.CreateRole(lumo_userId, role.Text("serverId"), role.Text("roleId"), role.Text("roleName"), role.Text("roleLevel"));
        else if (opType == RoleEntered)
            NativeDllInterface.RoleLogin(lumo_userId, role.Text("serverId"), role.Text("roleId"), role.Text("roleName"), role.Text("roleLevel"));
    }

    public override void TrackEvent(string track_info)
    {
        if (SdkJson.ReadObject(track_info) is { } role)
            NativeDllInterface.TrackEvent(
                lumo_userId, role.Text("serverId"), role.Text("roleId"), role.Text("roleName"), role.Text("roleLevel"), role.Text("trackName"));
    }

    public override void Pay(string json)
    {
        // Logs the length alone, which keeps the order's contents out of the log.
        Log.Info($"[SDK-PC] Call Pay, json: {json.Length} characters");
        if (SdkJson.ReadObject(json) is not { } order)
            return;
        // A missing "payType" counts as 0, lumoPChannel; 2 would choose steamPChannel. Some keys
        // differ from the parameters they fill: "amount" is the price, "p_code" the currency and
        // "extra" the remark. A failing call is not caught here and reaches the caller of Pay.
        NativeDllInterface.PayChannelForOpenUrl((PChannelType)SdkJson.Number(order, "payType", 0), order.Text("productId"), order.Text("amount"),
            order.Text("p_code"), order.Text("productName"), order.Text("productDesc"), order.Text("extra"), order.Text("serverId"),
            order.Text("serverName"), order.Text("roleId"), order.Text("roleName"), order.Text("roleLevel"), order.Text("vipLevel"), OnPayCallback);
    }

    /// <summary>
    /// The check needs nothing from the JSON, so it is not read.
    /// </summary>
    public override void SDKCheckBindPhoneState(string json) => NativeDllInterface.BindPhoneCheckState(OnSDKCheckBindPhoneStateCallback);

    public override void SDKGetVerificationCode(string json)
    {
        if (SdkJson.ReadObject(json) is { } data)
            NativeDllInterface.BindPhoneSendVerifyCode(data.Text("phoneNum"), OnSDKGetVerificationCodeCallback);
    }

    public override void SDKBindPhone(string json)
    {
        if (SdkJson.ReadObject(json) is { } data)
            NativeDllInterface.BindPhoneConfirmBind(data.Text("phoneNum"), data.Text("verificationCode"), OnSDKBindPhoneCallback);
    }

    public override void OpenPaiLianTu(string json)
    {
        if (SdkJson.ReadObject(json) is { } role)
            NativeDllInterface.OpenWebPage(role.Text("serverId"), role.Text("serverName"), role.Text("roleId"), role.Text("roleName"), role.Text("roleLevel"));
    }

    public override void OpenKefu(string json)
    {
        if (SdkJson.ReadObject(json) is { } role)
            NativeDllInterface.CustomService(role.Text("serverId"), role.Text("serverName"), role.Text("roleId"), role.Text("roleName"));
    }

    public override void OpenActivityPur(string json)
    {
        // The VIP level does not come from the JSON; "0" is sent for every role.
        if (SdkJson.ReadObject(json) is { } role)
            NativeDllInterface.GiftForOpenUrl(
                role.Text("serverId"), role.Text("serverName"), role.Text("roleId"), role.Text("roleName"), role.Text("roleLevel"), vipLevel: "0");
    }

    /// <summary>
    /// Copies the photo into a folder named after the product among the player's pictures, and
    /// replaces one of the same name. A failure is logged and returned as false, which
    /// ShareManager.SavePhoto turns into 0 without showing its message.
    /// </summary>
    public override bool SavePhoto2Album(string filePath, string fileName)
    {
        Log.Info($"[SDK-PC] Call SavePhoto2Album({filePath},{fileName})");
        try
        {
            var album = Directory.CreateDirectory(Path.Combine(Folders.Pictures, Product.Name));
            File.Copy(filePath, Path.Combine(album.FullName, fileName), overwrite: true);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error("Copy file to album failed: " + exception.Message);
            return false;
        }
    }
}
