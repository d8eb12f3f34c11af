/*
 * Looks up the channel's settings by key in one shared dictionary and converts them at each
 * access, so entries that are added or a dictionary that is put in its place count from the next
 * read on. The properties take their text from GetChannelSettingInfo, and the two Read methods
 * parse that text as a number or a switch. Text that is absent or doesn't parse gives the default
 * that stands in the property.
 */
using System.Globalization;

namespace Client.Core;

/// <summary>The settings of the publisher's channel, which arrive with the publish information or lie in the package.</summary>
public static class ChannelSetting
{
    /// <summary>All of them as JSON.</summary>
    public static string channelInfoJson = "";

    /// <summary>
    /// May be null: every lookup tests for it, and the settings then give their defaults or empty
    /// text.
    /// </summary>
    public static Dictionary<string, object?>? channel_dic = [];

    public static string ch_id => GetChannelSettingInfo("ch_id");
    public static bool debug_flag => Read("debug_flag", missing: false);
    public static bool open_data_report => Read("open_data_report", missing: false);
    public static bool open_all_data_report => Read("open_all_data_report", missing: true);
    public static bool open_notification => Read("open_notification", missing: false);
    /// <summary>
    /// The presence of the key decides, not its content: a key with empty text gives empty text and
    /// doesn't fall back on the build's key.
    /// </summary>
    public static string jpush_appkey => Has("jpush_appkey") ? GetChannelSettingInfo("jpush_appkey") : BuildSettings.PushAppKey;
    public static string logo => GetChannelSettingInfo("logo");
    public static bool zk_user => Read("zk_user", missing: true);
    public static int updateInitProgress => Read("init_progress", 10);
    public static int confUpdateMaxProgress => Read("conf_max_progress", 40);
    public static bool is_aar => Read("is_aar", missing: false);
    public static bool aar => Read("aar", missing: false);
    public static string copyright => GetChannelSettingInfo("Copyright");
    public static string qq_app_id => GetChannelSettingInfo("qq_app_id");
    public static bool show_law_tips => Read("show_law_tips", missing: true);
    public static string zk_report_url => GetChannelSettingInfo("zk_report_url");

    /// <summary>The value as text; empty when there is none.</summary>
    public static string GetChannelSettingInfo(string key)
        => channel_dic != null && channel_dic.TryGetValue(key, out object? value) ? Convert.ToString(value, CultureInfo.InvariantCulture) ?? "" : "";

    /// <summary>A value that is no whole number counts as missing.</summary>
    internal static int Read(string key, int missing)
        => int.TryParse(GetChannelSettingInfo(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : missing;

    /// <summary>
    /// A JSON true arrives here as "True", which parses in any case of letters. The number 1
    /// becomes "1", which is no bool, and so gives the default.
    /// </summary>
    private static bool Read(string key, bool missing) => bool.TryParse(GetChannelSettingInfo(key), out bool value) ? value : missing;

    private static bool Has(string key) => channel_dic?.ContainsKey(key) == true;
}
