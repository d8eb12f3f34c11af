/*
 * Passes the account calls of scripts on to the SDK singleton and brings its answers back to
 * script functions. A request that has an answer stores closures in callback properties of the
 * SDK, and the SDK calls them later. Those properties are the state shared between calls: a new
 * assignment replaces the former closure, so an answer goes to the functions given last. Each
 * closure accepts a null script function and then just skips the call. Reports about the role go
 * one way, as JSON text that isn't parsed here.
 */
using Engine.Scripting;

namespace Client.Script;

// The publisher's SDK: login, account, reports about the role, and phone verification.
public sealed partial class NetManagerToLua
{
    /// <summary>
    /// Looked up on every use and not stored. The payment and web methods of this class go through
    /// it too.
    /// </summary>
    private static SDKInterface Kit => SDKInterface.Instance;

    /// <summary>Starts the login. The four functions are called for all further login events, until the next login sets new ones.</summary>
    public static void SDKStartLogin(ScriptFunction? onLoginSuccess, ScriptFunction? onLoginError, ScriptFunction? onSwitchLogout, ScriptFunction? onLogout)
    {
        // The four handlers are set before Login is called, so even an answer that arrives during
        // that call finds them. A null script function still leaves a log line.
        Kit.OnLoginSuc = json => Answer("+++++ Sdk on login success", onLoginSuccess, json);
        Kit.OnLoginError = json => Answer("+++++ Sdk on login error", onLoginError, json);
        Kit.OnSwitchLogout = json => Answer("+++++ Sdk on switch logout", onSwitchLogout, json);
        Kit.OnLogout = () =>
        {
            Log.Info("+++++ Sdk on logout");
            // The login state is set to 0 before the script function runs, so a script that reacts
            // to the logout already meets the new state. This happens without an onLogout function
            // too.
            CallLuaMethodManager.SetSDKLoginState(0);
            onLogout?.Call().Run();
        };
        Kit.Login();
    }

    public static void SDKLogout() => Kit.Logout();

    public static void SwitchAccount() => Kit.SwitchAccount();

    public static void CancelAccount() => Kit.CancelAccount();

    public static string? GetChannel() => Kit.GetChannelID();

    public static void ShowAccountCenter() => Kit.ShowAccountCenter();

    public static void ShowUAgreement() => Kit.ShowUAgreement();

    public static void ShowUAgreementOp(string? optype) => Kit.ShowUAgreementOp(optype ?? "");

    public static void ShowAppropriateNotice() => Kit.ShowAppropriateNotice();

    public static void SDKSubmitGameData(string? json)
    {
        // A report that is null or empty is dropped, whereas the role reports below turn null into
        // an empty string and are still sent.
        if (!string.IsNullOrEmpty(json))
            Kit.SubmitGameData(json);
    }

    public static void SDKCreateRole(string? json) => Kit.OnRoleCreated(json ?? "");

    public static void SDKEnterGame(string? json) => Kit.OnRoleEnterGame(json ?? "");

    public static void SDKPlayLog(string? json) => Kit.OnRolePlayLog(json ?? "");

    public static void SDKRoleLevelUp(string? json) => Kit.OnRoleLevelUp(json ?? "");

    public static void SDKRoleFinishGuide(string? json) => Kit.OnRoleFinishGuide(json ?? "");

    public static void SDKCheckBindPhoneState(string? json, ScriptFunction? onCheckBindPhoneSuc)
    {
        Kit.SDKCheckBindPhoneState(json ?? "");
        Kit.OnCheckBindPhoneSuc = result => onCheckBindPhoneSuc?.Call().With(result).Run();
    }

    /// <summary>
    /// One of the two functions gets the answer: the first without arguments, the second with the
    /// reason. The SDK properties hold one pair, so a later request takes over the answers of an
    /// earlier one.
    /// </summary>
    public static void SDKGetVerificationCode(string? json, ScriptFunction? onGetVerificationCodeSuc, ScriptFunction? onGetVerificationCodeFail)
    {
        Kit.SDKGetVerificationCode(json ?? "");
        Kit.OnGetVerificationCodeSuc = () => onGetVerificationCodeSuc?.Call().Run();
        Kit.OnGetVerificationCodeFail = reason => onGetVerificationCodeFail?.Call().With(reason).Run();
    }

    public static void SDKBindPhone(string? json, ScriptFunction? onBindPhoneSuc, ScriptFunction? onBindPhoneFail)
    {
        Kit.SDKBindPhone(json ?? "");
        Kit.OnBindPhoneSuc = () => onBindPhoneSuc?.Call().Run();
        Kit.OnBindPhoneFail = reason => onBindPhoneFail?.Call().With(reason).Run();
    }

    /// <summary>
    /// Shared by the login events that carry JSON. The text is handed to the script unchanged and
    /// is not written to the log, which gets just the fixed line.
    /// </summary>
    private static void Answer(string logLine, ScriptFunction? function, string json)
    {
        Log.Info(logLine);
        function?.Call().With(json).Run();
    }
}
