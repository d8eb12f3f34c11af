namespace Client.Core;

/// <summary>Finds the settings that a device grade stands for.</summary>
public sealed class AdapterConfigManager : SingletonBase<AdapterConfigManager>
{
    private const int Layers = 32;

    private static CfgAdapter? s_CfgAdapter;
    private static CfgLayerDistanceSetting? s_CfgLayerDis;
    private CfgIOSDeviceLevel? m_CfgIOSDeviceLevel;

    public static CfgAdapter? cfgAdapter => s_CfgAdapter ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgAdapter>("adapter");

    public static CfgLayerDistanceSetting? cfgLayerDis => s_CfgLayerDis ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgLayerDistanceSetting>("layer_distance");

    public CfgIOSDeviceLevel? cfgIOSDeviceLevel => m_CfgIOSDeviceLevel ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgIOSDeviceLevel>("ios_device");

    public void ClearConfig()
    {
        s_CfgAdapter = null;
        s_CfgLayerDis = null;
        m_CfgIOSDeviceLevel = null;
    }

    /// <summary>The row of a grade and special id; a special id without a row of its own takes that of the whole grade.</summary>
    public CfgAdapterInfo? GetAdapterInfo(int device_lvl, int special_id)
    {
        var found = cfgAdapter?.infos.Find(info => info.device_lvl == device_lvl && info.special_id == special_id);
        return found == null && special_id != 0 ? GetAdapterInfo(device_lvl, 0) : found;
    }

    public CfgAdapterFixedSetting? GetAdapterFixed(int devicel_lvl, int special_lvl)
    {
        int id = GetAdapterInfo(devicel_lvl, special_lvl)?.fixed_id ?? 0;
        return cfgAdapter?.fixed_setting.Find(setting => setting.fixed_id == id);
    }

    public CfgAdapterGraphicSetting? GetAdapterGrapic(int devicel_lvl, int special_lvl)
    {
        int id = GetAdapterInfo(devicel_lvl, special_lvl)?.graphic_id ?? 0;
        return cfgAdapter?.graphic_setting.Find(setting => setting.graphic_id == id);
    }

    /// <summary>
    /// How far away the things of each layer are still drawn at a device grade; 0 means up to the camera's far plane, and −1 as grade gives
    /// 0 for all layers. Null when nothing is set.
    /// </summary>
    public static float[]? LayerCullDistances(int type)
    {
        if (cfgLayerDis is not { } distances || type is < -1 or > (int)EDeviceLevel.JiDi)
            return null;
        if (type < 0)
            return new float[Layers];
        var chosen = (EDeviceLevel)type switch
        {
            EDeviceLevel.DianYing or EDeviceLevel.Gao => distances.high_dis,
            EDeviceLevel.Zhong => distances.medium_dis,
            _ => distances.low_dis,
        };
        return chosen.Count > 0 ? [.. chosen] : null;
    }
}
