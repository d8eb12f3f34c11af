namespace Client.Config;

/// <summary>Finds the meshes that stand for dropped items, by the ids of the document "drop_config".</summary>
public class DropMeshCfgs : SingletonBase<DropMeshCfgs>
{
    private readonly string mConfigName = "drop_config";
    private readonly Dictionary<int, CfgDropMeshInfo> m_InfoMaps = [];
    private CfgDropConfig? mConfig;

    public void Init()
    {
        m_InfoMaps.Clear();
        mConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgDropConfig>(mConfigName);
        foreach (CfgDropMeshInfo info in mConfig?.drop_info ?? [])
            m_InfoMaps[info.id] = info;
    }

    public CfgDropMeshInfo? GetDropMeshInfo(int id) => m_InfoMaps.GetValueOrDefault(id);
}
