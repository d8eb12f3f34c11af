namespace Client.Config;

/// <summary>One server of the server list. Its numbers are stored as texts.</summary>
public partial class ServerInfo
{
    public int ServerID => ServerNumber.Read(m_ServerID);
    public int GatewayID => ServerNumber.Read(m_GatewayID);
    public int ShardID => ServerNumber.Read(m_ShardID);

    /// <summary>A <see cref="ServerZoneList.EServerStateType"/>.</summary>
    public int ServerState => ServerNumber.Read(m_ServerState);
    public int ServerNew => ServerNumber.Read(m_ServerNew);
    public int ServerLoad => ServerNumber.Read(m_ServerLoad);
}
