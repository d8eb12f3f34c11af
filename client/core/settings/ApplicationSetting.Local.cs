/*
 * Fills the platform, channel and server list settings from three files of the package, when no
 * root address is accepted or when the publish request fails and local use is allowed.
 * ReadLocalSettings reads each file on its own, so a missing one doesn't stop the others. Channel
 * attributes are stored in the same two forms as the server's answer, a dictionary and its JSON,
 * before OnChannelSettings passes them on.
 */
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using PBProto;

namespace Client.Core;

/// <summary>The settings that lie in the package, for when the servers say nothing.</summary>
public static partial class ApplicationSetting
{
    public const string s_PlatformSettingName = "platform_setting_release";
    public const string s_ChannelSettingFile = "channel_setting.xml";
    public const string s_SvrlistFile = "srvlist_url_release.xml";

    public static PbCfgPublishPlatformSetting? s_PlatformSetting;

    /// <summary>False when the package holds none of them.</summary>
    private static bool ReadLocalSettings()
    {
        StartupLogUtil.Log("加载本地发布配置", report_back: true, report_third: true);
        string package = ResourcePath.wwwStreamingAssetsPath;
        s_PlatformSetting = RequestXmlByUrl<PbCfgPublishPlatformSetting>($"{package}{s_PlatformSettingName}.xml", PackageSeconds);
        // Without an entry, platformInfo keeps the value it had.
        if (s_PlatformSetting is { platform_info.Count: > 0 })
            platformInfo = s_PlatformSetting.platform_info[0];

        // Called ahead of the return, because || would skip it, and the channel settings with it,
        // once a platform setting was found.
        bool hasChannel = ReadLocalChannel(RequestTextByUrl($"{package}{s_ChannelSettingFile}", PackageSeconds));
        srvListSetting = RequestXmlByUrl<PbCfgPublishSrvlistSetting>($"{package}{s_SvrlistFile}", PackageSeconds);
        return s_PlatformSetting != null || hasChannel || srvListSetting != null;
    }

    private static bool ReadLocalChannel(string text)
    {
        if (text.Length == 0)
            return false;
        try
        {
            // Takes the first such element at any depth, the root included; without attributes the
            // earlier channel settings stay.
            if (XDocument.Parse(text).Descendants(nameof(PbCfgChannelInfoSetting)).FirstOrDefault() is not { HasAttributes: true } node)
                return false;
            ChannelSetting.channel_dic = node.Attributes().ToDictionary(setting => setting.Name.LocalName, object? (setting) => setting.Value);
        }
        catch (XmlException exception)
        {
            Log.Exception(exception, "reading the package's channel settings");
            return false;
        }
        ChannelSetting.channelInfoJson = JsonSerializer.Serialize(ChannelSetting.channel_dic);
        OnChannelSettings();
        return true;
    }

    private static void OnChannelSettings()
    {
        Zk_WebRequest.report_url = ChannelSetting.zk_report_url;
        UILoadingPanel.SetCopyRightUpdate();
    }
}
