using System.Text.Json;
using Engine.Web;
using PBProto;

namespace Client.Update;

// The answers of the publisher's servers. They are kept until the program ends.
public sealed partial class UpdateManager
{
    public bool hasGetUpdateAppInfo { get; set; }
    public int updateAppType { get; set; }
    public int updateAppVersion { get; set; }
    public int updateAppDebugVersion { get; set; }

    /// <summary>The size of the application package in MiB, as it is shown to the player.</summary>
    public int updateAppSize { get; set; }

    /// <summary>Whether the bundles in the package are copied before another package replaces it.</summary>
    public bool isCopyResPreUpdateApp { get; set; }
    public string updateAppUrl { get; set; } = "";
    public string noticeUrl { get; set; } = "";

    /// <summary>True when the server lists this device as a test device.</summary>
    public bool debugFlag { get; set; }

    /// <summary>True when the newest package may be downloaded during play.</summary>
    public bool enableBackgroundUpdateApp { get; set; }
    public int realLatestAppVersion { get; set; }
    public int backgroundUpdateAppSize { get; set; }
    public string backgroundUpdateAppUrl { get; set; } = "";

    public bool hasGetUpdateResInfo { get; set; }
    public string resUpdateUrl { get; set; } = "";
    public string standbyResUpdateUrl { get; set; } = "";
    public int updateResVersion { get; set; }
    public bool need_update_res { get; set; }
    public string confResUpdateUrl { get; set; } = "";
    public string standbyConfResUpdateUrl { get; set; } = "";
    public int updateConfResVersion { get; set; }
    public bool need_update_conf_res { get; set; }
    public bool need_update_diff_pack { get; set; }
    public string updateDiffPackName { get; set; } = "";

    /// <summary>The size of the pack of changes in bytes.</summary>
    public long updateDiffPackSize { get; set; }

    /// <summary>Whether the files are checked even if there is no update.</summary>
    public bool checkResComplete { get; set; } = true;
    public string operConfResUpdateUrl { get; set; } = "";
    public string standbyOperConfResUpdateUrl { get; set; } = "";
    public int downloadRetryTimes { get; set; }

    /// <summary>A size in MiB. The player is asked before a larger download over a mobile network.</summary>
    public int moNetDownloadSizeWarn { get; set; }
    public bool isShowExamineServer { get; set; }

    public int latestVersion => debugFlag ? updateAppDebugVersion : updateAppVersion;

    /// <summary>The address of a content file on a server. Empty without a root, because the rest would be taken for a path on this device.</summary>
    internal static string AddressOf(string root, string name) => root.Length == 0 ? "" : $"{root}/{ResourceConst.PkgBundleFolder}/{name}";

    /// <summary>The address of a list of files. It contains the version, so that no cache answers with the list of an earlier release.</summary>
    internal static string ListAddressOf(string root, string name, int version) => root.Length == 0 ? "" : $"{AddressOf(root, name)}?v={version}";

    public void OnSetAppUpdateInfo(PBMsgPublishUpdateInfo2Response? response)
    {
        if (response == null)
        {
            StartupLogUtil.LogError("请求APP更新信息失败", report_back: true, report_third: true);
            return;
        }
        hasGetUpdateAppInfo = true;
        updateAppType = response.update_type;
        updateAppVersion = response.client_version;
        updateAppDebugVersion = response.client_debug_version;
        updateAppSize = response.update_size;
        isCopyResPreUpdateApp = response.copy_res;
        updateAppUrl = ApplicationSetting.Trusted(response.client_url);
        noticeUrl = response.notice_url;
        debugFlag = response.debug_flag;
        StartupLogUtil.Log($"InitClientUpdateInfo appVersion : {updateAppVersion} appUrl : {WebAddress.WithoutQuery(updateAppUrl)} debugFlag : {debugFlag}");

        enableBackgroundUpdateApp = response.enable_update_app;
        realLatestAppVersion = response.latest_version;
        backgroundUpdateAppSize = response.latest_update_size;
        backgroundUpdateAppUrl = ApplicationSetting.Trusted(response.latest_client_url);
        StartupLogUtil.Log($"InitBackgroundUpdateAppInfo realLatestVersion : {realLatestAppVersion} appUrl : {WebAddress.WithoutQuery(backgroundUpdateAppUrl)}");

        MiniClientManager.GetInstance().SetMiniClientInfo(response.enable_mini, response.close_mini);
        SetVersionLimits(response.version_limit);
    }

    public void OnSetResUpdateInfo(PBMsgPublishResUpdate2Response? response)
    {
        if (response == null)
        {
            StartupLogUtil.LogError("请求Res更新信息失败null", report_back: true, report_third: true);
            return;
        }
        hasGetUpdateResInfo = true;
        resUpdateUrl = ApplicationSetting.Trusted(response.res_url);
        standbyResUpdateUrl = ApplicationSetting.Trusted(response.standy_res_url);
        updateResVersion = response.res_version;
        need_update_res = response.update_type != 0;
        confResUpdateUrl = ApplicationSetting.Trusted(response.conf_res_url);
        standbyConfResUpdateUrl = ApplicationSetting.Trusted(response.standy_conf_res_url);
        updateConfResVersion = response.conf_res_version;
        need_update_conf_res = response.conf_update_type != 0;
        need_update_diff_pack = response.need_update_diff_pack;
        if (response.diff_pack_name.Length > 0)
            updateDiffPackName = $"{response.diff_pack_name}_{ResourceConst.PkgBundleFolder}.zip";
        updateDiffPackSize = (long)response.update_size << 20;
        checkResComplete = !response.forbid_check_res_complete;
        operConfResUpdateUrl = ApplicationSetting.Trusted(response.oper_conf_res_url);
        standbyOperConfResUpdateUrl = ApplicationSetting.Trusted(response.standy_oper_conf_res_url);
        downloadRetryTimes = response.retry_times;
        moNetDownloadSizeWarn = response.download_size_warn;
        isShowExamineServer = response.is_show_examine_server;
        FileListUtils.s_updateMode = (BundleUpdateMode)response.update_mode;
        Log.Info(need_update_diff_pack
            ? $"InitDiffPackUpdateInfo resVersion : {updateResVersion} pack : {updateDiffPackName} size : {updateDiffPackSize}"
            : $"InitResUpdateInfo resVersion : {updateResVersion} needed : {need_update_res} "
                + $"confResVersion : {updateConfResVersion} needed : {need_update_conf_res} mode : {FileListUtils.s_updateMode}");
    }

    private static void SetVersionLimits(string json)
    {
        try
        {
            if (json.Length > 0)
                ApplicationSetting.server_limit = RecordJson.ReadList<PbCfgPublishVersionLimit2>(json);
        }
        catch (Exception exception) when (exception is JsonException or FormatException or InvalidOperationException or OverflowException)
        {
            Log.Warning($"The limits of versions can't be read: {exception.Message}");
            StartupLogUtil.LogError("请求APP更新信息失败", report_back: true, report_third: true);
        }
    }
}
