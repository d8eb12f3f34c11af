namespace Portal;

/// <summary>One portal as an edge in the graph of scenes.</summary>
public sealed record PortalInfo(int staSceneID, int targetSceneID, int weight, CfgPortal? cfgPortal)
{
    public const int EveryServer = -1;

    /// <summary>The portal exists only on the cross server of this index.</summary>
    public int crossServerIndex => cfgPortal?.cross_server_index ?? EveryServer;
}
