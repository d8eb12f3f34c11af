namespace Portal;

/// <summary>Knows the portals between the scenes, and finds the cheapest chain of them by Dijkstra's algorithm.</summary>
public sealed class PortalManager : BaseSingle<PortalManager>
{
    private readonly List<ScenePortalsInfo> m_ScenePortalsInfoList = [];

    /// <summary>The working set of the last search. Its order decides between equal weights.</summary>
    private readonly OrderedDictionary<int, PortalPathInfo> m_PortalPaths = [];
    private CfgScenePortalConfig? m_CfgScenePortalConfig;

    public CfgScenePortalConfig? confScenePortal
        => m_CfgScenePortalConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgScenePortalConfig>("scene_portal_config");

    public override void OnInit()
    {
        InitScenePortalsInfo();
        isInited = true;
    }

    public override void ClearConfig()
    {
        m_CfgScenePortalConfig = null;
        InitScenePortalsInfo();
    }

    public PortalPathInfo? GetProtalPath(int targetSceneID) => GetProtalPath(GameSceneManager.GetInstance().scene_id, targetSceneID);

    public PortalPathInfo? GetProtalPath(int startSceneID, int targetSceneID) => GetProtalPath(m_ScenePortalsInfoList, startSceneID, targetSceneID);

    /// <summary>Null for a scene that the graph does not know; an empty chain for one that cannot be reached.</summary>
    public PortalPathInfo? GetProtalPath(List<ScenePortalsInfo> portalsInfoList, int startSceneID, int targetSceneID)
    {
        m_PortalPaths.Clear();
        foreach (var scene in portalsInfoList)
            m_PortalPaths[scene.sceneID] = new PortalPathInfo(scene.sceneID);
        foreach (var portal in UsablePortals(portalsInfoList, startSceneID))
        {
            m_PortalPaths.TryAdd(portal.targetSceneID, new PortalPathInfo(portal.targetSceneID));
            Relax(from: null, portal);
        }
        while (CheapestOpenPath() is { } path)
        {
            path.m_IsProcessed = true;
            foreach (var portal in UsablePortals(portalsInfoList, path.m_SceneID))
                Relax(path, portal);
        }
        if (m_PortalPaths.TryGetValue(targetSceneID, out var found) && found.weight >= 0)
            return found;
        Log.Warning($"Can't find the valid path!!! startSceneID:{startSceneID}    targetSceneID:{targetSceneID}");
        return null;
    }

    private void InitScenePortalsInfo()
    {
        m_ScenePortalsInfoList.Clear();
        foreach (var scene in confScenePortal?.scene ?? [])
        {
            var portals = scene.portal.Concat(scene.border_portal).Select(portal => new PortalInfo(scene.scene_id, portal.scene_id, portal.weight, portal));
            m_ScenePortalsInfoList.Add(new ScenePortalsInfo(scene.scene_id, [.. portals]));
        }
    }

    private static IEnumerable<PortalInfo> UsablePortals(List<ScenePortalsInfo> scenes, int sceneID)
        => (scenes.FindLast(scene => scene.sceneID == sceneID)?.portalInfoList ?? [])
            .Where(static portal => portal.crossServerIndex == PortalInfo.EveryServer
                || portal.crossServerIndex == CallLuaMethodManager.GetCrossServerIndex());

    private PortalPathInfo? CheapestOpenPath()
        => m_PortalPaths.Values.Where(static path => !path.m_IsProcessed && path.weight < PortalPathInfo.Unreachable).MinBy(static path => path.weight);

    /// <summary>Takes the way through this portal for the scene behind it, if that is cheaper than the one known.</summary>
    /// <param name="from">The way to the portal's scene; null in the start scene.</param>
    private void Relax(PortalPathInfo? from, PortalInfo portal)
    {
        if (!m_PortalPaths.TryGetValue(portal.targetSceneID, out var target))
        {
            Log.Error($"Scene ID : {portal.targetSceneID} don't exist, please check the config：scene_portal_config.xml");
            return;
        }
        long weight = (long)(from?.weight ?? 0) + portal.weight;
        if (weight >= target.weight || target == from)
            return;
        target.m_Weight = (int)weight;
        target.Clear();
        target.cfgPortalList.AddRange(from?.cfgPortalList ?? []);
        target.AddPortal(portal.cfgPortal);
    }
}
