namespace Client.Config;

/// <summary>One zone of the list of servers.</summary>
public partial class ZoneInfo
{
    public int ZoneID => ServerNumber.Read(m_ZoneID);

    /// <summary>A <see cref="ServerZoneList.EServerZoneType"/>.</summary>
    public int ZoneType => ServerNumber.Read(m_ZoneType);

    public ServerInfo? GetServerBySrvID(int srvId) => m_ServerList.Find(server => server.ServerID == srvId);

    public ServerInfo? GetServerByGatewayID(int gatewayID) => m_ServerList.Find(server => server.GatewayID == gatewayID);
}
