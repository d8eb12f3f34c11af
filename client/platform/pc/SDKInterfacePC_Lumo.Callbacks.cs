/*
 * Turns the library's answers into events of SDKInterfacePC_Lumo, whose operations pass these
 * methods as callbacks. The code of an answer is checked when the queued work runs on the main
 * thread; then an event of Instance is raised or the outcome is only logged. A payment's answer is
 * ignored. Output messages go to the game log, whose path OpenGameLog has to set first.
 */
using System.Text.Json.Nodes;
using static Client.Platform.NativeDllCallbackHelper;

namespace Client.Platform;

// What the library calls on its own threads. Each only queues its work.
public sealed partial class SDKInterfacePC_Lumo
{
    private const string LoggedIn = "1000";
    private const string LoginCancelled = "9999";
    private const string PhoneAccepted = "e1000";

    public static void OnOutputMessage(string? message) => ExecuteOnMainThread(() => AppendToGameLog(message));

    public static void OnLoginCallback(string? code, string? data, string? message) => ExecuteOnMainThread(() =>
    {
        // Leaves out data, which is the session token on success, so that it does not reach the
        // log.
        string outcome = $"code:{code}, message:{message}";
        Log.Info("OnLoginCallback:" + outcome);
        if (code == LoggedIn)
            Instance.OnLoginSuc?.Invoke(new JsonObject { ["session_token"] = data, ["loginType"] = "0", ["game_code"] = "kuvamhezd" }.ToJsonString());
        else
            Log.Info(code == LoginCancelled ? "login cancel" : "login error:" + outcome);
    });

    /// <summary>The game hears of a payment from its own server.</summary>
    public static void OnPayCallback(string? code, string? message) { }

    /// <summary>
    /// States 0 and 1 reach the game as the texts "0" and "1"; another state, such as -1, is only
    /// logged.
    /// </summary>
    public static void OnSDKCheckBindPhoneStateCallback(int state) => ExecuteOnMainThread(() =>
    {
        if (state is 0 or 1)
            Instance.OnCheckBindPhoneSuc?.Invoke($"{state}");
        else
            Log.Info($"OnSDKCheckBindPhoneStateCallback error:{state}");
    });

    public static void OnSDKGetVerificationCodeCallback(string? code, string? message) => ExecuteOnMainThread(() =>
    {
        // A refusal without a message raises no event and leaves only the log line below.
        if (code == PhoneAccepted)
            Instance.OnGetVerificationCodeSuc?.Invoke();
        else if (!string.IsNullOrEmpty(message))
            Instance.OnGetVerificationCodeFail?.Invoke(message);
        Log.Info(code == PhoneAccepted ? "OnSDKGetVerificationCodeCallback success" : "OnSDKGetVerificationCodeCallback fail");
    });

    public static void OnSDKBindPhoneCallback(string? code, string? message) => ExecuteOnMainThread(() =>
    {
        if (code == PhoneAccepted)
            Instance.OnBindPhoneSuc?.Invoke();
        else if (!string.IsNullOrEmpty(message))
            Instance.OnBindPhoneFail?.Invoke(message);
        Log.Info(code == PhoneAccepted ? "OnSDKBindPhoneCallback success" : "OnSDKBindPhoneCallback fail");
    });
}
