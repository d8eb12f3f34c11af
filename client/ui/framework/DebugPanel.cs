/*
 * Shows versions and device facts in one label and hides them again on request. ShowDebugInfos
 * switches the page's object on and fills the label through GetShowInfos, while OnStarted connects
 * the close button to OnClickCloseBtn, which switches the same object off. The text is a snapshot
 * made at each ShowDebugInfos call, so a value such as the temperature doesn't move while the page
 * stays open.
 */
using Engine.Device;
using Engine.UI;

namespace Client.UI;

/// <summary>A hidden page of the loading screen with versions and facts of the device. The scripts show it.</summary>
public sealed class DebugPanel : Component
{
    [Authored] private Label? m_InfoText;
    [Authored] private Button? m_CloseBtn;

    public void ShowDebugInfos()
    {
        Owner.SetActive(true);
        if (m_InfoText.IsAlive())
            m_InfoText.Text = GetShowInfos();
    }

    public void OnClickCloseBtn() => Owner.SetActive(false);

    public string GetShowInfos()
    {
        var plugin = PluginTool.instance;
        var update = UpdateManager.GetInstance();
        // A missing setting, list or address gives an empty text here, so the link comes out empty
        // and the other lines are still built.
        string servers = ApplicationSetting.srvListSetting?.srv_list_url?.url ?? "";
        return $"""
            hard_ware_level = {SolenAdapterSetting.hard_ware_level}
            ServerListUrl = <a href={servers}>{servers}</a>
            UpdateMode = {FileListUtils.s_updateMode}
            BundleID = {Product.Identifier}, Version = {Product.Version}, BundleCode = {plugin.GetBundleVersionCode()}
            ClientAppVersion = {ClientVersion.clientVersionStr}, ChannelLatestVersion = {update.updateAppVersion}
            ClientHotCodeVersion = {ClientVersion.hotCodeVersionStr}
            ClientResVersion = {ClientVersion.resVersion}, ClientConfResVersion = {ClientVersion.confResVersion}, ServerResVersion = {update.updateResVersion}
            Screen width:{(int)Canvases.ScreenSize.X} height:{(int)Canvases.ScreenSize.Y}
            MobileCPUInfo:{plugin.GetMobileCPUInfo()}
            RomInfo:{plugin.GetRomSpace()}
            CpuTemp:{plugin.GetMobileCPUTemp()}

            """;
    }

    protected override void OnStarted()
    {
        if (m_CloseBtn.IsAlive())
            EventTriggerListener.Get(m_CloseBtn.Owner).onClick.Add(OnClickCloseBtn);
    }
}
