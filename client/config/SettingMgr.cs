namespace Client.Config;

/// <summary>
/// Hands out the tunables that designers set in the document "client_setting", each with a default of its own for the
/// case that the document or its section is missing.
/// </summary>
public partial class SettingMgr : SingletonBase<SettingMgr>
{
    private readonly string mConfigName = "client_setting";
    private CfgClientSettingConfig? mConfig;
    private Dictionary<int, int>? m_ModifyCameraPriorityInfos;

    /// <summary>The document, fetched on first use; a missing one is asked for again each time.</summary>
    public CfgClientSettingConfig? cfg_setting => mConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgClientSettingConfig>(mConfigName);

    /// <summary>The common section; without the document one that holds the record's own defaults.</summary>
    public CfgCommonSetting? common => cfg_setting is { } config ? config.common : new CfgCommonSetting();

    public CfgHeadInfoSetting? headInfoSetting => cfg_setting?.headInfo;

    public CfgClientFixedSetting? fixed_setting => cfg_setting?.fixed_setting;

    public CfgJumpSetting? jump_setting => cfg_setting?.jump_setting;

    public CfgAudioSetting? audio_setting => cfg_setting?.audio_setting;

    public CfgDialogCameraDefault? dialog_camera => cfg_setting?.dialog_camera;

    public CfgFightCameraSetting? fight_camera_setting => cfg_setting?.fight_camera;

    public CfgLipSync? cfgLipSync => common?.lip_sync;

    public void ClearConfig()
    {
        mConfig = null;
        m_ModifyCameraPriorityInfos = null;
    }
}
