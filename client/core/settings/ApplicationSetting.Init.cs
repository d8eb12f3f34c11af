using Engine.Assets;
using Engine.Device;

namespace Client.Core;

/// <summary>
/// Reads the versions and the channel of the package and asks the publisher's servers for everything else. The root address counts
/// only when it is signed; where it is missing or the servers are not reached, the settings that lie in the package stand in.
/// </summary>
public static partial class ApplicationSetting
{
    private const int PackageSeconds = 2;
    private const int ServerSeconds = 5;
    private const string RootUrlFile = "root_url.xml";

    private static Action? sInitCallback;

    /// <summary>Called when the publish information has been asked for again during play.</summary>
    private static Action? s_RenewalCallback;

    /// <summary>Calls back once the settings are known, whatever they came from.</summary>
    public static void Init(Action callback)
    {
        StartupLogUtil.Log("AppSetting初始化开始", report_back: true, report_third: true);
        sInitCallback = callback;
        is_playing = true;
        serverID = Preferences.ReadInt(s_ServerIDKey, serverID);
        gatewayID = Preferences.ReadInt(s_GatewayIDKey, gatewayID);

        StartupLogUtil.Log("加载版本号ResVersion", report_back: true);
        resVersion = RequestXmlByUrl<ResVersion>($"{ResourcePath.wwwStreamingAssetsPath}res_version.xml", PackageSeconds);
        if (resVersion == null)
        {
            // The program's own version is known all the same, and tells whether this package is installed.
            Log.Warning("res_version.xml can't be read: the package doesn't say which content it holds");
            resVersion = new ResVersion { Major = 0 };
        }
        hotCodeVersion = XmlCfgManager.GetInstance().GetXmlConfigByText<HotCodeVersion>(BuiltIn.Load<TextAsset>("hot_code_version")?.Text);

        StartupLogUtil.Log("请求发布地址配置", report_back: true, report_third: true);
        ReadChannel();
        ReadRootUrl();
        if (rootUrlConfig != null)
            RequestPlatformUrl(rootUrlConfig);
        else
            UseLocalSettings();
    }

    /// <summary>The text of a file of the package; empty when there is none.</summary>
    public static string RequestTextByUrl(string url, int timeout)
    {
        StartupLogUtil.Log($"请求文本数据{url}, timeout = {timeout}");
        if (string.IsNullOrEmpty(url))
            return "";
        try
        {
            return File.ReadAllText(url.StartsWith("file://", StringComparison.Ordinal) ? new Uri(url).LocalPath : url);
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            // A package may leave out most of them.
            Log.Info($"There is no {url}");
            return "";
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or NotSupportedException)
        {
            Log.Error($"{url} can't be read: {exception.Message}");
            return "";
        }
    }

    public static T? RequestXmlByUrl<T>(string url, int timeout) where T : WireRecord, new()
    {
        string text = RequestTextByUrl(url, timeout);
        if (text.Length > 0)
            return XmlCfgManager.GetInstance().GetXmlConfigByText<T>(text);
        StartupLogUtil.Log($"文本数据加载失败 {url} ");
        return null;
    }

    private static void ReadChannel()
    {
        string text = RequestTextByUrl($"{ResourcePath.wwwStreamingAssetsPath}qv_developer_config.properties", PackageSeconds);
        if (text.Length == 0)
        {
            Log.Info("qv_developer_config error ");
            return;
        }
        const string Entry = "QV_Channel=";
        foreach (string line in text.Split('\n'))
            if (line.StartsWith(Entry, StringComparison.Ordinal))
                s_Channel = line[Entry.Length..].Trim();
        Log.Info("m_channel +++++++++++++++    " + s_Channel);
    }

    private static void ReadRootUrl()
    {
        s_IsVerifyed = false;
        rootUrlConfig = null;
        if (RequestXmlByUrl<RootURLConfig>($"{ResourcePath.wwwStreamingAssetsPath}{RootUrlFile}", PackageSeconds) is not { } root)
            return;
        s_IsVerifyed = verifySign(root.RootURL, root.Sign);
        if (s_IsVerifyed)
            rootUrlConfig = root;
        else
            Log.Error("The root address is not signed by the publisher; it is not used");
    }

    /// <summary>Goes on with the settings that lie in the package. Without them the start ends here, because another try would read the same package.</summary>
    private static void UseLocalSettings()
    {
        if (ReadLocalSettings())
            OnInitEnd(false);
        else
            UpdateManager.GetInstance().ShowDamagedPackagePanel();
    }

    private static void OnInitEnd(bool remote)
    {
        StartupLogUtil.Log($"AppSetting初始化结束_{remote}", report_back: true, report_third: true);
        if (s_RenewalCallback is { } renewed)
        {
            s_RenewalCallback = null;
            renewed();
            return;
        }
        if (sInitCallback == null)
            return;
        Zk_WebRequest.OnInited();
        if (platformInfo != null)
            StartAnalytics();
        UmengDataManager.InitData();
        UILoadingPanel.SetInitShowObjActive(ChannelSetting.show_law_tips);
        try
        {
            sInitCallback();
        }
        catch (Exception exception)
        {
            StartupLogUtil.LogError(exception.ToString());
        }
    }

    private static void StartAnalytics()
    {
        string appId = ChannelSetting.GetChannelSettingInfo("TADataAPPId"), serverUrl = ChannelSetting.GetChannelSettingInfo("TADataServerURL");
        if (appId.Length > 0 && serverUrl.Length > 0)
        {
            StartupLogUtil.Log($"初始化Thinkingdata : [{appId}]  serverUrl = {serverUrl}");
            TAManager.Init(appId, serverUrl, ChannelSetting.Read("TAOpenCode", 0));
        }
        TAManager.TAClearAccount();
        TAManager.TASetSuperProperties(new() { ["ch_id"] = ChannelSetting.ch_id });
        TAManager.TAUserSetOnce(new() { ["first_active_time"] = DateTime.Now });
        TAManager.TAFirstEvent("device_activate", new() { ["device_activate_time"] = TAManager.GetTATime() });
        TrailVersions("login_start");
        try
        {
            TAManager.UpdateDevice();
        }
        catch (Exception exception)
        {
            StartupLogUtil.LogError(exception.ToString());
        }
    }

    internal static void TrailVersions(string eventName)
        => TAManager.T7LoginTrail(eventName, resVersion?.AppVersionStr ?? "", resVersion?.ResVersionStr ?? "", hotCodeVersion?.HotCodeVersionStr ?? "");
}
