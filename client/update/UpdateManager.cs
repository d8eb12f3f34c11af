using System.Text.Json;
using Engine.Device;
using Engine.Window;
using PBProto;

namespace Client.Update;

/// <summary>Asks the publisher's servers about updates, keeps their answers, and asks the player the updater's questions.</summary>
public sealed partial class UpdateManager : BaseSingle<UpdateManager>
{
    private const string m_PlatformKey = "android";
    private const int REQUEST_TIMEOUT = 5;
    private const int RequestRetries = 5;

    /// <summary>How many bytes must still be free on the device after each download.</summary>
    private const long SpareBytes = 200L << 20;

    private Action? m_RequestResUpdateInfoCallback;

    private static PbCfgPlatformInfo? Platform => ApplicationSetting.platformInfo;

    public override void OnInit() => isInited = true;

    public static void QuitGame() => GameHost.Quit();

    /// <summary>Whether the device has enough free space for this many bytes. If the free space is unknown, returns true.</summary>
    public static bool IsLocalSpaceEnough(long size)
    {
        long free = PluginTool.instance.GetInstallAssetsSDCardSize();
        return free < 1 || size + SpareBytes < free;
    }

    public void RequestPublishInfo(string updateUrl, Action<Zk_Request_Result, string> callback)
    {
        ShowUpdateTip(ESystemTextType.ESystemText_CheckPublishInfo);
        StartupLogUtil.Log("请求发布信息", report_back: true, report_third: true);

        bool firstLaunch = ClientVersion.clientVersion == 0;
        int package = ApplicationSetting.resVersion?.AppVersionInt ?? 0;
        if (package != ClientVersion.clientVersion)
            ClientVersion.resVersion = ClientVersion.confResVersion = 0;

        var plugin = PluginTool.instance;
        Request(updateUrl, callback,
            ("otherChId", SDKCallback.s_OtherChId), ("allInOne", "true"), ("platformKey", m_PlatformKey),
            ("devModel", DeviceInfo.deviceModel), ("devIdentity", DeviceInfo.GetDeviceIdentifier()),
            ("clientVersion", package), ("clientDebugVersion", LoadLocalClientDebugVersionInfo()),
            ("resVersion", ClientVersion.resVersion), ("confResVersion", ClientVersion.confResVersion),
            ("serverId", ApplicationSetting.serverID), ("gatewayId", ApplicationSetting.gatewayID),
            ("androidDevice", plugin.GetMobilePhoneMode()), ("androidCpuName", plugin.GetMobileCPUInfo()),
            ("androidGpuName", DeviceFacts.Graphics.Name), ("androidMemSize", plugin.GetRomSpace()), ("processorType", DeviceFacts.Processor),
            ("iOSGeneration", "0"), ("hotCodeVersion", HotCode), ("firstLaunch", firstLaunch));
    }

    /// <summary>Calls back with the kind of update, the version and its size, or with zeros if the server gives no answer.</summary>
    public void RequestAppUpdateInfo(AppUpdateInfoCallback callback)
    {
        ShowUpdateTip(ESystemTextType.ESystemText_CheckAppUpdate);
        StartupLogUtil.Log("请求APP更新信息", report_back: true);
        if (Platform == null)
        {
            callback(0, 0, 0);
            return;
        }
        Request(Platform.client_update_url, (result, text) => OnAppUpdateInfoResponse(result < 0 ? "" : text, callback),
            ("platformKey", m_PlatformKey), ("chId", ChannelSetting.ch_id), ("clientVersion", ClientVersion.clientVersion),
            ("resVersion", ClientVersion.resVersion), ("serverId", ApplicationSetting.serverID), ("gatewayId", ApplicationSetting.gatewayID),
            ("devModel", DeviceInfo.deviceModel), ("devIdentity", DeviceInfo.GetDeviceIdentifier()), ("confResVersion", ClientVersion.confResVersion),
            ("clientDebugVersion", LoadLocalClientDebugVersionInfo()), ("hotCodeVersion", HotCode));
    }

    /// <summary>Requests the information about updates. Calls back when the answer is stored, or when the player continues without it.</summary>
    public void RequestResUpdateInfo(Action callback)
    {
        m_RequestResUpdateInfoCallback = callback;
        OnRequestResUpdateInfo();
    }

    private static int HotCode => ApplicationSetting.hotCodeVersion?.HotCodeVersionInt ?? 0;

    public static string LoadLocalClientDebugVersionInfo()
        => FileList.FindStreamFileEx(ResourceConst.ResourceClientDebugVersionFiles)
            ? ApplicationSetting.RequestTextByUrl($"{ResourcePath.wwwStreamingAssetsPath}{ResourceConst.ResourceClientDebugVersionFiles}", timeout: 2)
            : "";

    /// <summary>Sends the keys and values in pairs as the query of the address. Those without a partner are left out.</summary>
    public static void OnRequestUpdateInfo(string url, string[] keys, object?[] values, Action<Zk_Request_Result, string>? callback)
    {
        if (ApplicationSetting.Trusted(url).Length == 0)
        {
            StartupLogUtil.LogError("更新地址为空", report_back: true);
            callback?.Invoke(Zk_Request_Result.Failed_None, "");
            return;
        }
        var pairs = keys.Zip(values).Where(pair => !string.IsNullOrEmpty(pair.First));
        string query = string.Concat(pairs.Select((pair, i) => $"{(i == 0 ? '?' : '&')}{pair.First}={Uri.EscapeDataString(pair.Second?.ToString() ?? "")}"));
        Zk_WebRequest.Request(url + query, callback, REQUEST_TIMEOUT, RequestRetries);
    }

    private static void Request(string url, Action<Zk_Request_Result, string> callback, params (string Key, object? Value)[] query)
        => OnRequestUpdateInfo(url, [.. query.Select(pair => pair.Key)], [.. query.Select(pair => pair.Value)], callback);

    private void OnAppUpdateInfoResponse(string text, AppUpdateInfoCallback callback)
    {
        Log.Info($"OnAppUpdateInfoResponse result:{text}");
        if (Parse<PBMsgPublishUpdateInfo2Response>(text, out _) is { } response)
        {
            OnSetAppUpdateInfo(response);
            callback(response.update_type, latestVersion, response.update_size);
            return;
        }
        StartupLogUtil.LogError("请求APP更新信息失败", report_back: true, report_third: true);
        callback(0, 0, 0);
    }

    private void OnRequestResUpdateInfo()
    {
        if (Platform == null)
        {
            RequestResUpdateInfoFail();
            return;
        }
        Request(Platform.res_update_url, (result, text) => OnResUpdateInfoResponse(result < 0 ? "" : text),
            ("platformKey", m_PlatformKey), ("chId", ChannelSetting.ch_id), ("clientVersion", ClientVersion.clientVersion),
            ("resVersion", ClientVersion.resVersion), ("serverId", ApplicationSetting.serverID), ("gatewayId", ApplicationSetting.gatewayID),
            ("confResVersion", ClientVersion.confResVersion), ("hotCodeVersion", HotCode));
    }

    private void OnResUpdateInfoResponse(string text)
    {
        Log.Info($"OnResUpdateInfoResponse result:{text}");
        if (Parse<PBMsgPublishResUpdate2Response>(text, out string problem) is { } response)
        {
            OnSetResUpdateInfo(response);
            m_RequestResUpdateInfoCallback?.Invoke();
            return;
        }
        if (text.Length > 0)
            Log.Error($"OnResUpdateInfoResponse ToObject is error : {problem}");
        UmengDataManager.SendException2TalkingDataOrCrasheye(problem);
        RequestResUpdateInfoFail();
    }

    private void RequestResUpdateInfoFail()
    {
        Action goOn = () => m_RequestResUpdateInfoCallback?.Invoke();
        if (debugFlag)
            goOn();
        else if (ApplicationSetting.rootUrlConfig == null && ApplicationSetting.Trusted(Platform?.res_update_url).Length == 0)
            ShowDamagedPackagePanel();
        else if (MiniClientManager.GetInstance().m_IsMiniClient)
            ShowResUpdateInfoFailedPanel((Action)RetryRequestResUpdateInfo, (Action)QuitGame, ESystemTextType.ESystemText_Exit);
        else
            ShowResUpdateInfoFailedPanel((Action)RetryRequestResUpdateInfo, goOn, ESystemTextType.ESystemText_Continue);
    }

    /// <summary>Requests the information about updates again. If its address is missing, requests that first.</summary>
    private void RetryRequestResUpdateInfo()
    {
        if (ApplicationSetting.Trusted(Platform?.res_update_url).Length > 0)
            OnRequestResUpdateInfo();
        else if (UpdateController.instance.IsUpdateEnd)
            ApplicationSetting.RenewPublishInfo(() => m_RequestResUpdateInfoCallback?.Invoke());
        else
            ApplicationSetting.RequestPublishInfoAgain();
    }

    private static T? Parse<T>(string text, out string problem) where T : WireRecord, new()
    {
        problem = "result is null";
        if (string.IsNullOrWhiteSpace(text))
            return null;
        try
        {
            return RecordJson.Read<T>(text);
        }
        catch (Exception exception) when (exception is JsonException or FormatException or InvalidOperationException or OverflowException)
        {
            problem = exception.ToString();
            return null;
        }
    }
}
