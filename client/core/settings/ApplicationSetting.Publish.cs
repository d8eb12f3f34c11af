using System.Text.Json;
using Engine.Web;
using PBProto;

namespace Client.Core;

/// <summary>Asks the publisher's servers: first where the platform is, then for the publish information.</summary>
public static partial class ApplicationSetting
{
    private const int RequestFailed = 0;
    private const int AnswerUnreadable = 1;
    private const int AnswerEmpty = 2;
    private const int AddressMissing = 3;

    /// <summary>
    /// An address that may vouch for downloaded scripts or receive the client's log, or empty when it is refused: it must lie on the web, and
    /// below an https root it must be https too. Only the root address is signed, so the rest is as safe as the way it comes.
    /// </summary>
    public static string Trusted(string? address)
    {
        if (string.IsNullOrEmpty(address))
            return "";
        bool allowsPlain = BuildSettings.AllowsPlainHttp || !IsBy(Uri.UriSchemeHttps, rootUrlConfig?.RootURL);
        if (IsBy(Uri.UriSchemeHttps, address) || (allowsPlain && IsBy(Uri.UriSchemeHttp, address)))
            return address;
        Log.Error($"The address {WebAddress.WithoutQuery(address)} is refused: it is not as safe as the root address");
        return "";

        static bool IsBy(string scheme, string? url) => Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme == scheme;
    }

    /// <summary>Tries twice, also if the first try takes too long: finding the server alone may take that time, and the second try profits from it.</summary>
    private static void RequestPlatformUrl(RootURLConfig root)
        => Zk_WebRequest.Request(root.RootURL, OnPublishPlatformURLInfoResponse, ServerSeconds, retry_time: 1, timeout_retry: true);

    public static void OnPublishPlatformURLInfoResponse(Zk_Request_Result result, string text)
    {
        const string Step = "OnPublishPlatformURLInfoResponse";
        StartupLogUtil.Log($"请求发布地址配置结果{result}", report_back: true, report_third: true);
        if (result < 0)
        {
            AskForAddressAgain(result, RequestFailed);
            return;
        }

        platformUrlConfig = Parse(XmlCfgManager.GetInstance().GetXmlConfigByText<PlatFormURLConfig>, text, Step, out int problem);
        if (platformUrlConfig == null)
            AskForAddressAgain(result, problem);
        else if (string.IsNullOrEmpty(platformUrlConfig.PlatformURL))
        {
            const string NoAddress = $"{Step} PlatformURL is null";
            StartupLogUtil.LogError(NoAddress);
            UmengDataManager.SendException2TalkingDataOrCrasheye(NoAddress);
            AskForAddressAgain(result, AddressMissing);
        }
        else
            RequestPublishInfo(platformUrlConfig);
    }

    private static void RequestPublishInfo(PlatFormURLConfig platform)
    {
        StartupLogUtil.Log("请求发布配置", report_back: true, report_third: true);
        if (string.IsNullOrEmpty(SDKCallback.s_OtherChId))
            SDKCallback.s_OtherChId = ChannelOfPlatform() is { Length: > 0 } channel ? channel : s_Channel;
        UpdateManager.GetInstance().RequestPublishInfo(platform.PlatformURL, OnPublishInfoResponse);
    }

    private static string ChannelOfPlatform()
    {
        try
        {
            return SDKInterface.Instance.GetChannelCode() ?? "";
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "asking the platform for its channel");
            return "";
        }
    }

    private static void AskForAddressAgain(Zk_Request_Result result, int code)
    {
        UpdateManager.GetInstance().ShowUIInfo(UpdateManager.EUpdateType.EUpdate_PublishUrlInfoFailed, (int)result, (Action)Retry, (Action)UpdateManager.QuitGame, code);

        static void Retry()
        {
            StartupLogUtil.Log("再次请求发布地址配置", report_back: true, report_third: true);
            if (rootUrlConfig != null)
                RequestPlatformUrl(rootUrlConfig);
        }
    }

    public static void OnPublishInfoResponse(Zk_Request_Result result, string text)
    {
        const string Step = "OnPublishInfoResponse";
        StartupLogUtil.Log($"请求发布配置结果{result}", report_back: true, report_third: true);
        if (result < 0)
        {
            OnPublishInfoFailed(result, RequestFailed);
            return;
        }

        var answer = Parse(RecordJson.Read<PBMsgPublishClientSettingAllInOneResponse>, text, Step, out int problem);
        if (answer == null)
            OnPublishInfoFailed(result, problem);
        else if (answer.return_code != 0)
        {
            StartupLogUtil.LogError($"{Step} Error return_code : {answer.return_code}");
            UmengDataManager.SendException2TalkingDataOrCrasheye(answer.return_code.ToString());
            OnPublishInfoFailed(result, answer.return_code);
        }
        else if (answer.client_setting_response == null)
        {
            StartupLogUtil.Log($"{Step} Error clientSettingResponse is null", report_back: true, report_third: true);
            OnPublishInfoFailed(result, AnswerEmpty);
        }
        else
            TakePublishInfo(answer, answer.client_setting_response);
    }

    private static void TakePublishInfo(PBMsgPublishClientSettingAllInOneResponse answer, PBMsgPublishClientSettingResponse settings)
    {
        if (settings.realtime_report is { point: { } points })
        {
            TAManager.realtimeReportPointNameList = [.. points.Where(point => !point.contains).Select(point => point.name)];
            TAManager.realtimeReportPointContainNameList = [.. points.Where(point => point.contains).Select(point => point.name)];
        }
        platformInfo = settings.platform_info;
        channelInfo = settings.channel_info ?? new();
        srvListSetting = settings.srv_list;
        ChannelSetting.channelInfoJson = settings.channel_info_json;
        ChannelSetting.channel_dic = ReadChannelJson(settings.channel_info_json);
        OnChannelSettings();

        var update = UpdateManager.GetInstance();
        update.OnSetAppUpdateInfo(answer.update_info_response);
        update.OnSetResUpdateInfo(answer.res_update_response);
        OnInitEnd(true);
        if (platformInfo != null)
            ZkLogReport.Init(settings.report_client_log, platformInfo.client_log_url);
    }

    /// <summary>Null for a text that is no JSON object.</summary>
    private static Dictionary<string, object?>? ReadChannelJson(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement.ValueKind == JsonValueKind.Object
                ? json.RootElement.EnumerateObject().DistinctBy(setting => setting.Name).ToDictionary(setting => setting.Name, object? (setting) => setting.Value.ToString())
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Shows the notice that the game has moved, if there is one. Otherwise goes on with the package's own settings where that is allowed,
    /// or else asks the player whether to try again.
    /// </summary>
    private static void OnPublishInfoFailed(Zk_Request_Result result, int code)
    {
        var update = UpdateManager.GetInstance();
        if (platformUrlConfig is { QianYiInfo.Length: > 0 } moved)
        {
            update.ShowUIInfo(UpdateManager.EUpdateType.EUpdate_PublishQianYi, moved.QianYiInfo, (Action)UpdateManager.QuitGame);
            return;
        }
        if (rootUrlConfig is not { ForbidUseLocal: true })
        {
            ReadLocalSettings();
            OnInitEnd(false);
            return;
        }
        update.ShowUIInfo(UpdateManager.EUpdateType.EUpdate_PublishInfoFailed, (int)result, (Action)RequestPublishInfoAgain, (Action)UpdateManager.QuitGame, code);
    }

    /// <summary>Repeats the request that the publisher's servers did not answer. The start goes on from there.</summary>
    public static void RequestPublishInfoAgain()
    {
        StartupLogUtil.Log("再次请求发布配置", report_back: true, report_third: true);
        if (platformUrlConfig != null)
            RequestPublishInfo(platformUrlConfig);
        else if (rootUrlConfig != null)
            RequestPlatformUrl(rootUrlConfig);
    }

    /// <summary>Asks for the publish information again during play. The callback is called in any case, also when there is no answer again.</summary>
    internal static void RenewPublishInfo(Action callback)
    {
        s_RenewalCallback = callback;
        RequestPublishInfoAgain();
    }

    private static T? Parse<T>(Func<string, T?> read, string text, string step, out int problem) where T : WireRecord
    {
        problem = AnswerEmpty;
        string what = "response is null";
        if (!string.IsNullOrWhiteSpace(text))
            try
            {
                if (read(text) is { } answer)
                    return answer;
            }
            catch (Exception exception)
            {
                problem = AnswerUnreadable;
                what = exception.ToString();
            }
        UmengDataManager.SendException2TalkingDataOrCrasheye(what);
        StartupLogUtil.Log($"{step} Error {what}", report_back: true, report_third: true);
        return null;
    }
}
