using System.Collections;
using Engine.Assets;
using Engine.Web;

namespace Client.Resource;

/// <summary>
/// Requests texts and bundles from web servers, with repeated tries and a standby address, and reports the client's steps to the publisher. Addresses
/// contain keys and names, so only the part before the question mark is logged.
/// </summary>
public static partial class Zk_WebRequest
{
    /// <summary>The time limits of all requests are multiplied by this. It is above 1 on a machine that is busy with other programs.</summary>
    public static int s_Patience = 1;

    /// <summary>Requests a text by GET. The callback is called once, with the answer or a description of the error.</summary>
    /// <param name="retry_time">How often the same address is asked again.</param>
    /// <param name="time_ticks">Adds the current time to the address, so that no cache between client and server answers.</param>
    /// <param name="timeout_retry">Whether a request that timed out is tried again too.</param>
    public static void Request(string? url, Action<Zk_Request_Result, string>? call_back, int timeout, int retry_time = 0, string? standby_url = "",
        int standby_time = 1, bool time_ticks = false, bool timeout_retry = false)
    {
        if (string.IsNullOrEmpty(url))
            return;
        var tries = new WebTries(url, timeout, timeout_retry, retry_time, standby_url, standby_time, time_ticks);
        CoroutineManager.Instance.StartRoutine(RequestText(tries, call_back));
    }

    /// <summary>Does the same with a query of keys and values, which the caller has encoded.</summary>
    public static void Request(string? url, string[]? keys, string[]? values, Action<Zk_Request_Result, string>? call_back, int timeout)
    {
        if (string.IsNullOrEmpty(url) || keys == null || values == null || keys.Length != values.Length)
            return;
        for (int i = 0; i < keys.Length; i++)
            url += $"{(i == 0 ? '?' : '&')}{keys[i]}={values[i]}";
        Request(url, call_back, timeout);
    }

    private static IEnumerator RequestText(WebTries tries, Action<Zk_Request_Result, string>? callback)
    {
        Log.Info($"Web RequestAsync {WebAddress.WithoutQuery(tries.Url)}");
        yield return tries.Run();

        using var last = tries.Last!;
        string text = last.Succeeded ? last.Text : last.IsDone ? last.Error ?? "" : "Not Done";
        if (!last.Succeeded)
            Log.Warning($"{WebAddress.WithoutQuery(last.Address)} gives no answer: {text}");
        Log.Info($"ActionTextCallback url={WebAddress.WithoutQuery(last.Address)}, result={tries.Result}, {text.Length} characters");
        Call(() => callback?.Invoke(tries.Result, text));
    }

    /// <summary>Requests a bundle by GET. The callback gets null when it couldn't be loaded.</summary>
    /// <param name="precheck">
    /// A part from 0 to 1. If less than this part of the download has arrived after this part of its time, the download is given up.
    /// </param>
    public static void RequestAssetBundle(string? url, int timeout, bool timeout_retry, int retry_time, string? standby_url, int standby_time,
        Action<Bundle?, Zk_Request_Result>? call_back, float precheck = 1, bool time_ticks = false)
    {
        if (string.IsNullOrEmpty(url))
        {
            Call(() => call_back?.Invoke(null, Zk_Request_Result.Failed_None));
            return;
        }
        var tries = new WebTries(url, timeout, timeout_retry, retry_time, standby_url, standby_time, time_ticks) { Precheck = precheck, WantsBundle = true };
        CoroutineManager.Instance.StartRoutine(RequestBundle(tries, call_back));
    }

    private static IEnumerator RequestBundle(WebTries tries, Action<Bundle?, Zk_Request_Result>? callback)
    {
        yield return tries.Run();
        tries.Last!.Dispose();
        Call(() => callback?.Invoke(tries.Bundle, tries.Result));
    }

    public static void OnRequestCallBack(Action<string, bool>? callback, bool result, string response) => Call(() => callback?.Invoke(response, result));

    private static void Call(Action callback)
        => Guarded.Run("handing over a web answer", callback);
}
