/*
 * Passes each operation to the publisher's library as the method's own name plus its arguments,
 * through either Call or CallAndLog. SDKInterfacePC_Lumo sets the output callback, then calls
 * Init, and later sends logins, reports, orders and phone binding through here. No method returns
 * a result: answers arrive through the callbacks, and the latest delegate of each kind is held in
 * a static field.
 */
namespace Client.Platform;

/// <summary>
/// The entry points of the PC publisher's library. Those of the session and the reports log a failure; the others let it reach the caller.
/// </summary>
public static partial class NativeDllInterface
{
    public const string DLL_NAME = "LumoPCSdk.dll";

    /// <summary>
    /// The assignment inside the argument both stores the delegate and passes it on. The static
    /// field keeps it reachable: native code holds only a function pointer, which the garbage
    /// collector does not see, so without the field a later message could call into a collected
    /// delegate.
    /// </summary>
    public static void SetOutputCallback(OutputCallback callback) => CallAndLog(nameof(SetOutputCallback), _outputCallbackInstance = callback);

    /// <summary>
    /// nameof ties the method's name to the name that is asked for, so renaming a method here also
    /// changes the call. The arguments go by position and are all strings, so the compiler does not
    /// notice two that are swapped.
    /// </summary>
    public static void Init(string? gameVersion, string? gclid, string? userId, string? sign, string? timestamp, string? accessToken, string? eventType)
        => CallAndLog(nameof(Init), gameVersion, gclid, userId, sign, timestamp, accessToken, eventType);

    /// <summary>
    /// Returning from here does not mean that the player is logged in; the outcome comes later,
    /// through the callback.
    /// </summary>
    public static void ShowLoginWeb(string? exePath, LoginCallbackFunction callback)
        => CallAndLog(nameof(ShowLoginWeb), exePath, _loginCallbackInstance = callback);

    public static void Logout() => CallAndLog(nameof(Logout));

    public static void SecurityPassBack(string? userId, string? sign, string? timestamp, string? accessToken, string? eventType)
        => CallAndLog(nameof(SecurityPassBack), userId, sign, timestamp, accessToken, eventType);

    public static void SetLanguage(LumoLanguage language) => CallAndLog(nameof(SetLanguage), (int)language);

    public static void TrackEvent(string? userId, string? serverCode, string? roleId, string? roleName, string? roleLevel, string? eventName)
        => CallAndLog(nameof(TrackEvent), userId, serverCode, roleId, roleName, roleLevel, eventName);

    public static void CreateRole(string? userId, string? serverCode, string? roleId, string? roleName, string? roleLevel)
        => CallAndLog(nameof(CreateRole), userId, serverCode, roleId, roleName, roleLevel);

    public static void RoleLogin(string? userId, string? serverCode, string? roleId, string? roleName, string? roleLevel)
        => CallAndLog(nameof(RoleLogin), userId, serverCode, roleId, roleName, roleLevel);

    /// <summary>
    /// The channel crosses as its number, which follows the order of PChannelType: lumoPChannel is
    /// 0, googlePChannel 1 and steamPChannel 2. Reordering that enum would change which channel is
    /// asked for.
    /// </summary>
    public static void PayChannelForOpenUrl(PChannelType channelType, string? productId, string? price, string? currency, string? productName,
        string? productDesc, string? remark, string? serverCode, string? serverName, string? roleId, string? roleName, string? roleLevel,
        string? vipLevel, VerifyCallbackFunction callback)
        => Call(nameof(PayChannelForOpenUrl), (int)channelType, productId, price, currency, productName, productDesc, remark, serverCode,
            serverName, roleId, roleName, roleLevel, vipLevel, _verifyCallbackInstance = callback);

    public static void CustomService(string? serverCode, string? serverName, string? roleId, string? roleName)
        => Call(nameof(CustomService), serverCode, serverName, roleId, roleName);

    public static void MessageReadState(MessageCallbackFunction callback) => Call(nameof(MessageReadState), _messageCallbackInstance = callback);

    public static void BindPhoneCheckState(BindPhoneCallbackIntFunction callback) => Call(nameof(BindPhoneCheckState), _bindPhoneCallbackInstance = callback);

    public static void BindPhoneSendVerifyCode(string? phoneNumber, SendVerifyCodeCallbackFunction callback)
        => Call(nameof(BindPhoneSendVerifyCode), phoneNumber, _sendVerifyCodeCallbackInstance = callback);

    /// <summary>
    /// Takes the same phone number as BindPhoneSendVerifyCode, together with the code that the
    /// player received.
    /// </summary>
    public static void BindPhoneConfirmBind(string? phoneNumber, string? verifyCode, BindPhoneResultCallbackFunction callback)
        => Call(nameof(BindPhoneConfirmBind), phoneNumber, verifyCode, _bindPhoneResultCallbackInstance = callback);

    public static void BindPhoneShow() => Call(nameof(BindPhoneShow));

    public static void OpenWebPage(string? serverCode, string? serverName, string? roleId, string? roleName, string? roleLevel)
        => Call(nameof(OpenWebPage), serverCode, serverName, roleId, roleName, roleLevel);

    public static void BindLumoAccountCheckState(BindAccountCallbackIntFunction callback)
        => Call(nameof(BindLumoAccountCheckState), _bindAccountCallbackInstance = callback);

    public static void GiftForOpenUrl(string? serverCode, string? serverName, string? roleId, string? roleName, string? roleLevel, string? vipLevel)
        => Call(nameof(GiftForOpenUrl), serverCode, serverName, roleId, roleName, roleLevel, vipLevel);

    public static void Shutdown() => Call(nameof(Shutdown));

    public static void RunCallbacks() => Call(nameof(RunCallbacks));
}
