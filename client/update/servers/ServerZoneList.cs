namespace Client.Config;

/// <summary>The servers that a player can choose from, in zones.</summary>
public partial class ServerZoneList
{
    public enum EServerZoneType
    {
        EServerZone_Manual = 0,

        /// <summary>The zone for reviewers of the game.</summary>
        EServerZone_Examine = 1,
        EServerZone_Recommended = 2,

        /// <summary>The zone with the servers on which the player has roles.</summary>
        EServerZone_MyList = 3,
    }

    public enum EServerStateType
    {
        EServerState_Normal = 0,
        EServerState_Hot = 1,
        EServerState_New = 2,
        EServerState_Recommended = 3,
        EServerState_Closed = 4,
    }

    public ServerInfo? m_ActiveServer;

    /// <summary>The version of the list. Throws an exception if the text isn't a number.</summary>
    public int ServerListVersion => string.IsNullOrEmpty(m_ServerListVersion) ? 0 : int.Parse(m_ServerListVersion);

    /// <summary>The server at the top is chosen from this many of the first recommended ones.</summary>
    public int randRecommendedCount => ServerNumber.Read(m_RandRecommendedCount);

    public int AllServerClosed => ServerNumber.Read(m_AllServerClosed);

    public string ActiveServerName => m_ActiveServer?.m_ServerName ?? "";

    public string ActiveServerNoticeUrl => m_ActiveServer?.m_NoticeUrl ?? "";

    public int ActiveServerID => m_ActiveServer?.ServerID ?? 0;

    public int ActiveGatewayID => m_ActiveServer?.GatewayID ?? 0;

    public int ActiveShardID => m_ActiveServer?.ShardID ?? 0;

    public string ActiveLoginAddr => m_ActiveServer == null ? "" : m_ActiveServer.m_LoginAddr is { Length: > 0 } own ? own : m_LoginAddr;

    /// <summary>Reads a list from a text. Returns null if the text is empty or can't be read.</summary>
    public static ServerZoneList? LoadXml(string xmlStr)
        => string.IsNullOrEmpty(xmlStr) ? null : XmlCfgManager.GetInstance().GetXmlConfigByText<ServerZoneList>(xmlStr);

    public void SetActiveServer(int serverID)
        => m_ActiveServer = m_ZoneList.Select(zone => zone.GetServerBySrvID(serverID)).FirstOrDefault(server => server != null) ?? m_ActiveServer;

    public void UpdateZoneList(int hideZoneType) => m_ZoneList.RemoveAll(zone => zone.ZoneType == hideZoneType);

    /// <param name="serverIDList">The ids of the servers on which the player has roles.</param>
    public void UpdateMyServers(List<string>? serverIDList)
    {
        if (serverIDList != null)
            Fill(EServerZoneType.EServerZone_MyList, [.. OpenServers().Where(server => serverIDList.Contains(server.ServerID.ToString()))]);
    }

    /// <summary>Puts one of the first recommended servers at the top, chosen at random, so that new players are spread over them.</summary>
    public void UpdateRecommendedServers()
    {
        List<ServerInfo> recommended = [.. OpenServers().Where(server => server.ServerState == (int)EServerStateType.EServerState_Recommended)];
        int choices = Math.Min(randRecommendedCount, recommended.Count);
        if (choices > 0)
        {
            var first = recommended[Random.Shared.Next(choices)];
            recommended.Remove(first);
            recommended.Insert(0, first);
        }
        Fill(EServerZoneType.EServerZone_Recommended, recommended);
    }

    public List<ServerInfo>? GetFirstServerInfoListInZone(int zoneType)
        => m_ZoneList.Find(zone => zone.ZoneType == zoneType && zone.m_ServerList.Count > 0)?.m_ServerList;

    public ServerInfo? GetFirstServerInZone(int zoneType) => GetFirstServerInfoListInZone(zoneType)?[0];

    private IEnumerable<ServerInfo> OpenServers()
        => m_ZoneList.Where(zone => zone.ZoneType is (int)EServerZoneType.EServerZone_Manual or (int)EServerZoneType.EServerZone_Examine).SelectMany(zone => zone.m_ServerList);

    private void Fill(EServerZoneType type, List<ServerInfo> servers)
    {
        foreach (var zone in m_ZoneList.Where(zone => zone.ZoneType == (int)type))
            zone.m_ServerList = servers;
    }
}
